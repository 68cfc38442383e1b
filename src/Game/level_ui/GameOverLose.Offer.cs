namespace ClientCore;

// Five more steps: for an item that the player has, for diamonds, or, once and for whoever has neither, for money.
public sealed partial class GameOverLose
{
    private const int Price = 49, MoreSteps = 5, StepsItem = (int)Item_Type.ADD_FIVE_STEP, ContinueSound = 202;

    private static readonly Vector3 BesidePicture = new(82, 5, 0), Middle = new(64, 5, 0), OnBadge = new(96, -17, 0);

    /// <summary>Stands below the board, where the tools lie.</summary>
    [Layout] public Node m_Offer = null!;

    /// <summary>
    /// Its children "buy" and "gem" show a price. "steps" is the item, which the player has: it looks like a tool with its count.
    /// </summary>
    [Layout] public Node m_BuyStepBtn = null!;
    [Layout] public Label m_Price = null!;

    private static bool HasItem => GameRecord.Items.getItemCount(StepsItem) > 0 && ItemManager.Singleton.unlockedItem(StepsItem);

    private static bool HasPaidOffer =>
        !HasItem && GameRecord.User.diamond < Price && GiftManager.Singleton.GiftCheck(Goods_Type.GIFT_ITEM_FIVE_STEP);

    public void onBuyStepClick()
    {
        if (_isFinal) return;
        runClock(false);
        if (HasItem || GameRecord.User.diamond >= Price) playOn(HasItem);
        else if (HasPaidOffer)
        {
            GameStats.giftBuyClick($"{(int)GIFT_ID.FIVE_STEP}");
            SDK.Singleton.buy((int)GIFT_ID.FIVE_STEP, () =>
            {
                // The steps come when the window has gone; until then they lie in the bag.
                GameRecord.Items.addItem(StepsItem, 1);
                GameRecord.Singleton.SaveItem();
                playOn(true);
            });
        }
        // Who comes back from there has time to use what he went for.
        else if (Shop.Open(this, SHOP_UI_SELECT_TYPE.DIAMOND, TEXTINFO_TYPE.NOT_ENOUGH_DIAMOND)) _countDown = Seconds;
        else runClock(true);
    }

    private void showOffer()
    {
        if (HasItem) showPrice($"x{GameRecord.Items.getItemCount(StepsItem)}", Edge.Red, 22, OnBadge, "steps");
        else if (HasPaidOffer)
        {
            string price = TDictionary.SGetString(TEXTINFO_TYPE.RMB_SYMBOL) + GiftPack.Of(GIFT_TYPE.FIVE_STEP).Goods!.m_Price;
            showPrice(price, Edge.Green, 29, Middle, "buy");
            GameStats.giftShow($"{(int)GIFT_ID.FIVE_STEP}");
        }
        else showPrice($"{Price}", Edge.Gem, 29, BesidePicture, "buy", "gem");
    }

    // A number is written in the colour of what it counts, money in that of the button.
    private void showPrice(string text, Color edge, float size, Vector3 place, params string[] parts)
    {
        (m_Price.Text, m_Price.Outline, m_Price.FontSize, m_Price.Node.LocalPosition) = (text, edge, size, place);
        foreach (string part in (ReadOnlySpan<string>)["buy", "gem", "steps"])
            if (m_BuyStepBtn.Find(part) is { } node) node.Active = parts.Contains(part);
    }

    private void playOn(bool withItem)
    {
        Pointer.Lock(this);
        AudioMain.Singleton.eventInit(ContinueSound);
        _lionAnim?.Play("shizi_shibai_kaixin_2");
        _lionAnim?.Queue("shizi_shibai_kaixin_zhanli", true);
        Tween.Delay(this, _lionAnim?.Length("shizi_shibai_kaixin_2") ?? 0.5f, () =>
        {
            onHideFinished.Clear();
            onHideFinished.Add(() => giveSteps(withItem));
            ToBack();
        });
    }

    // What is paid and what is given change hands in the same moment.
    private void giveSteps(bool withItem)
    {
        Pointer.Unlock(this);
        _countDown = Seconds;
        pay(withItem);
        GameStats.addInGameStatDicForItem(8);
        if (Level.m_TargetType == TARGET_TYPE.WEEKLY) GameStats.weeklyMatchAddStep(Level.getWeeklyType());
        Board.targetManager.lifeBuyed++;
        Board.targetManager.addStepCallback(MoreSteps);
        // The tool that was used for them may lie below the board.
        GameWindow.Current?.m_itemManager.onBuyItemOver();
        GameWindow.Current?.showAddStepAnim();
    }

    // One that was bought just now is used up, also where the tool comes with a later level.
    private static void pay(bool withItem)
    {
        if (withItem)
        {
            if (GameRecord.Items.useItem(StepsItem, 1)) TryCost.Add(StepsItem);
            GameRecord.Singleton.SaveItem();
            return;
        }
        GameRecord.User.diamond -= Price;
        TryCost.Add(() => GameRecord.User.diamond += Price);
        GameRecord.Singleton.SaveUser(true);
        GameStats.onPurchase("addStep", Price, 1, "续步", Level.levelname, (int)STATS_CURRENCY_TYPE.DIAMOND);
    }
}
