namespace ClientCore;

/// <summary>Lessons that lead the player's hand.</summary>
public static class TutorialMain
{
    /// <summary>Whether there are lessons; a level that is tried in the editor has none.</summary>
    public static bool TutorialFlag { get; set; }

    /// <summary>The lesson that is due: a row of the tutorial table.</summary>
    public static int TutorialID => 0;

    /// <summary>The server's record has replaced that of a player in his first level: winning it brings no hearts.</summary>
    public static bool NoServerCoverFlag { get; set; }

    public static int StartHintCount { get; set; }
    public static bool PieveMoveFlag { get; set; }

    /// <summary>Looks for a lesson that is due in this scene.</summary>
    public static bool TutorialAllCheck() => false;

    /// <summary>The map has shown what is new after a level: the next level opens, unless a lesson comes first.</summary>
    public static void TutorialBigMapCheck() => LockedOrNormal();

    /// <summary>A level has opened: its lesson begins.</summary>
    public static void TutorialStartHint(int level) { }

    /// <summary>May this piece be moved or, for the direction (0, 0), tapped now?</summary>
    public static bool pieceCheck(int x, int y, Point direction) => true;

    /// <summary>An aimed tool was used on the board: a lesson that waits for it goes on.</summary>
    public static void OnToolUsed() { }

    /// <summary>The garden has opened: its lesson begins.</summary>
    public static void TutorialHomeland() { }

    /// <summary>Begins a step by its number.</summary>
    public static void Tutorial(int tutorialID) { }

    /// <summary>The player has done what these steps ask for: the one that is shown ends.</summary>
    public static void EndStep(params ReadOnlySpan<int> steps)
    {
        if (steps.Contains(TutorialID) && UIManager.Singleton.GetWindow<WPanel>(UIWindowType.UI_TUTORIAL) is { } lesson) lesson.ToBack();
    }

    private static void LockedOrNormal()
    {
        if (UIManager.Singleton.GetWindow<BigMap>("BigMap") is { IsShowHintBoard: true } map) map.openLevel(LevelManager.Singleton.m_CurLevel);
    }
}
