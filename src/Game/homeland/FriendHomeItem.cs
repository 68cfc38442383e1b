/*
 * Fills one row of the neighbours' list from a ranking entry when FriendHomePanel calls Show, and
 * turns a tap on its background into a visit to that home.
 */
using vorlat.messages;

namespace ClientCore;

/// <summary>One home in the list of the neighbours; a tap goes there.</summary>
public sealed class FriendHomeItem : Component
{
    private const float AvatarSize = 0.95f;

    [Layout] public Picture m_BgImage = null!;
    [Layout] public Picture m_AvatarImage = null!;
    [Layout] public Picture m_RankBgImage = null!;
    [Layout] public Label m_RankText = null!;
    [Layout] public Label m_HomeNameText = null!;
    [Layout] public Label m_PetCountText = null!;
    [Layout] public Label m_LikeCountText = null!;

    public void Show(FriendHomePanel panel, PetLikeRankData home, int index)
    {
        GameHomeland garden = panel.m_Homeland;
        FriendHomePanel.ShowRank(m_RankBgImage, m_RankText, index);
        // In the player's own garden m_CurRequstUserID does not count, so no row is filled as
        // green then.
        Mark(!garden.isInSelfHome && garden.m_CurRequstUserID == home.id);
        UIAvatarManager.Singleton.GetAvatarByID(m_AvatarImage, home.headId, AVATAR_IMAGE_TYPE.MIDDLE, AvatarSize);
        m_HomeNameText.Text = home.id == GameRecord.User.userID
            ? TDictionary.SGetString(TEXTINFO_TYPE.MYSELF) : ToolsFunctions.GetUserName(home.name, home.id);
        m_PetCountText.Text = $"{home.petCount}";
        m_LikeCountText.Text = ToolsFunctions.SilverOrDiamondText(home.score);
        // Assigned, not added: a row that is filled again for another home loses the handler of
        // the earlier one.
        m_BgImage.Node.Get<Button>()!.Clicked = () =>
        {
            if (!Pointer.TakeTap()) return;
            // The panel clears the marks of its rows first; after Mark(true) it would wipe out the
            // new one as well.
            panel.resetContent();
            Mark(true);
            garden.onGoToOtherHomeClick(home.id);
        };
    }

    /// <summary>The home that is visited is green.</summary>
    public void Mark(bool isVisited) => m_BgImage.Frame = RTexture.LoadSprite(isVisited ? "home_board_f_s" : "home_board_f");
}
