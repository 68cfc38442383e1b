namespace ClientCore;

/// <summary>The level map: one road through all lands, scrolled by the player, with a marker where the player stands.</summary>
public sealed partial class BigMap : WWindow, DateDirtyInterface
{
    private const int MapSound = 93;

    [Layout] public UIWarpContent warpContent = null!;

    /// <summary>The player's marker; <see cref="head"/> is the portrait in it.</summary>
    [Layout] public Node m_LevelTip = null!;
    [Layout] public Picture head = null!;

    /// <summary>
    /// For each land what outlives its buttons: guests by the name of their figure, signs by that of their template.
    /// </summary>
    private readonly Dictionary<int, Dictionary<string, Node>> _animDict = [];

    /// <summary>The guests that stand on the map now, and which pet each is: some wait in more than one land.</summary>
    public Dictionary<FigureVisual, int> m_PetShowDict { get; } = [];

    /// <summary>This visit may still show one notice.</summary>
    public bool IsShowHintBoard { get; set; } = true;

    /// <summary>The friend whose name is out.</summary>
    public FriendTip? OpenTip { get; set; }

    private static LevelManager Levels => LevelManager.Singleton;

    /// <summary>The player comes back from a place with a music of its own.</summary>
    public static void Return()
    {
        UIManager.Singleton.GetWindow(UIWindowType.UI_BIG_MAP)?.IDisplay(true);
        AudioMain.Singleton.eventInit(MapSound);
    }

    public Dictionary<string, Node>? GetAnim(int mapID) => _animDict.GetValueOrDefault(mapID);

    public void OnDateChange(object[] os)
    {
        if (os.Length == 0) return;
        switch ((BIGMAP_UPDATE_TYPE)Convert.ToInt32(os[0]))
        {
            case BIGMAP_UPDATE_TYPE.AVATAR: updateBigmapAvatar(); break;
            case BIGMAP_UPDATE_TYPE.FRIEND_RECORD:
                foreach (Node land in warpContent.GetItemList()) land.Get<BigMapItem>()?.ShowFriends();
                break;
            case BIGMAP_UPDATE_TYPE.PET_DRESS_UPDATE: updatePets(); break;
            default: Faults.Unheard(this, os); break;
        }
    }

    protected override void Init()
    {
        Stamina stamina = Stamina.Singleton;
        if (stamina.FirstFlag)
        {
            stamina.Init();
            stamina.FirstFlag = false;
        }
        Table<TableBigMap> lands = TableDB.Singleton.BigMapTable;
        foreach (TableBigMap land in lands.Rows) _animDict[land.m_ID] = [];
        checkUserLevel();
        Task.Singleton.loadOldRecord();
        TutorialMain.OnVisit();
        initRoad(lands.RowCount());
        if (Levels.m_CurLevelStar >= 0 || Levels.m_IsBattleMap)
        {
            AudioMain.Singleton.StopAllAudio();
            AudioMain.Singleton.eventInit(MapSound);
        }
        locateLevel(Levels.m_CurLevel);
        m_LevelTip.LocalPosition = getLevelTipPos(Levels.m_CurTipLevel);
        Node bob = head.Node.Parent!;
        Tween.MoveLocalY(bob, bob.LocalPosition.Y + 20, 1.5f, Ease.InOutQuad).Loop(thereAndBack: true);
        updateBigmapAvatar();
        Levels.m_IsBattleMap = false;
        base.Init();
    }

    protected override void OnDisPlay()
    {
        ToolsFunctions.Guard(prepareStars);
        ToolsFunctions.Guard(prepareLevelTip);
        _visit = Hurry.Through(Node, StartRoutine(welcome()));
    }

    private void initRoad(int lands)
    {
        warpContent.onInitializeItem = initItem;
        warpContent.Init(lands);
        Rect road = warpContent.content!;
        road.Size = road.Size with { Y = road.Size.Y - TableGameConfig.Row.m_LastMapReduceHeight };
        ScrollView view = warpContent.scrollRect!;
        view.Changed += place => view.Movement = place.Y >= 1 ? ScrollView.Movements.Elastic : ScrollView.Movements.Clamped;
    }

    private void initItem(Node item, int dataIndex)
    {
        item.Get<BigMapItem>()?.SetContent(this, dataIndex);
        // The hedge of a land grows over the end of the one below.
        foreach (Node land in warpContent.GetItemList().OrderBy(other => StringUtils.StringToInt(other.Name)).ToArray())
            land.SetLast();
        m_LevelTip.SetLast();
    }

    /// <summary>
    /// The player stands on the last level whose forerunner was won: a damaged record is mended, and whoever has come to the end
    /// of the road goes on where it has grown.
    /// </summary>
    private static void checkUserLevel()
    {
        UserSetting user = GameRecord.User;
        if (Device.IsDebug || user.level < 2) return;
        int level = user.level;
        while (level > 1 && GameRecord.Levels.getStar(level - 1) < 1) level--;
        while (level < Levels.getMaxLevel() && GameRecord.Levels.getStar(level) > 0) level++;
        if (level == user.level) return;
        user.level = level;
        Levels.Init();
        GameRecord.Singleton.SaveUser(true);
        // The server's copy would count as further, and replace the record with each start. After damage it may know better.
        if (GameRecord.Singleton.Found == Store.Condition.Good && GameRecord.Singleton.LoginTime != 0)
            GameRecord.Singleton.SaveToServer(true);
    }

    private void updateBigmapAvatar() => UIAvatarManager.Singleton.ShowMarker(head);

    // They are drawn anew in what they wear now.
    private void updatePets()
    {
        foreach ((FigureVisual figure, int pet) in m_PetShowDict)
        {
            if (!figure.Alive || !GameRecord.Pets.petDict.ContainsKey(pet)) continue;
            figure.Clear();
            figure.SetupPose();
            figure.Queue(BigmapRoleItem.OwnedIdle, true);
        }
    }
}
