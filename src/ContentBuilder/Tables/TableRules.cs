using ClientCore;

namespace ContentBuilder.Tables;

/// <summary>What the tables promise each other: ids that exist, lists of one length, a text for every name in the code.</summary>
internal static class TableRules
{
    // Table, column, the table whose ids the column holds. -1 refers to nothing.
    private static readonly (string Table, string Column, string Target)[] References =
    [
        ("AudioEvent", "m_action", "AudioAction"),
        ("AudioAction", "m_defineID", "AudioDefine"),
        ("AudioDefine", "m_file", "AudioFile"),
        ("Channel", "m_AboutID", "About"),
        ("Piece", "m_PieceEffect", "PieceEffect"),
        ("Piece", "m_FoodAwardItemID", "Item"),
        ("Obstacle", "m_FoodAwardItemID", "Item"),
        ("EasyLevelConfig", "m_AwardID", "Award"),
        ("BigMapConfig", "m_OtherAnims", "LevelBtn"),
        ("BattleLevelBtn", "m_BoxAwardID", "Award"),
        ("Gift", "m_GiftAwardId", "Award"),
        ("PointGoods", "m_ItemID", "Item"),
        ("Award", "m_AwardItemIDForShow", "Item"),
        ("Award", "m_ItemGroupID", "AwardItemGroup"),
        ("AwardItemGroup", "m_ItemID", "Item"),
        ("AwardItemGroup", "m_PetID", "Pet"),
        ("Roulette", "m_AwardId", "Award"),
        ("StarAward", "m_AwardID", "Award"),
        ("WeekMatch", "m_AwardID", "Award"),
        ("Pet", "m_ShowItemID", "Item"),
        ("Pet", "m_AwardID", "Award"),
        ("Pet", "m_TalkID", "PetTalk"),
        ("Pet", "m_HomelandTalkID", "PetTalk"),
        ("Pet", "m_LikeItems", "Item"),
        ("Pet", "m_CanDressItem", "Item"),
        ("Tasks", "m_AwardID", "Award"),
        ("Achievement", "m_AwardID", "Award"),
        ("Achievement", "m_NextID", "Achievement"),
        ("GuideTask", "m_AwardID", "Award"),
        ("EveryDayTask", "m_AchivementID", "Achievement"),
        ("EveryDayTaskChest", "m_AwardID", "Award"),
        ("SevenDaySign", "m_AwardID", "Award"),
        ("FriendInvitation", "m_AwardId", "Award"),
        ("Tutorial", "m_NextID", "Tutorial"),
        ("Robot", "m_AvatarID", "Avatar"),
        ("Robot", "m_PetID", "Pet"),
        ("GiftCode", "m_ItemID", "Item"),
    ];

    // Lists of which each entry of one belongs to an entry of the other.
    private static readonly (string Table, string Column, string Other)[] Pairs =
    [
        ("AudioDefine", "m_file", "m_type"),
        ("Award", "m_ItemGroupID", "m_ItemGroupRate"),
        ("Gift", "m_GiftAwardId", "m_GiftAwardProbability"),
        ("Pet", "m_LikeItems", "m_LikeItemsWeight"),
        ("Pet", "m_BattleSkillID", "m_BattleSkillParam"),
        ("EveryDayTaskChest", "m_AwardID", "m_Probability"),
        ("GiftCode", "m_ItemID", "m_ItemCount"),
    ];

    // Tables that code walks by id, from 1 to the number of rows.
    private static readonly string[] Counted =
    [
        "AudioBus", "AudioGlobal", "BigMapConfig", "EasyLevelConfig", "EveryDayTask", "FriendInvitation", "GuideTask", "Homeland",
        "Roulette", "SevenDaySign", "SignNew", "SignOld",
    ];

    public static void Check(Dictionary<string, TableSource> tables)
    {
        foreach (TableSource table in Counted.Select(name => tables[name + ".tab"]))
            if (table.Rows[^1].Id != table.Rows.Count) table.Fault(table.Rows[^1].Line, "the ids run from 1 without a gap");
        foreach (var (name, column, target) in References)
        {
            TableSource table = tables[name + ".tab"], wanted = tables[target + ".tab"];
            foreach (TableSourceRow row in table.Rows)
                foreach (string id in table.List(row, column))
                    if (!wanted.Has(int.Parse(id))) table.Fault(row.Line, $"{column}: {wanted.Name} has no row {id}");
        }
        foreach (var (name, column, other) in Pairs)
        {
            TableSource table = tables[name + ".tab"];
            foreach (TableSourceRow row in table.Rows)
                if (table.List(row, column).Length != table.List(row, other).Length)
                    table.Fault(row.Line, $"{column} and {other} are not of one length");
        }
        CheckNames<TEXTINFO_TYPE>(tables["ClientTextInfo.tab"]);
        CheckNames<MESSAGEBOX_TYPE>(tables["Message.tab"]);
    }

    // Code asks for a text by name and by number: both stand in one row, and no name stands twice.
    private static void CheckNames<T>(TableSource table) where T : struct, Enum
    {
        var rows = table.Rows.ToLookup(row => table.Cell(row, "m_StringID"));
        foreach (TableSourceRow row in rows.SelectMany(same => same.Skip(1)))
            table.Fault(row.Line, "this name is taken");
        foreach (T text in Enum.GetValues<T>())
            if (rows[text.ToString()].FirstOrDefault()?.Id != Convert.ToInt32(text))
                table.Fault(1, $"row {Convert.ToInt32(text)} is to be {text}");
    }
}
