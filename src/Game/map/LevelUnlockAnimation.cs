/*
 * Plays the opening of a gate in a window of its own. OnShow needs the button that Open hands
 * over: it moves the button's lock parent under this window and starts the clip.
 * StopUnlockAnimatiion then calls StopAnimaiton, which bursts the gate and, half a second later,
 * gives the parent back, returns the gate to its pool and closes the window.
 */
namespace ClientCore;

/// <summary>Lifts the gate of a level above everything else while it opens.</summary>
public sealed class LevelUnlockAnimation : WWindow
{
    private const int OpenSound = 281, Burst = 2;
    private const float BurstTime = 0.5f, FlowerTime = 1.6f;

    private LevelBtnEffectCtrl _btnEffectCtrl = null!;

    public static void Open(LevelBtnEffectCtrl button) =>
        UIManager.Singleton.Open<LevelUnlockAnimation>(UIWindowType.UI_UNLOCKED_ANIMATION, null,
            window => window._btnEffectCtrl = button);

    protected override void OnShow()
    {
        base.OnShow();
        // Without a gate or its clip there is nothing to play, so the window closes before
        // anything is moved.
        if (_btnEffectCtrl.m_LockAnimation?.Get<Clip>() is not { } clip)
        {
            ToBack();
            return;
        }
        _btnEffectCtrl.m_LockAnimParent.SetParent(Node);
        clip.Set("open", true);
        AudioMain.Singleton.eventInit(OpenSound);
    }

    /// <summary>The wings stand open: the gate bursts and is gone; its flowers still fly over the map while the level opens.</summary>
    public void StopAnimaiton()
    {
        if (_btnEffectCtrl.m_LockAnimation is not { } gate) return;
        gate.Children[Burst].Active = true;
        // The flowers hang on the button, not on the gate, since they last 1.6 s and the gate is
        // gone after 0.5.
        if (RPrefab.Instantiate(RPrefab.kPreFabMapItemPath, "Opened", _btnEffectCtrl.Node) is { } flowers)
        {
            (flowers.Position, flowers.Order) = (gate.Position, DrawOrder.Default(1));
            Tween.Delay(flowers, FlowerTime, flowers.Destroy);
        }
        foreach (Node part in gate.Children.Take(Burst)) Tween.Fade(part, 0, 0.2f, delay: 0.1f);
        Tween.Delay(gate, BurstTime, () =>
        {
            // The gate goes back to a pool, so what the opening changed is undone first; else it
            // would come out again faded and open.
            foreach (Node part in gate.Children) part.Alpha = 1;
            gate.Children[Burst].Active = false;
            gate.Get<Clip>()!.Set("open", false);
            _btnEffectCtrl.m_LockAnimParent.SetParent(_btnEffectCtrl.Node);
            _btnEffectCtrl.m_LockAnimParent.SetFirst();
            _btnEffectCtrl.m_LockAnimation = null;
            MapPrefabPoolManager.Singleton.Despawn(gate);
            ToBack();
        });
    }
}
