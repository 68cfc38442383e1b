using System.Collections;
using System.Text;

namespace ClientCore;

/// <summary>What the channel lets players share.</summary>
public enum TALVO_SHARE_TYPE { FULL = 1, SINGLE, NONE }

/// <summary>Why a card goes to somebody: to be found, or to bring him along.</summary>
public enum SHARE_FRIEND_TYPE { CARD, INVITE }

// Sharing. A service makes the page that is shared; without one the text itself is.
public sealed partial class SDK
{
    private const string ToFriend = "0", ToAll = "1", Card = "1", Page = "2";

    private TALVO_SHARE_TYPE _talvoShareType = TALVO_SHARE_TYPE.NONE;
    private string _webName = Unknown;

    public TALVO_SHARE_TYPE getTalvoShareType() => _talvoShareType;

    /// <summary>Whether there is a way to share anything.</summary>
    public bool canShare => getTalvoShareType() != TALVO_SHARE_TYPE.NONE;

    /// <summary>Tells others about a level that was won.</summary>
    /// <param name="caption">How the player calls it.</param>
    public void getShareLevel(string uid, string levelname, string caption)
    {
        string text = TDictionary.SGetString("SHARE_LEVEL", [caption]);
        Share(Config.TalvoShareTimeURL, Config.TalvoShareURL, new() { scene = ToAll, type = Page, pDes = text }, time =>
            [("uid", uid), ("time", time), ("level", levelname), ("os", ToolsFunctions.GetPlatformDefines().ToLowerInvariant()),
                ("platform", _customChannel)]);
    }

    /// <summary>Sends somebody the player's card.</summary>
    public void getBusinessCard(SHARE_FRIEND_TYPE type, string level)
    {
        string text = TDictionary.SGetString("SHARE_CARD");
        Share(Config.TalVeShareCardServerTimeUrl, Config.TalVoShareCardURL,
            new() { scene = ToFriend, type = Card, pDes = text, pIcon = "Config/icon.jpg" }, time =>
        [
            ("uid", $"{User.userID}"), ("time", time), ("level", level), ("head_id", $"{User.headWithPetID}"),
            ("uname", ToolsFunctions.GetUserName(User.userName, User.userID)),
            ("os", ToolsFunctions.GetPlatformDefines().ToLowerInvariant()),
            ("platform", _webName), ("pet_num", $"{GameRecord.Pets.petDict.Count}"), ("friend_type", $"{(int)type}"),
        ]);
    }

    /// <summary>Shares the page of a picture, and what there is to say about it.</summary>
    public void sendPicToTalvoFriends(string url, string text = "")
    {
        if (!IsOnline()) return;
        ToolsFunctions.Log($"talvo share url:{url}");
        Platform.shareTalvo(SDKText.Write(new SDKShareTalvoModel { scene = ToAll, type = Page, pDes = text, pLink = url }));
        Task.Singleton.onTaskFinised(E_TASK_TYPE.NEW_PLAYER, E_TASK_CONDITIONS_TYPE.SHARE_COUNT, 0, 1, true);
    }

    /// <summary>Shares a picture of this computer.</summary>
    public void sendLocalPicToTalvoFriends(string path) =>
        Platform.shareTalvo(SDKText.Write(new SDKShareTalvoModel { scene = ToAll, type = Page, pImagePath = path }));

    /// <summary>Fetches a picture that is to be shared, as a JPEG in place of the one before.</summary>
    public static IEnumerator DownloadPicture(string url)
    {
        Web picture = Web.Get(url, LargestPicture);
        yield return Wait.Until(() => picture.Done);
        if (picture.Error != null) yield break;
        string folder = PathUtils.CombinePath(Files.Persistent, "share"), part = PathUtils.CombinePath(folder, "part"),
            file = PathUtils.CombinePath(folder, $"{Time.ServerTimeSecond}.jpg");
        FileUtils.WriteAllBytes(part, picture.Bytes);
        if (FileTexture.Open(part) != null)
        {
            using SkiaSharp.SKBitmap pixels = SkiaSharp.SKBitmap.Decode(part);
            foreach (string old in PathUtils.GetFilesInDirectory(folder, "*.jpg", false))
                if (Path.GetFileNameWithoutExtension(old).All(char.IsAsciiDigit)) File.Delete(old);
            pixels.Save(file);
            ToolsFunctions.Log($"filePath:{file}");
        }
        File.Delete(part);
    }

    /// <summary>The checksum of a question: its values in the order of their names, and the key.</summary>
    public static string getShareSign(IEnumerable<(string Name, string Value)> param, string sign_key) => StringUtils.GetMd5Str(
        string.Concat(param.OrderBy(pair => pair.Name, StringComparer.Ordinal).Select(pair => $"{pair.Name}={pair.Value}"))
            + sign_key).ToLowerInvariant();

    public static string buildUrl(string url, IEnumerable<(string Name, string Value)> param)
    {
        StringBuilder address = new(url + "?");
        foreach ((string name, string value) in param)
            address.Append($"{Uri.EscapeDataString(name)}={Uri.EscapeDataString(value)}&");
        return address.ToString();
    }

    private void Share(string clock, string service, SDKShareTalvoModel model, Func<string, List<(string, string)>> question)
    {
        if (!IsOnline()) return;
        if (service == "") Platform.shareTalvo(SDKText.Write(model));
        else WindowRoot.current?.StartRoutine(AskService(clock, service, model, question));
    }

    private static IEnumerator AskService(string clock, string service, SDKShareTalvoModel model,
        Func<string, List<(string, string)>> question)
    {
        Web time = Web.Get(clock);
        yield return Wait.Until(() => time.Done);
        List<(string, string)> param = question(time.Text.Trim());
        param.Add(("token", getShareSign(param, Config.ShareKey)));
        Web page = Web.Get(time.Error == null ? buildUrl(service, param) : "");
        yield return Wait.Until(() => page.Done);
        if (page.Error == null && SDKText.Read<SharePage>(page.Text) is { error: 0, url: { } link } made)
        {
            (model.pLink, model.pTitle, model.pDes) = (link, made.title ?? "", made.desc ?? "");
            Platform.shareTalvo(SDKText.Write(model));
            yield break;
        }
        ToolsFunctions.Log($"Nothing to share: {time.Error ?? page.Error ?? page.Text}");
        Singleton.shareCallback = null;
        PMessagePop.ShowWith(TEXTINFO_TYPE.LOGIN_FAILED);
    }
}
