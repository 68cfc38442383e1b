/*
 * Offers the player the next house, takes its price and afterwards shows the finished house, on
 * two pages that share one node and one blurred backdrop. The plan is filled from two table rows:
 * the current level's row holds the price or mission, the next one the picture and the new limits.
 * A click on upgrade closes the plan, then pays or checks the mission, and building itself is left
 * to the garden's onUpdateCallback. The current row is looked up afresh from User.homelandLevel at
 * each use, so what it yields changes as soon as the level does.
 */
namespace ClientCore;

/// <summary>Shows the next size of the house and its price, and builds it.</summary>
public sealed class GameHomelandUpgrade : Component
{
    // What the next size asks for; anything else is silver.
    private const int Diamonds = 2, Mission = 3;

    [Layout] public GameHomeland m_GameHomeland = null!;

    /// <summary>What lies behind, soft as behind a window.</summary>
    [Layout] public Frost m_Garden = null!;

    /// <summary>The plan, and the new house when it stands.</summary>
    [Layout] public Node m_UpdatePanel = null!;
    [Layout] public Node m_FlashPanel = null!;
    [Layout] public Picture m_NextHouse = null!;
    [Layout] public Picture m_NewHouse = null!;
    [Layout] public Label m_Desc = null!;
    [Layout] public Label m_MorePets = null!;
    [Layout] public Label m_MoreGifts = null!;
    [Layout] public Picture m_Image = null!;
    [Layout] public Label m_Num = null!;

    private static UserSetting User => GameRecord.User;
    private static Table<TableHomeland> Houses => TableDB.Singleton.HomelandTable;
    private static TableHomeland House => Houses[User.homelandLevel];

    public void onShowUpdate()
    {
        // On the last level there is no next row, and nothing opens.
        if (Houses.Find(User.homelandLevel + 1) is not { } next) return;
        m_Desc.Text = House.m_Desc;
        m_NextHouse.Frame = RTexture.LoadSprite(next.m_HouseImage);
        m_MorePets.Text = TDictionary.SGetString(TEXTINFO_TYPE.HOMELAND_MORE_PETS, [next.m_MaxAnimCount]);
        m_MoreGifts.Text = TDictionary.SGetString(TEXTINFO_TYPE.HOMELAND_MORE_GIFTS, [next.m_CollectTime]);
        m_Image.Node.Active = House.m_UpdateType != Mission;
        // m_Param is a task's id for a mission, otherwise an amount of the currency.
        if (House.m_UpdateType == Mission) m_Num.Text = TableDB.Singleton.TaskTable[House.m_Param].m_Desc;
        else Price.Show(m_Num, (int)Currency.Item(), House.m_Param, m_Image);
        show(m_UpdatePanel);
    }

    /// <summary>The dust has settled. Whoever looks at the next plan already goes on with that.</summary>
    public void onShowFlash()
    {
        if (Node.Active && m_UpdatePanel.Active) return;
        m_NewHouse.Frame = RTexture.LoadSprite(House.m_HouseImage);
        m_NewHouse.SetNativeSize();
        show(m_FlashPanel);
        // A tap that was meant for the garden would close it unseen.
        Hurry.LookFirst(this, longest: Hurry.FirstLook);
    }

    public void onUpgradeClick()
    {
        // The plan has to go first: onShowFlash does nothing while it is still up.
        onBlankClick();
        if (House.m_UpdateType == Mission)
        {
            if (!IsMissionDone) return;
            m_GameHomeland.onUpdateCallback();
        }
        else if (!ItemManager.Singleton.buyWork(Currency, House.m_Param, "homeland", m_GameHomeland.onUpdateCallback))
        {
            PMessagePop.ShowWith(Currency.Missing());
            return;
        }
        // Reached only when the mission was done or buyWork returned true.
        Task.Singleton.onTaskFinised(E_TASK_TYPE.NEW_PLAYER, E_TASK_CONDITIONS_TYPE.UPGRADE_HOME, 0, 1, true);
    }

    public void onBlankClick()
    {
        Pointer.TakeTap();
        WWindow.HearSwing(opens: false);
        Melting.Begin();
        Node.Active = m_UpdatePanel.Active = m_FlashPanel.Active = false;
    }

    /// <summary>
    /// A mission would come out as silver here, so callers rule it out first.
    /// </summary>
    private static CURRENCY_TYPE Currency => House.m_UpdateType == Diamonds ? CURRENCY_TYPE.DIAMOND : CURRENCY_TYPE.SILVER;

    private static bool IsMissionDone
    {
        get
        {
            TableTask mission = TableDB.Singleton.TaskTable[House.m_Param];
            // With 5 asked for, a progress of 5 is enough and 4 is not.
            return GameRecord.Tasks.getTaskProcess(mission.m_ConcreteType, mission.m_Conditions) >= mission.m_ConditionsParam;
        }
    }

    private void show(Node page)
    {
        // Taken before the node is switched on, or the panel would be in its own backdrop; going
        // from one page to the other keeps the earlier picture.
        if (!Node.Active) m_Garden.Show(Passing.Without(static () => Snapshot.Take(Camera.Active)));
        (m_UpdatePanel.Active, m_FlashPanel.Active) = (page == m_UpdatePanel, page == m_FlashPanel);
        Node.Active = true;
        WWindow.HearSwing(opens: true);
    }
}
