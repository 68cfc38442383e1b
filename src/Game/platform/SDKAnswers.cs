namespace ClientCore;

// What the platform answers. A field that an answer lacks is absent; errornu "0" means success.

public sealed class SDKInitCallbackModel
{
    public string? hasLogin;
    public string? supportPayType;
    public string? ActionType;
    public string? errornu;
    public string? errordesc;
}

public sealed class SDKLoginCallbackModel
{
    public string? errordesc;
    public string? errornu;
    public string? newuser;
    public string? uid;
    public string? action;
}

public sealed class SDKLogoutCallbackModel
{
    public string? errordesc;
    public string? errornu;
}

public sealed class SDKIOSShareCallbackModel
{
    public string? errornu;
    public string? ActionType;
}

public sealed class UserInformationCallback
{
    public string? errornu;
    public string? errordesc;
    public TalvoInfo? usertqinfo;
}

/// <summary>What the chat platform knows about the player.</summary>
public sealed class TalvoInfo
{
    public string? city;
    public string? country;
    public string? headimgurl;
    public string? language;
    public string? nickname;
    public string? openid;
    public string[]? privilege;
    public string? province;
    public int sex;
    public string? unionid;
}

public sealed class InnerBrowseActiveCallback
{
    public string? errornu;
    public string? msg;
    public InnerBrowseActiveData[]? data;
}

/// <summary>One entry of the platform's activity page.</summary>
public sealed class InnerBrowseActiveData
{
    public int autoPop;
    public int class_id;
    public string? content;
    public string[]? extended_one;
    public int ordernum;
    public int status;
}

public sealed class HandleUrlCallback
{
    public string? errornu;
    public string? errordesc;
    public string? friend_type;
    public string? uid;
}

/// <summary>The page that a service has made for sharing.</summary>
public sealed class SharePage
{
    public int error;
    public string? msg;
    public string? url;
    public string? title;
    public string? desc;
}
