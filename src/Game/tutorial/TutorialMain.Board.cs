namespace ClientCore;

// What the board and the lessons tell each other.
public static partial class TutorialMain
{
    /// <summary>How many guided swaps were made since the level began.</summary>
    public static int StartHintCount { get; set; }

    /// <summary>A guided swap is waited for: the board takes no other move.</summary>
    public static bool CheckPieceflag { get; set; }

    /// <summary>The guided swap was made and its step has not noticed yet.</summary>
    public static bool HintFlag { get; set; }

    /// <summary>The board has come to rest after the guided swap.</summary>
    public static bool PieveMoveFlag { get; set; }

    /// <summary>May this piece be moved or, for the direction (0, 0), tapped now?</summary>
    public static bool pieceCheck(int x, int y, Point direction)
    {
        if (!CheckPieceflag) return true;
        if (Shown is not { } row)
        {
            // A level that was left may have kept the board's step waiting.
            CheckPieceflag = false;
            return true;
        }
        if (!IsGuided(row, x, y, direction)) return false;
        (CheckPieceflag, PieveMoveFlag, HintFlag) = (false, false, true);
        StartHintCount++;
        return true;
    }

    /// <summary>Whether a step only says or points at something, and leaves the game free.</summary>
    internal static bool IsAside(TableTutorial row) => row is { m_IsCloseMask: 1, m_IsButton: 0 };

    /// <summary>Whether a step shows a swap of two neighbours.</summary>
    internal static bool HasSwap(TableTutorial row) => row is { m_TargetPiecePosition.Length: 4, m_TargetPieceVector.Length: 2 };

    /// <summary>Whether there is still something to do in a step; a swap has to be there on the board.</summary>
    internal static bool IsPossible(TableTutorial row)
    {
        // "Not one step gone": whoever has played on at once has used one.
        if (row.m_TutorialID is (int)TUTORIAL_ORDER_TYPE.LEVEL_7_6 or (int)TUTORIAL_ORDER_TYPE.LEVEL_17_4)
            return GridManager.Instance().targetManager.stepUsed == 0;
        if (!HasSwap(row)) return true;
        int[] wanted = row.m_TargetPiecePosition;
        return MoveHelper.getGrpahs().Exists(move => isIt(move.getGraph()[^1], move.getGraph()[0]))
            || MoveHelper.getSpecialCombians().Exists(pair => isIt(pair[0], pair[1]));

        bool isIt(Cell from, Cell to) => (from.x, from.y, to.x, to.y) == (wanted[0], wanted[1], wanted[2], wanted[3])
            || (to.x, to.y, from.x, from.y) == (wanted[0], wanted[1], wanted[2], wanted[3]);
    }

    private static bool IsGuided(TableTutorial row, int x, int y, Point direction)
    {
        int[] cells = row.m_TargetPiecePosition, ways = row.m_TargetPieceVector;
        return (x == cells[0] && y == cells[1] && Leads(direction, ways[0]))
            || (x == cells[2] && y == cells[3] && Leads(direction, ways[1]));
    }

    private static bool Leads(Point direction, int way) => way switch
    {
        0 => direction.x == -1,
        1 => direction.x == 1,
        2 => direction.y == -1,
        3 => direction.y == 1,
        _ => false,
    };

    // The tool that a step is about lies ready, for this level only.
    private static void Prepare(TUTORIAL_ORDER_TYPE step)
    {
        TutorialElement.PrepareRival(step);
        Item_Type? tool = step switch
        {
            TUTORIAL_ORDER_TYPE.LEVEL_7_4 => Item_Type.HAMMER,
            TUTORIAL_ORDER_TYPE.LEVEL_17_1 => Item_Type.EXCHANGE,
            TUTORIAL_ORDER_TYPE.LEVEL_18_1 => Item_Type.CROSS,
            _ => null,
        };
        if (tool is not { } given) return;
        GridManager.Instance().temp_item[(int)given] = Math.Max(1,
            GridManager.Instance().temp_item.GetValueOrDefault((int)given));
        GameWindow.Current?.m_itemManager.onBuyItemOver();
    }
}
