using System.Collections;

namespace ClientCore;

// A portrait of the pet on its stage, for the player's own album.
public sealed partial class GameManual
{
    private static readonly Bounds Portrait = new(new(0, 558), new(472, 1136));

    [Layout] public Button m_BtnShare = null!;

    public void onShareClick()
    {
        StartRoutine(takePicture());
        GameStats.buttonClick(GameStatsButton.Homeland_Costume_Costume_Share, "");
    }

    private IEnumerator takePicture()
    {
        Node[] tools = [m_DressPanel, m_DescObj, m_BtnShare.Node, m_BtnLeft.Node, m_BtnRight.Node];
        foreach (Node tool in tools) tool.Alpha = 0;
        yield return Wait.Drawing;
        bool isSaved = false;
        ToolsFunctions.Guard(() => isSaved = Save());
        foreach (Node tool in tools) tool.Alpha = 1;
        PMessagePop.ShowWith(isSaved ? TEXTINFO_TYPE.PICTURE_SAVED : TEXTINFO_TYPE.PICTURE_NOT_SAVED);
    }

    private static bool Save()
    {
        if (Host.Display.Current?.Capture(Portrait) is not { } picture) return false;
        using (picture)
        {
            Directory.CreateDirectory(Files.Pictures);
            picture.Save(Path.Combine(Files.Pictures, $"{SystemTime.Singleton.ServerTimeSecond}.png"));
        }
        return true;
    }
}
