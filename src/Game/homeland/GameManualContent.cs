/*
 * Fills one card from the pet table and the player's record; a pet without an entry in petDict
 * gets the locked look. The album's m_LastPetID decides which card counts as chosen.
 */
namespace ClientCore;

/// <summary>A page of pets: friends in colour, all others in grey.</summary>
public sealed class GameManualContent : ManualPage
{
    protected override int Length => m_GameManual.m_List.Length;

    protected override void createItem(Node card, int index)
    {
        TablePet pet = TableDB.Singleton.PetTable[m_GameManual.m_List[index]];
        PetSetting.PetData? own = GameRecord.Pets.petDict.GetValueOrDefault(pet.m_ID);
        bool isChosen = pet.m_ID == m_GameManual.m_LastPetID;
        // A chosen pet that isn't owned keeps the plain board, yet still gets the selection mark
        // below.
        card.Get<Picture>()!.Frame = RTexture.LoadSprite(isChosen && own != null ? "illus_aniboard_02" : "illus_aniboard_01");
        Show(card, "bg_anim", own == null ? pet.m_LockedAvatar : isChosen ? "illus_anibg_03" : "illus_anibg_02");
        Show(card, "bg_anim/anim", own == null ? null : pet.m_UnlockedAvatar);
        DecorUtil.ShowDressed(card.Find("bg_anim/anim")!.GetBelow<FigurePicture>()!, pet);
        Show(card, "level", own == null ? null : $"illus_anilevel_0{pet.m_Level}");
        // The pattern also fails on null, so pets not owned show no mark.
        card.Find("isCheck")!.Active = own is { isCheckInManual: false };
        card.Find("name")!.Get<Label>()!.Text = pet.m_Name;
        card.Get<Button>()!.Clicked = () => m_GameManual.onItemClick(index);
        // One selection node serves all cards; a card refilled with another pet must hide it if it
        // still hangs there.
        if (isChosen) Choose(m_GameManual.m_PetSelect, card);
        else if (m_GameManual.m_PetSelect.Parent == card) m_GameManual.m_PetSelect.Active = false;
    }
}
