namespace ClientCore;

// Where the duels lie on the road. It begins at the bottom.
public sealed partial class BattleMap
{
    /// <summary>The lands, "map1" at the bottom.</summary>
    [Layout] public Node m_MapContent = null!;

    /// <summary>The player's marker; <see cref="head"/> is the portrait in it.</summary>
    [Layout] public Node m_LevelTip = null!;
    [Layout] public Picture head = null!;

    private readonly Dictionary<int, LevelBtnEffectCtrl> _buttons = [];

    /// <summary>The duel that was just played, while its new stars still have to come.</summary>
    private (LevelBtnEffectCtrl button, int old, int stars)? _newStars;

    public LevelBtnEffectCtrl? getLevelBtn(int level) => _buttons.GetValueOrDefault(level);

    /// <summary>Where a button stands on the road.</summary>
    public static Vector3 getLevelBtnPos(int level) =>
        new(Duels[level].m_AxisX, BigMap.MAP_HEIGHT * (Duels[level].m_MapID - 1) + Duels[level].m_AxisY, 0);

    /// <summary>Where the marker stands for a duel: beside its button.</summary>
    public static Vector3 getLevelTipPos(int level) =>
        getLevelBtnPos(level) + new Vector3(Duels[level].m_Direction > 1 ? -60 : 60, -15, 0);

    private void buildRoad()
    {
        foreach (TableBattleBtn duel in Duels.Rows) addLevelBtn(duel);
        locateLevel(Duels.ContainsRow(Levels.m_CurBattleLevel) ? Levels.m_CurBattleLevel : Reached);
        m_LevelTip.LocalPosition = getLevelTipPos(Levels.m_CurBattleTipLevel);
        m_LevelTip.SetLast();
        Node bob = head.Node.Parent!;
        Tween.MoveLocalY(bob, bob.LocalPosition.Y + 20, 1.5f, Ease.InOutQuad).Loop(thereAndBack: true);
        UIAvatarManager.Singleton.ShowMarker(head);
    }

    private void addLevelBtn(TableBattleBtn duel)
    {
        Node node = BigMap.Attach(MAP_PREFAB_POOL_TYPE.MapLevelButton0, m_MapContent.Find($"map{duel.m_MapID}")!)!;
        node.LocalPosition = new(duel.m_AxisX, duel.m_AxisY, 0);
        LevelBtnEffectCtrl button = _buttons[duel.m_ID] = node.Get<LevelBtnEffectCtrl>()!;
        // One that has just opened looks closed until the marker has come to it.
        bool isOpen = duel.m_ID <= Reached, isShown = isOpen && (duel.m_ID != Reached || Levels.m_CurBattleTipLevel == Reached);
        button.m_LevelName.Text = duel.m_Level.ToString();
        button.ShowFace(duel.m_Type, isShown);
        button.m_StarParent.Active = isShown;
        button.m_Button.Clicked = () => openLevel(duel.m_ID);
        if (!Device.IsDebug) button.m_Button.Enabled = button.m_ButtonScale.Enabled = isOpen;
        showStars(button, duel.m_ID);
        if (duel.m_ID == Reached || duel.m_ID == Levels.m_CurBattleTipLevel) addGlow(button, duel.m_ID);
        if (duel.m_BoxAwardID > 0) BigMap.Attach(MAP_PREFAB_POOL_TYPE.BoxAnim, node)?.Get<DuelChest>()?.Show(this, duel);
    }

    private void showStars(LevelBtnEffectCtrl button, int level)
    {
        int stars = GameRecord.Levels.getStar(level), old = Levels.m_CurLevelStar;
        bool isNew = Levels.m_IsBattleMap && GridManager.Instance().getLevelConfig()?.getIntLevelName() == level
            && old >= 0 && old < stars;
        if (isNew) _newStars = (button, old, stars);
        button.ShowStars(isNew ? old : stars);
    }

    // The light round the duel that comes next lies under its button.
    private static void addGlow(LevelBtnEffectCtrl button, int level)
    {
        button.m_Effect2 = BigMap.Attach(MAP_PREFAB_POOL_TYPE.SmallEffect2, button.Node);
        button.m_Effect1 = BigMap.Attach(MAP_PREFAB_POOL_TYPE.SmallEffect1, button.Node);
        button.m_Effect2?.SetFirst();
        if (button.m_Effect2 != null) button.m_Effect2.Active = level == Levels.m_CurBattleTipLevel;
        if (button.m_Effect1 != null) button.m_Effect1.Active = false;
    }

    /// <summary>Scrolls a duel into the middle, or as near to it as the ends of the road allow.</summary>
    private void locateLevel(int level)
    {
        Rect road = m_MapContent.Rect!;
        float way = Math.Clamp(getLevelBtnPos(level).Y - Global.screenSize.Y / 2, 0, road.Size.Y - Global.screenSize.Y);
        road.Offset = road.Offset with { Y = -way };
    }
}
