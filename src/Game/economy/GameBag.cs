namespace ClientCore;

/// <summary>What the player carries, twenty things a page; a tap on one tells about it.</summary>
public sealed class GameBag : WWindow
{
    private const int Above = 50;

    [Layout] public UIWarpContent m_WrapContent = null!;
    [Layout] public Node m_TemplateBottomDot = null!;

    /// <summary>Tells about one thing.</summary>
    [Layout] public Node m_InfoObj = null!;
    [Layout] public Label m_Name = null!;
    [Layout] public Label m_Info = null!;
    [Layout] public Label m_Time = null!;
    [Layout] public Node m_UseItem = null!;

    /// <summary>What Hazel says when there is nothing in it.</summary>
    [Layout] public Node m_Empty = null!;

    private ItemSetting.ItemKey[] _itemList = [];
    private HashSet<int> _news = [];
    private int _selectIndex;

    /// <summary>The thing that is told about. Its place may be another's soon: things for a while run out.</summary>
    private ItemSetting.ItemKey _selected;

    private static ItemSetting Items => GameRecord.Items;

    public static void Open(WPanelInterface? from) =>
        UIManager.Singleton.Open<GameBag>(UIWindowType.UI_BAG, from, hideFrom: false);

    public static void Sample()
    {
        foreach (int item in new[] { 206, 3, 32, 32, 59, 61 }) ItemManager.Singleton.addItem(item, 2, "sample");
        Open(null);
    }

    public override void Show(WPanel? _panel)
    {
        UserSetting user = GameRecord.User;
        _news = [.. user.newItemNotShowInBag];
        user.newItemNotShowInBag.Clear();
        GameRecord.Singleton.SaveUser(true);
        // Counting drops what has run out.
        foreach (int group in Items.m_ItemLimitMap.Keys) Items.getItemCount(group);
        m_WrapContent.SetCurPositionByIndex(0);
        GameStats.pageShow(GameStatsPage.Bag_View);
        base.Show(_panel);
    }

    /// <summary>A tap beside everything.</summary>
    public void onBlankClick() => m_InfoObj.Active = false;

    public void onCloseClick() => ToBack();

    /// <summary>Takes hearts out of their bottle.</summary>
    public void onUseItemClick()
    {
        if (!m_InfoObj.Active || !Pointer.TakeTap() || !StaminaRechargeMain.Use(_selected.id)) return;
        AudioMain.Singleton.eventInit(Sounds.Heart);
        Fill();
    }

    protected override void Fill()
    {
        _itemList = [.. ForAWhile(), .. ForGood()];
        int pages = Math.Max(1, (_itemList.Length + GameBagContent.PageSize - 1) / GameBagContent.PageSize);
        m_WrapContent.Fill<GameBagContent>(pages, (page, number) => page.Show(this, number * GameBagContent.PageSize));
        m_WrapContent.onMoveEndCallback = () =>
        {
            int page = m_WrapContent.getCurPage();
            PageDots.Show(m_TemplateBottomDot, pages, page);
            // On another page it would point at something else.
            if (_selectIndex / GameBagContent.PageSize != page - 1) onBlankClick();
        };
        m_WrapContent.onMoveEndCallback();
        m_Empty.Active = _itemList.Length == 0;
        if (At(_selectIndex) != _selected) onBlankClick();
        // Each day brings duel tickets.
        NewDay.Watch(Node, Fill);
    }

    protected override void OnHide()
    {
        onBlankClick();
        base.OnHide();
    }

    /// <summary>The thing in a place; none in an empty one.</summary>
    internal ItemSetting.ItemKey? At(int index) => index < _itemList.Length ? _itemList[index] : null;

    /// <summary>Whether it came since the bag was last open and nobody has looked at it.</summary>
    internal bool IsNew(int item) => _news.Contains(item);

    internal void onItemClick(Node cell, int index)
    {
        if (!Pointer.TakeTap()) return;
        if (m_InfoObj.Active && index == _selectIndex)
        {
            onBlankClick();
            return;
        }
        (int id, int until) = _selected = _itemList[_selectIndex = index];
        _news.Remove(id);
        TableItem item = TableDB.Singleton.ItemTable[id];
        (m_Name.Text, m_Info.Text) = (item.m_ItemName, item.m_ItemExplain);
        m_Time.Node.Active = until >= 0;
        m_UseItem.Active = item.m_ItemType == (int)Item_Use_Type.BAG;
        m_InfoObj.Active = false;
        m_InfoObj.Position = cell.Position;
        m_InfoObj.LocalPosition += new Vector3(0, Above, 0);
        m_InfoObj.Active = true;
        // What runs out leaves its place.
        if (until >= 0) Countdown.Begin(m_Time, until, Fill);
    }

    // Each stack goes at its own time.
    private static IEnumerable<ItemSetting.ItemKey> ForAWhile() =>
        from stacks in Items.m_ItemLimitMap
        where TableDB.Singleton.ItemTable.ContainsRow(stacks.Key)
            && TableDB.Singleton.ItemTable[stacks.Key].m_ItemType != (int)Item_Use_Type.FOR_SHOW
        from stack in stacks.Value
        where stack.Key.getTime > SystemTime.Singleton.ServerTimeSecond && stack.Value > 0
        select stack.Key;

    private static IEnumerable<ItemSetting.ItemKey> ForGood() =>
        from item in TableDB.Singleton.ItemTable.Rows
        let key = new ItemSetting.ItemKey(item.m_ID, -1)
        where item.m_ID == (int)Item_Type.BATTLE_TICKET ? GameRecord.User.battleTicket > 0
            : item.m_ItemTimeLimit == -1 && item.m_ItemType is not ((int)Item_Use_Type.FOR_SHOW or (int)Item_Use_Type.PET_DECOT)
                && Items.getItemCount(key) > 0
        select key;
}
