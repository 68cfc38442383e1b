namespace ClientCore;

// The mirror: friends try on what is on offer, before anything is paid.
public sealed partial class UIPointShop
{
    private const float Size = 100;

    [Layout] public Node m_FittingRoomPanel = null!;
    [Layout] public Label m_DecorNameText = null!;
    [Layout] public Label m_DecorDescText = null!;
    [Layout] public Label m_DecorObtainDescText = null!;
    [Layout] public Label m_CurPriceText = null!;
    [Layout] public Label m_PrePriceText = null!;

    /// <summary>The friends, page by page.</summary>
    [Layout] public UIWarpContent m_AnimWrapContent = null!;

    /// <summary>Where one of them stands, and what is written there until then.</summary>
    [Layout] public Node m_AnimPos = null!;
    [Layout] public Node m_Ask = null!;

    /// <summary>Explains the cross, where there is one.</summary>
    [Layout] public Node m_CrossHint = null!;

    private TablePointGoods _curPointTable = null!;
    private int[] _animList = [];
    private Node? _anim;

    /// <summary>The friend in front of the mirror; 0 none.</summary>
    public int m_CurShowPetID { get; private set; }

    private int Item => _curPointTable.m_ItemID;

    public void showFittingRoomPanel(TablePointGoods row)
    {
        _curPointTable = row;
        TableItem item = TableDB.Singleton.ItemTable[row.m_ItemID];
        (m_DecorNameText.Text, m_DecorDescText.Text) = (item.m_ItemName, item.m_ItemExplain);
        m_DecorObtainDescText.Text = item.m_DressObtainDesc;
        UIPointShopItem.ShowPrice(row, m_CurPriceText, m_PrePriceText);
        _animList = GameRecord.Pets.Known;
        m_CrossHint.Active = !_animList.All(Fits);
        m_AnimWrapContent.SetCurPositionByIndex(0);
        m_FittingRoomPanel.Active = true;
        Hear(opens: true);
        updateAnimShow();
    }

    /// <summary>Buys what is tried on.</summary>
    public void onBuyClick() => Buy(_curPointTable);

    public void onBtnPanelCloseClick()
    {
        Hear(opens: false);
        Melting.Begin();
        closeFittingRoom();
    }

    /// <summary>Whether a friend can wear what is on offer.</summary>
    public bool Fits(int pet) => GameRecord.Pets.checkCanDressItem(pet, Item);

    /// <summary>Calls a friend to the mirror.</summary>
    public void tryOn(int pet)
    {
        if (pet == m_CurShowPetID) return;
        if (!Fits(pet))
        {
            PMessagePop.ShowWith(TEXTINFO_TYPE.DECRO_NOT_FIT_PET);
            return;
        }
        undress();
        m_CurShowPetID = pet;
        _anim = PrefabPoolManager.Singleton.GetAnimation(TableDB.Singleton.PetTable[pet].m_PrefabName, null);
        if (_anim?.Get<FigureVisual>() is { } figure)
        {
            _anim.SetParent(m_AnimPos, keepWorld: false);
            (_anim.LocalPosition, _anim.Scale) = (Vector3.Zero, new(Size, Size, 1));
            DecorUtil.EquipDecor(figure, pet, Item, false, false);
            figure.Play(BigmapRoleItem.OwnedJoy);
            figure.Queue(BigmapRoleItem.OwnedIdle, true);
        }
        updateAnimShow();
    }

    protected override void OnHide()
    {
        closeFittingRoom();
        base.OnHide();
    }

    private void updateAnimShow()
    {
        // Nobody is asked where no friend has come yet.
        m_Ask.Active = m_CurShowPetID == 0 && _animList.Length > 0;
        int[][] pages = [.. _animList.Chunk(FittingRoomContent.PageSize)];
        m_AnimWrapContent.Fill<FittingRoomContent>(pages.Length, (page, number) => page.Show(this, pages[number]));
    }

    private void closeFittingRoom()
    {
        undress();
        m_FittingRoomPanel.Active = false;
    }

    private void undress()
    {
        m_CurShowPetID = 0;
        PrefabPoolManager.Singleton.DesSpawnAnimation(_anim);
        _anim = null;
    }
}
