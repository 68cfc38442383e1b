namespace ClientCore;

// Payment without money: what the player accepts is kept until the game has delivered it.
public static partial class Platform
{
    private const string OrderKey = "platformOrders";

    /// <summary>Asks the player; tests answer in his place.</summary>
    public static Action<SDKPayModel, Action<PAYMENT_ANSWER>> Cashier { get; set; } = PaymentWindow.Open;

    /// <summary>What was paid and not delivered: when another player begins, it waits for the one who has paid.</summary>
    public static string Orders
    {
        get => PlayerPrefsSystem.Singleton.GetString(OrderKey, "");
        set => PlayerPrefsSystem.Singleton.SetString(OrderKey, value, false);
    }

    public static string Join(string orders, string others) =>
        SDKText.Write((SDKPayWaitingOrderModel[])[.. Read(orders), .. Read(others)]);

    public static void pay(string jsonStr)
    {
        if (SDKText.Read<SDKPayModel>(jsonStr) is { } order) Cashier(order, answer => Finish(order, answer));
    }

    /// <summary>Tells of everything that was paid and is not delivered, if there is anything.</summary>
    public static void issueDJOrders()
    {
        SDKPayWaitingOrderModel[] orders = ReadOrders();
        if (orders.Length > 0)
            Answer(CallBackType.kPay, new SDKPayCallBackModel { errornu = Success, issueDJOrders = SDKText.Write(orders) });
    }

    /// <summary>The game has delivered an order.</summary>
    public static void finishOrder(string orderid)
    {
        SDKPayWaitingOrderModel[] orders = ReadOrders();
        if (Array.Exists(orders, order => order.orderid == orderid))
            WriteOrders([.. orders.Where(order => order.orderid != orderid)]);
    }

    private static void Finish(SDKPayModel order, PAYMENT_ANSWER answer)
    {
        if (answer == PAYMENT_ANSWER.DECLINED)
        {
            Answer(CallBackType.kPay, new SDKPayCallBackModel { errornu = Refused });
            return;
        }
        string id = Guid.NewGuid().ToString("N");
        WriteOrders([.. ReadOrders(), new()
            { orderid = id, ProductId = order.ProductId, ProductPrice = order.ProductPrice, PayType = order.PayType }]);
        if (answer == PAYMENT_ANSWER.LOST) return;
        Answer(CallBackType.kPay, new SDKPayCallBackModel
        {
            errornu = Success,
            orderid = id,
            ProductId = order.ProductId,
            ProductPrice = order.ProductPrice,
            PayType = order.PayType,
        });
    }

    private static SDKPayWaitingOrderModel[] ReadOrders() => Read(Orders);

    private static SDKPayWaitingOrderModel[] Read(string orders) => SDKText.Read<SDKPayWaitingOrderModel[]>(orders) ?? [];

    private static void WriteOrders(SDKPayWaitingOrderModel[] orders)
    {
        Orders = SDKText.Write(orders);
        PlayerPrefsSystem.Singleton.Save();
    }
}
