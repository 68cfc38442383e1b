namespace ClientCore;

/// <summary>The player's profile: progress, amounts, counters, marks and times.</summary>
public sealed partial class UserSetting : ISettingInterface
{
    private UserData _userData = new();

    public UserSetting() => FillLists();

    /// <summary>The lowest level of the battle map.</summary>
    private static int FirstBattleLevel =>
        TableDB.Singleton.BattleBtnTable is { } table && table.RowCount() > 0 ? table.GetRowByIndex(0)!.m_ID : 0;

    /// <summary>The one row of the game configuration, or none while the tables are missing.</summary>
    private static TableGameConfig? Config => TableDB.Singleton.GameCofnigTable.Find(1);

    public void Parse(string s)
    {
        Clear();
        if (s != "") _userData = RecordText.Read<UserData>(s) ?? _userData;
        FillLists();
        CheckAmounts();
    }

    public string Format() => RecordText.Write(_userData);

    public void Clear()
    {
        _userData = Config is { } config ? new UserData(config.m_InitStamina) : new UserData();
        FillLists();
    }
}
