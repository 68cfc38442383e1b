namespace ClientCore;

/// <summary>A piece of the winter road, on which the reindeer walks. Nothing breaks it.</summary>
public sealed class ZsRoad : BaseObstacle
{
    /// <summary>How the road turns here; the winter match finds out.</summary>
    public string pic = "ice_3";

    public ZsRoad(int x, int y) : base(x, y, 1)
    {
        name = "zsroad";
        layer = "bottom";
        isObstacle = false;
        id = PieceIds.Road;
        refreshPiece();
    }

    public override void onCrush(string origin) { }

    public override void refreshPiece() => showPicture(pic);
}
