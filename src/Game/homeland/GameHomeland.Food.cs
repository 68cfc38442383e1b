namespace ClientCore;

// Food on its way from the drawer to a pet.
public sealed partial class GameHomeland
{
    public const int FeedsPerDay = 3;

    private static readonly Vector2 Reach = new(64, 150);

    private HomelandAnimCtrl? _below;

    /// <summary>The pet that waits with an open mouth.</summary>
    public HomelandAnimCtrl? m_CurAnimCtrl { get; set; }

    /// <summary>The food in the player's hand.</summary>
    public int m_CurSelectFood { get; set; }

    /// <summary>How often neighbours' pets may still be fed today.</summary>
    public static int FeedsLeft =>
        SystemTime.Singleton.IsDayOver(User.lastfeedOtherPetTime) ? FeedsPerDay : FeedsPerDay - User.havaFeedOtherPetCount;

    /// <summary>
    /// Food is carried over the garden: whoever is below it learns of it once, and first of all whoever wants it.
    /// </summary>
    public void offerFood(Vector3 place)
    {
        HomelandAnimCtrl? found = _fromBackToFront.FindLast(pet => isReached(pet, place) && pet.wants(m_CurSelectFood))
            ?? _fromBackToFront.FindLast(pet => isReached(pet, place));
        if (found == _below) return;
        m_CurAnimCtrl?.rest();
        _below = found;
        found?.offer(m_CurSelectFood);
    }

    /// <summary>The food is gone; who still waits for it closes its mouth.</summary>
    public void withdrawFood()
    {
        m_CurAnimCtrl?.rest();
        _below = null;
    }

    /// <summary>Feeds the pet whose buttons are open with what it dreams of.</summary>
    public void onFeedHintClick()
    {
        showDrawer(pets: false);
        if (Chosen is not { m_IsEating: false } pet) return;
        if (pet.m_PetID != User.lastLikeFoodPet)
        {
            PMessagePop.ShowWith(TEXTINFO_TYPE.PET_NOT_HAVE_LIKE_FOOD);
            return;
        }
        GameHomelandFoodItem? card = findFood(User.lastLikeFoodItem);
        if (card == null || GameRecord.Items.getItemCount(User.lastLikeFoodItem) < 1)
        {
            PMessagePop.ShowWith(TEXTINFO_TYPE.NOT_ENOUGH_LIKE_FOOD);
            return;
        }
        resetInfoPanel();
        pet.beg();
        card.flyTo(mouthOf(pet));
    }

    /// <summary>
    /// A tap on food serves it to the pet that dreams of it, or somebody says why not. Where nobody is outside, the drawer shows who
    /// could come.
    /// </summary>
    public void serve(GameHomelandFoodItem card, int food)
    {
        HomelandAnimCtrl? pet = _fromBackToFront.FindLast(pet => pet.wants(food)) ?? _fromBackToFront.LastOrDefault();
        if (pet == null && isInSelfHome) showDrawer(pets: true);
        if (pet is not { m_IsEating: false }) return;
        pet.offer(food);
        if (pet.wants(food)) card.flyTo(mouthOf(pet));
    }

    /// <summary>There is none of a food: the shop offers it above the garden, in which all stays as it is.</summary>
    public void buyFood(int food, Node card)
    {
        if (GameShop.IsOpen(SHOP_UI_SELECT_TYPE.ITEM)
            && TableDB.Singleton.GoodsTable.Rows.FirstOrDefault(goods =>
                goods.m_Type == (int)Goods_Type.PET_FOOD_ITEM && goods.m_ItemID == food) is { } goods)
            leaveFor(() => GameShopItemBuyPanel.Open(null, goods, card));
        else onShopClick();
    }

    private static Vector3 mouthOf(HomelandAnimCtrl pet) => pet.Node.ToWorld(new(0, Reach.Y / 2, 0));

    private static bool isReached(HomelandAnimCtrl pet, Vector3 place)
    {
        Vector3 local = pet.Node.ToLocal(place);
        return MathF.Abs(local.X) < Reach.X && local.Y > 0 && local.Y < Reach.Y;
    }
}
