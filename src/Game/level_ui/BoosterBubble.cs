namespace ClientCore;

/// <summary>
/// A booster in its soap bubble, with a plate that says what it costs, how many there are, or that it is ready.
/// </summary>
public sealed class BoosterBubble : Component
{
    private const string Padlock = "game_itemgrid_locked";
    private const float Large = 25, Small = 20;

    private static readonly (string Picture, Color Edge) Wood = ("ready_board3", Edge.Wood), Blue = ("ready_board2", Edge.Blue),
        Green = ("ready_board_on", Edge.Green);

    [Layout] public FigurePicture? bubble;
    [Layout] public Picture item = null!;
    [Layout] public Picture bg_price = null!;
    [Layout] public Label price = null!;
    [Layout] public Node select = null!;
    [Layout] public Node coin = null!;

    /// <summary>Offers several at once.</summary>
    [Layout] public Node plus = null!;

    private int _slot;

    /// <summary>Shows the booster as it is before it is chosen.</summary>
    public void Show(int slot, bool isPresent = false)
    {
        _slot = slot;
        TableGoods goods = StartBoosters.GoodsOf(slot);
        var row = TableDB.Singleton.ItemTable[goods.m_ItemID];
        int owned = StartBoosters.Owned(slot);
        bool unlocked = StartBoosters.IsUnlocked(slot);
        item.Frame = RTexture.LoadSprite(unlocked ? row.m_ItemImage : Padlock);
        item.Node.Scale = Vector3.One;
        if (!unlocked) Say(Blue, TDictionary.SGetString(TEXTINFO_TYPE.ITEM_UNLOCK_LEVEL, [row.m_ItemLockedLevel]), Small);
        else if (owned > 0) Say(Blue, "x " + owned, Large);
        else if (isPresent) Say(Wood, TDictionary.SGetString(TEXTINFO_TYPE.FREE), Large);
        else Say(Wood, goods.m_Price.ToString(), Large, hasCoin: true);
        plus.Active = unlocked;
        bubble?.SetupPose();
        bubble?.Play("paopao_huxi", true);
    }

    /// <summary>While the lion asks for the booster, the sign in its frame means that, too.</summary>
    public void onPlusClick()
    {
        if (TutorialMain.Shown is not { } step) GameBuyItem.Open(Node.GetAbove<WWindow>(), StartBoosters.GoodsOf(_slot));
        else if (!TutorialMain.IsAside(step)) Node.GetAbove<BoosterRow>()?.onItemClick(_slot);
    }

    /// <summary>The bubble bursts, the booster is ready.</summary>
    public void Choose()
    {
        Tween.Scale(item.Node, new(1.5f, 1.5f, 1), 0.5f, Ease.InOutBack);
        Say(Green, TDictionary.SGetString(TEXTINFO_TYPE.READY_ITEM_SELECT), Small, isChosen: true);
        plus.Active = false;
        bubble?.SetupPose();
        bubble?.Play("paopao_baopo");
    }

    /// <summary>A finger is on it.</summary>
    public void Shake()
    {
        if (bubble?.Playing == "paopao_baopo") return;
        bubble?.Play("paopao_doudong");
        bubble?.Queue("paopao_huxi", true);
    }

    private void Say((string Picture, Color Edge) plate, string text, float size, bool hasCoin = false, bool isChosen = false)
    {
        bg_price.Frame = RTexture.LoadSprite(plate.Picture);
        (price.Text, price.FontSize, price.Outline) = (text, size, plate.Edge);
        (coin.Active, select.Active) = (hasCoin, isChosen);
        // Beside a picture the text moves out of the middle.
        price.Node.LocalPosition = price.Node.LocalPosition with { X = hasCoin || isChosen ? 16 : 0 };
    }
}
