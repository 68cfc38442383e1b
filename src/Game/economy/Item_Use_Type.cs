namespace ClientCore;

/// <summary>What an item is for, as the item table says it.</summary>
public enum Item_Use_Type
{
    INVALID = -1,
    PREPARE = 1,
    GAMING = 2,
    BAG = 3,
    FOR_SHOW = 4,
    TIME_LIMIT = 5,
    FOOD = 6,
    PET_DECOT = 7,
    PET_AVATOR = 8,
}
