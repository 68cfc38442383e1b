namespace ClientCore;

// The tweens with which a panel comes and goes. The one that ends last tells when it is there, or gone.
public abstract partial class WPanel
{
    private WindowTween? _maxTimeTweener;

    protected bool playTweenStopEvent = true;

    /// <summary>Seconds until the longest show tween has ended.</summary>
    public float GetMaxTweenerDuration(bool update)
    {
        if (update) _maxTimeTweener = GetMaxTimeTweener(showTweeners);
        return _maxTimeTweener is null ? 0 : _maxTimeTweener.Delay + _maxTimeTweener.Duration;
    }

    /// <summary>Starts every tween in a direction, from its beginning.</summary>
    public static void PlayTweeners(WindowTween?[]? tweeners, bool forward)
    {
        foreach (WindowTween? tween in tweeners ?? []) tween?.Play(forward);
    }

    /// <summary>The tween that ends last; those that repeat never end.</summary>
    public static WindowTween? GetMaxTimeTweener(WindowTween?[]? tweeners)
    {
        WindowTween? longest = null;
        foreach (WindowTween? tween in tweeners ?? [])
            if (tween is { Style: WindowTween.Styles.Once }
                && (longest is null || tween.Delay + tween.Duration > longest.Delay + longest.Duration))
                longest = tween;
        return longest;
    }

    private void Play(bool show)
    {
        if (_maxTimeTweener is not null)
        {
            if (playTweenStopEvent) TakeInput();
            _maxTimeTweener.Finished = show ? TweenEndShow : TweenEndHide;
        }
        PlayTweeners(showTweeners, show);
        if (_maxTimeTweener is not null) return;
        if (show) TweenEndShow();
        else TweenEndHide();
    }

    // The tween holds the input: whatever ends it gives the input back. What stands in a hidden window does not move.
    private void TakeInput()
    {
        if (activeInHierarchy && _maxTimeTweener is not null) Pointer.Lock(_maxTimeTweener);
    }

    private void GiveInputBack()
    {
        if (_maxTimeTweener is not null) Pointer.Unlock(_maxTimeTweener);
    }
}
