using RaradAved.MapEditor;

namespace ClientCore;

/// <summary>The pieces of a tap, and how often each comes against the others.</summary>
public sealed class EditorPortTap(EditorMain main) : EditorPortList(main, "entry_tap", EditorGrid.Tap, 120)
{
    private readonly List<(UIInputField Amount, int Piece)> items = [];
    private readonly Dictionary<int, int> list = [];

    protected override void apply(EditorGrid grid) => grid.setTapPort(list);

    protected override void take(List<EditorModelPieceItem> pieces)
    {
        list.Clear();
        foreach (var item in pieces) list[item.piece] = list.GetValueOrDefault(item.piece) + item.count;
    }

    protected override void loadLastList(UIScrollView view)
    {
        items.Clear();
        foreach (var (id, count) in list) addElementToScrollView(id, Common.getPiecePrefabNameByID(id), count, view);
    }

    protected override void addElementToScrollView(int id, string name, int count, UIScrollView view)
    {
        var ground = addColumn(name, view);
        var amount = addInput("", "How often it comes, against the others", new(40, 30), new(40, 30), 0, -60, TopMiddle,
            ground.getTransform());
        amount.takes(LevelNumber.Share);
        amount.setNumber(count);
        addButton("删除", "Remove", 0, -95, TopMiddle, () =>
        {
            view.removeItem(ground);
            items.RemoveAll(item => item.Amount == amount);
        }, ground.getTransform(), new(40, 30));
        items.Add((amount, id));
    }

    protected override bool confirm()
    {
        // Two columns with one piece are one.
        var amounts = items.GroupBy(item => item.Piece, item => (long)item.Amount.getNumber()).ToArray();
        if (amounts.Length == 0 || Array.Exists(amounts, each => each.Min() < 1 || each.Sum() > LevelNumber.Share.Most))
        {
            main.hints.warn(items.Count == 0
                ? "A tap needs a piece"
                : $"Each piece of a tap needs a number from 1 to {LevelNumber.Share.Most}");
            return false;
        }
        list.Clear();
        foreach (var each in amounts) list[each.Key] = (int)each.Sum();
        return true;
    }
}
