namespace ClientCore;

/// <summary>The picture with which one channel wants to begin; after a second the start window follows.</summary>
public sealed class SplashImagePelro : WWindow
{
    protected override void OnShow()
    {
        base.OnShow();
        if (mParam is not [ClientApp clientApp, ..]) return;
        Tween.Delay(World.Run, 1, () =>
        {
            Hide();
            clientApp.m_bShowSpecial = true;
            clientApp.ShowBeginPanel();
        });
    }
}
