using System.Collections;

namespace ClientCore;

/// <summary>A match of the week is over: what it has brought, and how far the week has come.</summary>
public sealed class UIWeekMatchOver : WWindow, IRecordListener
{
    private const float Empty = 30, Full = 354, RollTime = 0.5f, AloneWidth = 420;

    /// <summary>Who celebrates, by the kind of the match.</summary>
    [Layout] public Node[] m_Modes = [];
    [Layout] public Label m_Title = null!;

    /// <summary>Beasts that have fled; only at new year.</summary>
    [Layout] public Node m_KillBox = null!;
    [Layout] public Label m_Kills = null!;
    [Layout] public Node m_ScoreBox = null!;
    [Layout] public Picture m_ScoreTray = null!;
    [Layout] public Label m_Score = null!;

    /// <summary>The stamp of a new record.</summary>
    [Layout] public Node m_Record = null!;

    /// <summary>How far the week has come, or that it has ended meanwhile.</summary>
    [Layout] public Node m_Week = null!;
    [Layout] public Label m_WeekOver = null!;
    [Layout] public Picture m_Progress = null!;
    [Layout] public Label m_Count = null!;
    [Layout] public Picture m_Chest = null!;
    [Layout] public Label m_Words = null!;

    private int _score, _kills, _before, _week;
    private bool _isRecord;

    private static WeeklyMatchBase Match => GridManager.Instance().weeklyMatch;
    private static int Kind => GridManager.Instance().level.getWeeklyType();

    /// <summary>Shows the match that has just ended, and hands in its result.</summary>
    public static void Open() =>
        UIManager.Singleton.Open<UIWeekMatchOver>(UIWindowType.UI_WEEK_MATCH_OVER, null,
            window => window.take(Match.getScore(), Match.getKillCount()));

    [InLevel(13001)]
    public static void Sample() =>
        UIManager.Singleton.Open<UIWeekMatchOver>(UIWindowType.UI_WEEK_MATCH_OVER, null, window => window.take(28, 4));

    private void take(int points, int beasts)
    {
        (_score, _kills, _before, _week) = (points, beasts, GameRecord.Weeks.weekMatchCollectNum, GameRecord.Weeks.Week);
        // The first result of a week has nothing to beat.
        _isRecord = GameRecord.Weeks.Best > 0 && _score > GameRecord.Weeks.Best;
        WeekMatch.Keep(_score);
        WeekMatch.Report();
        Task.Singleton.onLevelFinish();
    }

    protected override void Fill()
    {
        AudioMain.Singleton.eventInit(Sounds.Won);
        for (int i = 0; i < m_Modes.Length; i++) m_Modes[i].Active = i == Kind;
        m_Title.Text = TDictionary.SGetString($"WEEK_{Kind}_TITLE");
        m_Words.Text = TDictionary.SGetString($"WEEK_{Kind}_{(_isRecord ? "BEST" : "OVER")}");
        m_KillBox.Active = Kind == (int)E_WEEKGAME_TYPE.NEWYEAR;
        if (!m_KillBox.Active)
        {
            m_ScoreBox.LocalPosition = m_ScoreBox.LocalPosition with { X = 0 };
            m_ScoreTray.Rect.Size = m_ScoreTray.Rect.Size with { X = AloneWidth };
        }
        m_Kills.Text = m_Score.Text = "0";
        // They would tell a record before it is counted.
        m_Words.Node.Active = false;
        fillBar(_before);
        OnRecordChange();
    }

    protected override void OnShow()
    {
        StartRoutine(count());
        base.OnShow();
    }

    /// <summary>The answer to the result may tell that another week has begun: what was played counts for the old one.</summary>
    public void OnRecordChange()
    {
        if (_week == 0 || _week == GameRecord.Weeks.Week) return;
        (m_Week.Active, m_WeekOver.Node.Active, _isRecord) = (false, true, false);
        m_Words.Text = TDictionary.SGetString($"WEEK_{Kind}_OVER");
    }

    /// <summary>On to the map.</summary>
    public override void ToBack() => Scene.Singleton.EnterMap();

    private IEnumerator count()
    {
        if (m_KillBox.Active)
        {
            UITweenNumber.Begin(m_Kills, RollTime, _kills, "");
            yield return Wait.Seconds(RollTime);
        }
        UITweenNumber.Begin(m_Score, RollTime, _score, "");
        yield return Wait.Seconds(RollTime);
        Tween.Value(this, _before, _before + _score, RollTime, value => fillBar((int)value), Ease.OutQuad);
        yield return Wait.Seconds(RollTime);
        PopIn.Show([m_Words.Node]);
        if (!_isRecord) yield break;
        AudioMain.Singleton.eventInit(Sounds.FirstStarFalls);
        m_Record.Active = true;
        m_Record.Scale = new(2, 2, 1);
        Tween.Scale(m_Record, Vector3.One, 0.2f);
    }

    private void fillBar(int collected) => WeekMatch.Show(m_Progress, m_Count, m_Chest, collected, Empty, Full);
}
