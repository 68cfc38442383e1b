using System.Collections;

namespace ClientCore;

// A portrait of the pet on its stage, for the player's own album, and for the chat where there is one.
public sealed partial class GameManual
{
    // Until a pet that has come to its place stands still.
    private const float Settling = 0.15f;

    private static readonly Bounds Portrait = new(new(0, 558), new(472, 1136));

    [Layout] public Button m_BtnShare = null!;

    // The stand-in for a platform has none: it would copy the name of a file.
    private static bool HasChat =>
        TableDB.Singleton.ChannelTable.Find(GameConfig.Singleton.ChannelID) is { m_TalvoAppID: not "" };

    public void onShareClick()
    {
        StartRoutine(takePicture());
        GameStats.buttonClick(GameStatsButton.Homeland_Costume_Costume_Share, "");
    }

    private IEnumerator takePicture()
    {
        // While one pet takes the place of another, there is half of each.
        yield return Wait.Until(() => Clock.Time >= _busyUntil + Settling);
        // What was just said, such as that a picture was saved, does not belong on the next one.
        Node[] tools = [m_DressPanel, m_DescObj, m_BtnShare.Node, m_BtnLeft.Node, m_BtnRight.Node,
            PMessagePop.Singleton!.Node, PAchievementPop.Singleton!.Node];
        foreach (Node tool in tools) tool.Alpha = 0;
        yield return Wait.Drawing;
        string? picture = null;
        ToolsFunctions.Guard(() => picture = save());
        foreach (Node tool in tools) tool.Alpha = 1;
        PMessagePop.ShowWith(picture is null ? TEXTINFO_TYPE.PICTURE_NOT_SAVED : TEXTINFO_TYPE.PICTURE_SAVED);
        if (picture is not null && HasChat) SDK.Singleton.sendLocalPicToTalvoFriends(picture);
    }

    // Where it was saved; none where there is nothing to take it from.
    private static string? save()
    {
        if (Host.Display.Current?.Capture(Portrait) is not { } picture) return null;
        string file = Path.Combine(Files.Pictures, $"{SystemTime.Singleton.ServerTimeSecond}.png");
        using (picture)
        {
            Directory.CreateDirectory(Files.Pictures);
            picture.Save(file);
        }
        return file;
    }
}
