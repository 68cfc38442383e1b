namespace ClientCore;

/// <summary>
/// The tools below the board: a tap arms one, a second tap lets go of it, a tap on an empty one offers more of it.
/// </summary>
public sealed partial class GameItemManager : Component
{
    private const int Refresh = 1, FiveSteps = 4;

    /// <summary>The goods that are tools, in the order in which they lie there.</summary>
    internal static readonly int[] ToolGoods = [4, 7, 5, 6, 8];

    [Layout] public PressScale[] buttons = [];

    /// <summary>The picture of each tool; beside it stand its count "num" and the plus sign "add".</summary>
    public Picture[] itemImage = [];

    private bool _isItemSelect, _isEnable = true;
    private Node? _itemSelectAnim;

    private static GridManager Board => GridManager.Instance();

    /// <summary>The tool that is armed or was tapped last, -1 for none; a lesson sets it in advance.</summary>
    public int Select_Index { get; set; } = -1;

    public void setItemEnable(bool value) => _isEnable = value;

    protected override void Awake() => itemImage = [.. buttons.Select(button => button.Node.Find("item")!.Get<Picture>()!)];

    protected override void Start()
    {
        for (int slot = 0; slot < itemImage.Length; slot++)
        {
            bool unlocked = IsUnlocked(slot);
            if (unlocked) itemImage[slot].Frame = RTexture.LoadSprite(RowOf(slot).m_ItemImage);
            if (slot < buttons.Length) buttons[slot].PressSound = unlocked ? 76 : 77;
        }
        onBuyItemOver();
        cancelUseItem();
    }

    /// <summary>
    /// Shows how many of each tool there are: the player's own, gifts of this level, and what was bought before it.
    /// </summary>
    public void onBuyItemOver()
    {
        for (int slot = 0; slot < itemImage.Length; slot++) ShowCount(slot);
    }

    /// <summary>Where a tool lies; none for other things.</summary>
    public Node? PlaceOf(int item) =>
        Array.FindIndex(ToolGoods, goods => TableDB.Singleton.GoodsTable[goods].m_ItemID == item) is >= 0 and var slot
            ? itemImage[slot].Node : null;

    public void onItemClick(int index)
    {
        if (Hurry.StillTaps || !CanAct() || !Pointer.TakeTap()) return;
        bool wasArmed = _isItemSelect && Select_Index == index;
        if (_isItemSelect) cancelUseItem();
        if (!_isEnable || wasArmed) return;
        if (!IsUnlocked(index))
        {
            // Whoever plays an early level again may have had the tool for long.
            bool isKnown = ItemManager.Singleton.unlockedItem(ItemOf(index));
            PMessagePop.Show(TDictionary.SGetString(isKnown ? TEXTINFO_TYPE.TOOL_FROM : TEXTINFO_TYPE.TOOL_LATER,
                [RowOf(index).m_ItemLockedLevel]));
            return;
        }
        Select_Index = index;
        // One that lasts for a day may have run out meanwhile.
        ShowCount(index);
        if (Count(index) > 0)
        {
            useItem(index);
            // What needs no aim has acted: whoever taps on means no second one.
            if (!_isItemSelect) Hurry.Calm();
        }
        else GameShopItemBuyPanel.Open(Node.GetAbove<WWindow>(), TableDB.Singleton.GoodsTable[ToolGoods[index]],
            itemImage[index].Node);
    }

    /// <summary>Arms a tool; what needs no aim acts at once.</summary>
    public void useItem(int index)
    {
        Select_Index = index;
        if (index == FiveSteps)
        {
            AddSteps();
            return;
        }
        _isItemSelect = true;
        ShowSelectAnim(index);
        Tween.Scale(itemImage[index].Node, new(1.3f, 1.3f, 1), 0.12f, Ease.OutBack);
        MakeTool((Item_Type)ItemOf(index))?.onClickItem();
        TutorialMain.OnToolTaken();
    }

    private BaseItem? MakeTool(Item_Type item) => item switch
    {
        Item_Type.HAMMER => new Eraser(onUseItmeOver),
        Item_Type.EXCHANGE => new Switch(onUseItmeOver),
        Item_Type.CROSS => new Cross(onUseItmeOver),
        Item_Type.REFRESH => new Refresh(onUseItmeOver),
        _ => null,
    };

    /// <summary>Lets go of the armed tool.</summary>
    public void cancelUseItem()
    {
        Disarm();
        Board.gameItem?.onItemCanceled();
    }

    /// <summary>The armed tool has done its work and is taken from the player: first what the level itself gave.</summary>
    public void onUseItmeOver()
    {
        int item = ItemOf(Select_Index);
        if (Select_Index == Refresh && Board.isBuyRefreshItem) Board.isBuyRefreshItem = false;
        else if (Board.temp_item.GetValueOrDefault(item) > 0) Board.temp_item[item]--;
        else if (GameRecord.Items.useItem(item, 1))
        {
            TryCost.Add(item);
            GameRecord.Singleton.SaveItem();
        }
        ShowCount(Select_Index);
        Disarm();
    }

    private void AddSteps()
    {
        onUseItmeOver();
        Board.targetManager.addStepCallback(Math.Max(1, RowOf(FiveSteps).m_ItemParameter));
        Node.GetAbove<GameWindow>()?.showAddStepAnim();
        hideAddFiveStepItem();
    }

    private void Disarm()
    {
        _isItemSelect = false;
        ShowSelectAnim(-1);
        if (Select_Index < 0) return;
        Tween.Cancel(itemImage[Select_Index].Node);
        itemImage[Select_Index].Node.Scale = Vector3.One;
    }

    // A tool that strikes at this moment has the board to itself, and so has a rival who moves.
    private bool CanAct() =>
        (!Board.itemLock || _isItemSelect) && Board.getMain().GetFSM().CurrentState() is MainState_Idle && !Board.dropLock
            && !Board.touchLock && !Board.targetManager.isEnd && !(_isItemSelect && Board.gameItem == null);

    private void ShowCount(int slot)
    {
        var place = itemImage[slot].Node.Parent!;
        int count = IsUnlocked(slot) ? Count(slot) : 0;
        if (slot == Refresh && Board.isBuyRefreshItem && !_hasMixArrived) count--;
        if (place.Find("num")?.Get<Label>() is { } number) number.Text = count > 0 ? count.ToString() : "";
        if (place.Find("add") is { } plus) plus.Active = count < 1 && IsUnlocked(slot);
        if (place.Find("ball") is { } ball) ball.Active = count > 0;
    }

    private static int Count(int slot) => GameRecord.Items.getItemCount(ItemOf(slot)) + Given(slot);

    // Gifts of this level, and the mix that was bought before it.
    private static int Given(int slot) =>
        Board.temp_item.GetValueOrDefault(ItemOf(slot)) + (slot == Refresh && Board.isBuyRefreshItem ? 1 : 0);

    private static int ItemOf(int slot) => TableDB.Singleton.GoodsTable[ToolGoods[slot]].m_ItemID;

    private static TableItem RowOf(int slot) => TableDB.Singleton.ItemTable[ItemOf(slot)];

    // What was paid for or given can be used, however early the level.
    private static bool IsUnlocked(int slot) =>
        Given(slot) > 0 || Board.getLevelConfig().getIntLevelName() >= RowOf(slot).m_ItemLockedLevel;
}
