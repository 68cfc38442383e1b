namespace ClientCore;

// A new friend: it arrives in a flash, says what it can do and brings food.
public sealed partial class ObtainAnim
{
    private const int Size = 175;
    private const float Arrival = 0.6f;

    /// <summary>Between the feet of a pet that stands and the words above it, which no ear may reach.</summary>
    private const float Room = 355;

    /// <summary>All that is shown of a pet.</summary>
    [Layout] public Node m_PetPanel = null!;
    [Layout] public Label m_AnimName = null!;
    [Layout] public Label m_Joy = null!;
    [Layout] public Label m_SkillDesc = null!;

    /// <summary>The pet's feet.</summary>
    [Layout] public Node m_AnimParent = null!;

    /// <summary>Before it comes, and when it is there.</summary>
    [Layout] public Node m_Effect1 = null!;
    [Layout] public Node m_Effect2 = null!;

    /// <summary>The food, made from one cell.</summary>
    [Layout] public Node m_FoodAwardContent = null!;
    [Layout] public Node m_FoodAwardScrollItem = null!;

    /// <summary>Tells others; the sign on it says that this earns something today.</summary>
    [Layout] public Node m_ShareBtnObj = null!;
    [Layout] public Node m_ShareAwardObject = null!;

    private Node? _role;

    /// <summary>Others hear of the new friend. The window goes, and the thanks for it come before all that follows.</summary>
    public void onShareClick()
    {
        if (!SDK.IsOnline()) return;
        m_ShareBtnObj.Active = false;
        SDK.Singleton.shareCallback = () =>
        {
            if (ShareAwardUtils.GiveShareAward((int)DAY_SHARE_TYPE.BOSS, then: _callback)) _callback = null;
            onCloseClick();
        };
        string page = StringUtils.FormatString(GameConfig.Singleton.BossShareURL,
            ToolsFunctions.GetPlatformDefines().ToLowerInvariant(), _animId);
        SDK.Singleton.sendPicToTalvoFriends(page, TDictionary.SGetString("SHARE_PET", [m_AnimName.Text]));
    }

    private void initAnim()
    {
        TablePet pet = TableDB.Singleton.PetTable[_animId];
        m_AnimName.Text = pet.m_Name;
        m_Joy.Text = TableDB.Singleton.ItemTable.Find(pet.m_ShowItemID)?.m_ItemExplain ?? "";
        m_SkillDesc.Text = $"{TDictionary.SGetString(TEXTINFO_TYPE.ANIM_SKILL_LABEL)}: {pet.m_BattleSkillDesc}";
        m_ShareBtnObj.Active = SDK.Singleton.canShare;
        m_ShareAwardObject.Active = ShareAwardUtils.CanShare((int)DAY_SHARE_TYPE.BOSS);
        initFoodAward();

        _role = PrefabPoolManager.Singleton.GetAnimation(pet.m_PrefabName, null);
        if (_role == null) return;
        _role.SetParent(m_AnimParent, keepWorld: false);
        float size = Math.Min(Size, Room / (pet.m_PetHeight / 100));
        (_role.LocalPosition, _role.Scale, _role.Active) = (Vector3.Zero, new(size, size, 1), false);
        var figure = _role.Get<FigureVisual>();
        figure?.SetupPose();
        (m_Effect1.Active, m_Effect2.Active) = (true, false);
        // Whoever has hurried the map still taps where the button is now: he would never see who has come.
        Pointer.Lock(this, Arrival + Hurry.FirstLook);
        Tween.Delay(_role, Arrival, () =>
        {
            AudioMain.Singleton.eventInit(Sounds.Award);
            m_Effect2.Active = true;
            PopIn.Show([_role]);
            figure?.Play(BigmapRoleItem.OwnedJoy);
            figure?.Queue(BigmapRoleItem.OwnedIdle, true);
        });
    }

    private void initFoodAward()
    {
        foreach (Node cell in m_FoodAwardContent.Children.ToArray()) cell.Destroy();
        int award = TableGameConfig.Row.m_ObtainPetFoodAwardID;
        AwardData food = AwardUtils.MergeAward(
            [_present, .. ItemManager.Singleton.GiveAward(GIVE_AWARD_ORIGIN_TYPE.OBTAIN_ANIM, award)]);
        foreach ((int item, int count) in food.itemData)
        {
            Node cell = RPrefab.Instantiate(m_FoodAwardScrollItem, m_FoodAwardContent)!;
            ItemManager.Singleton.getItemSprite(cell.Get<Picture>()!, item, AVATAR_IMAGE_TYPE.SMALL);
            cell.GetBelow<Label>()!.Text = $"+{count}";
        }
    }
}
