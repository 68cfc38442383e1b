namespace ClientCore;

// The beast warns, throws something onto the board, and begins again. Two strong turns in a row make it dizzy.
public sealed partial class WeeklyMatchNewyear
{
    private const string Stand = "nianshou_zhanli", Hit = "nianshou_shouji", Dizzy = "nianshou_siwang",
        Taunt = "nianshou_tiaoxin";
    private const string Warn = "nianshou_gongji_1", Charged = "nianshou_gongji_2", Throw = "nianshou_gongji_3";

    private const int TurnsToSkill = 5, Thrown = 3;
    private const int Gathering = 0, Glowing = 1, Throwing = 2, None = -1;

    private static readonly string[] BossSkills = ["cupcake_1", "lock", "cake_1"];

    /// <summary>Where it stands on the swing.</summary>
    public static readonly Vector3 Beast = new(-1, 3.8f, 0);

    /// <summary>The beast on the panel, and what glows round its horn: gathering, charged, thrown.</summary>
    public FigureVisual? m_Boss;
    public Node? m_NianshouSkillEffect;

    private string _bossSkill = BossSkills[0];
    private int _bossSkillRemain = TurnsToSkill;
    private int _bossNohitCount, _bossLastHit, _lastTotalHit, _curBossHitCount;
    private bool _isBossVertigo;

    /// <summary>So many hits in a turn are strong.</summary>
    private int Strong => (2 * _fireworks.Count + 4) / 9;

    /// <summary>A firecracker has come down on it.</summary>
    public void playHitBossAnim()
    {
        _curBossHitCount++;
        tell(WEEK_MATCH_UPDATE_TYPE.UPDATE_BOSS_HP);
        if (m_Boss?.Playing == Dizzy) return;
        if (_isBossVertigo && _curBossHitCount >= Strong) fallDown();
        else if (m_Boss?.Playing == Stand) play(Hit, Stand);
    }

    private void checkVertigo()
    {
        if (_fireCount - _lastTotalHit < Strong || _bossLastHit < Strong) return;
        _bossSkillRemain = TurnsToSkill;
        _isBossVertigo = true;
    }

    /// <summary>The beast's part of a turn.</summary>
    private void checkBoss()
    {
        int hits = _fireCount - _lastTotalHit;
        _bossNohitCount = hits > 0 ? 0 : _bossNohitCount + 1;
        int remain = _bossSkillRemain--;
        if (remain == 2) warn();
        else if (remain < 2)
        {
            // Its throw locks the board: without steps, when more of them are offered, it waits for the next turn.
            if (Board.targetManager.getStep() != 0) commitBossSkill();
        }
        else if (_isBossVertigo)
        {
            _isBossVertigo = false;
            // The last firecracker of the turn may still be in the air.
            if (m_Boss?.Playing != Dizzy) fallDown();
        }
        else if (m_Boss?.Playing == Dizzy) play(Stand, true);
        else if (_bossNohitCount > 1)
        {
            play(Taunt, Stand);
            _bossNohitCount = 0;
        }
        (_curBossHitCount, _bossLastHit, _lastTotalHit) = (0, hits, _fireCount);
    }

    private void fallDown()
    {
        play(Dizzy, true);
        showSkill(None);
    }

    private void warn()
    {
        showSkill(Gathering);
        play(Warn, false, () =>
        {
            showSkill(Glowing);
            play(Charged, true);
        });
    }

    private void commitBossSkill()
    {
        _bossSkillRemain = TurnsToSkill;
        Board.dropLock.Hold(BossSkills);
        play(Throw, Stand);
        Tween.Delay(Board.getMain(), 0.5f, () => showSkill(Throwing));
        Tween.Delay(Board.getMain(), 1, () =>
        {
            // What follows is no turn of the player.
            MainState_CheckAndCrush.Instance().haveCrushed = false;
            BossSkill.SkillThrowPiece(Beast, Thrown, _bossSkill, () => Board.dropLock.Release(BossSkills));
            showSkill(None);
        });
    }

    private void resetBossValue()
    {
        _bossSkillRemain = TurnsToSkill;
        _bossNohitCount = _bossLastHit = _lastTotalHit = _curBossHitCount = 0;
        _isBossVertigo = false;
        showSkill(None);
    }

    private void play(string name, bool loop, Action? done = null)
    {
        m_Boss?.SetupPose();
        m_Boss?.Play(name, loop, done);
    }

    private void play(string name, string next)
    {
        play(name, false);
        m_Boss?.Queue(next, true);
    }

    /// <summary>One of the three effects, or none.</summary>
    private void showSkill(int effect)
    {
        for (int i = 0; i < m_NianshouSkillEffect?.Children.Count; i++) m_NianshouSkillEffect.Children[i].Active = i == effect;
    }
}
