/*
 * Builds the ordered list of piece ids that an entry can get. The popup of the base class edits
 * columns, held in _items, while _list is what apply gives to each cell. Only confirm copies the
 * columns into _list, so cancelling the popup skips that copy.
 */
using RaradAved.MapEditor;

namespace ClientCore;

/// <summary>A list of pieces that come in first, one after the other.</summary>
public sealed class EditorPortCustom(EditorMain main) : EditorPortList(main, "entry_custom", EditorGrid.Custom, 80)
{
    private readonly List<(UIImage Column, int Piece)> _items = [];
    private readonly List<int> _list = [];

    protected override void apply(EditorGrid grid) => grid.setCustomPort(_list);

    protected override void take(List<EditorModelPieceItem> pieces)
    {
        _list.Clear();
        // Each item becomes one column here; its count is not read.
        _list.AddRange(pieces.Select(item => item.piece));
    }

    protected override void loadLastList(UIScrollView view)
    {
        _items.Clear();
        foreach (int id in _list) addElementToScrollView(id, Common.getPiecePrefabNameByID(id), 1, view);
    }

    protected override void addElementToScrollView(int id, string name, int count, UIScrollView view)
    {
        var column = addColumn(name, view);
        addButton("删除", "Remove", 0, -60, TopMiddle, () =>
        {
            view.removeItem(column);
            // Matches the column and not the piece, which may stand in the list several times.
            _items.RemoveAll(item => item.Column == column);
        }, column.getTransform(), new(40, 30));
        _items.Add((column, id));
    }

    protected override bool confirm()
    {
        _list.Clear();
        _list.AddRange(_items.Select(item => item.Piece));
        return true;
    }
}
