namespace ClientCore;

/// <summary>A cloud that rains a fish just before its last hit.</summary>
public sealed class Cloud : BaseObstacle
{
    private const int HitSound = 204;

    public Cloud(int x, int y, int hp) : base(x, y, hp)
    {
        name = "yun";
        layer = "middle";
        disappearTime = 0;
        id = 261;
        refreshPiece();
    }

    public override void onNormalAffect() => onCrush("");

    public override void onCrush(string origin)
    {
        base.onCrush(origin);
        AudioMain.Singleton.eventInit(HitSound);
        if (isCrushing) return;

        refreshPiece();
        EffectManager.playWeeklyRocketCloudEffect(Place, m_piece?.Get<Sprite>()?.Frame);
        if (hp > 0)
        {
            if (hp == 1) fireRocket();
            Common.shakeGameObject(m_piece, Place, 0.06f, 0.05f, 3);
            return;
        }
        isCrushing = true;
        setVisible(false);
        after(0.4f, onDisappear);
    }

    /// <summary>Lets a fish go that looks for a target of its own.</summary>
    public void fireRocket()
    {
        Fish.release(x, y);
        EffectManager.playWeeklyRocketCollectEffect(Place);
    }

    public override void refreshPiece()
    {
        if (hp > 0) showPicture($"yun_0{hp}");
    }
}
