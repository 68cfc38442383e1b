namespace ClientCore;

/// <summary>Obstacles by name, with their hit points or kind in the further parts of the name.</summary>
public static partial class PieceCreater
{
    private static BasePiece? createObstacleByParam(string type, int x, int y, string[] param) => type switch
    {
        _ => null,
    };
}
