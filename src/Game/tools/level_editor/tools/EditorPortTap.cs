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
        if (items.Count == 0 || items.Exists(item => item.Amount.getNumber() < 1))
        {
            main.hints.warn(items.Count == 0 ? "A tap needs a piece" : "Each piece of a tap needs a number from 1 on");
            return false;
        }
        list.Clear();
        // Two columns with one piece are one.
        foreach (var (amount, piece) in items) list[piece] = list.GetValueOrDefault(piece) + amount.getNumber();
        return true;
    }
}
