namespace ClientCore;

// What the game tells the platform. Fields that a sender does not set are sent empty; their order is that of the text.

/// <summary>A purchase for real money.</summary>
public sealed class SDKPayModel
{
    public string ProductId = "";
    public string ProductName = "";
    public string ProductPrice = "";
    public string UID = "";
    public string Uname = "";
    public string Ulevel = "";
    public string ServerID = "";
    public string PayType = "";
    public string EXT = "";
    public string isVisitor = "";
}

/// <summary>Who plays.</summary>
public sealed class SDKInformationModel
{
    public string Type = "";
    public string UID = "";
    public string Uname = "";
    public string Ulevel = "";
    public string ServerID = "";
    public string ServerName = "";
    public string RoleCreateTime = "";
    public string Balance = "";
    public string VIP = "";
    public string Guild = "";
}

/// <summary>A link or picture to share.</summary>
public sealed class SDKShareTalvoModel
{
    public string scene = "";
    public string type = "";
    public string pLink = "";
    public string pImagePath = "";
    public string pTitle = "";
    public string pDes = "";
    public string pIcon = "";
}

/// <summary>A page to open inside the game.</summary>
public sealed class SDKOpenInnerBroswerJson
{
    public string url = "";
    public string webW = "";
    public string webH = "";
    public string webPx = "";
    public string webPy = "";
    public string showCloseBtn = "";
    public string showBg = "";
}

/// <summary>Where messages from outside may reach the player.</summary>
public sealed class RemoveteNotificationJson
{
    public string serverid = "";
    public string pid = "";
}

/// <summary>A question about the platform's activity page.</summary>
public sealed class InnerBrowseActiveJson
{
    public string reserve01 = "";
    public string reserve02 = "";
    public string getType = "";
    public string serverKey = "";
    public string os = "";
    public string category = "";
}

/// <summary>A gift code that has been used.</summary>
public sealed class GiftCodeJson
{
    public string giftCode = "";
}
