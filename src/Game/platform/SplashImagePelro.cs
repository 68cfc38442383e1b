namespace ClientCore;

/// <summary>The picture with which one channel wants to begin; after a second the start window follows.</summary>
public sealed class SplashImagePelro : WWindow
{
    private ClientApp _clientApp = null!;

    public static void Open(ClientApp app) =>
        UIManager.Singleton.Open<SplashImagePelro>(UIWindowType.UI_SPLASH_IMAGE, null, window => window._clientApp = app);

    protected override void OnShow()
    {
        base.OnShow();
        Tween.Delay(World.Run, 1, () =>
        {
            Hide();
            _clientApp.m_bShowSpecial = true;
            _clientApp.ShowBeginPanel();
        });
    }
}
