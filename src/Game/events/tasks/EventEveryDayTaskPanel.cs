namespace ClientCore;

/// <summary>The tab of the day's task: what is to be done, and four chests for whoever does it.</summary>
public sealed partial class EventEveryDayTaskPanel : WPanel, IRecordListener
{
    [Layout] public Label txtTaskContent = null!, txtTaskQuantity = null!;

    /// <summary>The button leads to the task's place, or opens a chest.</summary>
    [Layout] public Node goBtn = null!;
    [Layout] public Picture imgButton = null!;

    /// <summary>Another task; after one there is a while to wait.</summary>
    [Layout] public Node goRefresh = null!, goCoolDownTime = null!;
    [Layout] public Label txtCoolDownTime1 = null!, txtCoolDownTime2 = null!;

    private EventMain? Fair => toForePanel as EventMain;

    public void OnClick()
    {
        if (EveryDayTasks.IsDone) open();
        // Whoever still taps for the chest doesn't want to leave.
        else if (!Hurry.StillTaps && EveryDayTasks.Current is { } task)
        {
            // The map takes no order before the fair is gone.
            Fair?.onHideFinished.Add(() => TaskPlaces.Go(task));
            Fair?.ToBack();
        }
    }

    public void OnRefresh()
    {
        EveryDayTasks.Refresh();
        showTask();
    }

    public void OnRecordChange()
    {
        if (!IsOpening) showTask();
    }

    protected override void Fill()
    {
        EveryDayTasks.Renew();
        stopOpening();
        showChests();
        showTask();
        txtCoolDownTime2.Text = TDictionary.SGetString(TEXTINFO_TYPE.EVERY_DAY_TASK_REFRESH);
    }

    private void showTask()
    {
        TableEveryDayTask? task = EveryDayTasks.Current;
        txtTaskContent.Text = task?.m_Content ?? TDictionary.SGetString(TEXTINFO_TYPE.EVERY_DAY_TASK_FINIISH);
        txtTaskQuantity.Text = task is null ? "" : $"{EveryDayTasks.ProgressOf(task)}/{task.m_Status}";
        goBtn.Active = task is not null;
        imgButton.Frame = RTexture.LoadSprite(EveryDayTasks.IsDone ? "event_text02_dailytasks" : "event_text01_dailytasks");

        bool waits = task is not null && SystemTime.Singleton.ServerTimeSecond < EveryDayTasks.RefreshAt;
        (goRefresh.Active, goCoolDownTime.Active) = (EveryDayTasks.CanRefresh, waits);
        if (waits) Countdown.Begin(txtCoolDownTime1, EveryDayTasks.RefreshAt, showTask);
    }
}
