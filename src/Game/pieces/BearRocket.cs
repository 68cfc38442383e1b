namespace ClientCore;

/// <summary>A buried rocket of the weekly mode: once it is found it lets five fish go.</summary>
public sealed class BearRocket(Point from, Point to) : Bear(from, to)
{
    private const int FishCount = 5;

    protected override Node makePicture() => makeObject(m_BearType == BEAR_TYPE.BEAR1 ? "hidden2_zs" : "hidden1_zs");

    public override void onCrush(string origin)
    {
        if (isCrushing) return;
        var place = m_piece!.Position;
        base.onCrush(origin);
        for (int i = 0; i < FishCount; i++) Fish.release(x, y, place);
        EffectManager.playWeeklyRocketCollectEffect(Common.getPiecePosition(x, y), isFive: true);
        EffectManager.playWeeklyFireworkExplosiveEffect(place);
    }
}
