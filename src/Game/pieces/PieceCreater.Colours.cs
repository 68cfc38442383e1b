namespace ClientCore;

/// <summary>Chooses colours that match nothing yet.</summary>
public static partial class PieceCreater
{
    private const int Tries = 100;

    // Every line of three and every square through a cell, without the cell itself.
    private static readonly Cell[][] Groups =
    [
        [new(-1, 0), new(-2, 0)], [new(1, 0), new(2, 0)], [new(-1, 0), new(1, 0)],
        [new(0, -1), new(0, -2)], [new(0, 1), new(0, 2)], [new(0, -1), new(0, 1)],
        [new(0, -1), new(-1, 0), new(-1, -1)], [new(1, 0), new(1, -1), new(0, -1)],
        [new(1, 0), new(0, 1), new(1, 1)], [new(-1, 0), new(0, 1), new(-1, 1)],
    ];

    /// <summary>
    /// A colour of the level that completes nothing in the cell; where each does, the one that completes least.
    /// </summary>
    public static string getLegalRandomType(int x, int y)
    {
        var colors = GridManager.Instance().pieceControl;
        for (int i = 0; i < Tries; i++)
            if (colors.getRandomType() is var color && isPieceLegal(x, y, color)) return color;
        return colors.m_colors.DefaultIfEmpty(Constants.normal_colors[0]).MinBy(color => countMatches(x, y, color))!;
    }

    /// <summary>True when a piece of that colour would complete neither a line of three nor a square.</summary>
    public static bool isPieceLegal(int x, int y, string color) => countMatches(x, y, color) == 0;

    private static int countMatches(int x, int y, string color) =>
        Groups.Count(group => Array.TrueForAll(group, offset => hasColor(x + offset.x, y + offset.y, color)));

    private static bool hasColor(int x, int y, string color)
    {
        var grids = GridManager.Instance().m_grids;
        return x >= 0 && y >= 0 && x < grids.GetLength(0) && y < grids.GetLength(1) && grids[x, y].getMiddlePieceColor() == color;
    }
}
