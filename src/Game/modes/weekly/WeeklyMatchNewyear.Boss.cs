namespace ClientCore;

// The beast warns, throws something onto the board, and begins again. Two strong turns in a row make it dizzy.
public sealed partial class WeeklyMatchNewyear
{
    private const string Stand = "nianshou_zhanli", Hit = "nianshou_shouji", Dizzy = "nianshou_siwang",
        Taunt = "nianshou_tiaoxin";
    private const string Warn = "nianshou_gongji_1", Charged = "nianshou_gongji_2", Throw = "nianshou_gongji_3";

    private const int TurnsToSkill = 5, Thrown = 3;
    private const int Gathering = 0, Glowing = 1, Throwing = 2, None = -1;

    private static readonly string[] boss_skills = ["cupcake_1", "lock", "cake_1"];

    /// <summary>Where it stands on the swing.</summary>
    public static readonly Vector3 Beast = new(-1, 3.8f, 0);

    /// <summary>The beast on the panel, and what glows round its horn: gathering, charged, thrown.</summary>
    public FigureVisual? m_Boss;
    public Node? m_NianshouSkillEffect;

    private string boss_skill = boss_skills[0];
    private int bossSkillRemain = TurnsToSkill;
    private int bossNohitCount, bossLastHit, lastTotalHit, curBossHitCount;
    private bool isBossVertigo;

    /// <summary>So many hits in a turn are strong.</summary>
    private int Strong => (2 * m_fireworks.Count + 4) / 9;

    /// <summary>A firecracker has come down on it.</summary>
    public void playHitBossAnim()
    {
        curBossHitCount++;
        tell(WEEK_MATCH_UPDATE_TYPE.UPDATE_BOSS_HP);
        if (m_Boss?.Playing == Dizzy) return;
        if (isBossVertigo && curBossHitCount >= Strong)
        {
            play(Dizzy, true);
            showSkill(None);
        }
        else if (m_Boss?.Playing == Stand) play(Hit, Stand);
    }

    private void checkVertigo()
    {
        if (m_fireCount - lastTotalHit < Strong || bossLastHit < Strong) return;
        bossSkillRemain = TurnsToSkill;
        isBossVertigo = true;
    }

    /// <summary>The beast's part of a turn.</summary>
    private void checkBoss()
    {
        int hits = m_fireCount - lastTotalHit;
        bossNohitCount = hits > 0 ? 0 : bossNohitCount + 1;
        switch (bossSkillRemain--)
        {
            case 2: warn(); break;
            // Its throw locks the board: without steps, when more of them are offered, it waits for the next turn.
            case < 2 when Board.targetManager.getStep() == 0: break;
            case < 2: commitBossSkill(); break;
            case var _ when isBossVertigo: isBossVertigo = false; break;
            case var _ when m_Boss?.Playing == Dizzy: play(Stand, true); break;
            case var _ when bossNohitCount > 1:
                play(Taunt, Stand);
                bossNohitCount = 0;
                break;
        }
        (curBossHitCount, bossLastHit, lastTotalHit) = (0, hits, m_fireCount);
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
        bossSkillRemain = TurnsToSkill;
        Board.dropLock.Hold(boss_skills);
        play(Throw, Stand);
        Tween.Delay(Board.getMain(), 0.5f, () => showSkill(Throwing));
        Tween.Delay(Board.getMain(), 1, () =>
        {
            // What follows is no turn of the player.
            MainState_CheckAndCrush.Instance().haveCrushed = false;
            BossSkill.SkillThrowPiece(Beast, Thrown, boss_skill, () => Board.dropLock.Release(boss_skills));
            showSkill(None);
        });
    }

    private void resetBossValue()
    {
        bossSkillRemain = TurnsToSkill;
        bossNohitCount = bossLastHit = lastTotalHit = curBossHitCount = 0;
        isBossVertigo = false;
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
