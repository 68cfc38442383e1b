namespace ClientCore;

/// <summary>A cell of a belt: its bed, and arrows that run when the belt does.</summary>
public sealed class Conveyor : BaseObstacle
{
    public Conveyor(int x, int y, bool isStraight) : base(x, y, 1)
    {
        name = layer = "conveyor";
        showObject(EffectManager.playConveyorEffect(isStraight, Place));
        // The bed lies below ice and honey, rails and arrows above them.
        var bed = RPrefab.Instantiate(RPrefab.kPreFabObjectPath, isStraight ? "csd_02" : "csd_01", m_piece);
        if (bed != null) bed.LocalPosition = new(0, 0, 0.3f);
    }

    public override void onCrush(string origin) { }
}
