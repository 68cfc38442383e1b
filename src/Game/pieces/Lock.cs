namespace ClientCore;

/// <summary>Holds a fruit in its place until that fruit is matched.</summary>
public sealed class Lock : BaseObstacle
{
    private const int CloseSound = 317, OpenSound = 318;

    public Lock(int x, int y) : base(x, y, 1)
    {
        name = "lock";
        layer = "top";
        disappearTime = 0;
        id = 141;
        // The fruit still matches: the cell counts as what the lock holds.
        if (getGrid().middlePiece is { } held) m_type = held.m_type;
        showPicture("lock");
        if (GridManager.Instance().isHintClose) AudioMain.Singleton.eventInit(CloseSound);
    }

    public override bool takes(BaseItem tool) => tool is not Switch;

    public override bool canMatch => true;

    public override void onCrush(string origin)
    {
        base.onCrush(origin);
        if (isCrushing) return;
        isCrushing = true;
        AudioMain.Singleton.eventInit(OpenSound);
        setVisible(false);
        EffectManager.playLockDisappearEffect(Place, onDisappear);
    }

    /// <summary>What it holds turns into the special; the lock stays.</summary>
    public override void ToSpecial(string name) => getGrid().middlePiece?.ToSpecial(name);

    /// <summary>Paint reaches what it holds, too.</summary>
    public override void onColoring(string color)
    {
        if (getGrid().middlePiece is not { } held) return;
        held.onColoring(color);
        m_type = held.m_type;
    }
}
