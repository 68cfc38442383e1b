namespace ClientCore;

/// <summary>The faces that the player may wear, in rows.</summary>
public sealed class SettingHeadSelectPanel : WWindow
{
    [Layout] public Label title = null!;
    [Layout] public MonoListManager listManager = null!;

    /// <summary>Promises more of them, while a friend still waits along the road.</summary>
    [Layout] public Node more = null!;

    /// <summary>Faces in a row.</summary>
    [Layout] public int perPageCount = 4;

    private static UserSetting User => GameRecord.User;

    public static void Open(WPanelInterface? from) =>
        UIManager.Singleton.Open<SettingHeadSelectPanel>(UIWindowType.UI_AVATAR_FORM, from, hideFrom: false);
    public static void Sample() => Open(null);

    /// <summary>Wears another face, on the map at once, and closes.</summary>
    internal void Choose(int avatar)
    {
        SDK.ForgetPortrait();
        User.headWithPetID = avatar;
        GameRecord.Singleton.SaveUser(true);
        UIManager.Singleton.OnDateChange(UIWindowType.UI_BIG_MAP, true, [BIGMAP_UPDATE_TYPE.AVATAR]);
        ToBack();
    }

    protected override void Fill()
    {
        title.Text = TDictionary.SGetString(TEXTINFO_TYPE.AVATAR_CHANGE);
        more.Active = TableDB.Singleton.PetTable.Rows.Any(
            static pet => pet.m_ObtainLevel > 0 && !GameRecord.Pets.petDict.ContainsKey(pet.m_ID));
        listManager.Fill<SettingHeadSelectItem, int[]>(UIAvatarManager.Singleton.Faces().Chunk(perPageCount),
            (row, avatars) => row.Show(this, avatars));
    }
}
