namespace ClientCore;

/// <summary>Ids that others than the piece itself have to know; the tables "Piece" and "Obstacle" hold all.</summary>
public static class PieceIds
{
    public const int Fish = 40, Stream = 161, RivalStream = 162, Biscuits = 181, Buried = 191, Collect = 201, Road = 291;

    /// <summary>The layer of a level file to which a piece belongs: cakes, locks and cooms cover one, ice and its like lie below.</summary>
    public static int LayerOf(int piece) => (piece / 10) switch
    {
        10 or 14 or 25 => EditorModelLevel.Top,
        13 or 16 or 18 or 29 or 33 => EditorModelLevel.Bottom,
        _ => EditorModelLevel.Middle,
    };
}
