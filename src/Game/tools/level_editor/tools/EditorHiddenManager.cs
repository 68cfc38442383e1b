namespace ClientCore;

/// <summary>Buried things: each lies below a rectangle of cells, and some are drawn from several such places.</summary>
public sealed partial class EditorHiddenManager : EditorModuleBase
{
    private const int Plain = 1, Rocket = 2;

    private readonly List<EditorModelHidden> hiddens = [];
    private readonly Dictionary<EditorModelHidden, Color> colors = [];
    /// <summary>The places among which things are being drawn, and how many: 0 while no such list is open.</summary>
    private readonly List<EditorModelHiddenItem> list = [];
    private int countrandom;
    private EditorModelPoint? first;
    private Color color;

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
        if (isTaken(grid)) return;
        if (first == null) color = colorAt(grid.x, grid.y);
        if (takeCorner(grid) is { } place) addHidden(new() { type = type, count = 1, list = [place] }, color);
        showHiddens();
    }

    private bool isTaken(EditorGrid grid)
    {
        if (grid.isHidden) main.hints.warn(first == null ? "Something is buried there already" : "The other corner is another free cell");
        return grid.isHidden;
    }

    /// <summary>Removes what is buried below a cell, with all the places of a drawn one.</summary>
    public void removeHidden(EditorGrid grid)
    {
        var found = hiddens.FindLast(group => group.list.Exists(place => isAt(place.from) || isAt(place.to)))
            ?? hiddens.FindLast(group => group.list.Exists(place => cells(place).Contains(grid)));
        if (found == null) return;
        hiddens.Remove(found);
        showHiddens();

        bool isAt(EditorModelPoint point) => point.x == grid.x && point.y == grid.y;
    }

    public void removeAllHiddens()
    {
        hiddens.Clear();
        colors.Clear();
        list.Clear();
        countrandom = 0;
        first = null;
        showHiddens();
    }

    public override string begun => countrandom > 0 ? "埋藏: a list of places is still open, 随机结束 closes it"
        : first != null ? "埋藏: a buried thing has one corner, click the other" : "";

    public override void updateToJson() => main.level.hidden = [.. hiddens];

    public override void refreshFromJson()
    {
        removeAllHiddens();
        foreach (var group in main.level.hidden) addHidden(group, group.list is [var place, ..] ? colorAt(place.from.x, place.from.y) : Color.White);
        showHiddens();
    }

    public void showHiddens()
    {
        foreach (var grid in main.module<EditorGridManager>().grids) setGridHidden(grid, "", Color.White);
        foreach (var group in hiddens) paint(group.list, colors[group]);
        paint(list, color);
        if (first != null && countrandom == 0) paint([new() { from = first, to = first }], color);
    }

    private void addHidden(EditorModelHidden group, Color color)
    {
        hiddens.Add(group);
        colors[group] = color;
    }

    private EditorModelHiddenItem? takeCorner(EditorGrid grid)
    {
        EditorModelPoint corner = new(grid.x, grid.y);
        EditorModelHiddenItem? place = first == null ? null : new() { from = first, to = corner };
        first = place == null ? corner : null;
        return place;
    }

    private void paint(List<EditorModelHiddenItem> places, Color color)
    {
        foreach (var grid in places.SelectMany(cells))
            if (grid.enable) setGridHidden(grid, "hidden", color);
    }

    private static void setGridHidden(EditorGrid grid, string mark, Color color)
    {
        grid.isHidden = mark != "";
        grid.setMark(EditorLayer.Hidden, mark, color);
    }

    private IEnumerable<EditorGrid> cells(EditorModelHiddenItem place) => main.module<EditorGridManager>().grids.Where(grid =>
        grid.x >= Math.Min(place.from.x, place.to.x) && grid.x <= Math.Max(place.from.x, place.to.x)
        && grid.y >= Math.Min(place.from.y, place.to.y) && grid.y <= Math.Max(place.from.y, place.to.y));
}
