using System.Collections;

namespace ClientCore;

// The portrait that the player has on the chat platform. It takes the place of that of the game
// until the player chooses one here.
public sealed partial class SDK
{
    private const int LargestPicture = 4 << 20;

    public static string strTalvoFile => PathUtils.CombinePath(Files.Persistent, "talvo", "avatar.jpg");

    /// <summary>The portrait, round like every other; none where the game's own holds.</summary>
    public static PictureFrame? LoadPortrait() => RTexture.LoadFromUrl(strTalvoFile, isRound: true);

    /// <summary>The player has chosen a face of the game: that of the chat never comes back.</summary>
    public static void ForgetPortrait()
    {
        PlayerPrefsSystem.Singleton.SetInt(ChoiceKey, 1, true);
        FileUtils.FileDelete(strTalvoFile);
    }

    // Several players of one computer choose for themselves.
    private static string ChoiceKey => $"ownFace{User.userID}";

    private static bool HasChosenFace => PlayerPrefsSystem.Singleton.GetInt(ChoiceKey, 0) != 0;

    public void downloadUserTalvoAvatar(string url) => WindowRoot.current?.StartRoutine(DownloadTalvoAvatar(url));

    // The old one stays until the new one is there.
    private static IEnumerator DownloadTalvoAvatar(string url)
    {
        Web portrait = Web.Get(url, LargestPicture);
        yield return Wait.Until(() => portrait.Done);
        if (portrait.Error != null || HasChosenFace) yield break;
        string part = strTalvoFile + ".part";
        Directory.CreateDirectory(Path.GetDirectoryName(part)!);
        try
        {
            File.WriteAllBytes(part, portrait.Bytes);
            if (FileTexture.Open(part) == null) yield break;
            File.Move(part, strTalvoFile, overwrite: true);
            ToolsFunctions.Log($"filePath:{strTalvoFile}");
        }
        finally
        {
            File.Delete(part);
        }
        UIManager.Singleton.OnDateChange(UIWindowType.UI_BIG_MAP, true, [BIGMAP_UPDATE_TYPE.AVATAR]);
    }
}
