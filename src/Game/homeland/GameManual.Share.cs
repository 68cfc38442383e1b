using System.Collections;

namespace ClientCore;

// A picture of the pet on its stage, for the player's own album.
public sealed partial class GameManual
{
    [Layout] public Button m_BtnShare = null!;

    public void onShareClick()
    {
        StartRoutine(TakePicture());
        GameStats.buttonClick(GameStatsButton.Homeland_Costume_Costume_Share, "");
    }

    private IEnumerator TakePicture()
    {
        Node[] tools = [.. ((Node?[])[m_BtnSwitchImage.Node.Parent, m_BtnShare.Node, m_DescObj, m_BtnLeft.Node, m_BtnRight.Node]).OfType<Node>().Where(node => node.Active)];
        foreach (Node tool in tools) tool.Active = false;
        yield return Wait.Drawing;
        string file = Path.Combine(Files.Pictures, $"{SystemTime.Singleton.ServerTimeSecond}.png");
        bool isSaved = false;
        ToolsFunctions.Guard(() => isSaved = Save(file));
        foreach (Node tool in tools) tool.Active = true;
        if (isSaved) PMessagePop.ShowWith(TEXTINFO_TYPE.PICTURE_SAVED);
        else PMessagePop.ShowWith(TEXTINFO_TYPE.PICTURE_NOT_SAVED);
    }

    private static bool Save(string file)
    {
        if (Host.Display.Current?.Capture(new Bounds(Vector2.Zero, Camera.Area)) is not { } picture) return false;
        using (picture)
        {
            Directory.CreateDirectory(Files.Pictures);
            picture.Save(file);
        }
        return true;
    }
}
