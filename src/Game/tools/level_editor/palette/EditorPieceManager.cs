using RaradAved.MapEditor;

namespace ClientCore;

/// <summary>The palettes: what is chosen there is what a click on the board does.</summary>
public sealed class EditorPieceManager : EditorModuleBase
{
    private readonly UIScrollView _scrollviewPiece, _scrollviewObstacle, _scrollviewFloor;
    private readonly Dictionary<string, (string Caption, string Hint)> _pieceNames = [];
    private readonly Dictionary<string, Action> _clickActions = [];

    /// <summary>The button made last for each entry.</summary>
    public readonly Dictionary<string, UIPiece> pieceBtns = [];

    /// <summary>The chosen entry; its button may be gone.</summary>
    public UIPiece? pieceSelected;

    public EditorPieceManager(EditorMain main) : base(main)
    {
        EditorPieceConfig.initBasic(this);
        _scrollviewPiece = createRow("棋子备选区", "Fruit to place", -140);
        createPieces();
        _scrollviewObstacle = createRow("障碍备选区", "Obstacles and tools of the chosen layer", -220);
        _scrollviewFloor = createRow("地板备选区", "Ground, and a tool that takes things away", -300);
        foreach (string tool in (string[])["clear", "floor"]) addPieceToScrollView(0, tool, EditorLayer.Floor, _scrollviewFloor);
        addButton("填充当前", "Put the chosen piece on every free cell", -10, -174, Middle,
            () => main.module<EditorGridManager>().fillRandom(), size: new(80, 30));
    }

    /// <summary>What stands on an entry, and what it says about itself. The first one holds.</summary>
    public void registerPieceNames(string piece, string name, string hint) => _pieceNames.TryAdd(piece, (name, hint));

    /// <summary>Adds tools to a layer: the name followed by each form.</summary>
    public void registerPiece(string name, int layer, params string[] forms)
    {
        if (EditorPieceConfig.obstacles.Contains(name)) return;
        foreach (string form in forms) EditorPieceConfig.add(name + form, 0, layer);
    }

    /// <summary>Runs before the entry becomes the chosen one. The first one holds.</summary>
    public void registerClickFunction(string name, Action action) => _clickActions.TryAdd(name, action);

    public void selectPiece(UIPiece piece)
    {
        foreach (var row in (UIScrollView[])[_scrollviewFloor, _scrollviewPiece, _scrollviewObstacle])
            foreach (UIPiece other in row.getItems().Cast<UIPiece>()) other.setSelected(other == piece);
        pieceSelected = piece;
        main.hints.refresh();
    }

    /// <summary>The chosen piece; without one, or with a tool, the line below the editor asks for it.</summary>
    public UIPiece? takePiece()
    {
        if (pieceSelected is { id: not 0 }) return pieceSelected;
        main.hints.warn("Choose a piece of the palette first");
        return null;
    }

    /// <summary>The obstacles and tools of one layer.</summary>
    public void pieecFilterForLayer(int _layer)
    {
        _scrollviewObstacle.removeAllItems();
        for (int i = 0; i < EditorPieceConfig.obstacles.Count; i++)
            if (EditorPieceConfig.obstacle_layer[EditorPieceConfig.obstacles[i]] == _layer)
                addPieceToScrollView(EditorPieceConfig.obstacles_id[i], EditorPieceConfig.obstacles[i], _layer,
                    _scrollviewObstacle);
        _scrollviewObstacle.getScrollRect().Position = new(0, 1);
    }

    /// <summary>What a click on a cell does now.</summary>
    public string toolHint() => pieceSelected is not { } piece ? "Choose a piece or a tool, then click the cells"
        : piece.id != 0 ? "A click on a cell places the chosen piece"
        : _pieceNames.TryGetValue(piece.name, out var tool) ? $"{tool.Caption}: {tool.Hint}" : "";

    private UIScrollView createRow(string title, string hint, float y)
    {
        addTitle(title, hint, 60, y, Middle, 220);
        var row = new UIScrollView(new(540, 60), new(340, y, 1), Middle, Middle, main.canvasParent);
        row.setDirection(true, false);
        return row;
    }

    private void createPieces()
    {
        for (int i = 0; i < EditorPieceConfig.piece_additional.Length; i++)
            addPieceToScrollView(EditorPieceConfig.piece_additional_id[i], EditorPieceConfig.piece_additional[i],
                EditorLayer.Middle, _scrollviewPiece);
        for (int i = 0; i < EditorPieceConfig.piece_specials.Length; i++)
            foreach (string color in EditorPieceConfig.piece_colors)
            {
                string name = color + EditorPieceConfig.piece_specials[i];
                // This one begins the row already.
                if (name == "random") continue;
                addPieceToScrollView(EditorPieceConfig.piece_specials_id[i] + Common.getPieceTypeByColor(color), name,
                    EditorLayer.Middle, _scrollviewPiece);
            }
    }

    private void addPieceToScrollView(int id, string name, int layer, UIScrollView scrollview)
    {
        var piece = new UIPiece(name, new(40), Vector3.Zero, Vector2.Zero, Vector2.Zero, scrollview.getGrid())
        { layer = layer, id = id };
        scrollview.addItem(piece);
        resetPieceName(piece);
        piece.addOnClickListener(() =>
        {
            if (_clickActions.TryGetValue(name, out var action) && Pointer.TakeTap()) action();
            selectPiece(piece);
        });
        piece.setSprite();
        piece.setSelected(name == pieceSelected?.name);
        pieceBtns[name] = piece;
    }

    private void resetPieceName(UIPiece piece)
    {
        if (piece.id != 0) piece.setHint(PieceWords.Of(piece.id, piece.name));
        if (_pieceNames.TryGetValue(piece.name, out var known))
        {
            // Four letters and more stand in two lines.
            piece.setText(known.Caption.Length < 4 ? known.Caption : known.Caption.Insert(known.Caption.Length - 2, "\n"));
            piece.setHint($"{known.Caption}: {known.Hint}");
        }
        if (piece.name.Split('_') is ["random", var group] && !Common.isStringASpecial(group)) piece.setText("组" + group);
    }
}
