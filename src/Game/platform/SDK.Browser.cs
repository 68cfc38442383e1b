namespace ClientCore;

// The platform's page about what is on.
public sealed partial class SDK
{
    private Action? _innerBrowseCallback;

    /// <summary>The platform has such a page: the map shows a button for it.</summary>
    public bool isShowInnerBrowse { get; private set; }

    /// <summary>Asks whether there is a page, without opening it.</summary>
    public void checkInnerBrowseDisplay()
    {
        isShowInnerBrowse = false;
        _innerBrowseCallback = () => isShowInnerBrowse = true;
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
        // The sign opens the player's page: it is no business of the log.
        ToolsFunctions.Log($"url:{buildUrl(url, param)}");
        param.Add(("sign", getShareSign(param, Config.FastLoginKey)));
        SDKOpenInnerBroswerJson page = PageOf(buildUrl(url, param), showBg: true);
        if (Scene.Singleton.SceneType == SCENE_TYPE.HALL) Platform.openCustomWebView(SDKText.Write(page));
        ToolsFunctions.Log($"config.webW{page.webW}");
        ToolsFunctions.Log($"config.webH{page.webH}");
    }

    /// <summary>What the platform is told about a page as large as the game.</summary>
    internal static SDKOpenInnerBroswerJson PageOf(string url, bool showBg) => new()
    {
        url = url,
        webW = $"{Camera.Area.X:0}",
        webH = $"{Camera.Area.Y:0}",
        webPx = "0",
        webPy = "0",
        showCloseBtn = "1",
        showBg = showBg ? "1" : "0",
    };

    private void TakePage(InnerBrowseActiveCallback answer)
    {
        if (!IsSuccess(answer.errornu) || answer.data is not [var page, ..]) return;
        if (_innerBrowseCallback is { } show && page.status == 1) show();
        else if (page.content is { } address) openFastLogin(address, $"{Time.ServerTimeSecond}");
        _innerBrowseCallback = null;
    }
}
