namespace ClientCore;

/// <summary>Lifts the gate of a level above everything else while it opens.</summary>
public sealed class LevelUnlockAnimation : WWindow
{
    private const int OpenSound = 281, Burst = 2;

    private LevelBtnEffectCtrl btnEffectCtrl = null!;

    public static void Open(LevelBtnEffectCtrl button) =>
        UIManager.Singleton.Open<LevelUnlockAnimation>(UIWindowType.UI_UNLOCKED_ANIMATION, null,
            window => window.btnEffectCtrl = button);

    protected override void OnShow()
    {
        base.OnShow();
        if (btnEffectCtrl.m_LockAnimation?.Get<Clip>() is not { } clip)
        {
            ToBack();
            return;
        }
        btnEffectCtrl.m_LockAnimParent.SetParent(Node);
        clip.Set("open", true);
        AudioMain.Singleton.eventInit(OpenSound);
    }

    /// <summary>The wings stand open: the gate bursts into leaves and is gone.</summary>
    public void StopAnimaiton()
    {
        if (btnEffectCtrl.m_LockAnimation is not { } gate) return;
        gate.Children[Burst].Active = true;
        Tween.Delay(Node, 0.5f, () =>
        {
            gate.Get<Clip>()!.Set("open", false);
            btnEffectCtrl.m_LockAnimParent.SetParent(btnEffectCtrl.Node);
            btnEffectCtrl.m_LockAnimParent.SetFirst();
            btnEffectCtrl.m_LockAnimation = null;
            MapPrefabPoolManager.Singleton.Despawn(gate);
            ToBack();
        });
    }
}
