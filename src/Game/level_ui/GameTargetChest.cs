/*
 * Wanted pieces raise _hitCount in count, and arrive, when a piece lands, shows the loss and makes
 * the creature dizzy once there are enough. From then on count lowers the same number with each
 * piece until recover wakes it. When Done reaches 1, lose ends this cycle and opens the chest.
 */
namespace ClientCore;

/// <summary>A creature guards a chest: every hit weakens it, many hits make it dizzy, and in the end the chest is free.</summary>
public sealed class GameTargetChest : HitPointPanel
{
    private const int HitSound = 343;

    [Layout] public Label m_chestHpText = null!;
    [Layout] public Picture m_chestHpImage = null!;
    [Layout] public Node m_ChestPos = null!;

    /// <summary>Where the pieces hit.</summary>
    [Layout] public Node m_CollectPos = null!;

    /// <summary>Shown while it is dizzy, and when the chest is free.</summary>
    [Layout] public Node m_DazzyEffect = null!;
    [Layout] public Node m_BoxEffect = null!;

    private FigureVisual? _chestAnim;
    private float _chestHpLength;
    private int _hitCount, _dazzyCount, _wakeCount;
    private bool _isDazzy, _isFull;

    protected override Node goal => m_CollectPos;

    protected override void initTarget()
    {
        base.initTarget();
        _chestHpLength = m_chestHpImage.Rect.Size.X;
        m_DazzyEffect.Active = m_BoxEffect.Active = false;
        _chestAnim = PanelPet.Make("shulan", m_ChestPos);
        _chestAnim?.Play("boss_zhanli", true);

        // Both thresholds are shares of the rough number of hits needed. With hp 200 and wish
        // counts 2 and 4, damage is 3 and hits 66: it turns dizzy at 19, and each piece then takes
        // off 3, so 7 pieces wake it.
        int damage = Math.Max(1, goals.Wishes.Sum(wish => wish.Count) / goals.Wishes.Count), hits = hp / damage;
        _dazzyCount = (int)(hits * 0.3f);
        _wakeCount = Math.Max(1, (int)(hits * 0.05f));
    }

    // While it is dizzy every piece that breaks wakes it a little.
    protected override void count(bool isWanted)
    {
        // Wanted or not, a piece only wakes it now; hits count again after recover.
        if (_isDazzy) _hitCount -= _wakeCount;
        else if (isWanted) _hitCount++;
        if (_isDazzy && _hitCount <= 0) recover();
    }

    protected override void arrive(PictureFrame? food)
    {
        // Percent grows with the damage, while text and bar show what remains.
        m_chestHpText.Text = 100 - Percent + "%";
        m_chestHpImage.Rect.Size = m_chestHpImage.Rect.Size with { X = (1 - Done) * _chestHpLength };
        if (Done >= 1)
        {
            // Pieces may still land after the end; _isFull lets the ending play once.
            if (!_isFull) lose();
            return;
        }
        if (!_isDazzy)
        {
            _chestAnim?.Play("boss_shouji");
            _chestAnim?.Queue("boss_zhanli", true);
        }
        EffectManager.playBossHitEffect(m_CollectPos.Position);
        AudioMain.Singleton.eventInit(HitSound);
        if (_hitCount >= _dazzyCount && !_isDazzy) getDizzy();
    }

    private void getDizzy()
    {
        _isDazzy = true;
        // The state holds at once, but its look follows 0.6 seconds later, after the hit. By then
        // it may have woken or lost the chest, so both are asked again.
        Tween.Delay(this, 0.6f, () =>
        {
            if (!_isDazzy || _isFull) return;
            AudioMain.Singleton.eventInit(Sounds.Dizzy);
            _chestAnim?.Play("boss_yun", true);
            m_DazzyEffect.Active = true;
        });
    }

    private void recover()
    {
        _isDazzy = false;
        _hitCount = 0;
        _chestAnim?.Play("boss_zhanli", true);
        m_DazzyEffect.Active = false;
    }

    private void lose()
    {
        _isFull = true;
        m_DazzyEffect.Active = false;
        Tween.Fade(m_chestHpImage.Node.Parent!, 0, Leaving);
        Tween.Fade(pieces[0].Node.Parent!, 0, Leaving);
        _chestAnim?.Play("boss_siwang");
        _chestAnim?.Queue("boss_baoxiangdoudong");
        // The lid waits for both animations to play out; without a figure the time is 0.
        float shut = (_chestAnim?.Length("boss_siwang") ?? 0) + (_chestAnim?.Length("boss_baoxiangdoudong") ?? 0);
        Tween.Delay(this, shut, () =>
        {
            _chestAnim?.Play("boss_baoxiangkai");
            m_BoxEffect.Active = true;
            AudioMain.Singleton.eventInit(Sounds.ChestOpens);
        });
    }
}
