namespace ClientCore;

// The platform's page about what is on.
public sealed partial class SDK
{
    private Action? innerBrowseCallback;

    /// <summary>The platform has such a page: the map shows a button for it.</summary>
    public bool isShowInnerBrowse { get; private set; }

    /// <summary>Asks whether there is a page, without opening it.</summary>
    public void checkInnerBrowseDisplay()
    {
        isShowInnerBrowse = false;
        innerBrowseCallback = () => isShowInnerBrowse = true;
        getInnerBrowseActivity();
    }

    /// <summary>Asks for the page; it opens with the answer.</summary>
    public void getInnerBrowseActivity()
    {
        if (!getEnabled) return;
        Platform.getBrowseActive(SDKText.Write(new InnerBrowseActiveJson
        {
            reserve01 = "1",
            reserve02 = "1",
            getType = "1",
            serverKey = "1",
            os = ToolsFunctions.GetPlatformDefines(),
            category = "3",
        }));
    }

    /// <summary>Shows what else the channel has to play.</summary>
    public void showMoreGame()
    {
        if (getEnabled) Platform.callUniversalFunction("moreGame", "");
    }

    /// <summary>Opens a page of the platform on which the player is logged in already.</summary>
    public void openFastLogin(string url, string servertime)
    {
        List<(string, string)> param = [("login_name", $"{User.userID}"), ("time", servertime)];
        param.Add(("sign", getShareSign(param, Config.FastLoginKey)));
        if (Scene.Singleton.SceneType != SCENE_TYPE.HALL) return;
        Platform.openCustomWebView(SDKText.Write(new SDKOpenInnerBroswerJson
        {
            url = buildUrl(url, param),
            webW = $"{Camera.Area.X:0}",
            webH = $"{Camera.Area.Y:0}",
            webPx = "0",
            webPy = "0",
            showCloseBtn = "1",
            showBg = "1",
        }));
    }

    private void TakePage(InnerBrowseActiveCallback answer)
    {
        if (!IsSuccess(answer.errornu) || answer.data is not [var page, ..]) return;
        if (innerBrowseCallback is { } show && page.status == 1) show();
        else if (page.content is { } address) openFastLogin(address, $"{Time.ServerTimeSecond}");
        innerBrowseCallback = null;
    }
}
