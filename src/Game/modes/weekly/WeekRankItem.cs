/*
 * Fills one row of the ranking in UIWeekMatch, which calls Show with a racer and the row's index,
 * counted from 0.
 */
using vorlat.messages;

namespace ClientCore;

/// <summary>Somebody in the race of the week, and his place; the player's own row is green.</summary>
public sealed class WeekRankItem : Component
{
    private const float HeadSize = 0.84f;

    [Layout] public Picture m_Plate = null!;
    [Layout] public Picture m_Medal = null!;
    [Layout] public Label m_Rank = null!;
    [Layout] public Picture m_Head = null!;
    [Layout] public Label m_Name = null!;
    [Layout] public Label m_Score = null!;

    public void Show(RankData racer, int place)
    {
        // Set anew on each call, for the player's own row differs in both plate and name.
        bool isOwn = racer.id == GameRecord.User.userID;
        m_Plate.Frame = RTexture.LoadSprite(isOwn ? "home_board_f_s" : "row");
        FriendHomePanel.ShowRank(m_Medal, m_Rank, place);
        UIAvatarManager.Singleton.GetAvatarByID(m_Head, racer.headid, AVATAR_IMAGE_TYPE.MIDDLE, HeadSize);
        // The player reads a word for himself here, not his own user name.
        m_Name.Text = isOwn ? TDictionary.SGetString(TEXTINFO_TYPE.MYSELF) : ToolsFunctions.GetUserName(racer.name, racer.id);
        m_Score.Text = $"{racer.score}";
    }
}
