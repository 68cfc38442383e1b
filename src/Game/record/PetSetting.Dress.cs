namespace ClientCore;

public sealed partial class PetSetting
{
    // Item id to the pets that wear it; built anew whenever all pets are replaced.
    private readonly Dictionary<int, List<int>> _dressItemPetDict = [];

    /// <summary>Puts an item on a pet; what the slot held before is taken off first by the caller.</summary>
    public void equipItem(int petID, int itemID)
    {
        if (itemID < 1 || !TryGetSlot(itemID, out int slot) || !petDict.TryGetValue(petID, out PetData? pet)) return;
        pet.dressItem[slot] = itemID;
        if (!_dressItemPetDict.TryGetValue(itemID, out List<int>? wearers)) _dressItemPetDict[itemID] = wearers = [];
        if (!wearers.Contains(petID)) wearers.Add(petID);
    }

    /// <summary>Takes an item off a pet.</summary>
    public void unloadItem(int petID, int itemID)
    {
        if (!TryGetSlot(itemID, out int slot) || !petDict.TryGetValue(petID, out PetData? pet)) return;
        pet.dressItem[slot] = 0;
        if (!_dressItemPetDict.TryGetValue(itemID, out List<int>? wearers))
        {
            ToolsFunctions.LogError($"PetSetting unloadItem error not contain itemID :{itemID}");
        }
        else if (!wearers.Remove(petID))
        {
            ToolsFunctions.LogError($"PetSetting unloadItem error not contain petID :{petID}");
        }
    }

    /// <summary>How many copies of an item no pet wears.</summary>
    public int getLeftEquipmentCount(int itemID) =>
        GameRecord.Items.getItemCount(itemID) - (_dressItemPetDict.GetValueOrDefault(itemID)?.Count ?? 0);

    /// <summary>Whether a pet may wear an item at all.</summary>
    public bool checkCanDressItem(int petID, int itemID) =>
        (TableDB.Singleton.PetTable.Find(petID)?.m_CanDressItem ?? []).Contains(itemID);

    /// <summary>Whether a pet wears an item now.</summary>
    public bool checkIsDressItem(int petID, int itemID)
    {
        if (petDict.TryGetValue(petID, out PetData? pet))
        {
            return TryGetSlot(itemID, out int slot, "checkIsDressItem") && pet.dressItem[slot] == itemID;
        }
        ToolsFunctions.LogError($"PetSetting checkIsDressItem error id : {petID}");
        return false;
    }

    private void InitPetDressUp()
    {
        _dressItemPetDict.Clear();
        foreach (PetData pet in petDict.Values)
        {
            pet.dressItem = [pet.hatItemID, pet.glassItemID, pet.decorItemID];
            foreach (int item in pet.dressItem.ToArray()) equipItem(pet.id, item);
        }
    }

    // Hats, glasses and decorations each have a slot of their own.
    private static bool TryGetSlot(int itemID, out int slot, string asking = "equipItem")
    {
        slot = (TableDB.Singleton.ItemTable.Find(itemID)?.m_DressType ?? 0) - 1;
        if (slot is >= 0 and < 3) return true;
        ToolsFunctions.LogError($"PetSetting {asking} error ItemTable dose not contain itemID : {itemID}");
        return false;
    }
}
