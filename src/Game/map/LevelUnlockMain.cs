using vorlat.messages;

namespace ClientCore;

/// <summary>Stands before a closed gate and offers the ways to open it: diamonds, stars, friends.</summary>
public sealed class LevelUnlockMain : WWindow, IRecordListener, DateDirtyInterface, IUpdate
{
    // Seconds in which the quickest friend comes.
    private const double Pause = 120;

    /// <summary>Which land lies behind the gate.</summary>
    [Layout] public Label land = null!;

    [Layout] public Node m_diamondUnlock = null!;
    [Layout] public Node m_starUnlock = null!;
    [Layout] public Node m_friendUnlock = null!;
    [Layout] public Label m_diamondText = null!;
    [Layout] public Label m_starText = null!;
    [Layout] public Label m_friendText = null!;
    [Layout] public Label m_diamondBtnText = null!;
    [Layout] public Label m_starBtnText = null!;
    [Layout] public Label m_friendBtnText = null!;

    /// <summary>Says how many stars are missing, and where to find them; when there are enough, the land greets.</summary>
    [Layout] public Label hint = null!;

    private double _nextLook;
    private int _level;
    private LevelBtnEffectCtrl _btnEffectCtrl = null!;
    private BigMap _mapParent = null!;
    private TableLevelBtn? _levelBtnTable;

    private static LevelSetting Record => GameRecord.Levels;

    private int HelpCount => Record.getHelpCount(_level);

    public static void Open(int level, LevelBtnEffectCtrl button, BigMap map) =>
        UIManager.Singleton.Open<LevelUnlockMain>(UIWindowType.UI_LEVEL_UNLOCK, null, window =>
            (window._level, window._btnEffectCtrl, window._mapParent, window._nextLook) = (level, button, map, 0));

    /// <summary>Goes to the next gate of the road.</summary>
    public static void Sample()
    {
        if (TableDB.Singleton.LevelBtnTable.Find(row => LevelUnlockManager.Singleton.UnlockCheck(row.m_ID)) is { } gate)
            UIManager.Singleton.GetWindow<BigMap>(UIWindowType.UI_BIG_MAP)!.openLevel(gate.m_ID);
        else ToolsFunctions.LogError("No gate is left: this player has opened them all");
    }

    protected override void Fill()
    {
        _levelBtnTable = LevelUnlockManager.Singleton.GetLevelBtnTable(_level);
        if (_levelBtnTable != null && LevelUnlockManager.Singleton.UnlockCheck(_level)) refresh(_levelBtnTable);
    }

    /// <summary>Asks who has pushed: friends come also while the player waits here.</summary>
    public void Update()
    {
        if (Clock.RealTime < _nextLook) return;
        _nextLook = Clock.RealTime + Pause;
        if (ToolsFunctions.IsConnectNet())
            NetworkInterface.Singleton.GetConnection().SendMessage(new CSRequestUnlockOperator
            { type = E_UNLOCK_OPERATOR_TYPE.ASK_LEVEL, level = _level });
    }

    /// <summary>Perhaps a friend has helped.</summary>
    public void OnRecordChange() => Fill();

    /// <summary>The server tells which friends have been asked.</summary>
    public void OnDateChange(object[] os) => UIManager.Singleton.OnDateChange(UIWindowType.UI_REQUEST_UNLOCK_BY_FRIEND, os);

    public void DiamondOnClick()
    {
        UserSetting user = GameRecord.User;
        if (_levelBtnTable == null || Hiding) return;
        if (user.diamond < _levelBtnTable.m_UnLockMoneyCount)
        {
            Shop.Open(this, SHOP_UI_SELECT_TYPE.DIAMOND, TEXTINFO_TYPE.NOT_ENOUGH_DIAMOND);
            return;
        }
        user.diamond -= _levelBtnTable.m_UnLockMoneyCount;
        GameRecord.Singleton.SaveUser(true);
        unlock();
    }

    /// <summary>Opens the gate, or leads to the nearest level that has a star left. The stars stay the player's.</summary>
    public void StarOnClick()
    {
        if (_levelBtnTable == null) return;
        if (missingStars(_levelBtnTable) == 0)
        {
            unlock();
            return;
        }
        ToBack();
        _mapParent.moveAndOpenLevel(Record.getLevelWithStarLeft(_level - 1));
    }

    public void FriendOnClick()
    {
        if (_levelBtnTable == null) return;
        if (HelpCount >= _levelBtnTable.m_UnLockFriendCount) unlock();
        else if (SDK.IsOnline()) RequestUnlockPanel.Open(this, _level);
    }

    private void refresh(TableLevelBtn row)
    {
        int behind = BigMap.LandOf(row);
        land.Text = TableDB.Singleton.EasyLevelTable[behind].m_Desc;

        m_diamondUnlock.Active = row.m_UnLockMoneyCount > 0;
        m_starUnlock.Active = row.m_UnLockStars > 0;
        m_friendUnlock.Active = row.m_UnLockFriendCount > 0;

        string open = TDictionary.SGetString(TEXTINFO_TYPE.IMMEDIATE_UNLOCK);
        Price price = Price.Show(m_diamondText, (int)Item_Type.DIAMOND_COIN, row.m_UnLockMoneyCount);
        // A tap that was meant for the map pays nothing here, nor does it lead away.
        foreach (Node way in (ReadOnlySpan<Node>)[m_diamondUnlock, m_starUnlock, m_friendUnlock])
            way.GetBelow<Button>()!.Hears = price.TakeTap;
        m_starText.Text = $"{Record.m_TotalStarCount}/{row.m_UnLockStars}";
        m_friendText.Text = $"{Math.Min(HelpCount, row.m_UnLockFriendCount)}/{row.m_UnLockFriendCount}";
        m_diamondBtnText.Text = open;
        m_friendBtnText.Text = HelpCount >= row.m_UnLockFriendCount
            ? open
            : TDictionary.SGetString(TEXTINFO_TYPE.IMMEDIATE_INVITATION);

        int missing = missingStars(row);
        m_starBtnText.Text = missing == 0 ? open : TDictionary.SGetString(TEXTINFO_TYPE.WIN_STARS);
        // Nobody pays for a gate that his stars or his friends open.
        bool hasStars = row.m_UnLockStars > 0 && missing == 0;
        bool hasHelp = row.m_UnLockFriendCount > 0 && HelpCount >= row.m_UnLockFriendCount;
        m_diamondUnlock.GetBelow<Button>()!.Enabled = !hasStars && !hasHelp;
        m_friendUnlock.GetBelow<Button>()!.Enabled = !hasStars || hasHelp;
        hint.Text = missing == 0 || hasHelp
            ? TDictionary.SGetString($"LAND_{behind}_HELLO")
            : TDictionary.SGetString(TEXTINFO_TYPE.STARS_MISSING, [missing]);
    }

    private static int missingStars(TableLevelBtn row) => Math.Max(0, row.m_UnLockStars - Record.m_TotalStarCount);

    private void unlock()
    {
        Record.updateLevelData(_level, Record.getStar(_level), Record.getScore(_level), 1, Record.getFailedCount(_level));
        // The gate opens when nothing lies before it any more.
        onHideFinished.Add(() => LevelUnlockManager.Singleton.Unlocked(_level, _mapParent, _btnEffectCtrl));
        ToBack();
    }
}
