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
    private AccountData accountData = new();

    /// <summary>The name of a platform account; empty for the login of a device.</summary>
    public string strAccount { get => accountData.strAccount; set => accountData.strAccount = value; }

    /// <summary>"true" or "false" once it is settled whether the player is new, empty before.</summary>
    public string strNewAccount { get => accountData.strNewAccount; set => accountData.strNewAccount = value; }

    public bool isNewAccount => strNewAccount == "true";

    public void Parse(string s)
    {
        if (RecordText.Read<AccountData>(s) is { } data) accountData = data;
        else
        {
            Clear();
            GameRecord.Singleton.SaveAccount();
        }
    }

    public string Format() => RecordText.Write(accountData);

    public void Clear() => accountData = new();
}
