namespace vorlat.messages;

/// <summary>The steps of binding an account.</summary>
public enum E_BIND_ACCOUNT_TYPE
{
    ASK_BIND,
    COMFIRE_DEL,
    REQUIRED_COMFIRE_ASK,
    SUCESSED,
}

/// <summary>Binds a platform account to the record that this device built as a guest.</summary>
public sealed class CSBindAccount : Message
{
    /// <summary>The key under which this device logs in as a guest.</summary>
    [Required(1)] public int oldAccount { get; set; }

    [Required(2)] public string? accountName { get; set; }
    [Required(3)] public string? verfifySign { get; set; }
    [Field(4)] public E_BIND_ACCOUNT_TYPE type { get; set; }
}

/// <summary>What became of a binding.</summary>
public sealed class SCBindAccount : Message
{
    [Required(1)] public bool successed { get; set; }
    [Field(2)] public PlayerData? plyaerData { get; set; }
    [Field(3)] public long serverTime { get; set; }
    [Field(4)] public E_BIND_ACCOUNT_TYPE type { get; set; }
}
