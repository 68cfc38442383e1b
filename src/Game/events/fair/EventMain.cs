namespace ClientCore;

/// <summary>The fair: the wheel, the task of the day and all that is offered for a while, each behind its tab.</summary>
public sealed class EventMain : WWindow, IAwardPlace, IRecordListener
{
    public const string EventPath = "Prefabs/UI/Event";

    private const int MostTabs = 7;
    private const float WidestTab = 94, Gap = 2;

    /// <summary>Where the row scrolls, half a tab says that there are more.</summary>
    private const float TabsInView = 6.5f;

    [Layout] public Node childParent = null!;

    /// <summary>The row of tabs, and the room that it has.</summary>
    [Layout] public Rect tabs = null!;
    [Layout] public float tabsWidth;
    [Layout] public Label m_GoldCount = null!, m_DiamondCount = null!;

    /// <summary>The icons beside the counters, and what was spent.</summary>
    [Layout] public Node m_Gold = null!, m_Diamond = null!;
    [Layout] public Spending m_GoldSpent = null!, m_DiamondSpent = null!;

    private readonly List<EventTabButton> _buttons = [];
    private Pages _pages = null!;
    private E_EVENT_UI_SELECT_TYPE _wanted = E_EVENT_UI_SELECT_TYPE.INVALIE;
    private bool _isOpening;

    /// <summary>How many shows of prizes are going on.</summary>
    private int _shows;

    public EventTab? Current { get; private set; }

    /// <param name="tab">Opens at this tab, unless a present waits at another.</param>
    public static void Open(WPanelInterface? from, E_EVENT_UI_SELECT_TYPE tab) =>
        UIManager.Singleton.Open<EventMain>(UIWindowType.UI_EVENT, from,
            window => (window._wanted, window._isOpening) = (tab, true));

    /// <summary>The way from the map.</summary>
    public static void OpenFromMap(WPanelInterface? map)
    {
        if (ToolsFunctions.IsConnectNet()) Open(map, E_EVENT_UI_SELECT_TYPE.NEWPLAYER);
        else PMessagePop.ShowWith(TEXTINFO_TYPE.NOT_CONNECT_NET);
    }

    /// <summary>Whoever has bought all parcels of the club finds another tab.</summary>
    public static void LeaveClub()
    {
        if (UIManager.Singleton.GetWindow<EventMain>(UIWindowType.UI_EVENT) is { } fair
            && fair.Current is { Type: E_EVENT_UI_SELECT_TYPE.X9, IsShown: false }) fair.ToFore();
    }

    /// <summary>The task of the day is done, and the good news of the wheel is known.</summary>
    public static void Sample()
    {
        GiftManager.Singleton.GiftResetAll();
        GameRecord.User.rouletteFreeCount = Math.Min(GameRecord.User.rouletteFreeCount, 1);
        EveryDayTasks.Renew();
        if (EveryDayTasks.Current is { } task && TableDB.Singleton.AchievementTable[task.m_AchivementID] is var goal)
            GameRecord.Tasks.importTaskInfo(goal.m_Type, goal.m_Param, task.m_Status, true, true);
        OpenFromMap(UIManager.Singleton.GetWindow(UIWindowType.UI_MAIN_TOP));
    }

    public void OnBtnAddSilverClick() => Shop.OpenSilver(this);
    public void OnBtnAddDiamondClick() => Shop.Open(this, SHOP_UI_SELECT_TYPE.DIAMOND, TEXTINFO_TYPE.NOT_ENOUGH_DIAMOND);

    public Node? PlaceOf(int item) => (Item_Type)item switch
    {
        Item_Type.SILVER_COIN => m_Gold,
        Item_Type.DIAMOND_COIN => m_Diamond,
        _ => null,
    };

    /// <summary>Chooses a tab, if it is there.</summary>
    public void Select(E_EVENT_UI_SELECT_TYPE tab)
    {
        if (_buttons.Find(button => button.Tab.Type == tab && button.Node.Active) is { } wanted) wanted.toggle.On = true;
    }

    /// <summary>
    /// What a show will bring is the player's already. Until it is over the counters tell only what he has paid.
    /// </summary>
    /// <param name="price">What he has paid of his diamonds.</param>
    public void BeginShow(int diamonds, int price = 0)
    {
        _shows++;
        holdCounters(true);
        m_DiamondCount.Text = ToolsFunctions.SilverOrDiamondText(diamonds - price);
        if (price > 0) m_DiamondSpent.Show(price);
    }

    /// <summary>All has arrived. The next show may have begun meanwhile.</summary>
    public void EndShow()
    {
        _shows = Math.Max(0, _shows - 1);
        if (_shows == 0) holdCounters(false);
    }

    /// <summary>A tab goes with its offer, unless the player stands before it.</summary>
    public void OnRecordChange()
    {
        foreach (EventTabButton button in _buttons) button.Node.Active = button.Tab == Current || button.Tab.IsShown;
        fitTabs();
    }

    public override void ToBack()
    {
        GameGetAward.Finish();
        base.ToBack();
    }

    protected override void Init()
    {
        _pages = new(this, childParent, EventPath);
        tabs.Node.Add<ToggleGroup>();
        foreach (EventTab tab in EventTabs.All)
        {
            if (RPrefab.Instantiate(EventPath, "EventTab", tabs.Node)?.Get<EventTabButton>() is not { } button) continue;
            button.Show(tab);
            button.toggle.Changed = on => { if (on) show(tab); };
            _buttons.Add(button);
        }
        base.Init();
    }

    protected override void Fill()
    {
        Counter.Put(m_GoldCount, (int)Item_Type.SILVER_COIN);
        Counter.Put(m_DiamondCount, (int)Item_Type.DIAMOND_COIN);
        _shows = 0;
        holdCounters(false);
        GiftManager.Singleton.GiftResetAll();
        NewDay.Watch(Node, Fill);

        // Whatever comes back from above finds the tab that the player chose last.
        EventTab? chosen = _wanted == E_EVENT_UI_SELECT_TYPE.INVALIE && Current?.IsShown == true
            ? Current
            : EventTabs.First(_wanted);
        _wanted = E_EVENT_UI_SELECT_TYPE.INVALIE;
        bool isSame = chosen == Current;
        Current = chosen;
        OnRecordChange();
        if (chosen is null) return;
        if (isSame) show(chosen);
        else Select(chosen.Type);
    }

    protected override void OnShow()
    {
        base.OnShow();
        if (_isOpening) EventRouletteHintMain.OpenIfDue(this);
        _isOpening = false;
    }

    private void show(EventTab tab)
    {
        if (Current != tab) GameGetAward.Finish();
        Current = tab;
        TabCaptions.Choose([.. _buttons.Select(button => button.text)], _buttons.FindIndex(button => button.Tab == tab));
        OnRecordChange();
        bringIntoView(tab);
        _pages.Show<WPanel>(tab.Panel);
        tab.Look();
    }

    // Moves the row only as far as it must; half of the next tab is seen beside the chosen one.
    private void bringIntoView(EventTab tab)
    {
        List<EventTabButton> row = _buttons.FindAll(button => button.Node.Active);
        if (row.Count <= MostTabs || tabs.Node.GetAbove<ScrollView>() is not { } view) return;
        float hidden = row.Count - TabsInView, from = view.Position.X, chosen = row.FindIndex(button => button.Tab == tab);
        float to = Math.Clamp(from * hidden, chosen + 1.5f - TabsInView, Math.Max(chosen - 0.5f, 0)) / hidden;
        Tween.Value(tabs.Node, from, Math.Clamp(to, 0, 1), 0.2f, x => view.Position = view.Position with { X = x }, Ease.OutQuad);
    }

    private void holdCounters(bool on)
    {
        foreach (Label label in (ReadOnlySpan<Label>)[m_GoldCount, m_DiamondCount])
            if (label.Node.Get<Counter>() is { } counter) counter.Enabled = !on;
        m_GoldSpent.Enabled = m_DiamondSpent.Enabled = !on;
    }

    // One more than usual makes them narrower; with still more the row scrolls.
    private void fitTabs()
    {
        int count = Math.Max(1, _buttons.Count(button => button.Node.Active));
        float width = Math.Min(WidestTab, tabsWidth / (count > MostTabs ? TabsInView : count) - Gap);
        foreach (EventTabButton button in _buttons)
            if (button.Node.Rect is { } rect && rect.Size.X != width) rect.Size = rect.Size with { X = width };
    }
}
