using vorlat.messages;

namespace ClientCore;

/// <summary>The requests that name an account, with the signature that the server checks.</summary>
public static class AccountRequests
{
    public static CSLoginCheckAccount Login(string account)
    {
        GameDevice device = GameDevice.Singleton;
        return new()
        {
            accountName = account,
            accountId = account.Aggregate(0, (hash, letter) => unchecked(hash * 31 + letter)).ToString(),
            pid = GameConfig.Singleton.ChannelID,
            version = Version.GetAppVersion(),
            deviceInfo = new()
            { uniqID = device.m_Udid, deviceName = device.m_DeviceModel, operatingSystem = device.m_OperatingSystem },
            verfifySign = Sign(account),
            weekType = E_WEEKGAME_TYPE.NEWYEAR,
        };
    }

    /// <summary>Binds an account of the platform to what this device has built as a guest.</summary>
    public static CSBindAccount Bind(string account, E_BIND_ACCOUNT_TYPE type) => new()
    {
        oldAccount = ToolsFunctions.String2Hash(GameDevice.Singleton.m_Udid),
        accountName = account,
        verfifySign = Sign(account),
        type = type,
    };

    /// <summary>Shows that a request comes from this game; it is no proof of who plays.</summary>
    public static string Sign(string? account) =>
        StringUtils.GetMd5Str(account + GameConfig.Singleton.LoginKey + account).ToLowerInvariant();
}
