using RaradAved.MapEditor;

namespace ClientCore;

// The three buttons, and the panels that they open.
public sealed partial class EditorFileManager
{
    private static readonly Vector2 Edge = new(0, 0.9416f);

    /// <summary>Goes on at once, or after the question what becomes of changes that are not saved.</summary>
    public void askBefore(Action next)
    {
        if (!isChanged)
        {
            next();
            return;
        }
        var asked = new EditorPopup(main, 400, 150);
        asked.text($"Level {main.levelname} has changes that are not saved.", 30);
        asked.button("保存", "Save the changes, then go on", -140, -35, () => { saveLevel(next); });
        asked.button("关闭", "Go on without saving: the changes are lost", -70, -35, next);
        asked.button("取消", "Stay with this level", 140, -35);
    }

    private void askWhich(Action? next)
    {
        var asked = new EditorPopup(main, 400, 190);
        asked.text($"Another program has changed {main.levelname}{Ending}, too.", 60);
        asked.text("保存 keeps the level as it is here, 读取 as it is there.", 30);
        asked.button("保存", "Write this level over the other one", -140, -55, () => { if (write(getText())) next?.Invoke(); });
        asked.button("读取", "Open the other one: the changes made here are lost", -70, -55, () =>
        {
            if (loadLevel(main.levelname)) next?.Invoke();
        });
        asked.button("取消", "Stay with this level, and write nothing yet", 140, -55);
    }

    private void createButtons()
    {
        addTitle("文件管理", 90, 0, Edge);
        addButton("新建", "Begin a new level", 60, -40, Edge, () => askBefore(showNewPopup));
        addButton("读取", "Open a level", 60, -80, Edge, () => askBefore(showLoadPopup));
        addButton("保存", "Save this level", 60, -120, Edge, () => saveLevel());
    }

    private void showNewPopup()
    {
        var popup = new EditorPopup(main, 400, 300);
        var name = popup.input("关卡名", "Its name; the levels of the road are numbers", 60, 120, 0, 20);
        name.getInputFieldComponent().Focused = true;
        popup.button("新建", "Begin the new level", -40, -100, () =>
        {
            string wanted = name.getText();
            if (!EditorFileUtils.isName(wanted)) main.hints.warn("A level needs a name that a file can have");
            else if (File.Exists(pathOf(wanted))) main.hints.warn($"There is a level {wanted} already");
            else
            {
                createLevel(wanted);
                main.hints.tell($"{wanted} is new");
                return true;
            }
            return false;
        });
        popup.button("关闭", "Stay with this level", 40, -100);
    }

    // A click on a name shows the level at once; "关闭" goes back to the one before.
    private void showLoadPopup()
    {
        string previous = main.levelname, selected = "";
        var popup = new EditorPopup(main, 400, 300);
        var list = new UIScrollView(new(300, 240), new(0, 20, 1), Middle, Middle, popup.node);
        list.setDirection(false, true);
        list.setCellSize(new(280, 40));
        foreach (string name in EditorFileUtils.getDirecotryInfo(Folder, Ending, ""))
        {
            var entry = new UIPiece(name, new(280, 40), Vector3.Zero, Vector2.Zero, Vector2.Zero, list.getGrid());
            entry.setText(name);
            entry.setHint($"Show level {name}");
            entry.addOnClickListener(() =>
            {
                foreach (UIPiece other in list.getItems().Cast<UIPiece>()) other.setSelected(other == entry);
                if (loadLevel(name)) selected = name;
            });
            list.addItem(entry);
        }
        var typed = popup.input("关卡:", "The level to open; empty keeps the one that is shown", 40, 100, -100, -120);
        typed.getInputFieldComponent().Focused = true;
        popup.button("读取", "Open the level that is shown, or the one that is typed", 0, -120, () =>
        {
            string name = typed.getText();
            if (name == "") return true;
            if (EditorFileUtils.isName(name)) return loadLevel(name);
            main.hints.warn("No level has such a name");
            return false;
        });
        popup.button("关闭", "Back to the level before", 80, -120, () =>
        {
            if (selected == "" || selected == previous) return;
            if (File.Exists(pathOf(previous))) loadLevel(previous);
            else createLevel(previous);
        });
    }
}
