namespace ClientCore;

/// <summary>Lessons that lead the player's hand.</summary>
public static class TutorialMain
{
    public static int StartHintCount { get; set; }
    public static bool PieveMoveFlag { get; set; }

    /// <summary>May this piece be moved or, for the direction (0, 0), tapped now?</summary>
    public static bool pieceCheck(int x, int y, Point direction) => true;

    /// <summary>An aimed tool was used on the board: a lesson that waits for it goes on.</summary>
    public static void OnToolUsed() { }
}
