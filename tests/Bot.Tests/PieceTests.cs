using Xunit.Abstractions;

namespace BotTests;

/// <summary>The levels 901 to 912 hold every piece there is; the bot gets rid of each.</summary>
[Collection("Stage")]
public sealed class PieceTests(ITestOutputHelper output)
{
    private const int First = 901, Last = 912, Tries = 5;

    [Fact, Trait("Speed", "Slow")]
    public void The_bot_removes_every_piece_in_one_of_the_test_levels()
    {
        SortedDictionary<string, string> removed = [];
        // What one try leaves on the board falls to the next.
        for (int seed = 1; seed <= Tries && Names().Except(removed.Keys).Any(); seed++)
            for (int number = First; number <= Last; number++) Play(number, seed, removed);
        foreach (var (name, place) in removed) output.WriteLine($"{name}: {place}");
        Assert.Empty(Names().Except(removed.Keys));
    }

    private static void Play(int number, int seed, SortedDictionary<string, string> removed)
    {
        Stage.Forget();
        var game = new Try(new Level(number.ToString()), seed);
        var pieces = Laid().ToList();
        game.Ticked += () =>
        {
            foreach (var piece in pieces.FindAll(piece => piece.IsGone))
                removed.TryAdd(piece.Name, $"level {number}, seed {seed}, tick {game.Ticks}");
            pieces.RemoveAll(piece => piece.IsGone);
        };
        Assert.True(new Player(Temper.Careful, seed).Play(game), $"level {number} hangs");
        Assert.Empty(Stage.Faults);
    }

    /// <summary>
    /// Everything that a level may hold; the weekly modes have pieces of their own, and lollies lie under the cells.
    /// </summary>
    private static IEnumerable<string> Names() =>
        TableDB.Singleton.PieceTable.Rows.Select(row => Kind(row.m_PiecePrefab))
            .Concat(TableDB.Singleton.ObstacleTable.Rows.Select(row => row.m_ObstaclePath))
            .Where(name => !name.StartsWith("zs") && name != "bear").Distinct();

    /// <summary>Specials of all colours are of one kind.</summary>
    private static string Kind(string name) =>
        name.Split('_', 2) is [var color, { Length: > 1 } kind] && Common.isStringAColor(color) ? kind : name;

    private static IEnumerable<LaidPiece> Laid()
    {
        var board = GridManager.Instance();
        foreach (var grid in board.Columns())
        {
            BasePiece?[] slots = [grid.topPiece, grid.middlePiece, grid.bottomPiece ?? grid.jamPiece];
            for (int layer = 0; grid.enabled && layer < slots.Length; layer++)
                if (slots[layer] is { } piece) yield return new(Kind(board.level.getPieceForLayer(layer, grid.x, grid.y)), piece);
        }
    }

    /// <summary>
    /// A piece of the first board. A bush that blooms and a pot that boils over count as gone, though they begin anew.
    /// </summary>
    private sealed record LaidPiece(string Name, BasePiece Piece)
    {
        public bool IsGone =>
            Piece.m_piece is not { Alive: true } || Piece is Tree { hp: < 1 } || Piece is Strawberry { isCrushing: true };
    }
}
