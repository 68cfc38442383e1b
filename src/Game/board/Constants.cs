namespace ClientCore;

/// <summary>The tuning of the board: sizes, times and names. Times are seconds, lengths world units.</summary>
public static partial class Constants
{
    /// <summary>Distance between the centres of two cells.</summary>
    public const float gap = 0.69f;

    public const float pieceMoveTime = 0.1f;
    public const float pieceDropTime = 0.18f;
    public const float pieceDropTimeAcceleration = 0.8f;
    public const float pieceDisappearTime = 0.2f;
    public const float fishFlyTime = 0.6f;
    public const float conveyorMoveTime = 0.33f;
    public const float heart_fly_time = 0.7f;

    /// <summary>Where the whole board stands; each level sets it.</summary>
    public static Vector3 boardOffset;

    /// <summary>Columns of the cells below a cell, in the order in which a piece tries them.</summary>
    public static readonly int[] gridBottomBlankOffset = [0, -1, 1];

    /// <summary>Speed a tick at which a piece begins to fall; the start sets it for the frame rate.</summary>
    public static float pieceDropSpeed = 0.0071f;

    /// <summary>Speed gained each tick; the start sets it for the frame rate.</summary>
    public static float pieceDropAccelerate = 0.0063f;

    public const float pieceDropSpeedMax = 0.2f;
    public const float pieceDropSpeedCycle = 0.000245f;
    public const float pieceDropAccelerateCycle = 0.00021f;

    public static readonly string[] normal_colors = ["blue", "green", "orange", "purple", "red", "yellow"];

    /// <summary>Names that count as colours in layouts; "random" gets its colour when it is made.</summary>
    public static readonly string[] normal_colors_map = [.. normal_colors, "random"];

    public static readonly string[] special_pieces = ["bomb", "striped", "fish", "wrapped", "xshape", "coloring"];

    public static readonly string[] bonus_special_pieces = ["_striped_h", "_striped_v", "_wrapped"];
    public static readonly string[] fish_combian_special_pieces = ["striped", "wrapped", "xshape"];

    /// <summary>How the names of effects call the six colours.</summary>
    public static readonly string[] normal_colors_in_effects = ["lan", "lv", "cheng", "zi", "hong", "huang"];

    /// <summary>Left, up, right, down: every walk over the board counts its directions like this.</summary>
    public static readonly Point[] direction_offset = [new(-1, 0), new(0, 1), new(1, 0), new(0, -1)];
}
