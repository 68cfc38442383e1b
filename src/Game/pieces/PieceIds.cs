namespace ClientCore;

/// <summary>Ids that others than the piece itself have to know; the tables "Piece" and "Obstacle" hold all.</summary>
public static class PieceIds
{
    /// <summary>The first of seven paint buckets: one of each colour, and one of any.</summary>
    public const int Bucket = 81;

    public const int Fish = 40, Stream = 161, RivalStream = 162, Biscuits = 181, Buried = 191, Collect = 201, Road = 291;
}
