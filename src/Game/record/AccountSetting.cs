namespace ClientCore;

/// <summary>The stored form of the account.</summary>
public sealed class AccountData
{
    public string strAccount = "";
    public string strNewAccount = "";
}

/// <summary>The account that this device logs in with. Whoever changes it queues it.</summary>
public sealed class AccountSetting : ISettingInterface
{
    private AccountData _accountData = new();

    /// <summary>The name of a platform account; empty for the login of a device.</summary>
    public string strAccount { get => _accountData.strAccount; set => _accountData.strAccount = value; }

    /// <summary>"true" or "false" once it is settled whether the player is new, empty before.</summary>
    public string strNewAccount { get => _accountData.strNewAccount; set => _accountData.strNewAccount = value; }

    public bool isNewAccount => strNewAccount == "true";

    public void Parse(string s)
    {
        if (RecordText.Read<AccountData>(s) is { } data) _accountData = data;
        else
        {
            Clear();
            GameRecord.Singleton.SaveAccount();
        }
    }

    public string Format() => RecordText.Write(_accountData);

    public void Clear() => _accountData = new();
}
