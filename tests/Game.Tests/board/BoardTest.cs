using System.Text.Json;

namespace GameTests;

/// <summary>
/// Plays levels that are drawn as text: row 8 first, '.' a hole, 'o' any fruit, the first letters of the colours.
/// </summary>
public abstract class BoardTest : GameTest
{
    protected const int LevelNumber = 901;

    private const string Colours = "bgopry";
    private const int AnyFruit = -10;

    protected static GridManager Board => GridManager.Instance();

    private LogicMain _main = null!;

    protected BoardTest()
    {
        LayoutReader.Learn(typeof(ClientApp).Assembly);
        World.Begin("Scenes/Always");
        World.LoadScene("GameScene");
        World.Step();
        TableDB.Singleton.LoadTables();
        // From here on only levels are read: those of the test.
        _ = FigureLibrary.Shipped;
        Files.Shipped = Path.Combine(Folder, "data");
    }

    /// <summary>A level with these rows; four colours fall, and 30 blue ones are wanted.</summary>
    protected internal static EditorModelLevel Draw(params string[] rows)
    {
        var level = new EditorModelLevel
        {
            column = 9,
            row = 9,
            star = [1000, 3000, 6000, 0],
            step = 20,
            target_common = [new(0, 1, 30)],
            piece_setting = [.. new[] { 1, 2, 4, 6 }.Select(colour => new EditorModelPieceItem(0, colour, 4))],
            piece = [.. Enumerable.Range(0, 3).Select(_ => new EditorModelPieceLayer
            {
                row = [.. Enumerable.Range(0, 9).Select(_ => new EditorModelPieceRow { col = [.. new int[9]] })],
            })],
        };
        char[] grid = [.. Enumerable.Repeat('0', 81)];
        for (int i = 0; i < rows.Length; i++)
            for (int x = 0; x < rows[i].Length; x++)
            {
                int y = 8 - i;
                if (rows[i][x] == '.') continue;
                grid[y * 9 + x] = '1';
                level.piece[1].row[y].col[x] = rows[i][x] == 'o' ? AnyFruit : Colours.IndexOf(rows[i][x]) + 1;
                if (i == 0 || rows[i - 1][x] == '.') level.portType.Add(new() { postion = [y, x], type = 1 });
            }
        level.grid = new(grid);
        return level;
    }

    protected static void Save(string name, EditorModelLevel level)
    {
        string folder = Path.Combine(Files.Shipped, "Levels");
        Directory.CreateDirectory(folder);
        File.WriteAllText(Path.Combine(folder, name + ".txt"),
            JsonSerializer.Serialize(level, LevelJson.Default.EditorModelLevel));
    }

    protected void Start(EditorModelLevel level, int seed = 1)
    {
        Save(LevelNumber.ToString(), level);
        // Stands in for the level that opens after a win.
        Save("level_temp", level);
        LevelManager.Singleton.UpdateLevel(LevelNumber);
        StartAgain(seed);
    }

    /// <summary>The level as the game knows it already: it is not read anew.</summary>
    protected void StartAgain(int seed = 1)
    {
        OperationLogger.Seed = seed;
        _main = new LogicMain(LevelNumber);
        UIManager.Singleton.Open<WPanel>(UIWindowType.UI_GAME_MAIN);
    }

    protected void Tick()
    {
        _main.Tick(0);
        World.Step();
    }

    /// <summary>Goes on until the board waits for the player.</summary>
    protected int Settle(int limit = 3000)
    {
        for (int ticks = 0; ticks < limit; ticks++)
        {
            if (_main.GetFSM().CurrentState() is MainState_Idle && (!Board.touchLock || Board.targetManager.isEnd)) return ticks;
            Tick();
        }
        throw new TimeoutException("the board does not come to rest:\n" + Picture());
    }

    /// <summary>A still board has one piece in every cell, and each stands where it belongs.</summary>
    protected static void CheckOrder()
    {
        foreach (var grid in Board.Columns())
        {
            if (!grid.enabled) continue;
            string cell = $"cell {grid.x},{grid.y} of\n{Picture()}";
            Assert.True(grid.middlePiece is { m_piece: not null }, "nothing in " + cell);
            Assert.True(grid.middlePiece!.x == grid.x && grid.middlePiece.y == grid.y, "a stranger in " + cell);
            var away = grid.middlePiece.m_piece!.Position - Common.getPiecePosition(grid.x, grid.y);
            Assert.True(away.Length() < 0.001f, $"{away} away from {cell}");
        }
    }

    protected void Swap(int x, int y, int dx, int dy) => Board.exchangePiece(x, y, new(dx, dy), true);

    /// <summary>The board as text; capital letters are specials.</summary>
    protected static string Picture() =>
        string.Join('\n',
            Enumerable.Range(0, 9)
                .Select(i => string.Concat(Enumerable.Range(0, 9).Select(x => Letter(Board.m_grids[x, 8 - i])))));

    private static char Letter(Grid grid)
    {
        if (!grid.enabled) return '.';
        if (grid.getHighestPiece() is not { } piece) return '_';
        if (piece.name == "normal") return piece.pieceColor![0];
        return char.ToUpper(piece.pieceColor?[0] ?? piece.name[0]);
    }
}
