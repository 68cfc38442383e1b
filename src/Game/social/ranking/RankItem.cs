using vorlat.messages;

namespace ClientCore;

/// <summary>A place in the ranking of a level: a large card for the first three, a row for the others.</summary>
public sealed class RankItem : Component
{
    private static readonly Color Own = Color.Parse("AA3D00"), Other = Color.Parse("8A4A14");

    private const float AvatarSize = 0.9f;

    [Layout] public Picture headImage = null!;

    /// <summary>The player's photo, where he has one.</summary>
    [Layout] public Node talvoObject = null!;
    [Layout] public Picture talvoImage = null!;
    [Layout] public Label nameText = null!;
    [Layout] public Label scoreText = null!;

    /// <summary>The place, which the first three wear on their card.</summary>
    [Layout] public Label? indexText;

    /// <summary>Only who has played has one.</summary>
    [Layout] public Node? medal;

    /// <summary>Marks the player's own place.</summary>
    [Layout] public Node m_CheckObj = null!;

    public void Show(RankData entry, int place)
    {
        bool isOwn = entry.id == GameRecord.User.userID;
        PictureFrame? photo = isOwn ? SDK.LoadPortrait() : null;
        (talvoObject.Active, headImage.Node.Active) = (photo != null, photo == null);
        talvoImage.Frame = photo;
        UIAvatarManager.Singleton.GetAvatarByID(headImage, entry.headid,
            indexText == null ? AVATAR_IMAGE_TYPE.MIDDLE : AVATAR_IMAGE_TYPE.SMALL, AvatarSize);
        nameText.Text = isOwn
            ? TDictionary.SGetString(TEXTINFO_TYPE.RANK_SELF)
            : ToolsFunctions.GetUserName(entry.name, entry.id);
        scoreText.Text = StringUtils.GroupDigits(entry.score);
        nameText.Color = scoreText.Color = isOwn ? Own : Other;
        indexText?.Text = $"{place + 1}";
        m_CheckObj.Active = isOwn;
        medal?.Active = entry.score > 0;
    }
}
