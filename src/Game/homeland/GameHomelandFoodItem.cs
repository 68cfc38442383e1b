namespace ClientCore;

/// <summary>
/// Food in the drawer: how much there is, and the shop's button when there is none. It is carried to a pet, or flies there
/// after a tap.
/// </summary>
public sealed class GameHomelandFoodItem : DrawerCard, IClick, IRecordListener, IAwardPlace
{
    private const int PickSound = 198;
    private const float FlightTime = 0.5f, WayBack = 0.25f, Pause = 0.2f, IntoPaws = 0.2f;

    /// <summary>So large it reaches the mouth.</summary>
    private const float BiteSize = 0.4f;

    [Layout] public Picture m_Image = null!;

    /// <summary>What leaves the card, copied each time.</summary>
    [Layout] public Picture m_NewImage = null!;
    [Layout] public Label m_ItemName = null!;
    [Layout] public Label m_ItemNum = null!;
    [Layout] public Node m_BtnBuyObj = null!;

    private TableItem _table = null!;
    private Node? _carried;

    protected override ScrollView? Drawer => garden.m_FoodWrapContent.scrollRect;

    private int Count => GameRecord.Items.getItemCount(_table.m_ID);

    public void Show(GameHomeland garden, int food)
    {
        (this.garden, _table) = (garden, TableDB.Singleton.ItemTable[food]);
        m_Image.Frame = m_NewImage.Frame = RTexture.LoadSprite(_table.m_ItemImage);
        m_ItemName.Text = _table.m_ItemName;
        updateBtnBuy();
    }

    public void updateBtnBuy()
    {
        m_ItemNum.Text = $"{Count}";
        m_BtnBuyObj.Active = Count < 1;
        m_ItemNum.Node.Parent!.Active = Count > 0;
    }

    public void onBuyClick() => garden.buyFood(_table.m_ID, m_Image.Node);

    public override void OnDragEnd(Touch touch)
    {
        base.OnDragEnd(touch);
        GameStats.buttonClick(GameStatsButton.Homeland_Homeland_ClickFood, $"{_table.m_ID}");
    }

    public void OnClick(Touch touch)
    {
        if (IsCarrying) return;
        if (Count < 1) onBuyClick();
        else garden.serve(this, _table.m_ID);
    }

    /// <summary>Some may have been bought.</summary>
    public void OnRecordChange()
    {
        if (Node.ActiveInHierarchy) updateBtnBuy();
    }

    /// <summary>What was bought for the garden lies here, not in the bag.</summary>
    public Node? PlaceOf(int item) => item == _table.m_ID ? m_Image.Node : null;

    /// <summary>Flies to the pet that waits for it.</summary>
    public void flyTo(Vector3 mouth)
    {
        lift();
        Pointer.Lock(_carried!);
        Tween.Scale(_carried!, new(BiteSize, BiteSize, 1), FlightTime);
        Tween.Move(_carried!, mouth, FlightTime, Ease.OutQuad).Then(() => Tween.Delay(_carried!, Pause, () =>
        {
            Pointer.Unlock(_carried!);
            drop(isLost: false);
        }));
    }

    /// <summary>The pet that waits for the food eats it; only then is it taken from the bag.</summary>
    public bool eatFood()
    {
        if (garden.m_CurAnimCtrl is not { } pet || !pet.wants(_table.m_ID)
            || !ItemManager.Singleton.useItem(_table.m_ID, 1)) return false;
        updateBtnBuy();
        pet.eatFood(_table);
        return true;
    }

    protected override bool take()
    {
        if (Count < 1)
        {
            PMessagePop.ShowWith(TEXTINFO_TYPE.NOT_ENOUGH_ITEM);
            return false;
        }
        AudioMain.Singleton.eventInit(PickSound);
        garden.m_CurSelectFood = _table.m_ID;
        lift();
        return true;
    }

    protected override void carry(Vector3 place)
    {
        _carried!.Position = place;
        garden.offerFood(place);
    }

    protected override void drop(bool isLost)
    {
        HomelandAnimCtrl? pet = garden.m_CurAnimCtrl;
        bool isEaten = !isLost && eatFood();
        garden.withdrawFood();
        if (_carried is { } food)
        {
            if (isLost) food.Destroy();
            else if (isEaten) handOver(food, pet!.Paws);
            // What nobody wants goes back to its place.
            else Tween.Move(food, m_Image.Node.Position, WayBack, Ease.OutQuad).Then(food.Destroy);
        }
        _carried = null;
    }

    // It is in sight until the pet has it in its paws.
    private static void handOver(Node food, Vector3 paws)
    {
        Tween.Scale(food, new(BiteSize, BiteSize, 1), IntoPaws);
        Tween.Move(food, paws, IntoPaws, Ease.OutQuad).Then(food.Destroy);
    }

    // Above everything else in the garden: the drawer would cut it off.
    private void lift()
    {
        _carried = RPrefab.Instantiate(m_NewImage.Node, garden.Node)!;
        (_carried.Position, _carried.Active) = (m_Image.Node.Position, true);
    }
}
