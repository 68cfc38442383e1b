namespace ClientCore;

/// <summary>
/// A land of the map: its picture, with the buttons, guests and signs that stand on it. All of them come from pools.
/// </summary>
public sealed partial class BigMapItem : Content
{
    /// <summary>Scales the places of the buttons.</summary>
    [Layout] public float ratio = 1;

    /// <summary>
    /// What lies on the road under all buttons, the buttons in the order of their levels, and what stands beside the road.
    /// </summary>
    [Layout] public Node ground = null!;
    [Layout] public Node buttons = null!;
    [Layout] public Node guests = null!;

    /// <summary>Faces of friends, above all that.</summary>
    [Layout] public Node friends = null!;

    private BigMap _mapParent = null!;
    private TableBigMap _table = null!;

    /// <summary>Shows another land: the map, and the land's place in the list.</summary>
    public override void SetContent(params object[] param)
    {
        if (param is not [BigMap map, int dataIndex]) return;
        _mapParent = map;
        _table = TableDB.Singleton.BigMapTable[dataIndex + 1];
        Node.Get<Picture>()!.Frame = PrefabPoolManager.Singleton.GetMapSprite(_table.m_ID);
        foreach (Node button in buttons.Children.ToArray()) despawn(button.Get<LevelBtnEffectCtrl>()!);
        foreach (Node guest in guests.Children.ToArray()) takeAway(guest);
        for (int level = _table.m_InitLevel; level <= _table.LastLevel; level++) addLevelButton(level);
        ShowFriends();
        foreach (int id in _table.m_OtherAnims) addAnim(TableDB.Singleton.LevelBtnTable[id]);
        foreach (int id in _table.m_FuncUnlockTip) addFuncUnlockTip(TableDB.Singleton.LevelBtnTable[id]);
    }

    private void takeAway(Node child)
    {
        if (child.Get<BigmapRoleItem>() is { } guest)
        {
            guest.DesSpawAnimation(_mapParent);
            MapPrefabPoolManager.Singleton.Despawn(child);
        }
        else if (child.Get<LevelModuleTip>() != null)
        {
            // Signs wait until their land comes back.
            child.SetParent(_mapParent.Node, keepWorld: false);
            child.Active = false;
        }
        else PrefabPoolManager.Singleton.DesSpawnEffect(child);
    }

    private void addLevelButton(int level)
    {
        TableLevelBtn row = TableDB.Singleton.LevelBtnTable[level];
        bool isBig = row.m_Type == LevelBtnEffectCtrl.Big, isLocked = LevelUnlockManager.Singleton.UnlockCheck(level);
        int reached = GameRecord.User.level;
        Node node = BigMap.Attach(isBig ? MAP_PREFAB_POOL_TYPE.MapLevelButton1 : MAP_PREFAB_POOL_TYPE.MapLevelButton0, buttons)!;
        node.LocalPosition = new(row.m_AxisX * ratio, row.m_AxisY * ratio, 0);

        var button = node.Get<LevelBtnEffectCtrl>()!;
        button.m_LevelName.Text = level.ToString();
        button.ShowFace(row.m_Type, level <= reached && !isLocked);
        button.ShowStars(GameRecord.Levels.getStar(level));
        button.m_StarParent.Active = level <= reached && !isLocked;
        if (isLocked && BigMap.Attach(MAP_PREFAB_POOL_TYPE.LockAnim, button.m_LockAnimParent) is { } gate)
        {
            button.m_LockAnimation = gate;
            gate.Get<StopUnlockAnimatiion>()!.Clicked = () =>
            {
                if (level <= reached) _mapParent.openLevel(level);
                else PMessagePop.ShowWith(TEXTINFO_TYPE.LEVELP_TIP_EASYLEVEL, level - 1);
            };
        }
        button.m_Button.Clicked = () => _mapParent.openLevel(level);
        if (!Device.IsDebug) button.m_Button.Enabled = button.m_ButtonScale.Enabled = level <= reached;
        initBtnEffect(button, level, reached, isLocked);
    }

    // The glow says where to go on. Before a closed gate it stays on the level before.
    private void initBtnEffect(LevelBtnEffectCtrl button, int level, int reached, bool isLocked)
    {
        bool isBeforeGate = level == reached - 1 && LevelUnlockManager.Singleton.UnlockCheck(reached);
        if (level != reached && !isBeforeGate) return;
        button.m_Effect2 =
            BigMap.Attach(button.IsBig ? MAP_PREFAB_POOL_TYPE.BigEffect2 : MAP_PREFAB_POOL_TYPE.SmallEffect2, ground);
        button.m_Effect1 =
            BigMap.Attach(button.IsBig ? MAP_PREFAB_POOL_TYPE.BigEffect1 : MAP_PREFAB_POOL_TYPE.SmallEffect1, button.Node);
        if (button.m_Effect2 != null)
            (button.m_Effect2.LocalPosition, button.m_Effect2.Active) = (button.Node.LocalPosition, !isLocked);
        if (button.m_Effect1 != null) button.m_Effect1.Active = false;
    }

    private static void despawn(LevelBtnEffectCtrl button)
    {
        button.m_Button.Clicked = null;
        foreach (Node? part in (ReadOnlySpan<Node?>)[button.m_Effect1, button.m_Effect2, button.m_Effect3,
            button.m_LockAnimation])
            MapPrefabPoolManager.Singleton.Despawn(part);
        button.m_Effect1 = button.m_Effect2 = button.m_Effect3 = button.m_LockAnimation = null;
        MapPrefabPoolManager.Singleton.Despawn(button.Node);
    }
}
