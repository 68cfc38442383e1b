/*
 * Builds a tap, a set of piece ids each with a share. The popup edits columns in _items, and
 * confirm checks them and merges them into _list, keyed by piece. A cell gets _list through apply.
 */
using RaradAved.MapEditor;

namespace ClientCore;

/// <summary>The pieces of a tap, and how often each comes against the others.</summary>
public sealed class EditorPortTap(EditorMain main) : EditorPortList(main, "entry_tap", EditorGrid.Tap, 120)
{
    private const string NoPiece = "A tap needs a piece";

    private readonly List<(UIInputField Amount, int Piece)> _items = [];
    private readonly Dictionary<int, int> _list = [];

    protected override void apply(EditorGrid grid)
    {
        // The list is empty until one has been confirmed or taken from a cell, so it is checked
        // here too.
        if (_list.Count == 0) main.hints.warn(NoPiece);
        else grid.setTapPort(_list);
    }

    protected override void take(List<EditorModelPieceItem> pieces)
    {
        _list.Clear();
        // Adds up items of one piece: counts 2 and 4 for the same id become a single 6.
        foreach (var item in pieces) _list[item.piece] = _list.GetValueOrDefault(item.piece) + item.count;
    }

    protected override void loadLastList(UIScrollView view)
    {
        _items.Clear();
        foreach (var (id, count) in _list) addElementToScrollView(id, Common.getPiecePrefabNameByID(id), count, view);
    }

    protected override void addElementToScrollView(int id, string name, int count, UIScrollView view)
    {
        var column = addColumn(name, view);
        var amount = addInput("", "How often it comes, against the others", new(40, 30), new(40, 30), 0, -60, TopMiddle,
            column.getTransform());
        amount.takes(LevelNumber.Share);
        amount.setNumber(count);
        addButton("删除", "Remove", 0, -95, TopMiddle, () =>
        {
            view.removeItem(column);
            // The input field tells columns apart, as two may hold the same piece.
            _items.RemoveAll(item => item.Amount == amount);
        }, column.getTransform(), new(40, 30));
        _items.Add((amount, id));
    }

    protected override bool confirm()
    {
        // Two columns with one piece are one.
        var amounts = _items.GroupBy(item => item.Piece, item => (long)item.Amount.getNumber()).ToArray();
        if (amounts.Length == 0)
        {
            main.hints.warn(NoPiece);
            return false;
        }
        // Min looks at each column by itself: 5 and an empty field, read as -1, would add up to 4
        // but are refused. The sums are long, so large inputs cannot overflow before they are
        // compared.
        if (Array.Exists(amounts, each => each.Min() < 1 || each.Sum() > LevelNumber.Share.Most))
        {
            main.hints.warn($"Each piece of a tap needs a number from 1 to {LevelNumber.Share.Most}");
            return false;
        }
        // Cleared only after the checks, so a refused input leaves the previous list whole.
        _list.Clear();
        foreach (var each in amounts) _list[each.Key] = (int)each.Sum();
        return true;
    }
}
