namespace ClientCore;

/// <summary>The one service that changes the player's items and currencies.</summary>
public sealed partial class ItemManager : TSingleton<ItemManager>
{
    private ItemManager()
    {
    }

    public void Init() => GameRecord.Items.generateTimeLimitIndex();

    /// <summary>Whether the player's level is high enough for an item.</summary>
    public bool unlockedItem(int id) => FindItem(id) is { } row && GameRecord.User.level >= row.m_ItemLockedLevel;

    public int getItemMaxQuantity(int id) => FindItem(id)?.m_ItemMaxQuantity ?? 0;

    /// <summary>How much the player owns of an item, or of a currency by the item that stands for it.</summary>
    public int getAmount(int id) => (Item_Type)id switch
    {
        Item_Type.DIAMOND_COIN => GameRecord.User.diamond,
        Item_Type.SILVER_COIN => GameRecord.User.silver,
        Item_Type.TICKETS => GameRecord.User.ticket,
        Item_Type.BATTLE_TICKET => GameRecord.User.battleTicket,
        Item_Type.STAMINA => GameRecord.User.stamina,
        // Nobody takes any, so there is always enough.
        Item_Type.CNY => int.MaxValue,
        _ => GameRecord.Items.getItemCount(id),
    };

    /// <summary>Takes items from the player; false, and none taken, when they are locked or too few.</summary>
    public bool useItem(int id, int quantity)
    {
        if (!unlockedItem(id))
        {
            ToolsFunctions.LogError($"UseItem error not enough level, ItemManager ItemID:{id}");
            return false;
        }
        if (!GameRecord.Items.useItem(id, quantity)) return false;
        GameRecord.Singleton.SaveItem();
        return true;
    }

    /// <summary>Adds items, with a source for the statistics that follows from the origin.</summary>
    public void addItem(ITEM_ADD_ORIGIN_TYPE type, int ID, int quantity) => addItem(ID, quantity, type switch
    {
        ITEM_ADD_ORIGIN_TYPE.ITEM_MANAGER => "item_manager_get_small_stamina",
        ITEM_ADD_ORIGIN_TYPE.GAME_OVER_WIN => "game_over_win_get_item",
        _ => type.ToString(),
    });

    /// <summary>Adds items.</summary>
    public void addItem(int ID, int quantity, string origin)
    {
        if (!GameRecord.Items.addItem(ID, quantity)) return;
        GameRecord.Singleton.SaveItem();
        GameStats.onPurchase($"item_{ID}", 0, quantity, origin, "0", (int)STATS_CURRENCY_TYPE.GOLD);
    }

    private static TableItem? FindItem(int id) => TableDB.Singleton.ItemTable.Find(id);
}
