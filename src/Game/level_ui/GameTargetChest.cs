namespace ClientCore;

/// <summary>A creature guards a chest: every hit weakens it, many hits make it dizzy, and in the end the chest is free.</summary>
public sealed class GameTargetChest : HitPointPanel
{
    private const int HitSound = 343, DizzySound = 327, OpenSound = 342;

    [Layout] public Label m_chestHpText = null!;
    [Layout] public Picture m_chestHpImage = null!;
    [Layout] public Node m_ChestPos = null!;

    /// <summary>Where the pieces hit.</summary>
    [Layout] public Node m_CollectPos = null!;

    /// <summary>Shown while it is dizzy, and when the chest is free.</summary>
    [Layout] public Node m_DazzyEffect = null!;
    [Layout] public Node m_BoxEffect = null!;

    private FigureVisual? m_ChestAnim;
    private float m_chestHpLength;
    private int hitCount, dazzyCount, wakeCount;
    private bool isDazzy, isFull;

    protected override Node goal => m_CollectPos;

    protected override void initTarget()
    {
        base.initTarget();
        m_chestHpLength = m_chestHpImage.Rect.Size.X;
        m_DazzyEffect.Active = m_BoxEffect.Active = false;
        m_ChestAnim = PanelPet.Make("shulan", m_ChestPos);
        m_ChestAnim?.Play("boss_zhanli", true);

        int damage = Math.Max(1, goals.Wishes.Sum(wish => wish.Count) / goals.Wishes.Count), hits = hp / damage;
        dazzyCount = (int)(hits * 0.3f);
        wakeCount = Math.Max(1, (int)(hits * 0.05f));
    }

    // While it is dizzy every piece that breaks wakes it a little.
    protected override void count(bool isWanted)
    {
        if (isDazzy) hitCount -= wakeCount;
        else if (isWanted) hitCount++;
        if (isDazzy && hitCount <= 0) recover();
    }

    protected override void arrive(PictureFrame? food)
    {
        m_chestHpText.Text = (int)MathF.Ceiling((1 - Done) * 100) + "%";
        m_chestHpImage.Rect.Size = m_chestHpImage.Rect.Size with { X = (1 - Done) * m_chestHpLength };
        if (Done >= 1)
        {
            if (!isFull) lose();
            return;
        }
        if (!isDazzy)
        {
            m_ChestAnim?.Play("boss_shouji");
            m_ChestAnim?.Queue("boss_zhanli", true);
        }
        EffectManager.playBossHitEffect(m_CollectPos.Position);
        AudioMain.Singleton.eventInit(HitSound);
        if (hitCount >= dazzyCount && !isDazzy) getDizzy();
    }

    private void getDizzy()
    {
        isDazzy = true;
        Tween.Delay(this, 0.6f, () =>
        {
            if (!isDazzy || isFull) return;
            AudioMain.Singleton.eventInit(DizzySound);
            m_ChestAnim?.Play("boss_yun", true);
            m_DazzyEffect.Active = true;
        });
    }

    private void recover()
    {
        isDazzy = false;
        hitCount = 0;
        m_ChestAnim?.Play("boss_zhanli", true);
        m_DazzyEffect.Active = false;
    }

    private void lose()
    {
        isFull = true;
        m_chestHpImage.Node.Parent!.Active = pieces[0].Node.Parent!.Active = m_DazzyEffect.Active = false;
        m_ChestAnim?.Play("boss_siwang");
        m_ChestAnim?.Queue("boss_baoxiangdoudong");
        float shut = (m_ChestAnim?.Length("boss_siwang") ?? 0) + (m_ChestAnim?.Length("boss_baoxiangdoudong") ?? 0);
        Tween.Delay(this, shut, () =>
        {
            m_ChestAnim?.Play("boss_baoxiangkai");
            m_BoxEffect.Active = true;
            AudioMain.Singleton.eventInit(OpenSound);
        });
    }
}
