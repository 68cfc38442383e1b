/*
 * Lays out an award as an ordered map from item id to count, and writes such a map into the
 * pictures and labels of a screen. The builders differ in the order in which they call the Add
 * helpers, and that order decides which slot an entry gets. The helpers insert with TryAdd, so a
 * second entry for the same id is dropped, not summed. Fill pairs entry i with picture i and label
 * i, so entries beyond the slots stay unseen.
 */
namespace ClientCore;

public static partial class AwardUtils
{
    /// <summary>
    /// The most stamina that GetAwardItemForShow2 shows as a bottle; with 26 the entry is left out
    /// altogether.
    /// </summary>
    private const int LargestStaminaItem = 25;

    /// <summary>The pictures and counts of an award's preview, currencies first.</summary>
    public static OrderedDictionary<int, int> GetAwardItemForShow(int awardID) =>
        GetAwardItemForShow(GetProbablyItem(awardID));

    /// <summary>The pictures, as item ids, and counts of an award, currencies first.</summary>
    public static OrderedDictionary<int, int> GetAwardItemForShow(AwardData data)
    {
        OrderedDictionary<int, int> show = [];
        Add(show, Item_Type.SILVER_COIN, data.silver);
        Add(show, Item_Type.DIAMOND_COIN, data.diamond);
        Add(show, Item_Type.STAMINA, data.stamina);
        AddTickets(show, data);
        AddItemsAndPets(show, data);
        return show;
    }

    /// <summary>The same with the items first, and stamina as the bottle that holds it.</summary>
    public static OrderedDictionary<int, int> GetAwardItemForShow2(AwardData data)
    {
        OrderedDictionary<int, int> show = [];
        AddItemsAndPets(show, data);
        Add(show, Item_Type.SILVER_COIN, data.silver);
        Add(show, Item_Type.DIAMOND_COIN, data.diamond);
        // The bottle is only the picture: the count stays the amount of stamina, so 5 gives the
        // middle bottle with 5, and 6 the big one with 6. Zero picks a bottle too, but Add drops
        // it.
        if (data.stamina <= LargestStaminaItem) Add(show, StaminaItem(data.stamina), data.stamina);
        AddTickets(show, data);
        return show;
    }

    /// <summary>Fills the pictures and texts that a screen has for an award, and hides those left over.</summary>
    public static void showAwardImageAndNum(int awardID, IReadOnlyList<Picture>? image, IReadOnlyList<Label>? text) =>
        showAwardImageAndNum(GetProbablyItem(awardID), image, text);

    public static void showAwardImageAndNum(AwardData preview, IReadOnlyList<Picture>? image, IReadOnlyList<Label>? text)
    {
        // An invalid preview leaves the pictures and labels as they were; it does not clear them.
        if (preview.IsValid()) Fill(ListForSlots(preview), image, text);
    }

    /// <summary>
    /// The same for a pack of the map: hearts, silver and diamonds follow the things, and a pet comes last, uncounted.
    /// </summary>
    public static void ShowPack(AwardData preview, IReadOnlyList<Picture>? image, IReadOnlyList<Label>? text)
    {
        if (!preview.IsValid()) return;
        OrderedDictionary<int, int> show = [];
        AddItems(show, preview);
        Add(show, Item_Type.STAMINA, preview.stamina);
        Add(show, Item_Type.SILVER_COIN, preview.silver);
        Add(show, Item_Type.DIAMOND_COIN, preview.diamond);
        AddTickets(show, preview);
        // Taken before the pets are added, so labels from this index on belong to pets or to
        // nothing. With two items, silver and a pet it is 3, and the x1 that Fill writes at 3 is
        // blanked below.
        int counted = show.Count;
        AddPets(show, preview);
        Fill([.. show.Select(entry => (entry.Key, entry.Value))], image, text);
        for (int i = counted; i < text?.Count; i++) text[i].Text = "";
    }

    private static void Fill(List<(int Item, int Count)> entries, IReadOnlyList<Picture>? image, IReadOnlyList<Label>? text)
    {
        // A null list has a null Count, which makes the comparison false and skips the loop.
        for (int i = 0; i < image?.Count; i++)
        {
            image[i].Node.Active = i < entries.Count;
            // Goes on rather than stops, so that the pictures after the last entry are hidden too.
            if (i >= entries.Count) continue;
            ItemManager.Singleton.getItemSprite(image[i], entries[i].Item, AVATAR_IMAGE_TYPE.SMALL);
        }
        for (int i = 0; i < text?.Count; i++) text[i].Text = i < entries.Count ? $"x{entries[i].Count}" : "";
    }

    private static List<(int Item, int Count)> ListForSlots(AwardData award)
    {
        OrderedDictionary<int, int> show = [];
        AddItemsAndPets(show, award);
        Add(show, Item_Type.DIAMOND_COIN, award.diamond);
        Add(show, Item_Type.SILVER_COIN, award.silver);
        Add(show, Item_Type.STAMINA, award.stamina);
        AddTickets(show, award);
        return [.. show.Select(entry => (entry.Key, entry.Value))];
    }

    private static Item_Type StaminaItem(int stamina) => stamina switch
    {
        1 => Item_Type.SMALL_STAMINA_ITEM,
        <= 5 => Item_Type.MIDDLE_STAMINA_ITEM,
        _ => Item_Type.BIG_STAMINA_ITEM,
    };

    private static void AddItemsAndPets(OrderedDictionary<int, int> show, AwardData data)
    {
        AddItems(show, data);
        AddPets(show, data);
    }

    // An award need not say what stands for its random part.
    private static void AddItems(OrderedDictionary<int, int> show, AwardData data)
    {
        // Ids without a row are skipped; a count of 0 passes, unlike in Add.
        foreach ((int id, int count) in data.itemData)
            if (TableDB.Singleton.ItemTable.ContainsRow(id)) show.TryAdd(id, count);
    }

    private static void AddPets(OrderedDictionary<int, int> show, AwardData data)
    {
        Table<TablePet> pets = TableDB.Singleton.PetTable;
        // A pet appears as its show item with count 1. Two pets that share a show item make one
        // entry.
        foreach (int pet in data.petidList.Where(pets.ContainsRow)) show.TryAdd(pets[pet].m_ShowItemID, 1);
    }

    private static void AddTickets(OrderedDictionary<int, int> show, AwardData data)
    {
        Add(show, Item_Type.TICKETS, data.ticket);
        Add(show, Item_Type.BATTLE_TICKET, data.battleticket);
    }

    private static void Add(OrderedDictionary<int, int> show, Item_Type item, int count)
    {
        if (count > 0) show.TryAdd((int)item, count);
    }
}
