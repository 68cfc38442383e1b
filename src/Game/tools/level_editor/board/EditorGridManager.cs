using RaradAved.MapEditor;

namespace ClientCore;

/// <summary>The board of 9 x 9 cells: a click on one places the chosen piece or does what the chosen tool does.</summary>
public sealed partial class EditorGridManager : EditorModuleBase
{
    public const int Size = EditorModelLevel.Size;

    /// <summary>From one cell to the next.</summary>
    public const float gap = 48;

    public const string NoGround = "No ground there: 开关 brings it back";

    // The ground lies lowest, the marks above everything.
    private static readonly int[] DrawOrder = [3, 2, 1, 0, 4, 5, 6, 7];

    private readonly UIImage[] _imgBoardBg = new UIImage[EditorLayer.Count];
    private readonly Dictionary<string, Action<EditorGrid>> _blockActions = [];

    /// <summary>The cells by column and row, from the lower left.</summary>
    public readonly EditorGrid[,] m_grids = new EditorGrid[Size, Size];

    public EditorGridManager(EditorMain main) : base(main)
    {
        createBoardBg();
        createGrids();
        selectBoard(EditorLayer.Middle);
        registerBlockFunction("clear", clear);
        registerBlockFunction("floor", toggleFloor);
    }

    /// <summary>All cells, row by row from the bottom.</summary>
    public IEnumerable<EditorGrid> grids => Enumerable.Range(0, Size * Size).Select(i => m_grids[i % Size, i / Size]);

    private void createBoardBg()
    {
        foreach (int layer in DrawOrder)
            _imgBoardBg[layer] = new(Color.White with { A = 0 }, new(420), new(-300, -20, 0), Middle, Middle,
                main.module<EditorLayerManager>().gridParent);
    }

    private void createGrids()
    {
        for (int y = 0; y < Size; y++)
            for (int x = 0; x < Size; x++)
            {
                var grid = m_grids[x, y] = new(x, y, main);
                for (int layer = 0; layer < EditorLayer.Count; layer++)
                {
                    var block = new UIBoardBlock(new(40), new((x - 4) * gap, (y - 4) * gap, 0), Middle, Middle,
                        _imgBoardBg[layer].getTransform());
                    setBoardBlockClickFunction(grid, block, layer);
                    if (layer != DrawOrder[^1]) block.setCovered();
                }
            }
    }

    public void setBoardBlockClickFunction(EditorGrid grid, UIBoardBlock block, int layer)
    {
        grid.addBlockForLayer(layer, block);
        // The left button only: many try the other one to take something away, and would cover it with the chosen piece.
        block.addOnClickListener(() => { if (Pointer.WentUp) click(grid); });
    }

    /// <summary>What a click on a cell does while that entry of the palette is chosen. The first one holds.</summary>
    public void registerBlockFunction(string name, Action<EditorGrid> action) => _blockActions.TryAdd(name, action);

    /// <summary>Shows a layer at full strength and the others paler.</summary>
    public void selectBoard(int layer)
    {
        foreach (var grid in grids)
            for (int other = 0; other < EditorLayer.Count; other++)
                grid.setAlphaForLayer(other, grid.pieces_str[other],
                    other == layer ? 1 : other > EditorLayer.Floor ? 0.2f : (other + 1) * 0.2f);
    }

    /// <summary>Puts the chosen piece on every cell whose layer is free.</summary>
    public void fillRandom()
    {
        if (main.module<EditorPieceManager>().takePiece() is not { } piece) return;
        foreach (var grid in grids)
            if (grid.enable && grid.getPieceForLayer(piece.layer) == 0) grid.setPieceForLayer(piece.layer, piece.id, piece.name);
    }

    private void click(EditorGrid grid)
    {
        if (main.module<EditorPieceManager>().pieceSelected is not { } piece) return;
        if (_blockActions.TryGetValue(piece.name, out var action)) action(grid);
        else if (piece.id != 0 && grid.enable) grid.setPieceForLayer(piece.layer, piece.id, piece.name);
        else main.hints.warn(piece.id != 0 ? NoGround : "That tool needs no cell: choose another one");
    }

    // A mark goes with what it stands for.
    private void clear(EditorGrid grid)
    {
        int layer = main.module<EditorLayerManager>().layerSelected;
        if (layer < EditorLayer.Floor) grid.setPieceForLayer(layer, 0, "");
        else if (layer == EditorLayer.Portal) main.module<EditorPortalManager>().removePortal(grid);
        else if (layer == EditorLayer.Entry && grid.isPort) grid.togglePort();
        else if (layer == EditorLayer.Hidden) main.module<EditorHiddenManager>().removeHidden(grid);
        else if (layer == EditorLayer.Conveyor) main.module<EditorConveyorManager>().removeConveyor(grid);
        else if (layer == EditorLayer.Floor) main.hints.warn("开关 takes the ground away");
    }

    // With the ground go the ways that lead over it: all of them belong to the first page.
    private void toggleFloor(EditorGrid grid)
    {
        if (!Pointer.TakeTap()) return;
        if (grid.enable && main.module<EditorSectionManager>().isHome)
        {
            if (grid.isPort) grid.togglePort();
            main.module<EditorPortalManager>().removePortal(grid);
            main.module<EditorConveyorManager>().removeConveyor(grid);
        }
        grid.setFloorEnable(!grid.enable);
        if (grid.enable) refreshMarks();
    }

    /// <summary>Shows again what other modules keep on the cells.</summary>
    public void refreshMarks()
    {
        foreach (var grid in grids) grid.showPort();
        main.module<EditorPortalManager>().showPortals();
        main.module<EditorHiddenManager>().showHiddens();
        main.module<EditorConveyorManager>().showConveyors();
    }
}
