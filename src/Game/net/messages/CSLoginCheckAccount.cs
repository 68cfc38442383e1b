namespace vorlat.messages;

/// <summary>The request to log in.</summary>
public sealed class CSLoginCheckAccount
{
    public string? version { get; set; }
    public string? accountName { get; set; }
    public string? accountId { get; set; }
    public DeviceInfo? deviceInfo { get; set; }
    public string? verfifySign { get; set; }
    public int lastSaveTime { get; set; }
    public int currentLevel { get; set; }
    public int pid { get; set; }
    public E_WEEKGAME_TYPE weekType { get; set; }
}

/// <summary>What the login tells the server of the device.</summary>
public sealed class DeviceInfo
{
    public string? uniqID { get; set; }
    public string? deviceName { get; set; }
    public string? operatingSystem { get; set; }
}
