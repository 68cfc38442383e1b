using System.Collections;

namespace ClientCore;

// When the blurred picture comes, and when it goes.
public sealed partial class UICameraEffect
{
    private bool _nextFrameHideBlur, _waitLoadEndBlur, _tweenBlur;

    public void Update()
    {
        if (_waitLoadEndBlur && WLoader.current is null) OnShowBulr();
    }

    private void ActiveBlur(bool bActive)
    {
        if (Node.Active == bActive) return;
        Node.Active = bActive;
        if (!bActive) PutBack();
        _waitLoadEndBlur = bActive && WLoader.current is not null;
        if (bActive && !_waitLoadEndBlur) OnShowBulr();
    }

    // A window that came back while the blur was still going stands in front; from now on it is one among the others.
    private static void PutBack()
    {
        foreach (Node node in parent?.Children.ToArray() ?? [])
        {
            if (node.Order == Front || node.Get<WWindow>() is not { showBlur: false, activeInHierarchy: true }) continue;
            UIEffectObject.SetLayer(UILayer, node);
            node.SetParent(WindowRoot.current?.Node ?? parent, keepWorld: false);
        }
    }

    private void OnShowBulr()
    {
        _waitLoadEndBlur = false;
        Node.Add<PreBlurOnce>().TweenBlur = _tweenBlur;
    }

    private void DelayHide(bool immediate)
    {
        if (immediate) ActiveBlur(false);
        else if (Running) StartRoutine(SyncHide());
    }

    // A window that opens within the frame keeps the blur as it is.
    private IEnumerator SyncHide()
    {
        _nextFrameHideBlur = true;
        yield return null;
        if (_nextFrameHideBlur) ActiveBlur(false);
        _nextFrameHideBlur = false;
    }
}
