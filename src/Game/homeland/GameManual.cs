namespace ClientCore;

/// <summary>
/// The album: one pet on its stage, and below it either everybody that can be met or everything that can be worn.
/// </summary>
public sealed partial class GameManual : WWindow, DateDirtyInterface
{
    private const int Close = 3;
    private const float PetPanelWay = 650, DressPanelWay = 550, SlideTime = 0.2f;

    [Layout] public Node m_PetPanel = null!;
    [Layout] public Node m_DressPanel = null!;

    /// <summary>Leads to the other half; its picture shows where.</summary>
    [Layout] public Picture m_BtnSwitchImage = null!;

    /// <summary>The pets' scroll view; a lesson holds it.</summary>
    [Layout] public ScrollView m_ScrollRect = null!;

    private static UserSetting User => GameRecord.User;

    /// <summary>The player has put something on or taken it off since the album was opened.</summary>
    public bool m_IsDressDataDirty { get; set; }

    /// <summary>Which half is in sight.</summary>
    public bool ShowsPets { get; private set; }

    private bool IsOwned => GameRecord.Pets.petDict.ContainsKey(m_LastPetID);

    public static void Open(WPanelInterface? from) => UIManager.Singleton.Open<GameManual>(UIWindowType.UI_MANUAL, from);

    public static void Sample()
    {
        foreach (int dress in (int[])[3001, 3012, 3021, 3023])
            ItemManager.Singleton.addItem(ITEM_ADD_ORIGIN_TYPE.ITEM_MANAGER, dress, 1);
        Open(UIManager.Singleton.GetWindow(UIWindowType.UI_MAIN_TOP));
    }

    /// <summary>Opens on the page of the pet that stands on the stage.</summary>
    public override void Show(WPanel? _panel)
    {
        base.Show(_panel);
        m_PetWrapContent.SetCurPositionByIndex(m_SelectIndex / PageSize);
        m_PetWrapContent.onMoveEndCallback?.Invoke();
    }

    public void OnDateChange(object[] os)
    {
        if (os.Length == 0) return;
        switch (Convert.ToInt32(os[0]))
        {
            case (int)MANUAL_UPDATE_TYPE.OBTAIN_ANIM: fillPets(); break;
            case Close: ToBack(); break;
            default: Faults.Unheard(this, os); break;
        }
    }

    /// <summary>Turns to the pets, or to what the one on the stage can wear.</summary>
    public void onBtnSwitchClick()
    {
        if (!Pointer.TakeTap()) return;
        if (ShowsPets && !IsOwned)
        {
            PMessagePop.ShowWith(TEXTINFO_TYPE.NOT_OBTAIN_ANIM);
            return;
        }
        showHalf(!ShowsPets);
        if (ShowsPets)
        {
            // One of them may wear something else by now.
            fillPets();
            GameStats.pageShow(GameStatsPage.Homeland_Costume_Pet);
        }
        else updateDressShow();
        GameStats.buttonClick(GameStatsButton.Homeland_Costume_Pet_SwitchPet, "");
    }

    /// <summary>Leads to the level in which the pet waits, or as far towards it as the player has come.</summary>
    public void onGoToBtnClick()
    {
        int level = Math.Min(User.level, TableDB.Singleton.PetTable[m_LastPetID].m_ObtainLevel);
        onHideFinished.Add(() => UIManager.Singleton.GetWindow<BigMap>(UIWindowType.UI_BIG_MAP)?.moveAndOpenLevel(level));
        if (toForePanel is GameHomeland && UIManager.Singleton.GetWindow(UIWindowType.UI_MAIN_TOP) is WPanel top)
            toForePanel = top;
        ToBack();
    }

    public override void ToBack()
    {
        if (toForePanel is GameMainTop) BigMap.Return();
        if (m_IsDressDataDirty)
            UIManager.Singleton.OnDateChange(UIWindowType.UI_BIG_MAP, true, [BIGMAP_UPDATE_TYPE.PET_DRESS_UPDATE]);
        m_IsDressDataDirty = false;
        _newDress.Clear();
        base.ToBack();
    }

    protected override void Fill()
    {
        fillPets();
        // Whoever was only a shadow on the stage may have moved in since the album was last open.
        if (m_LastPetID == 0 || (IsOwned && m_Role is null)) showPet(Math.Max(0, m_SelectIndex), walks: false);
        updateDressShow();
    }

    protected override void OnShow()
    {
        base.OnShow();
        GameStats.pageShow(GameStatsPage.Homeland_Costume_Pet);
        if (!Lessons.IsDressNew) return;
        // It shows the dresses, and needs somebody who may wear them.
        if (ShowsPets)
        {
            showHalf(false);
            updateDressShow();
        }
        m_TotalToggle.On = true;
        if (!IsOwned) showPet(Array.FindIndex(m_List, GameRecord.Pets.petDict.ContainsKey), walks: false);
        TutorialMain.Tutorial(LessonSteps.DressPet);
    }

    // The pets slide over the dresses. Each half moves to its own place, however quickly somebody changes his mind.
    private void showHalf(bool pets)
    {
        ShowsPets = pets;
        m_BtnSwitchImage.Frame = RTexture.LoadSprite(pets ? "illus_btn_dress" : "illus_btn_pet");
        if (m_BtnSwitchImage.Node.Parent?.Get<Clip>() is { } rocking) rocking.Enabled = pets;
        m_BtnSwitchImage.Node.Angle = 0;
        Tween.Cancel(m_PetPanel);
        Tween.Cancel(m_DressPanel);
        slide(pets ? m_DressPanel : m_PetPanel, pets ? -DressPanelWay : -PetPanelWay, 0);
        slide(pets ? m_PetPanel : m_DressPanel, 0, SlideTime);
        m_BtnShare.Node.Active = !pets && IsOwned;

        static void slide(Node half, float y, float delay) => Tween.MoveLocalY(half, y, SlideTime, Ease.OutQuad, delay);
    }
}
