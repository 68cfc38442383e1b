using RaradAved.MapEditor;

namespace ClientCore;

/// <summary>A kind of goal whose rows are fields to type into; each has a button that removes it.</summary>
public abstract class EditorTargetFields(EditorMain main, EditorTargetManager manager, string name, string hint, float x)
    : EditorTargetBase(main, manager, name, hint, x)
{
    protected readonly List<UIInputField[]> items = [];

    protected void addRow(UIImage ground, UIInputField[] fields)
    {
        addButton("删", "Remove", 250, -20, TopMiddle, () =>
        {
            scrollview.removeItem(ground);
            items.Remove(fields);
        }, ground.getTransform(), new(30));
        items.Add(fields);
    }

    public override void removeAllItems()
    {
        base.removeAllItems();
        items.Clear();
    }
}
