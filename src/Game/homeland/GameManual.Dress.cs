namespace ClientCore;

/// <summary>What the album shows of the things to wear; the numbers are those of the items' dress types.</summary>
public enum DRESS_TOGGLE_STATUS
{
    total,
    hat,
    glass,
    decorate,
}

// What the pet on the stage can wear. What it wears comes first, what the player owns next.
public sealed partial class GameManual
{
    private const int WearSound = 490;

    [Layout] public UIWarpContent m_DressWrapContent = null!;
    [Layout] public Node m_DressDot = null!;
    [Layout] public Node m_DressSelect = null!;

    /// <summary>An empty rail, for whoever has nothing to wear.</summary>
    [Layout] public Node m_DressEmptyObj = null!;
    [Layout] public Label m_DressNameText = null!;
    [Layout] public Label m_DressDescText = null!;
    [Layout] public Label m_DressHint = null!;
    [Layout] public Toggle m_TotalToggle = null!;
    [Layout] public Toggle m_HatToggle = null!;
    [Layout] public Toggle m_GlassToggle = null!;
    [Layout] public Toggle m_DecorateToggle = null!;

    // New things that were seen stay marked until the album is closed, or until they are tapped.
    private readonly HashSet<int> _newDress = [];

    private DRESS_TOGGLE_STATUS _curDressToggleStatus;

    /// <summary>The things to wear that are listed, by their ids.</summary>
    public int[] m_DressList { get; private set; } = [];

    /// <summary>The thing that was tapped last; 0 none.</summary>
    public int m_LastDressSelectItem { get; private set; }

    /// <summary>Whether a thing to wear is marked as new.</summary>
    public bool IsNew(int id) => _newDress.Contains(id) || User.newDressNotShowInManual.Contains(id);

    /// <summary>Whether the player owns anything to wear.</summary>
    public static bool HasDress =>
        TableDB.Singleton.ItemTable.Rows.Any(item => isDress(item) && GameRecord.Items.getItemCount(item.m_ID) > 0);

    private static PetSetting Pets => GameRecord.Pets;

    public void onToggleClick()
    {
        DRESS_TOGGLE_STATUS chosen = m_HatToggle.On ? DRESS_TOGGLE_STATUS.hat : m_GlassToggle.On ? DRESS_TOGGLE_STATUS.glass
            : m_DecorateToggle.On ? DRESS_TOGGLE_STATUS.decorate : DRESS_TOGGLE_STATUS.total;
        if (chosen == _curDressToggleStatus) return;
        _curDressToggleStatus = chosen;
        updateDressShow();
        GameStats.buttonClick(GameStatsButton.Homeland_Costume_Costume_SwitchType, "");
    }

    /// <summary>The first tap on something puts it on, the next one takes it off.</summary>
    public void onDressClick(int id)
    {
        // Its card is leaving: another pet was called in the same moment.
        if (!IsOwned || !Pointer.TakeTap()) return;
        TableItem item = TableDB.Singleton.ItemTable[id];
        bool wasSelected = m_LastDressSelectItem == id;
        // Its page may still be on the way.
        lookAtDresses();
        _newDress.Remove(id);
        m_LastDressSelectItem = id;
        if (GameRecord.Items.getItemCount(id) < 1)
        {
            describeDress(TDictionary.SGetString(TEXTINFO_TYPE.DRESS_OBTAIN_DESC_TITLE), item.m_DressObtainDesc);
            WMessageBox.Ask(MESSAGEBOX_TYPE.E_DRESS_NONE,
                () => Shop.Open(this, SHOP_UI_SELECT_TYPE.DECOR, TEXTINFO_TYPE.NOT_ENOUGH_ITEM));
        }
        else
        {
            describeDress(item.m_ItemName, item.m_ItemExplain);
            if (!Pets.checkIsDressItem(m_LastPetID, id)) wear(id);
            else if (wasSelected) takeOff(id);
        }
        fillDresses();
        GameRecord.Singleton.SavePet();
        GameStats.buttonClick(GameStatsButton.Homeland_Costume_Pet_ClickCostume, $"{id}");
    }

    private void wear(int id)
    {
        if (!Pets.checkCanDressItem(m_LastPetID, id)) PMessagePop.ShowWith(TEXTINFO_TYPE.CAN_NOT_DRESS_THE_DECOR);
        else if (Pets.getLeftEquipmentCount(id) < 1) PMessagePop.ShowWith(TEXTINFO_TYPE.NOT_ENOUGH_DECOR_NUM);
        else
        {
            DecorUtil.EquipDecor(m_Role!, m_LastPetID, id, true, false);
            AudioMain.Singleton.eventInit(WearSound);
            sparkle(id);
            onAnimClick();
            m_IsDressDataDirty = true;
            if (User.isDecorateDressed != 0) return;
            User.isDecorateDressed = 1;
            GameRecord.Singleton.SaveUser(true);
            TutorialMain.EndStep(LessonSteps.DressPet);
        }
    }

    // Round what has just been put on, also while its wearer still walks in, or already leaves.
    private void sparkle(int id)
    {
        if (RPrefab.Instantiate(RPrefab.kPreFabUIPath, "E_dressed", m_Role!.Node) is not { } light) return;
        light.LocalPosition = new(m_Role.Where(TableDB.Singleton.ItemTable[id].m_SlotName), 0);
        light.Scale /= Size;
        Tween.Delay(light, 1.2f, light.Destroy);
    }

    private void takeOff(int id)
    {
        DecorUtil.UnloadDecor(m_Role!, m_LastPetID, id);
        m_IsDressDataDirty = true;
        m_LastDressSelectItem = 0;
        describeDress(TDictionary.SGetString("DRESS_HELLO"), "");
    }

    private void updateDressShow()
    {
        m_LastDressSelectItem = 0;
        m_DressList = IsOwned ? [.. wardrobe()] : [];
        m_DressEmptyObj.Active = m_DressList.Length == 0;
        describeDress(!IsOwned ? TDictionary.SGetString(TEXTINFO_TYPE.NOT_OBTAIN_ANIM)
            : m_DressList.Length == 0 ? TDictionary.SGetString(TEXTINFO_TYPE.DRESS_TOBE_CONTINUE)
            : TDictionary.SGetString("DRESS_HELLO"), "");
        // Another number of pages makes new cards; the frame would go with its old one.
        m_DressSelect.SetParent(m_DressPanel, keepWorld: false);
        m_DressSelect.Active = false;
        fillDresses();
        m_DressWrapContent.SetCurPositionByIndex(0);
        m_DressWrapContent.onMoveEndCallback?.Invoke();
        GameStats.pageShow(GameStatsPage.Homeland_Costume_Costume);
    }

    private static bool isDress(TableItem item) => item.m_ItemType == (int)Item_Use_Type.PET_DECOT;

    private IEnumerable<int> wardrobe()
    {
        int[] wearable = TableDB.Singleton.PetTable[m_LastPetID].m_CanDressItem ?? [], worn = Pets.petDict[m_LastPetID].dressItem;
        if (wearable.Length == 0) return [];
        return from item in TableDB.Singleton.ItemTable.Rows
               where isDress(item)
               where _curDressToggleStatus == DRESS_TOGGLE_STATUS.total ||
                   (item.m_DressType == (int)_curDressToggleStatus && wearable.Contains(item.m_ID))
               orderby worn.Contains(item.m_ID) descending, GameRecord.Items.getItemCount(item.m_ID) > 0 descending
               select item.m_ID;
    }

    private void fillDresses()
    {
        int pages = ManualPage.Count(m_DressList.Length);
        m_DressWrapContent.Fill<GameManualDressContent>(pages, (page, number) => page.SetContent(this, number));
        m_DressWrapContent.onMoveEndCallback = () =>
        {
            PageDots.Show(m_DressDot, pages, m_DressWrapContent.getCurPage());
            lookAtDresses();
        };
    }

    // What is new on another page still waits to be seen.
    private void lookAtDresses()
    {
        if (ShowsPets) return;
        int first = (m_DressWrapContent.getCurPage() - 1) * PageSize;
        int[] seen = [.. m_DressList.Skip(first).Take(PageSize).Where(User.newDressNotShowInManual.Remove)];
        if (seen.Length == 0) return;
        _newDress.UnionWith(seen);
        GameRecord.Singleton.SaveUser(true);
    }

    // A text alone stands in the middle.
    private void describeDress(string name, string text)
    {
        bool isAlone = text == "";
        m_DressHint.Text = isAlone ? name : "";
        (m_DressNameText.Text, m_DressDescText.Text) = (isAlone ? "" : name + ":", text);
    }
}
