namespace ClientCore;

/// <summary>What an award gives.</summary>
public sealed class AwardData
{
    /// <summary>Counts by item id, in the order in which the items came.</summary>
    public readonly OrderedDictionary<int, int> itemData = [];
    public int diamond;
    public int silver;
    public int stamina;
    public int ticket;
    public int battleticket;
    public readonly List<int> petidList = [];

    /// <summary>Whether it gives anything at all.</summary>
    public bool IsValid() =>
        itemData.Count > 0 || petidList.Count > 0 ||
        diamond > 0 || silver > 0 || stamina > 0 || ticket > 0 || battleticket > 0;

    internal void AddItem(int id, int count) => itemData[id] = itemData.GetValueOrDefault(id) + count;

    internal void AddPet(int id)
    {
        if (!petidList.Contains(id)) petidList.Add(id);
    }
}
