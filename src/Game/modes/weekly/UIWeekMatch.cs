/*
 * Draws the race from two sources. Title, bar, chest and tries come from the player's record
 * through WeekMatch, so Fill can show them at once and OnRecordChange can redraw them without
 * touching the list. The ranking comes from the server: ask sends a report, and OnDateChange
 * stores the answer and draws the rows. Until then the ranking is empty and m_Nobody stands in its
 * place.
 */
using vorlat.messages;

namespace ClientCore;

/// <summary>The race of the week: which match runs, how the player stands among the others, and the way in.</summary>
public sealed class UIWeekMatch : WWindow, DateDirtyInterface, IRecordListener
{
    /// <summary>
    /// Widths of the bar: with half of the target collected it is 30 + 0.5 * (398 - 30) = 214 wide.
    /// </summary>
    private const float Empty = 30, Full = 398;
    private const int RowsInView = 4;

    [Layout] public Label m_Title = null!;
    [Layout] public Picture m_Banner = null!;
    [Layout] public Label m_TimeLeft = null!;
    [Layout] public Picture m_Progress = null!;
    [Layout] public Label m_Count = null!;
    [Layout] public Button m_Chest = null!;
    [Layout] public UIWarpContent warpContent = null!;
    [Layout] public Node m_Nobody = null!;
    [Layout] public Silence silence = null!;
    [Layout] public Label m_Best = null!;

    /// <summary>The way in, with the tries that are left; without any it is made of sand.</summary>
    [Layout] public Button m_Play = null!;
    [Layout] public Label m_PlayText = null!, m_Tries = null!;
    [Layout] public Picture m_PlayShade = null!;

    private List<RankData> _ranking = [];

    // It comes by itself after a race, with its button where that of the result was.
    protected override bool SellsAtOnce => true;

    public static void Open(WPanelInterface? from)
    {
        // The report also hands in points the server has not confirmed yet.
        UIManager.Singleton.Open<UIWeekMatch>(UIWindowType.UI_WEEK_MATCH, from, static window => window.ask(), hideFrom: false);
        // Remembers the present tries as seen, so the red dot counts them again only when there
        // are more.
        WeekMatch.Look();
        GameStats.pageShow(GameStatsPage.WeekMatch_WeekMatch);
    }

    public static void Sample()
    {
        Open(null);
        UIManager.Singleton.GetWindow<UIWeekMatch>(UIWindowType.UI_WEEK_MATCH)?.OnDateChange([Samples.Racers]);
    }

    protected override void Fill()
    {
        showTime();
        OnRecordChange();
        showRanking();
    }

    public void OnRecordChange()
    {
        m_Title.Text = WeekMatch.Chest.m_Desc;
        m_Banner.Frame = RTexture.LoadSprite($"week_banner_{WeekMatch.Kind}");
        WeekMatch.Show(m_Progress, m_Count, m_Chest.Node.Get<Picture>()!, GameRecord.Weeks.weekMatchCollectNum, Empty, Full);
        showTries(WeekMatch.Tries);
    }

    /// <summary>The ranking has arrived.</summary>
    public void OnDateChange(object[] os)
    {
        // Only a lone SCRankData is taken; anything else is reported and leaves the old ranking
        // standing.
        if (os is not [SCRankData answer])
        {
            Faults.Unheard(this, os);
            return;
        }
        _ranking = answer.rankData;
        // It may be that of a new week.
        showTime();
        showRanking();
        // Scrolls towards the player's row but not past the last full view: with 10 racers the
        // first row shown is at most 6, with 4 or fewer it is 0.
        warpContent.SetCurPositionByIndex(Math.Clamp(answer.selfIndex - 1, 0, Math.Max(0, _ranking.Count - RowsInView)));
    }

    public void onChestClick()
    {
        // A chest that is not ready has either been opened this week or still lacks points, and
        // the message tells which.
        if (WeekMatch.IsChestReady)
            Claim.Take(GIVE_AWARD_ORIGIN_TYPE.EVENT_EVERY_WEEK, WeekMatch.Chest.m_AwardID, GameRecord.Weeks.OpenChest, this,
                m_Chest.Node);
        else TMessagePop.Singleton?.Show(GameRecord.Weeks.IsChestOpened
            ? TDictionary.SGetString(TEXTINFO_TYPE.NEXT_WEEK_AWARD)
            : TDictionary.SGetString(TEXTINFO_TYPE.WEEK_CHEST, [WeekMatch.Chest.m_Target]), m_Chest.Node.Position);
    }

    public void onPlayClick()
    {
        GameStats.buttonClick(GameStatsButton.WeekMatch_WeekMatch_Start, "");
        // Begin checks the tries itself and takes one only if the level can be entered.
        WeekMatch.Begin();
    }

    private void ask() => silence.Ask(WeekMatch.Report);

    private void showTime() =>
        Countdown.Begin(m_TimeLeft, WeekMatch.End, ask,
            TDictionary.SGetString(TEXTINFO_TYPE.TIME_CUR_WEEK_LEFT) + ": %1");

    private void showTries(int left)
    {
        m_Play.Enabled = left > 0;
        m_Tries.Text = $"{left}";
        m_PlayShade.Frame = RTexture.LoadSprite(left > 0 ? "shade_green" : "shade_wood");
        // The order matters: without tries that message wins even over a best result, and the
        // greeting is for a week without any result yet.
        m_Best.Text = left < 1 ? TDictionary.SGetString(TEXTINFO_TYPE.WEEK_NO_TRY)
            : GameRecord.Weeks.Best < 1 ? TDictionary.SGetString($"WEEK_{WeekMatch.Kind}_HELLO")
            : TDictionary.SGetString(TEXTINFO_TYPE.WEEK_BEST, [GameRecord.Weeks.Best]);
    }

    private void showRanking()
    {
        // TrueForAll is also true for an empty list, so this covers both no answer yet and a race
        // in which all have 0 points.
        m_Nobody.Active = _ranking.TrueForAll(racer => racer.score == 0);
        warpContent.Fill<WeekRankItem>(m_Nobody.Active ? 0 : _ranking.Count, (item, row) => item.Show(_ranking[row], row));
    }
}
