/*
 * Gives a level its goal once shape, fruits and pieces are there. Make calls SetGoals last, since
 * it reads the fruit list and the floors that the earlier steps filled. One draw picks the kind of
 * goal, and a helper then writes the targets, the level type or changes to the board into the same
 * _level. Every draw comes from _chance, so adding or moving one changes what a seed gives.
 */
using static ClientCore.EditorModelLevel;

namespace Bot;

// What is asked for.
public sealed partial class RandomLevel
{
    private void SetGoals()
    {
        // The list may also hold ids such as 111 or 171, which are no goal here.
        var fruits = _level.piece_setting.FindAll(item => item.piece <= 6);
        List<EditorModelPieceItem> wishes =
            [.. fruits.Take(_chance.Next(1, 5)).Select(fruit => new EditorModelPieceItem(0, fruit.piece, _chance.Next(5, 40)))];
        // A case whose floor is missing falls to the default: a draw of 0 without biscuits asks
        // for fruit, just as 5 and 6 do.
        switch (_chance.Next(7))
        {
            case 0 when Floors(PieceIds.Biscuits) is { Count: > 0 } biscuits:
                _level.target_common = [new(0, PieceIds.Biscuits, biscuits.Count)];
                break;
            case 1 when Floors(PieceIds.Stream) is { Count: > 0 } honey:
                _level.target_common = [new(0, PieceIds.Stream, honey.Count)];
                break;
            case 2 when Floors(Ice) is { Count: > 0 } ice: HideBelow(Any(ice)); break;
            case 3: AskForAcorns(); break;
            case 4: SetBoss(wishes); break;
            default:
                _level.target_common = wishes;
                if (Often(25)) SetDuel();
                break;
        }
    }

    /// <summary>The cells whose floor is of a kind, however many layers are left of it.</summary>
    private List<Cell> Floors(int first) => Cells().FindAll(cell => At(Bottom, cell) >= first && At(Bottom, cell) < first + 3);

    /// <summary>
    /// In the last column the span shrinks to the one cell, so it stays on the board.
    /// </summary>
    private void HideBelow(Cell ice) => _level.hidden.Add(new()
    {
        type = 1,
        count = 1,
        list = [new() { from = new(ice.x, ice.y), to = new(Math.Min(ice.x + 1, Size - 1), ice.y) }]
    });

    private void AskForAcorns()
    {
        _level.leveltype = "collect";
        // At gives a reference, so this replaces the piece on the board itself. Covered cells are
        // left out.
        At(Middle, Any(Cells().FindAll(cell => At(Top, cell) == 0))) = PieceIds.Collect;
        _level.target_collect =
            [.. Enumerable.Range(0, _chance.Next(1, 4))
                .Select(_ => new EditorModelCollectItem
                    { needPrevious = 1, needScore = -1, needStep = -1, isRandom = -1, combineMode = 2 })];
    }

    private void SetBoss(List<EditorModelPieceItem> wishes)
    {
        _level.leveltype = Often(50) ? "boss" : "chest";
        _level.target_boss = new()
        {
            boss = "9",
            hp = _chance.Next(50, 400),
            target = wishes.ConvertAll(wish => new EditorModelPieceItem(0, wish.piece, _chance.Next(1, 5)))
        };
    }

    /// <summary>Each side has at least one cell from the start; the rival is of any temper.</summary>
    private void SetDuel()
    {
        // Other floors stay as they are. Of the rest about half become bare, and the others go to
        // a side by their column.
        foreach (var cell in Cells())
            if (At(Bottom, cell) is 0 or PieceIds.Stream)
                At(Bottom, cell) = Often(50) ? 0 : cell.x < Size / 2 ? PieceIds.Stream : PieceIds.RivalStream;
        int[] sides = [PieceIds.Stream, PieceIds.RivalStream];
        // Without a cell for both sides it is no battle, and the wishes set before remain the
        // goal.
        if (Array.Exists(sides, side => !Cells().Exists(cell => At(Bottom, cell) == side))) return;
        _level.leveltype = "battle";
        _level.target_common =
            [.. sides.Select(side => new EditorModelPieceItem(20, side, Cells().Count(cell => At(Bottom, cell) == side)))];
        _level.aibattle_params = [new() { param1 = "0", param2 = "1000", param3 = $"{_chance.Next(100)}" }];
    }
}
