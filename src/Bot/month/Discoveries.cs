/*
 * Tells which names have turned up since the last look. Met walks through the player's record and
 * the tables and yields a name for all that is there now, and Look keeps those that _known did not
 * hold yet. The first look therefore gives everything, and what goes and comes back is not new
 * again.
 */
using static ClientCore.Item_Use_Type;

namespace Bot;

/// <summary>What the player has met so far, and what of it is new.</summary>
public sealed class Discoveries
{
    private readonly HashSet<string> _known = [];

    private static UserSetting User => GameRecord.User;

    /// <summary>What is there now and was not there at the last look.</summary>
    public List<string> Look() => [.. Met().Where(_known.Add)];

    private static IEnumerable<string> Met()
    {
        TableDB tables = TableDB.Singleton;
        foreach (int pet in GameRecord.Pets.petDict.Keys) yield return tables.PetTable[pet].m_Name;
        foreach (TableItem item in tables.ItemTable.Rows)
        {
            var use = (Item_Use_Type)item.m_ItemType;
            // These count once their level is reached, owned or not; the kind below must be owned.
            if (use is PREPARE or GAMING && User.level >= item.m_ItemLockedLevel) yield return item.m_ItemName;
            if (use == PET_DECOT && GameRecord.Items.getItemCount(item.m_ID) > 0) yield return item.m_ItemName;
        }
        foreach (TableEasyLevel land in tables.EasyLevelTable.Rows)
        {
            if (User.level >= land.m_InitLevel) yield return land.m_Desc;
            if (User.mapFullStarAward.Contains(land.m_ID)) yield return $"all stars of {land.m_Desc}";
        }
        // The number is part of the name, so each higher house is new.
        if (User.homelandLevel > 1) yield return $"house {User.homelandLevel}";
        if (HubButtons.Events.IsShown) yield return "fair";
        if (HubButtons.Battle.IsShown) yield return "duels";
        if (HubButtons.Race.IsShown) yield return "race";
        if (HubButtons.Sign.IsShown) yield return "calendar";
        // 20001 is the start and gives nothing; 20003 gives "duel 3".
        if (User.battleLevel > 20001) yield return $"duel {User.battleLevel - 20000}";
    }
}
