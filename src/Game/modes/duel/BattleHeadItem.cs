/*
 * Shows one pet of the selection list and, when clicked, hands its id to the window, which keeps
 * the choice and fills the rows again.
 */
namespace ClientCore;

/// <summary>A pet that could play in a duel, and its skill.</summary>
public sealed class BattleHeadItem : Component
{
    [Layout] public Picture m_BgImage = null!;
    [Layout] public Picture m_HeadImage = null!;
    [Layout] public Label m_SkillText = null!;
    [Layout] public Node m_IsCheck = null!;

    private BattleHeadSelect _window = null!;
    private int _petID;

    public void Show(BattleHeadSelect window, int pet)
    {
        (_window, _petID) = (window, pet);
        // Choose sets m_CurSelectID before it fills the rows, so the pet chosen before loses its
        // mark here.
        m_IsCheck.Active = pet == window.m_CurSelectID;
        m_BgImage.Frame = RTexture.LoadSprite(m_IsCheck.Active ? "home_board_f_s" : "home_board_f");
        m_HeadImage.Frame = RTexture.LoadSprite(TableDB.Singleton.AvatarTable[pet].m_UserAvatar);
        m_SkillText.Text = TableDB.Singleton.PetTable[pet].m_BattleSkillDesc;
    }

    public void onClick() => _window.Choose(_petID);
}
