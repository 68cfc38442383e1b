/*
 * Fills one card of the diamond list from a goods row and starts the purchase when it is tapped.
 * Show must run before OnClick, which reads the row and the way to pay that Show keeps.
 */
namespace ClientCore;

/// <summary>A pack of diamonds, with what comes on top.</summary>
public sealed class GameShopDiamondElement : Content
{
    [Layout] public Label currentDiamond = null!;
    [Layout] public Label sendDiamond = null!;
    [Layout] public Label diamondBewrite = null!;
    [Layout] public Label price = null!;
    [Layout] public Label diamondText = null!;
    [Layout] public Picture gameObjectDiamond = null!;

    private TableGoods _goods = null!;
    private SDK_SUPPORTED_PAY_TYPE _way;

    public void Show(TableGoods goods, SDK_SUPPORTED_PAY_TYPE way)
    {
        (_goods, _way) = (goods, way);
        currentDiamond.Text = $"{goods.m_Count}";
        sendDiamond.Text = $"{goods.m_Send}";
        // The amount on top hides with its whole parent, so a row with m_Send 0 shows no "0".
        sendDiamond.Node.Parent!.Active = goods.m_Send > 0;
        diamondBewrite.Text = goods.m_Desc;
        diamondText.Text = TDictionary.SGetString(TEXTINFO_TYPE.DIAMOND);
        gameObjectDiamond.Frame = RTexture.LoadSprite(goods.m_SpecialImage);
        Price.Show(price, goods);
    }

    public void OnClick()
    {
        // Only the CHANNEL way stops here without a connection; any other goes on to the SDK.
        if (_way == SDK_SUPPORTED_PAY_TYPE.CHANNEL && !ToolsFunctions.IsConnectNet())
        {
            PMessagePop.ShowWith(TEXTINFO_TYPE.NOT_CONNECT_NET);
            return;
        }
        SDK.Singleton.buy(_goods.m_ID);
        GameStats.giftBuyClick($"{_goods.m_ID}");
        GameStats.buttonClick(GameStatsButton.Shop_Diamond_Click, $"{_goods.m_ID}");
    }
}
