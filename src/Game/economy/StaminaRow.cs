namespace ClientCore;

/// <summary>
/// Bottles with hearts of one size, in the window "StaminaRecharge": how many the player has, and a button to use or buy one.
/// </summary>
public sealed class StaminaRow : Component
{
    private const float BurstTime = 1;

    /// <summary>The item, and the goods row that sells it; for what is not sold friends are asked.</summary>
    [Layout] public int item;
    [Layout] public int goods;

    /// <summary>What the statistics hear of the button.</summary>
    [Layout] public GameStatsButton uses;
    [Layout] public GameStatsButton buys;

    [Layout] public Label quantity = null!;
    [Layout] public Node badge = null!;
    [Layout] public Label caption = null!;
    [Layout] public Picture picture = null!;

    /// <summary>Stands before a price.</summary>
    [Layout] public Node? gem;

    public bool IsSold => goods > 0;

    public int Count => GameRecord.Items.getItemCount(item);

    public void Refresh()
    {
        badge.Active = Count > 0;
        quantity.Text = Count.ToString();
        ItemManager.Singleton.getItemSprite(picture, item, AVATAR_IMAGE_TYPE.SMALL);
        if (gem is not null) gem.Active = Count < 1;
        bool isOffered = Count < 1 && IsSold;
        Price.Show(caption, (int)Item_Type.DIAMOND_COIN, isOffered ? TableDB.Singleton.GoodsTable[goods].m_Price : 0);
        if (!isOffered) caption.Text = TDictionary.SGetString(Count > 0 ? TEXTINFO_TYPE.USE : TEXTINFO_TYPE.FRIEND_GET_STAMINA);
    }

    /// <summary>Lets a bottle fly to the heart, which grows for a moment.</summary>
    public void FlyTo(Node heart)
    {
        Node bottle = RPrefab.Instantiate(picture.Node, picture.Node.Parent)!;
        Tween.Move(bottle, heart.Position, 0.5f, Ease.InCubic).Then(() =>
        {
            bottle.Destroy();
            AudioMain.Singleton.eventInit(Sounds.Heart);
            if (!Tween.IsMoving(heart)) Tween.Scale(heart, new(1.3f, 1.3f, 1), 0.1f, Ease.InCubic).Loop(1, thereAndBack: true);
            if (RPrefab.Instantiate(RPrefab.kPreFabUIPath, "E_buchongtili", heart) is { } burst)
                Tween.Delay(burst, BurstTime, burst.Destroy);
        });
    }
}
