using RaradAved.MapEditor;

namespace ClientCore;

/// <summary>Further boards of a level, as pages beside the first; the board shows one of them.</summary>
public sealed class EditorSectionManager : EditorModuleBase
{
    private static readonly Vector2 Edge = new(0, 1);

    private readonly UIText _title;
    /// <summary>The page that is shown; 0 is the level's own board.</summary>
    private int _index;

    public EditorSectionManager(EditorMain main) : base(main)
    {
        _title = addTitle("", "Pages: further boards, kept with the level", 188, -140, Edge);
        _title.setPrefix("区域管理：");
        addButton("新建一页", "Copy the board to a new page", 324, -140, Edge,
            () => { if (Pointer.TakeTap()) createSection(); });
        addButton("回到首页", "First page", 390, -140, Edge, () => showPage(0));
        addButton("上一页", "Page before", 456, -140, Edge, () => showPage(_index - 1));
        addButton("下一页", "Next page", 522, -140, Edge, () => showPage(_index + 1));
        refreshPage();
    }

    /// <summary>The pieces of the page that is shown, by layer.</summary>
    public List<EditorModelPieceLayer> piece => page?.piece ?? main.level.piece;

    /// <summary>The ground of the page that is shown.</summary>
    public string grid
    {
        get => page?.grid ?? main.level.grid;
        set
        {
            if (page != null) page.grid = value;
            else main.level.grid = value;
        }
    }

    /// <summary>Whether the level's own board is shown.</summary>
    public bool isHome => _index == 0;

    private EditorModelExtendPiece? page => isHome ? null : main.level.extend_piece[_index - 1];

    public void refreshPage() => _title.setText(isHome ? "首页" : _index.ToString());

    /// <summary>Another level begins with its first page.</summary>
    public void goHome()
    {
        _index = 0;
        refreshPage();
    }

    public void createSection()
    {
        main.module<EditorGridManager>().updateToJson();
        main.level.extend_piece.Add(new()
        {
            piece = piece.ConvertAll(layer =>
                new EditorModelPieceLayer { row = layer.row.ConvertAll(row => new EditorModelPieceRow { col = [.. row.col] }) }),
            grid = grid,
        });
        showPage(main.level.extend_piece.Count);
    }

    private void showPage(int number)
    {
        if (number < 0 || number > main.level.extend_piece.Count) return;
        main.module<EditorGridManager>().updateToJson();
        _index = number;
        refreshPage();
        main.module<EditorGridManager>().refreshGrids();
        main.module<EditorGridManager>().refreshMarks();
    }
}
