/*
 * Buries things below rectangles of the board, each given by clicks on two corners. The first
 * click waits in _first, and the second makes a place, which goes straight into _hiddens as a
 * thing of its own or, from startRandom, into the open _list until endRandom closes it into one
 * group. After a change showHiddens repaints the board and sets isHidden on the cells, and
 * isRefused relies on that flag at the next click. Only _hiddens is saved; begun names what is
 * still unfinished.
 */
namespace ClientCore;

/// <summary>Buried things: each lies below a rectangle of cells, and some are drawn from several such places.</summary>
public sealed partial class EditorHiddenManager : EditorModuleBase
{
    private const int Plain = 1, Rocket = 2;

    private readonly List<EditorModelHidden> _hiddens = [];
    /// <summary>The places among which things are being drawn, and how many: 0 while no such list is open.</summary>
    private readonly List<EditorModelHiddenItem> _list = [];
    private int _countrandom;
    /// <summary>
    /// The corner clicked first, or null when the next click starts a rectangle; setHidden and
    /// startRandom share it.
    /// </summary>
    private EditorModelPoint? _first;

    public EditorHiddenManager(EditorMain main) : base(main)
    {
        var palette = main.module<EditorPieceManager>();
        palette.registerPiece("hidden", EditorLayer.Hidden, "_1", "_remove", "_random_start", "_random_end",
            "_random_remove", "_2");
        palette.registerPieceNames("hidden_1", "埋藏1", "Bury an ice lolly: click two corners of the ground above it");
        palette.registerPieceNames("hidden_2", "埋藏火箭", "Bury a rocket: click two corners of the ground above it");
        palette.registerPieceNames("hidden_remove", "移除埋藏", "Take a buried thing away");
        palette.registerPieceNames("hidden_random_start", "随机开始",
            "Bury things in some of several places, which are drawn when the level starts");
        palette.registerPieceNames("hidden_random_end", "随机结束", "Close the list of places");
        palette.registerPieceNames("hidden_random_remove", "随机移除", "Remove such a list with all its places");
        palette.registerClickFunction("hidden_random_start", showRandomPopup);
        palette.registerClickFunction("hidden_random_end", () => { if (endRandom()) showEndRandomPopup(); });
        var board = main.module<EditorGridManager>();
        board.registerBlockFunction("hidden_1", grid => setHidden(grid, Plain));
        board.registerBlockFunction("hidden_2", grid => setHidden(grid, Rocket));
        board.registerBlockFunction("hidden_remove", removeHidden);
        board.registerBlockFunction("hidden_random_start", startRandom);
        board.registerBlockFunction("hidden_random_remove", removeHidden);
    }

    /// <summary>The first click takes a corner, the second one buries a thing below the rectangle.</summary>
    public void setHidden(EditorGrid grid, int type)
    {
        if (isRefused(grid)) return;
        if (takeCorner(grid) is { } place) _hiddens.Add(new() { type = type, count = 1, list = [place] });
        showHiddens();
    }

    /// <summary>
    /// The waiting corner of a single thing is painted, so a second click on it is refused. With a
    /// list open it is not painted, and two clicks on one free cell make a place of that cell.
    /// </summary>
    private bool isRefused(EditorGrid grid)
    {
        if (!grid.enable) main.hints.warn(EditorGridManager.NoGround);
        else if (grid.isHidden)
            main.hints.warn(_first == null ? "Something is buried there already" : "The other corner is another free cell");
        return !grid.enable || grid.isHidden;
    }

    /// <summary>Removes what is buried below a cell, with all places of a drawn one; from an open list one place.</summary>
    public void removeHidden(EditorGrid grid)
    {
        // A waiting corner goes first, then a place of the open list, then closed groups. Clicked
        // corners come before the area because rectangles can overlap: with one from (1,1) to
        // (2,2) and a later one from (0,0) to (3,3), a click on (1,1) removes the inner one, and a
        // click on (1,2) the outer, as FindLast prefers the newer.
        if (_first != null && isAt(_first)) _first = null;
        else if (_list.FindLast(place => cells(place).Contains(grid)) is { } begun) _list.Remove(begun);
        else if ((_hiddens.FindLast(group => group.list.Exists(place => isAt(place.from) || isAt(place.to)))
            ?? _hiddens.FindLast(group => group.list.Exists(place => cells(place).Contains(grid)))) is { } found)
            _hiddens.Remove(found);
        else return;
        showHiddens();

        bool isAt(EditorModelPoint point) => point.x == grid.x && point.y == grid.y;
    }

    public void removeAllHiddens()
    {
        _hiddens.Clear();
        _list.Clear();
        _countrandom = 0;
        _first = null;
        showHiddens();
    }

    public override string begun => _countrandom > 0 ? "埋藏: a list of places is still open, 随机结束 closes it"
        : _first != null ? "埋藏: a buried thing has one corner, click the other" : "";

    /// <summary>
    /// The copy is needed: refreshFromJson empties _hiddens before it reads the level, and would
    /// empty a shared list with it.
    /// </summary>
    public override void updateToJson() => main.level.hidden = [.. _hiddens];

    public override void refreshFromJson()
    {
        removeAllHiddens();
        _hiddens.AddRange(main.level.hidden);
        showHiddens();
    }

    public void showHiddens()
    {
        // Wiping the whole board first is what frees the cells of a removed thing. Later paint
        // covers earlier, so the open list shows on top.
        foreach (var grid in main.module<EditorGridManager>().grids) setGridHidden(grid, "", Color.White);
        foreach (var group in _hiddens) paint(group.list);
        paint(_list);
        if (_first != null && _countrandom == 0) paint([new() { from = _first, to = _first }]);
    }

    private EditorModelHiddenItem? takeCorner(EditorGrid grid)
    {
        EditorModelPoint corner = new(grid.x, grid.y);
        EditorModelHiddenItem? place = _first == null ? null : new() { from = _first, to = corner };
        _first = place == null ? corner : null;
        return place;
    }

    // All places of a list have the colour of the first.
    private void paint(List<EditorModelHiddenItem> places)
    {
        // An empty list never reaches places[0], as there are no cells to loop over. Cells without
        // ground stay unmarked.
        foreach (var grid in places.SelectMany(cells))
            if (grid.enable) setGridHidden(grid, "hidden", colorAt(places[0].from.x, places[0].from.y));
    }

    private static void setGridHidden(EditorGrid grid, string mark, Color color)
    {
        grid.isHidden = mark != "";
        grid.setMark(EditorLayer.Hidden, mark, color);
    }

    /// <summary>
    /// The corners may come in either order: clicks on (4,1) and then (2,3) cover x from 2 to 4 and
    /// y from 1 to 3.
    /// </summary>
    private IEnumerable<EditorGrid> cells(EditorModelHiddenItem place) => main.module<EditorGridManager>().grids.Where(grid =>
        grid.x >= Math.Min(place.from.x, place.to.x) && grid.x <= Math.Max(place.from.x, place.to.x)
        && grid.y >= Math.Min(place.from.y, place.to.y) && grid.y <= Math.Max(place.from.y, place.to.y));
}
