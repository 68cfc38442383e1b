namespace ClientCore;

/// <summary>The stored form of the account lock.</summary>
public sealed class AccountLockData
{
    public bool bLocked;
}

/// <summary>Remembers that the server has locked the account; it outlives logouts and every clearing.</summary>
public sealed class AccountLockSetting : ISettingInterface
{
    private AccountLockData _lockData = new();

    /// <summary>Whether the start window refuses to log in.</summary>
    public bool bLocked { get => _lockData.bLocked; set => _lockData.bLocked = value; }

    public void Parse(string s) => _lockData = RecordText.Read<AccountLockData>(s) ?? new();

    public string Format() => RecordText.Write(_lockData);

    public void Clear() => _lockData = new();
}
