/*
 * Makes, removes and shows portals, each a pair of cells made with two clicks. _portals is the
 * record, and the marks on the cells are painted from it by showPortals after a change. Between
 * the two clicks only _first and _color hold the begun portal; it enters _portals with the second.
 * Loading fills _portals from the level, and saving writes it back.
 */
namespace ClientCore;

/// <summary>Portals: what falls into the first cell comes out of the second.</summary>
public sealed class EditorPortalManager : EditorModuleBase
{
    private readonly List<EditorModelPortal> _portals = [];
    /// <summary>
    /// Needs an entry for each portal in _portals before showPortals runs, which looks the colour
    /// up without a check.
    /// </summary>
    private readonly Dictionary<EditorModelPortal, Color> _colors = [];
    /// <summary>
    /// Null while no portal is begun; _color has a meaning only while this is set.
    /// </summary>
    private Point? _first;
    private Color _color;

    public EditorPortalManager(EditorMain main) : base(main)
    {
        var palette = main.module<EditorPieceManager>();
        palette.registerPiece("portal", EditorLayer.Portal, "_normal", "_hidden", "_remove");
        palette.registerPieceNames("portal_normal", "普通虫洞", "Click where fruit goes in, then where it comes out");
        palette.registerPieceNames("portal_hidden", "隐藏虫洞", "The same, unseen by the player");
        palette.registerPieceNames("portal_remove", "移除虫洞", "Remove a portal");
        var board = main.module<EditorGridManager>();
        board.registerBlockFunction("portal_normal", grid => setPortal(grid, false));
        board.registerBlockFunction("portal_hidden", grid => setPortal(grid, true));
        board.registerBlockFunction("portal_remove", removePortal);
    }

    /// <summary>Takes a cell as the way in, the next one as the way out; the second click says whether players see it.</summary>
    public void setPortal(EditorGrid grid, bool isHidden)
    {
        if (!isFree(grid, grid.getPortal() != "")) return;
        if (_first is not { } from)
        {
            _first = new(grid.x, grid.y);
            _color = colorAt(grid.x, grid.y);
            // Marks the way in directly, as there is no portal to paint it from yet.
            grid.setPortal(mark("portal_in", isHidden), _color);
            return;
        }
        // Must be null before showPortals, which would otherwise treat the way in as still begun.
        // Clicks on (1, 2) and then (4, 5) give in 1, 2 and out 4, 5.
        _first = null;
        EditorModelPortal portal = new() { in_x = from.x, in_y = from.y, out_x = grid.x, out_y = grid.y, isHidden = isHidden };
        _portals.Add(portal);
        _colors[portal] = _color;
        showPortals();
    }

    public void removePortal(EditorGrid grid)
    {
        // A begun portal is not in _portals, so forgetting _first is enough to drop it. Otherwise
        // either end of a finished portal removes the whole pair.
        if (_first is { } from && isAt(grid, from.x, from.y)) _first = null;
        else if (_portals.Find(portal => isGridAPortal(grid, portal)) is { } found) _portals.Remove(found);
        else return;
        showPortals();
    }

    public static bool isGridAPortal(EditorGrid grid, EditorModelPortal portal) =>
        isAt(grid, portal.in_x, portal.in_y) || isAt(grid, portal.out_x, portal.out_y);

    public void removeAllPortal()
    {
        _portals.Clear();
        _colors.Clear();
        _first = null;
        showPortals();
    }

    public override string begun => _first != null ? "虫洞: a portal leads nowhere yet, click where fruit comes out" : "";

    /// <summary>
    /// Writes finished portals only, in a new list, so later adding or removing here does not
    /// change the list in the level.
    /// </summary>
    public override void updateToJson() => main.level.portal = [.. _portals];

    public override void refreshFromJson()
    {
        _portals.Clear();
        _portals.AddRange(main.level.portal);
        // Takes the colour from the way in, the same cell that setPortal uses.
        foreach (var portal in _portals) _colors[portal] = colorAt(portal.in_x, portal.in_y);
        showPortals();
    }

    public void showPortals()
    {
        // Clears the cells first and paints afterwards; in one pass, clearing a later cell could
        // wipe an end already painted. The begun way in is kept, since no portal in the list would
        // bring its mark back.
        var board = main.module<EditorGridManager>();
        foreach (var grid in board.grids)
            // A hole on another page has hidden the way in.
            if (_first is { } from && isAt(grid, from.x, from.y)) grid.setPortal(grid.getPortal(), _color);
            else grid.removePortal();
        foreach (var portal in _portals)
        {
            board.m_grids[portal.in_x, portal.in_y].setPortal(mark("portal_in", portal.isHidden), _colors[portal]);
            board.m_grids[portal.out_x, portal.out_y].setPortal(mark("portal_out", portal.isHidden), _colors[portal]);
        }
    }

    private static bool isAt(EditorGrid grid, int x, int y) => grid.x == x && grid.y == y;

    private static string mark(string end, bool isHidden) => isHidden ? end + "_hide" : end;
}
