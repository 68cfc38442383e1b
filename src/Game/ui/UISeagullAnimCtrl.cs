namespace ClientCore;

/// <summary>Seagulls that cross the screen together, again and again.</summary>
public sealed class UISeagullAnimCtrl : Component, IUpdate
{
    private const float Flight = 8;

    /// <summary>Carries the birds.</summary>
    [Layout] public Node? m_AinmParent;

    [Layout] public Node? m_InitPos;
    [Layout] public Node? m_TargetPos;

    /// <summary>Seconds from one start to the next.</summary>
    [Layout] public int m_IntervalTime;

    [Layout] public FigurePicture[] m_Anims = [];

    private int _startedAt;

    public void Update()
    {
        if (SystemTime.Singleton.ServerTimeSecond - _startedAt > m_IntervalTime) Fly();
    }

    protected override void Awake()
    {
        if (RPrefab.Load(RPrefab.kPreFabUIPath, "haiou")?.Get<FigureVisual>() is not { } seagull) return;
        foreach (FigurePicture bird in m_Anims)
        {
            bird.Data = seagull.Data;
            bird.Play("haiou_fei", loop: true);
        }
    }

    // Also when their land comes back from a pool, which ends every flight.
    protected override void OnEnable() => Fly();

    private void Fly()
    {
        _startedAt = SystemTime.Singleton.ServerTimeSecond;
        if (m_AinmParent is null || m_InitPos is null || m_TargetPos is null) return;
        Tween.Cancel(m_AinmParent);
        m_AinmParent.LocalPosition = m_InitPos.LocalPosition;
        Tween.MoveLocal(m_AinmParent, m_TargetPos.LocalPosition, Flight);
    }
}
