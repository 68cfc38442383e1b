using RaradAved.MapEditor;

namespace ClientCore;

/// <summary>A list of pieces that come in first, one after the other.</summary>
public sealed class EditorPortCustom(EditorMain main) : EditorPortList(main, "entry_custom", EditorGrid.Custom, 80)
{
    private readonly List<(UIButton Delete, int Piece)> items = [];
    private readonly List<int> list = [];

    protected override void apply(EditorGrid grid) => grid.setCustomPort(list);

    protected override void take(List<EditorModelPieceItem> pieces)
    {
        list.Clear();
        list.AddRange(pieces.Select(item => item.piece));
    }

    protected override void loadLastList(UIScrollView view)
    {
        items.Clear();
        foreach (int id in list) addElementToScrollView(id, Common.getPiecePrefabNameByID(id), 1, view);
    }

    protected override void addElementToScrollView(int id, string name, int count, UIScrollView view)
    {
        var ground = addColumn(name, view);
        UIButton? delete = null;
        delete = addButton("删除", "Remove", 0, -60, TopMiddle, () =>
        {
            view.removeItem(ground);
            items.RemoveAll(item => item.Delete == delete);
        }, ground.getTransform(), new(40, 30));
        items.Add((delete, id));
    }

    protected override bool confirm()
    {
        list.Clear();
        list.AddRange(items.Select(item => item.Piece));
        return true;
    }
}
