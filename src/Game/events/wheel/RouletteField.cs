/*
 * Fills one field from the last part of an award, and can hide its picture and count by alpha
 * while their nodes stay active.
 */
namespace ClientCore;

/// <summary>What hangs on a field of the wheel.</summary>
public sealed class RouletteField : Component, IAwardSource
{
    /// <summary>Things to wear shine.</summary>
    [Layout] public Node effects = null!;
    [Layout] public Picture item = null!;
    [Layout] public Label itemName = null!;

    public void Show(int award)
    {
        // With nothing to show, the field keeps what it showed before.
        if (AwardUtils.GetAwardItemForShow(award) is not { Count: > 0 } parts) return;
        (int id, int count) = parts.Last();
        ItemManager.Singleton.getItemSprite(item, id, AVATAR_IMAGE_TYPE.SMALL);
        itemName.Text = TDictionary.SGetString(TEXTINFO_TYPE.MULTIPLY) + count;
        effects.Active = TableDB.Singleton.ItemTable[id].m_ItemType == (int)Item_Use_Type.PET_DECOT;
    }

    /// <summary>
    /// The shine of effects is left as it is.
    /// </summary>
    public void ShowAward(bool on) => item.Node.Alpha = itemName.Node.Alpha = on ? 1 : 0;
}
