/*
 * Fills one card from the item table, the player's bag and what the pet on the stage has on. Ticks
 * therefore depend on m_LastPetID, and the cards must be filled again when another pet takes the
 * stage.
 */
namespace ClientCore;

/// <summary>A page of things to wear: worn ones have a tick, and what the player lacks is grey and locked.</summary>
public sealed class GameManualDressContent : ManualPage
{
    protected override int Length => m_GameManual.m_DressList.Length;

    protected override void createItem(Node card, int index)
    {
        int id = m_GameManual.m_DressList[index];
        TableItem item = TableDB.Singleton.ItemTable[id];
        bool isOwned = GameRecord.Items.getItemCount(id) > 0, isChosen = id == m_GameManual.m_LastDressSelectItem;
        // Three looks follow: lacking comes first, worn and chosen together get the highlighted
        // board, and an owned item that is only worn or only chosen stays plain.
        bool isWorn = isOwned && GameRecord.Pets.checkIsDressItem(m_GameManual.m_LastPetID, id);
        (string board, string ground) = !isOwned ? ("illus_aniboard_03", "illus_anibg_04")
            : isWorn && isChosen ? ("illus_aniboard_02", "illus_anibg_05") : ("illus_aniboard_01", "illus_anibg_06");
        card.Get<Picture>()!.Frame = RTexture.LoadSprite(board);
        Show(card, "bg", ground);
        Show(card, "bg/item", isOwned ? item.m_ItemImage : item.m_ItemImage + "_0");
        (card.Find("isDress")!.Active, card.Find("lock")!.Active) = (isWorn, !isOwned);
        // Owning the item decides whether the number shows, but its value comes from
        // getLeftEquipmentCount, not from the bag's count.
        Label number = card.Find("num")!.Get<Label>()!;
        (number.Node.Active, number.Text) = (isOwned, $"x{GameRecord.Pets.getLeftEquipmentCount(id)}");
        card.Find("name")!.Get<Label>()!.Text = item.m_ItemName;
        card.Find("isCheck")!.Active = m_GameManual.IsNew(id);
        // Assigned, not added, so a refilled card answers only for its present item.
        card.Get<Button>()!.Clicked = () => m_GameManual.onDressClick(id);
        if (isChosen) Choose(m_GameManual.m_DressSelect, card);
        else if (m_GameManual.m_DressSelect.Parent == card) m_GameManual.m_DressSelect.Active = false;
    }
}
