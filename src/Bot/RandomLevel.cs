using static ClientCore.EditorModelLevel;

namespace Bot;

/// <summary>A level drawn from a seed: a shape, pieces and obstacles, ways in and round, and something to do.</summary>
public sealed partial class RandomLevel
{
    private const int AnyFruit = -10, Ice = 131;

    private readonly Random _chance;
    private readonly bool[,] _cells = new bool[Size, Size];
    private readonly EditorModelLevel _level = new() { column = Size, row = Size, star = [1000, 5000, 20000, 0] };

    private RandomLevel(int seed)
    {
        _chance = new(seed);
        _level.step = _chance.Next(5, 25);
        _level.piece = [.. Enumerable.Range(0, 3).Select(_ => new EditorModelPieceLayer())];
        foreach (var layer in _level.piece)
            for (int y = 0; y < Size; y++) layer.row.Add(new() { col = [.. new int[Size]] });
    }

    /// <summary>The same seed gives the same level.</summary>
    public static EditorModelLevel Make(int seed)
    {
        var made = new RandomLevel(seed);
        made.CutShape();
        made.ChooseFruits();
        made.LayPieces();
        made.OpenWays();
        made.SetGoals();
        return made._level;
    }

    private bool Often(int percent) => _chance.Next(100) < percent;

    private T Any<T>(IReadOnlyList<T> list) => list[_chance.Next(list.Count)];

    private bool IsCell(int x, int y) => x is >= 0 and < Size && y is >= 0 and < Size && _cells[x, y];

    private List<Cell> Cells() =>
        [.. Enumerable.Range(0, Size * Size).Select(i => new Cell(i % Size, i / Size)).Where(cell => _cells[cell.x, cell.y])];

    private ref int At(int layer, Cell cell) =>
        ref System.Runtime.InteropServices.CollectionsMarshal.AsSpan(_level.piece[layer].row[cell.y].col)[cell.x];

    /// <summary>Holes, most of them alike on both sides; at least a third of the board stays.</summary>
    private void CutShape()
    {
        bool mirrored = Often(70);
        for (int x = 0; x < Size; x++)
            for (int y = 0; y < Size; y++) _cells[x, y] = true;
        for (int holes = _chance.Next(25); holes > 0; holes--)
        {
            int x = _chance.Next(Size), y = _chance.Next(Size);
            _cells[x, y] = false;
            if (mirrored) _cells[Size - 1 - x, y] = false;
        }
        _level.grid = string.Concat(Enumerable.Range(0, Size * Size).Select(i => _cells[i % Size, i / Size] ? '1' : '0'));
    }

    /// <summary>With few kinds of fruit a large board plays by itself for ever.</summary>
    private void ChooseFruits()
    {
        int[] fruits = [1, 2, 3, 4, 5, 6];
        _chance.Shuffle(fruits);
        int full = Cells().Count > 55 ? 5 : 4;
        for (int i = 0, kinds = _chance.Next(full, 7); i < kinds; i++)
            _level.piece_setting.Add(new(0, fruits[i], i < full ? 4 : _chance.Next(1, 5)));
        foreach (int falling in (int[])[111, 171, 172, 173])
            if (Often(4)) _level.piece_setting.Add(new(0, falling, 1));
    }
}
