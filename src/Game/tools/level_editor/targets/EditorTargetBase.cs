using RaradAved.MapEditor;

namespace ClientCore;

/// <summary>The editor of one kind of goal: its toggle, and a panel with rows that shows while the toggle is on.</summary>
public abstract class EditorTargetBase : EditorModuleBase
{
    private const float Width = 510;

    protected readonly EditorTargetManager manager;
    protected readonly UIToggle toggle;
    protected readonly UIPanel panel;
    protected readonly UIScrollView scrollview;

    protected EditorTargetBase(EditorMain main, EditorTargetManager manager, string name, string hint, float x) : base(main)
    {
        this.manager = manager;
        toggle = new(name, 16, new(30), new(x, -43, 1), TopMiddle, TopMiddle, main.canvasParent);
        toggle.setHint($"{hint}; what is listed for another kind is lost");
        manager.registerToggle(toggle);
        panel = new(new(Width, 240), new(355, 168, 1), main.canvasParent);
        panel.setEnable(toggle.isChecked());
        scrollview = new(new(Width, 200), new(0, -100, 1), TopMiddle, TopMiddle, panel.getTransform());
        scrollview.setDirection(false, true);
        scrollview.setCellSize(new(400, 40));
        toggle.addOnValueChangedListener(show);
    }

    /// <summary>The kind was chosen, or another one.</summary>
    protected virtual void show(bool on)
    {
        panel.setEnable(on);
        removeAllItems();
    }

    public virtual void removeAllItems() => scrollview.removeAllItems();

    /// <summary>The button below the list that adds a row.</summary>
    protected void addAddButton(string text, string hint, float x, Action click, float width = 120) =>
        addButton(text, hint, x, -220, TopMiddle, () =>
        {
            click();
            scrollview.showLast();
        }, panel.getTransform(), new(width, 30));

    /// <summary>The invisible ground of a new row.</summary>
    protected UIImage addRow()
    {
        var row = new UIImage(Color.White with { A = 0 }, new(400, 40), Vector3.Zero, TopMiddle, TopMiddle, scrollview.getGrid());
        scrollview.addItem(row);
        return row;
    }

    protected static void addPicture(UIImage row, string name) =>
        new UIImage(Color.White, new(40), new(-180, 0, 0), Middle, Middle, row.getTransform()).setSprite(name);

    /// <summary>Two buttons that exchange a row with its neighbours.</summary>
    protected void addArrows(UIImage row, float x, float y, Vector2 anchor, Action<int> move)
    {
        addButton("↑", "Move up", x, y, anchor, () => move(-1), row.getTransform(), new(30));
        addButton("↓", "Move down", x + 30, y, anchor, () => move(1), row.getTransform(), new(30));
    }

    /// <summary>Exchanges an entry of the level with its neighbour and shows the new order.</summary>
    protected void switchOrder<T>(Func<List<T>> list, int index, int by)
    {
        if (index + by < 0 || index + by >= scrollview.getItems().Count) return;
        manager.updateToJson();
        // What cannot be read would be lost with its row.
        if (LevelRules.Numbers(main.level).FirstOrDefault(fault => fault.Key.StartsWith("target_")) is { } fault)
        {
            main.hints.warn(LevelWords.Say(main.level, fault));
            return;
        }
        var entries = list();
        (entries[index], entries[index + by]) = (entries[index + by], entries[index]);
        refreshFromJson();
    }
}
