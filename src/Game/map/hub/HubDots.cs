using System.Runtime.CompilerServices;

namespace ClientCore;

/// <summary>What waits behind the buttons over the map.</summary>
public static class HubDots
{
    private static UserSetting User => GameRecord.User;
    private static SystemTime Time => SystemTime.Singleton;
    internal static int DaysPlayed => Time.GetDaysBetweenCurrent(User.firstLoginTime);

    [ModuleInitializer]
    internal static void Add()
    {
        RedDots.Add("shop", HasPresentInShop);
        RedDots.Add("homeland", CountHomeland);
        RedDots.Add("battle", () => GameRecord.System.IsEnterBattleMap ? 0 : User.battleTicket);
        RedDots.Add("news", News.IsUnread);
        // What pets wear lies in the album.
        RedDots.Add("bag", () => User.newItemNotShowInBag.Exists(static item =>
            TableDB.Singleton.ItemTable.Find(item) is { m_ItemType: not (int)Item_Use_Type.PET_DECOT }
            && GameRecord.Items.Has(item)));
    }

    // The player has not looked today.
    private static bool HasPresentInShop() =>
        !Time.IsTheSameDay(GameRecord.System.LastShopTime, Time.ServerTimeSecond)
            && TableDB.Singleton.GoodsTable.Rows.Any(row => row.m_Send > 0);

    // Presents that can still be collected today; without any, a pet that nobody has looked at.
    private static int CountHomeland()
    {
        if (GameHomeland.PresentsToday is > 0 and var left) return left;
        PetSetting pets = GameRecord.Pets;
        return pets.Known.Any(pet => !pets.petDict[pet].isCheckInManual) ? RedDots.Plain : 0;
    }
}
