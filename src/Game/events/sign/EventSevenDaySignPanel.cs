namespace ClientCore;

/// <summary>Shows the seven presents; the map opens it on each day that has one.</summary>
public sealed class EventSevenDaySignPanel : WWindow
{
    [Layout] public Label m_TxtDateDesc = null!;
    [Layout] public UIWarpContent warpContent = null!;

    private static GameConfig Config => GameConfig.Singleton;

    public static void Open() => UIManager.Singleton.Open<EventSevenDaySignPanel>(UIWindowType.UI_SEVEN_DAY_SIGN);

    public static void Sample()
    {
        GameRecord.User.sevenDaySignDay = 2;
        Open();
    }

    protected override void Init()
    {
        string from = Config.SevenDayOpenTime, until = Config.SevenDayOverTime;
        m_TxtDateDesc.Text = TDictionary.SGetString(TEXTINFO_TYPE.SEVENDAYSIGN_DATE,
            [MonthOf(from), DayOf(from), MonthOf(until), DayOf(until)]);
        base.Init();
    }

    protected override void Fill()
    {
        warpContent.Fill<SevenDaySignItem>(TableDB.Singleton.SevenDaySignTable.RowCount(), (item, day) => item.Show(this, day));
        NewDay.Watch(Node, Fill);
    }

    protected override void OnShow()
    {
        base.OnShow();
        GameStats.pageShow(GameStatsPage.Activity_SevenDay);
    }

    /// <summary>Takes the present of today; when it has been seen, the window closes.</summary>
    public void Take()
    {
        if (!SevenDays.Take(this, GoBack)) return;
        GameStats.buttonClick(GameStatsButton.Activity_SevenDay_SignIn, "");
        Fill();
    }

    /// <summary>A new friend has covered the window, which would come back only to close.</summary>
    public override void ToFore(WPanel from)
    {
        if (from is not ObtainAnim) base.ToFore(from);
    }

    private void GoBack()
    {
        if (activeInHierarchy) ToBack();
    }

    private static int MonthOf(string date) => StringUtils.StringToInt(date) / 100 % 100;
    private static int DayOf(string date) => StringUtils.StringToInt(date) % 100;
}
