namespace ClientCore;

/// <summary>The end of a purchase, or the purchases that were paid and not yet delivered.</summary>
public sealed class SDKPayCallBackModel
{
    public string? ActionType;
    public string? EXT;
    public string? PayType;
    public string? Price;
    public string? ProductId;
    public string? ProductName;
    public string? ProductPrice;
    public string? ServerID;
    public string? UID;
    public string? ULevel;
    public string? Uname;
    public string? errornu;
    public string? orderid;

    /// <summary>The text of an <see cref="SDKPayCallbackWebinfiModel"/>.</summary>
    public string? WebInfo;

    /// <summary>The text of a list of <see cref="SDKPayWaitingOrderModel"/>.</summary>
    public string? issueDJOrders;
}

public sealed class SDKPayCallbackWebinfiModel
{
    public string? ret;
    public string? id;
    public string? msg;
    public string? errornu;
}

/// <summary>A purchase that was paid and not yet delivered.</summary>
public sealed class SDKPayWaitingOrderModel
{
    public string? orderid;
    public string? ProductPrice;
    public string? ProductId;
    public string? PayType;

    /// <summary>The text of an <see cref="SDKPayCallbackWebinfiModel"/>.</summary>
    public string? WebInfo;
}

public sealed class SDKIssueOrderArrayModel
{
    public SDKPayWaitingOrderModel[]? orders;
}
