namespace ClientCore;

/// <summary>An item of a list, filled from its record; the items of a list may come in one after another.</summary>
public abstract class Content : WPanel
{
    [Layout] public bool onShowplayTween;
    [Layout] public bool onPlayTweenStopEvent;

    /// <summary>How many items of a list come in one after another; below 1 all do.</summary>
    [Layout] public int maxTweenCount = -1;

    /// <summary>Seconds between two items; 0 or less takes a third of the longest tween.</summary>
    [Layout] public float tweenInterval = -1;

    protected override void Init()
    {
        base.Init();
        playTweenStopEvent = onPlayTweenStopEvent;
        float longest = GetMaxTweenerDuration(false);
        onShowplayTween &= longest > 0;
        if (onShowplayTween && tweenInterval <= 0) tweenInterval = 0.33f * longest;
    }

    /// <summary>Fills the item from values. Items of a typed list have a method of their own instead.</summary>
    public virtual void SetContent(params object[] param) { }

    /// <summary>Delays the item's tweens by its position in the list.</summary>
    public void SetTweenDelay(int index)
    {
        if (!IsStart()) Init();
        foreach (WindowTween tween in showTweeners) tween.Delay = index * tweenInterval;
    }

    public override void Hide() => SetActive(false);
}
