namespace ClientCore;

/// <summary>Lifts the gate of a level above everything else while it opens.</summary>
public sealed class LevelUnlockAnimation : WWindow
{
    private const int OpenSound = 281, Burst = 2;

    private LevelBtnEffectCtrl _btnEffectCtrl = null!;

    public static void Open(LevelBtnEffectCtrl button) =>
        UIManager.Singleton.Open<LevelUnlockAnimation>(UIWindowType.UI_UNLOCKED_ANIMATION, null,
            window => window._btnEffectCtrl = button);

    protected override void OnShow()
    {
        base.OnShow();
        if (_btnEffectCtrl.m_LockAnimation?.Get<Clip>() is not { } clip)
        {
            ToBack();
            return;
        }
        _btnEffectCtrl.m_LockAnimParent.SetParent(Node);
        clip.Set("open", true);
        AudioMain.Singleton.eventInit(OpenSound);
    }

    /// <summary>The wings stand open: the gate bursts into leaves and is gone.</summary>
    public void StopAnimaiton()
    {
        if (_btnEffectCtrl.m_LockAnimation is not { } gate) return;
        gate.Children[Burst].Active = true;
        Tween.Fade(gate, 0, 0.25f, delay: 0.25f).Then(() =>
        {
            gate.Alpha = 1;
            gate.Get<Clip>()!.Set("open", false);
            _btnEffectCtrl.m_LockAnimParent.SetParent(_btnEffectCtrl.Node);
            _btnEffectCtrl.m_LockAnimParent.SetFirst();
            _btnEffectCtrl.m_LockAnimation = null;
            MapPrefabPoolManager.Singleton.Despawn(gate);
            ToBack();
        });
    }
}
