namespace ClientCore;

/// <summary>The pages of the shop.</summary>
public enum SHOP_UI_SELECT_TYPE
{
    INVALID = -1,
    GIFT,
    ITEM,
    DECOR,
    DIAMOND,
}
