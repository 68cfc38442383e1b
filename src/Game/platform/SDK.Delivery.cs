/*
 * Hands over a paid goods row, adds its price to the player's recharge total and reports paid
 * orders to the server. universalBuyCallback runs Deliver, then Count for real-money rows, and
 * only then stores the order, because the order takes its time from rechargeTime.
 * SendOrdersToServer follows the save, and getIssueOrder calls it too, so unreported orders get
 * another try.
 */
using vorlat.messages;

namespace ClientCore;

// What the player gets for real money.
public sealed partial class SDK
{
    private void Deliver(TableGoods goods)
    {
        switch ((Goods_Type)goods.m_Type)
        {
            case Goods_Type.DIAMOND_ITEM or Goods_Type.DIAMOND_ITEM2:
                // With m_Count 60 and m_Send 6, the player gets 66 and the window shows 66.
                int diamonds = goods.m_Count + goods.m_Send;
                ItemManager.Singleton.deliverDiamonds(diamonds);
                ToolsFunctions.Guard(() =>
                    GetAwardUtil.showGetDiamond(UIManager.Singleton.GetWindow(UIWindowType.UI_GAME_SHOP), diamonds));
                Task.Singleton.onTaskFinised(E_TASK_TYPE.NEW_PLAYER, E_TASK_CONDITIONS_TYPE.BUY_DIAMOND, 0, 1, true);
                break;
            // GIFT_ITEM_START itself falls to the default case; GIFT_ITEM_END still counts as a
            // gift.
            case > Goods_Type.GIFT_ITEM_START and <= Goods_Type.GIFT_ITEM_END:
                GiftManager.Singleton.BuyCallback(goods.m_ID);
                break;
            default:
                if (goods.m_Type == (int)Goods_Type.GIFT_ITEM_FIVE_STEP) GiftPack.Of(GIFT_TYPE.FIVE_STEP).Take();
                // Without a matching _buying, which is dropped when the scene is left, the goods
                // go into the bag.
                if (_buying is { } purchase && purchase.Product == goods.m_ID) purchase.Deliver();
                else GiveItem(goods);
                break;
        }
    }

    private static void GiveItem(TableGoods goods)
    {
        ItemManager.Singleton.addItem(goods.m_ItemID, goods.m_Count, "buy");
        ToolsFunctions.Guard(() => GetAwardUtil.showGetItem(null, [goods.m_ItemID], [goods.m_Count]));
    }

    private static void Count(TableGoods goods)
    {
        // Must be tested before the price is added below, or no payment would count as the first.
        if (User.rechargeCount == 0)
        {
            GameStats.playerFirstPayLevel($"{User.level}");
            GameStats.playerFirstPayProduct($"{goods.m_ID}", $"{User.level}");
        }
        User.rechargeCount += goods.m_Price;
        User.rechargeTime = Time.ServerTimeSecond;
    }

    // Each is told until the server has heard it from somebody whom it knows. Told twice, it is noted once.
    private static void SendOrdersToServer()
    {
        if (!ToolsFunctions.IsConnectNet()) return;
        foreach (PaidOrder order in User.orders.Where(order => !order.isReported))
            NetworkInterface.Singleton.GetConnection().SendMessage(
                new CSAddRechargeRecord
                { rechargeID = order.id, rechargeCount = order.price, productId = order.product, rechargeTime = order.time },
                isHeard =>
                {
                    // Leaving here keeps isReported false, so the next call sends the order again.
                    if (!isHeard || User.userID == 0) return;
                    order.isReported = true;
                    GameRecord.Singleton.SaveUser(true);
                });
    }
}
