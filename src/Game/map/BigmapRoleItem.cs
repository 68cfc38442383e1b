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

    /// <summary>The speech bubble, its text, and what bursts when the animal appears with its land.</summary>
    [Layout] public Node m_InfoParent1 = null!;
    [Layout] public Label m_Info1 = null!;
    [Layout] public Node m_Effect = null!;

    private TablePet? m_PetTable;
    private Node? role;
    private long m_LastInfoShowTime;
    private Vector3 home;

    /// <summary>Takes the animal of the boss level that the row names, and turns the bubble to the middle of the map.</summary>
    public void Init(TableLevelBtn table)
    {
        int pet = LevelManager.Singleton.GetLevel(StringUtils.StringToInt(table.m_MapID)).getBoss();
        m_PetTable = TableDB.Singleton.PetTable.ContainsRow(pet) ? TableDB.Singleton.PetTable[pet] : null;
        if (m_PetTable == null) return;
        int side = table.m_AxisX > Middle ? 1 : -1;
        m_InfoParent1.LocalPosition = home = new(50 * side, 100, 0);
        m_InfoParent1.Scale = m_Info1.Node.Scale = new(-side, 1, 1);
    }

    public Node? SpawAnimation()
    {
        if (m_PetTable == null
            || PrefabPoolManager.Singleton.GetAnimation(m_PetTable.m_PrefabName, null) is not { } figure) return null;
        figure.SetParent(Node, keepWorld: false);
        figure.Index = 1;
        figure.LocalPosition = Vector3.Zero;
        figure.Scale = new(Scale, Scale, 1);
        return role = figure;
    }

    public void DesSpawAnimation(BigMap bigMap)
    {
        if (role == null || m_PetTable == null) return;
        bigMap.m_PetShowDict.Remove(m_PetTable.m_ID);
        PrefabPoolManager.Singleton.DesSpawnAnimation(role);
        role = null;
    }

    public void onClick()
    {
        updateInfo();
        m_LastInfoShowTime = SystemTime.Singleton.ServerTime;
        if (role?.Get<FigureVisual>() is not { } figure) return;
        role.Active = true;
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
        m_Effect.Active = true;
        Tween.Delay(Node, 0.5f, onClick);
        Tween.Delay(Node, 2, () => m_Effect.Active = false);
    }

    public void Update()
    {
        if (m_InfoParent1.Active && SystemTime.Singleton.ServerTime - m_LastInfoShowTime > TalkTime) m_InfoParent1.Active = false;
    }

    // The first present is a lesson in which the animal has something to say.
    private static string? LessonTalk =>
        TutorialMain.TutorialTable is { m_TutorialID: (int)TUTORIAL_ORDER_TYPE.PLAY_LEVEL_2_1, m_AnimalTalk: not "" } row
            && ((TutorialMain.Shown ?? TutorialMain.Awaited) == row
                || UIManager.Singleton.GetWindowActive(UIWindowType.UI_TUTORIAL_GIFT))
                ? row.m_AnimalTalk : null;

    private void updateInfo()
    {
        if (m_PetTable == null || m_InfoParent1.Active) return;
        int[] talks = m_PetTable.m_TalkID;
        int talk = talks.Length > 0 ? talks[Global.Decor.Next(talks.Length)] : -1;
        m_Info1.Text = LessonTalk
            ?? (TableDB.Singleton.PetTalkTable.ContainsRow(talk) ? TableDB.Singleton.PetTalkTable[talk].m_Desc : "");
        m_InfoParent1.Active = true;
        keepInSight();
    }

    private void keepInSight()
    {
        if (Node.GetAbove<BigMap>() is not { } map) return;
        m_InfoParent1.LocalPosition = home;
        Vector3 place = map.Node.ToLocal(m_Info1.Node.Position);
        float x = Math.Clamp(place.X, -BesideButtons, BesideButtons), y = Math.Min(place.Y, BelowCounters);
        m_InfoParent1.LocalPosition += new Vector3(x - place.X, y - place.Y, 0);
    }
}
