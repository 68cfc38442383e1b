namespace ClientCore;

/// <summary>What a level asks for, as the window before it says it: a sentence and two pictures.</summary>
/// <param name="TipBackground">The picture of the tip, empty where the level has none.</param>
public sealed record TargetSummary(string Title, string Picture, string TipBackground = "")
{
    public static TargetSummary Of(Level level, int star) => level.m_TargetType switch
    {
        TARGET_TYPE.COMMON => Make("01_1", "01", TEXTINFO_TYPE.TARGET_COMMON_TITLE, level.getTargetCount()),
        TARGET_TYPE.HIDDEN => Make("02", "02", TEXTINFO_TYPE.TARGET_HIDDEN_TITLE, level.getTargetCount()),
        TARGET_TYPE.COLLECT => Make("acorns", "acorn", TEXTINFO_TYPE.COLLECTION_BELL),
        TARGET_TYPE.COOKY => Make("04", "04", TEXTINFO_TYPE.TARGET_COOKY_TITLE),
        TARGET_TYPE.BOSS => OfBoss(level.getBoss()),
        TARGET_TYPE.WEEKLY => Make("08", "", TEXTINFO_TYPE.COLLECTION_WEEKMATCH),
        TARGET_TYPE.STREAM => Make("06", "05", TEXTINFO_TYPE.TARGET_STREAM_TITLE),
        TARGET_TYPE.BATTLE => Make("07", "", TEXTINFO_TYPE.TARGET_BATTLE_TITLE),
        // A chest that has been won stands open.
        TARGET_TYPE.CHEST => Make("03", star > 0 ? "03_0" : "03", TEXTINFO_TYPE.TARGET_CHEST_TITLE),
        _ => new("", ""),
    };

    private static TargetSummary OfBoss(int boss) => TableDB.Singleton.PetTable.Find(boss) is { } pet
        ? new(Text(TEXTINFO_TYPE.TARGET_BOSS_TITLE, pet.m_Name), pet.m_ReadyImage)
        : new("", "");

    private static TargetSummary Make(string picture, string tip, TEXTINFO_TYPE title, params object[] values) =>
        new(Text(title, values), "ready_tittlepic_" + picture, tip == "" ? "" : "game_tasktip_" + tip);

    private static string Text(TEXTINFO_TYPE text, params object[] values) => TDictionary.SGetString(text, values);
}
