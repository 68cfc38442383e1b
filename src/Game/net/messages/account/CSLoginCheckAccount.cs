/*
 * Carries what a login sends: the app version, the account, its signature, the device, and the
 * save time and level of a record.
 */
namespace vorlat.messages;

/// <summary>The request to log in.</summary>
public sealed class CSLoginCheckAccount : Message
{
    /// <summary>
    /// Required texts and records start as null and are written only when set, so each must be
    /// assigned before sending.
    /// </summary>
    [Required(1)] public string? version { get; set; }
    [Required(2)] public string? accountName { get; set; }
    [Required(3)] public string? accountId { get; set; }
    [Required(4)] public DeviceInfo? deviceInfo { get; set; }
    [Required(5)] public string? verfifySign { get; set; }
    [Required(6)] public int lastSaveTime { get; set; }
    [Required(7)] public int currentLevel { get; set; }
    /// <summary>
    /// Left out at 0, its default here; -1 is written.
    /// </summary>
    [Field(8)] public int pid { get; set; }
    [Field(9)] public E_WEEKGAME_TYPE weekType { get; set; }
}

/// <summary>What the login tells the server of the device.</summary>
public sealed class DeviceInfo : Message
{
    [Required(1)] public string? uniqID { get; set; }
    [Required(2)] public string? deviceName { get; set; }
    [Required(3)] public string? operatingSystem { get; set; }
}
