namespace ClientCore;

/// <summary>The first week: a way with seven chests, and the task of the day that is chosen.</summary>
public sealed class GameGuideTask : WWindow, IUpdate
{
    [Layout] public GameGuideBoxes guideBoxCont = null!;

    /// <summary>Where the friend of the rainbow stands.</summary>
    [Layout] public Node m_AnimPos = null!;

    [Layout] public Label m_DayText = null!, m_DescText = null!, m_GuideTaskTime = null!;
    [Layout] public Picture m_ItemImage1 = null!, m_ItemImage2 = null!;
    [Layout] public Label m_ItemCount1 = null!, m_ItemCount2 = null!;

    /// <summary>
    /// The button leads to the task or opens its chest; a day for which there is nothing to do shows how it stands.
    /// </summary>
    [Layout] public Node m_BtnImage = null!;
    [Layout] public Label m_BtnText = null!;
    [Layout] public Picture m_guideImgStatus = null!;

    private int _showDay, _second = -1;

    public static void Open(WPanelInterface? from) =>
        UIManager.Singleton.Open<GameGuideTask>(UIWindowType.UI_GUIDE_TASK, from, hideFrom: false);

    /// <summary>The fourth day; two chests wait.</summary>
    public static void Sample()
    {
        GameRecord.User.firstLoginTime =
            SystemTime.Singleton.ServerTime - 3 * SystemTime.SECONDS_PER_DAY * SystemTime.MILLISECONDS_PER_SECOND;
        GameRecord.User.guideTaskReceive = [1, 1];
        foreach (int day in (int[])[2, 3])
            GameRecord.Tasks.importTaskInfo(GuideWeek.TaskOf(day).m_Type, GuideWeek.TaskOf(day).m_Param, 1, false, true);
        Open(null);
    }

    /// <summary>A tap on a chest: chooses its day, and opens it when it is ready.</summary>
    public void clickGuideBox(int day)
    {
        choose(day);
        if (GuideWeek.StatusOf(day) == TASK_STATUS_TYPE.HAVE_GETAWARD) take();
    }

    public void onBtnClick()
    {
        if (GuideWeek.StatusOf(_showDay) == TASK_STATUS_TYPE.HAVE_GETAWARD) take();
        else if (GuideWeek.StatusOf(_showDay) == TASK_STATUS_TYPE.NOT_FINISH) go(GuideWeek.TaskOf(_showDay));
    }

    /// <summary>Counts down to the end of the week.</summary>
    public void Update()
    {
        int left = SystemTime.Singleton.Today(24) - SystemTime.Singleton.ServerTimeSecond;
        if (left == _second) return;
        _second = left;
        m_GuideTaskTime.Text = TDictionary.SGetString(TEXTINFO_TYPE.TIME_DOWN,
            [GuideWeek.Length - GuideWeek.Today - 1, $"{left / 3600:D2}", $"{left / 60 % 60:D2}", $"{left % 60:D2}"]);
    }

    protected override void Init()
    {
        RPrefab.Instantiate(RPrefab.kPreFabDecroAnimPath, "dujiaoshou", m_AnimPos);
        guideBoxCont.Clicked = clickGuideBox;
        base.Init();
    }

    protected override void Fill()
    {
        guideBoxCont.Show();
        choose(GuideWeek.Today);
        NewDay.Watch(Node, beginDay);
    }

    protected override void OnShow()
    {
        base.OnShow();
        TutorialMain.EndStep(LessonSteps.OpenTasks);
    }

    private void beginDay()
    {
        if (GuideWeek.IsRunning) Fill();
        else ToBack();
    }

    private void choose(int day)
    {
        _showDay = day;
        TableGuideTask task = GuideWeek.TaskOf(day);
        m_DayText.Text = TDictionary.SGetString(TEXTINFO_TYPE.WHICH_DAYS, [day + 1]);
        m_DescText.Text = task.m_Desc;

        TASK_STATUS_TYPE status = GuideWeek.StatusOf(day);
        AwardData present = AwardUtils.GetProbablyItem(task.m_AwardID);
        // Who lives here already does not come again.
        if (status != TASK_STATUS_TYPE.FINISHED) present.petidList.RemoveAll(GameRecord.Pets.petDict.ContainsKey);
        AwardUtils.showAwardImageAndNum(present, [m_ItemImage1, m_ItemImage2], [m_ItemCount1, m_ItemCount2]);
        m_BtnImage.Active = status is TASK_STATUS_TYPE.NOT_FINISH or TASK_STATUS_TYPE.HAVE_GETAWARD;
        m_BtnText.Text =
            TDictionary.SGetString(status == TASK_STATUS_TYPE.NOT_FINISH ? TEXTINFO_TYPE.GO_TO_LEVEL : TEXTINFO_TYPE.RECEIVE);
        m_guideImgStatus.Node.Active = !m_BtnImage.Active;
        m_guideImgStatus.Frame = RTexture.LoadSprite(status == TASK_STATUS_TYPE.FINISHED ? "7task_tip_get"
            : day == GuideWeek.Today + 1 ? "7task_tip_tomorrow" : "7task_tip_pwait");
    }

    private void take()
    {
        int day = _showDay;
        if (GuideWeek.Take(day, this, () => guideBoxCont.Plant(day, showTomorrow))) choose(day);
    }

    // Whoever has opened today's chest sees what waits in the next.
    private void showTomorrow()
    {
        if (_showDay == GuideWeek.Today && _showDay < GuideWeek.Length - 1) choose(_showDay + 1);
    }

    private void go(TableGuideTask task)
    {
        TutorialMain.EndStep(LessonSteps.GoToTask);
        onHideFinished.Add(() => TaskPlaces.Go(task));
        ToBack();
    }
}
