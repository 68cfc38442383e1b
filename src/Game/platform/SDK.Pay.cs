namespace ClientCore;

// Purchases for real money. What is paid is delivered once, however often the platform tells of it.
public sealed partial class SDK
{
    private const double PayDelay = 2;
    private const int KeptOrders = 50;
    private const string WithAccount = "00", WithoutAccount = "10";

    private SDK_SUPPORTED_PAY_TYPE _payType;

    /// <summary>Until then a purchase is under way, and no second one begins.</summary>
    private double _payLock;
    private (int Product, Action Deliver)? _buying;

    /// <summary>Whether anything may be offered for real money.</summary>
    public bool canPay => Config.IsRealMoneyOpen && (getEnabled || Device.IsDebug);

    public SDK_SUPPORTED_PAY_TYPE getSupportedPayType() => isLoggin() ? _payType : SDK_SUPPORTED_PAY_TYPE.REZORUZ;

    /// <summary>Asks the player to pay for a goods row, which is delivered as soon as he has.</summary>
    /// <param name="deliver">Hands it over here and now, in place of the bag. A purchase whose end comes
    /// later goes into the bag.</param>
    public void buy(int id, Action? deliver = null)
    {
        if (!canPay || Clock.RealTime < _payLock || TableDB.Singleton.GoodsTable.Find(id) is not { } goods) return;
        int preferred = Config.DefaultPay;
        bool needsAccount = goods.m_Type != (int)Goods_Type.DIAMOND_ITEM2 &&
            (preferred == -1 ? getSupportedPayType() : (SDK_SUPPORTED_PAY_TYPE)preferred) != SDK_SUPPORTED_PAY_TYPE.REZORUZ;
        if (getEnabled && needsAccount && !isLoggin())
        {
            login(() => buy(id, deliver));
            return;
        }
        _payLock = Clock.RealTime + PayDelay;
        _buying = deliver is null ? null : (id, deliver);
        if (getEnabled) CallPlatformPay(goods, needsAccount ? WithAccount : WithoutAccount);
        else universalBuyCallback(id, "");
    }

    /// <summary>Asks for everything that was paid and not delivered.</summary>
    public void getIssueOrder()
    {
        if (getEnabled) Platform.issueDJOrders();
        SendOrdersToServer();
    }

    /// <summary>Delivers a goods row that was paid. All of it is on the disk before the platform hears that it is done.</summary>
    public void universalBuyCallback(int productid, string orderid)
    {
        UserSetting user = GameRecord.User;
        if (TableDB.Singleton.GoodsTable.Find(productid) is not { } goods)
        {
            ToolsFunctions.LogError($"Order {orderid} is about {productid}, which is not sold");
            return;
        }
        if (orderid == "" || !user.orders.Exists(order => order.id == orderid))
        {
            Deliver(goods);
            if (goods.m_CurrencyType == (int)CURRENCY_TYPE.RIAL_MONEY) Count(goods);
            if (orderid != "")
                user.orders = [.. user.orders.TakeLast(KeptOrders - 1), new PaidOrder
                    { id = orderid, product = productid, price = goods.m_Price, time = user.rechargeTime }];
            GameRecord.Singleton.ForceSave();
            GameStats.giftBuyFinish($"{productid}");
        }
        Platform.finishOrder(orderid);
        SendOrdersToServer();
    }

    private static void CallPlatformPay(TableGoods goods, string paytype)
    {
        string json = SDKText.Write(new SDKPayModel
        {
            ProductId = $"{goods.m_ID}",
            ProductName = goods.m_Desc,
            ProductPrice = $"{goods.m_Price}",
            UID = $"{(uint)NetworkInterface.Singleton.GetConnection().GetSyncKey()}",
            Uname = User.userName,
            Ulevel = "1",
            ServerID = "1",
            PayType = paytype,
            isVisitor = "0",
        });
        ToolsFunctions.Log($"sdkpaymodel json = {json}");
        Platform.pay(json);
    }

    private void TakePayment(SDKPayCallBackModel answer)
    {
        _payLock = 0;
        bool isPaid = answer.errornu == "0";
        if (isPaid && SDKText.Read<SDKIssueOrderArrayModel>($"{{\"orders\":{answer.issueDJOrders}}}")?.orders is { } waiting)
        {
            foreach (SDKPayWaitingOrderModel order in waiting)
                Finish(order.ProductId, order.ProductPrice, order.PayType, OrderID(order.WebInfo, order.orderid), true);
            return;
        }
        if (isPaid)
        {
            ToolsFunctions.Log($"productid:{answer.ProductId}");
            ToolsFunctions.Log($"Product price:{answer.ProductPrice}");
        }
        Finish(answer.ProductId, answer.ProductPrice, answer.PayType, OrderID(answer.WebInfo, answer.orderid), isPaid);
        _buying = null;
    }

    private void Finish(string? product, string? price, string? paytype, string order, bool isPaid)
    {
        if (order != "")
        {
            _ = double.TryParse(price, out double amount);
            GameStats.onPayRequest(order, product ?? "", amount, 1, StringUtils.StringToInt(paytype));
            GameStats.onPayFinish(order, isPaid ? 1 : 0);
        }
        if (isPaid && int.TryParse(product, out int id)) universalBuyCallback(id, order);
    }

    private static string OrderID(string? webInfo, string? order) =>
        SDKText.Read<SDKPayCallbackWebinfiModel>(webInfo)?.id is { Length: > 0 } id ? id : order ?? "";
}
