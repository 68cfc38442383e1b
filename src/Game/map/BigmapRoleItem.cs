namespace ClientCore;

/// <summary>An animal on the map. A tap makes it happy, and it says something for five seconds.</summary>
public sealed class BigmapRoleItem : Component, IUpdate
{
    public const string OwnedIdle = "boss_zhengchang_zhanli", HungryIdle = "boss_xuruo_zhanli";

    internal const string OwnedJoy = "boss_zhengchang_kaixin", HungryJoy = "boss_xuruo_kaixin";
    private const int Middle = 426, Scale = 65, TalkTime = 5000, NewLandSound = 214;

    /// <summary>
    /// How far from the middle of the screen a bubble stands at most: between the buttons, and below the counters.
    /// </summary>
    private const float BesideButtons = 114, BelowCounters = 425;

    /// <summary>Where the road has carried it up to the counters.</summary>
    private const float AtCounters = 480;

    /// <summary>The speech bubble, its text, and what bursts when the animal appears with its land.</summary>
    [Layout] public Node m_InfoParent1 = null!;
    [Layout] public Label m_Info1 = null!;
    [Layout] public Node m_Effect = null!;

    private TablePet? _petTable;
    private Node? _role;
    private long _lastInfoShowTime;
    private Vector3 _home;

    /// <summary>Takes the animal of the boss level that the row names, and turns the bubble to the middle of the map.</summary>
    public void Init(TableLevelBtn table)
    {
        int pet = LevelManager.Singleton.GetLevel(StringUtils.StringToInt(table.m_MapID)).getBoss();
        _petTable = TableDB.Singleton.PetTable.Find(pet);
        if (_petTable == null) return;
        int side = table.m_AxisX > Middle ? 1 : -1;
        m_InfoParent1.LocalPosition = _home = new(50 * side, 100, 0);
        m_InfoParent1.Scale = m_Info1.Node.Scale = new(-side, 1, 1);
    }

    public Node? SpawAnimation()
    {
        if (_petTable == null
            || PrefabPoolManager.Singleton.GetAnimation(_petTable.m_PrefabName, null) is not { } figure) return null;
        figure.SetParent(Node, keepWorld: false);
        figure.Index = 1;
        figure.LocalPosition = Vector3.Zero;
        figure.Scale = new(Scale, Scale, 1);
        return _role = figure;
    }

    public void DesSpawAnimation(BigMap bigMap)
    {
        if (_role == null) return;
        if (_role.Get<FigureVisual>() is { } figure) bigMap.m_PetShowDict.Remove(figure);
        PrefabPoolManager.Singleton.DesSpawnAnimation(_role);
        _role = null;
    }

    public void onClick()
    {
        updateInfo();
        _lastInfoShowTime = SystemTime.Singleton.ServerTime;
        if (_role?.Get<FigureVisual>() is not { } figure) return;
        _role.Active = true;
        string joy = figure.Playing switch { OwnedIdle => OwnedJoy, HungryIdle => HungryJoy, _ => "" };
        if (joy == "") return;
        string idle = figure.Playing;
        figure.SetupPose();
        figure.Play(joy);
        figure.Queue(idle, true);
    }

    /// <summary>Its land has just opened.</summary>
    public void showOpenNewMap()
    {
        AudioMain.Singleton.eventInit(NewLandSound);
        PopIn.Show([Node]);
        m_Effect.Active = true;
        Tween.Delay(Node, 0.5f, onClick);
        Tween.Delay(Node, 2, () => m_Effect.Active = false);
    }

    public void Update()
    {
        if (m_InfoParent1.Active
            && (SystemTime.Singleton.ServerTime - _lastInfoShowTime > TalkTime || BubblePlace is { Y: > AtCounters }))
            m_InfoParent1.Active = false;
    }

    // The first present is a lesson in which the animal has something to say.
    private static string? LessonTalk =>
        TutorialMain.TutorialTable is { m_TutorialID: (int)TUTORIAL_ORDER_TYPE.PLAY_LEVEL_2_1, m_AnimalTalk: not "" } row
            && ((TutorialMain.Shown ?? TutorialMain.Awaited) == row
                || UIManager.Singleton.GetWindowActive(UIWindowType.UI_TUTORIAL_GIFT))
                ? row.m_AnimalTalk : null;

    private void updateInfo()
    {
        if (_petTable == null || m_InfoParent1.Active) return;
        int[] talks = _petTable.m_TalkID;
        int talk = talks.Length > 0 ? talks[Global.Decor.Next(talks.Length)] : -1;
        m_Info1.Text = LessonTalk ?? TableDB.Singleton.PetTalkTable.Find(talk)?.m_Desc ?? "";
        m_InfoParent1.Active = true;
        keepInSight();
    }

    private void keepInSight()
    {
        m_InfoParent1.LocalPosition = _home;
        if (BubblePlace is not { } place) return;
        float x = Math.Clamp(place.X, -BesideButtons, BesideButtons), y = Math.Min(place.Y, BelowCounters);
        m_InfoParent1.LocalPosition += new Vector3(x - place.X, y - place.Y, 0);
    }

    // From the middle of the screen.
    private Vector3? BubblePlace => Node.GetAbove<BigMap>()?.Node.ToLocal(m_Info1.Node.Position);
}
