namespace ClientCore;

/// <summary>There is a newer program, or none answers any more. Who has to update cannot close it.</summary>
public sealed class UIUpdateWindow : WWindow
{
    private const float SheetHeight = 256;

    [Layout] public Label content = null!;
    [Layout] public Node btnCancel = null!;
    [Layout] public Node btnUpdate = null!;

    /// <summary>The two titles.</summary>
    [Layout] public Node updateTitle = null!, closedTitle = null!;

    private bool _isForced;

    public static void Open(bool isForced) =>
        UIManager.Singleton.Open<UIUpdateWindow>(UIWindowType.UI_UPDATE_PANEL, null, window => window._isForced = isForced,
            hideFrom: false);

    public static void Sample()
    {
        RBundleManager.Singleton.m_DetailMessageID = (int)RBundleManager.DownloadMsgCode.VERSION_UPDATED;
        Open(false);
    }

    public void ShowContent(string text) => content.Text = text;

    // Nothing was sent to read: the one sentence that there is stands in the middle.
    private void ShowAlone(string sentence)
    {
        (content.Align, content.Stand) = (TextAlign.Center, TextStand.Middle);
        content.Rect.Size = new(content.Rect.Extent.X, SheetHeight);
        ShowContent(sentence);
    }

    public void OnUpdateClicked()
    {
        string address = GameConfig.Singleton.UpdateApkURL;
        if (address == "" || !ToolsFunctions.IsConnectNet()) PMessagePop.ShowWith(TEXTINFO_TYPE.NOT_CONNECT_NET);
        // Whoever clicks twice wants one page.
        else if (Pointer.TakeTap()) Web.Show(address);
    }

    protected override void Fill()
    {
        bool isClosed = RBundleManager.Singleton.m_DetailMessageID == (int)RBundleManager.DownloadMsgCode.SERVER_CLOSED;
        (updateTitle.Active, closedTitle.Active) = (!isClosed, isClosed);
        btnCancel.Active = !_isForced;
        // Where there is nothing to fetch, no button promises it.
        btnUpdate.Active = !isClosed && GameConfig.Singleton.UpdateApkURL != "";
        if (btnCancel.Active != btnUpdate.Active)
            foreach (Node button in (Node[])[btnCancel, btnUpdate])
                button.LocalPosition = button.LocalPosition with { X = 0 };
        string sent = FileUtils.ReadAllText(PathUtils.UpdateInfoFile, false).Trim();
        if (sent != "") ShowContent(sent);
        else ShowAlone(RBundleManager.MessageOf(RBundleManager.Singleton.m_DetailMessageID));
        RBundleManager.Singleton.m_IsNeedUpdatePak = _isForced;
    }
}
