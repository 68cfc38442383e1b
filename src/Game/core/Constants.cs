namespace ClientCore;

/// <summary>Tuning values of the board.</summary>
public static partial class Constants
{
    /// <summary>World units a tick; the start of the game sets both for the frame rate.</summary>
    public static float pieceDropSpeed = 0.0071f;
    public static float pieceDropAccelerate = 0.0063f;
}
