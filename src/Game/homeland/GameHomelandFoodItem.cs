namespace ClientCore;

/// <summary>
/// Food in the drawer: how much there is, and the shop's button when there is none. It is carried to a pet, or flies there
/// after a tap.
/// </summary>
public sealed class GameHomelandFoodItem : DrawerCard, IClick, IRecordListener, IAwardPlace
{
    private const int PickSound = 198;
    private const float FlightTime = 0.5f, WayBack = 0.25f, Pause = 0.2f;

    [Layout] public Picture m_Image = null!;

    /// <summary>What leaves the card, copied each time.</summary>
    [Layout] public Picture m_NewImage = null!;
    [Layout] public Label m_ItemName = null!;
    [Layout] public Label m_ItemNum = null!;
    [Layout] public Node m_BtnBuyObj = null!;

    private TableItem m_Table = null!;
    private Node? carried;

    protected override ScrollView? Drawer => garden.m_FoodWrapContent.scrollRect;

    private int Count => GameRecord.Items.getItemCount(m_Table.m_ID);

    public void Show(GameHomeland garden, int food)
    {
        (this.garden, m_Table) = (garden, TableDB.Singleton.ItemTable[food]);
        m_Image.Frame = m_NewImage.Frame = RTexture.LoadSprite(m_Table.m_ItemImage);
        m_ItemName.Text = m_Table.m_ItemName;
        updateBtnBuy();
    }

    public void updateBtnBuy()
    {
        m_ItemNum.Text = $"{Count}";
        m_BtnBuyObj.Active = Count < 1;
        m_ItemNum.Node.Parent!.Active = Count > 0;
    }

    public void onBuyClick() => garden.buyFood(m_Table.m_ID, m_Image.Node);

    public override void OnDragEnd(Touch touch)
    {
        base.OnDragEnd(touch);
        GameStats.buttonClick(GameStatsButton.Homeland_Homeland_ClickFood, $"{m_Table.m_ID}");
    }

    public void OnClick(Touch touch)
    {
        if (IsCarrying) return;
        if (Count < 1) onBuyClick();
        else garden.serve(this, m_Table.m_ID);
    }

    /// <summary>Some may have been bought.</summary>
    public void OnRecordChange()
    {
        if (Node.ActiveInHierarchy) updateBtnBuy();
    }

    /// <summary>What was bought for the garden lies here, not in the bag.</summary>
    public Node? PlaceOf(int item) => item == m_Table.m_ID ? m_Image.Node : null;

    /// <summary>Flies to the pet that waits for it.</summary>
    public void flyTo(Vector3 mouth)
    {
        lift();
        Pointer.Lock(carried!);
        Tween.Move(carried!, mouth, FlightTime, Ease.OutQuad).Then(() => Tween.Delay(carried!, Pause, () =>
        {
            Pointer.Unlock(carried!);
            drop(isLost: false);
        }));
    }

    /// <summary>The pet that waits for the food eats it; only then is it taken from the bag.</summary>
    public bool eatFood()
    {
        if (garden.m_CurAnimCtrl is not { } pet || !pet.wants(m_Table.m_ID)
            || !ItemManager.Singleton.useItem(m_Table.m_ID, 1)) return false;
        updateBtnBuy();
        pet.eatFood(m_Table);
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
        garden.m_CurSelectFood = m_Table.m_ID;
        lift();
        return true;
    }

    protected override void carry(Vector3 place)
    {
        carried!.Position = place;
        garden.offerFood(place);
    }

    protected override void drop(bool isLost)
    {
        // What nobody wants goes back to its place.
        bool goesBack = !isLost && !eatFood();
        garden.withdrawFood();
        if (carried is { } food)
        {
            if (goesBack) Tween.Move(food, m_Image.Node.Position, WayBack, Ease.OutQuad).Then(food.Destroy);
            else food.Destroy();
        }
        carried = null;
    }

    // Above everything else in the garden: the drawer would cut it off.
    private void lift()
    {
        carried = RPrefab.Instantiate(m_NewImage.Node, garden.Node)!;
        (carried.Position, carried.Active) = (m_Image.Node.Position, true);
    }
}
