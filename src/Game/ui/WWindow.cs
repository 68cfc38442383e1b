namespace ClientCore;

/// <summary>A whole screen: blurs what lies behind it, goes back on a tap beside it, and may end with its hide.</summary>
public abstract class WWindow : WPanel, IClick
{
    public enum DestroyCondition { Dont, Immediate }

    private const int OpenSound = 73, CloseSound = 74;

    /// <summary>A tap on the backdrop goes back.</summary>
    [Layout] public bool clickToBack;

    /// <summary>What becomes of the window after its back action.</summary>
    [Layout] public DestroyCondition destroyCondition;

    [Layout] public bool showBlur;

    /// <summary>A window is heard as it swings in and goes; one that has sounds of its own says no.</summary>
    [Layout] public bool isHeard = true;

    private bool _immediateDestroy;
    private double _openedAt;

    /// <summary>
    /// One tap spends here what no <see cref="Price"/> names. Whoever still taps what lay in this place before sees the window
    /// first, and then decides. When it comes back he knows it.
    /// </summary>
    protected virtual bool SellsAtOnce => false;

    /// <summary>The screen behind becomes clear as the window leaves, unless it is to come back at once.</summary>
    protected virtual bool EndsBlur => true;

    /// <summary>Seconds in which nobody can have read what the window tells.</summary>
    protected virtual float FirstLook => Hurry.FirstLook;

    public override void Show(WPanel? _panel)
    {
        bool opens = !activeInHierarchy || Hiding;
        if (opens) Appear();
        base.Show(_panel);
        if (opens && SellsAtOnce) Hurry.LookFirst(this);
    }

    public override void Show()
    {
        _immediateDestroy = false;
        base.Show();
    }

    public override void ToBack()
    {
        if (activeInHierarchy && !Hiding) Hear(opens: false);
        if (destroyCondition == DestroyCondition.Immediate) _immediateDestroy = true;
        base.ToBack();
    }

    public override void Hide()
    {
        base.Hide();
        if (Hiding && EndsBlur) UICameraEffect.Singleton?.Leave(GetMaxTweenerDuration(false) / WindowTween.WayBack);
    }

    /// <summary>A tap that hit the window itself, not one of its children.</summary>
    public virtual void OnClick(Touch touch)
    {
        if (touch.Hit == Node && clickToBack) OnRead();
    }

    /// <summary>The player has read what is told once. So soon nobody has: the tap meant what was there before.</summary>
    public void OnRead()
    {
        if (Clock.RealTime - _openedAt > FirstLook) ToBack();
    }

    protected override void TweenStartShow()
    {
        bool wasInSight = activeInHierarchy && !Hiding, wasBlurred = UICameraEffect.Singleton?.IsBulrEnable() == true;
        base.TweenStartShow();
        if (UICameraEffect.Singleton is not { } effect) return;
        // What was only covered stays behind the blur, which is about to go.
        if (wasInSight && !showBlur) return;
        // The blur belongs to a window that this one has just opened above itself.
        if (!wasBlurred && !showBlur && effect.IsBulrEnable()) return;
        if (!showBlur && effect.IsBulrEnable()) Node.SetParent(UICameraEffect.parent, keepWorld: false);
        ShowBlur(false);
    }

    protected override void TweenEndHide()
    {
        if (UICameraEffect.Singleton is not null)
        {
            if (EndsBlur) HideBlur(true);
            Node? root = WindowRoot.current?.Node;
            if (!showBlur && Node.Parent != root) Node.SetParent(root, keepWorld: false);
        }
        base.TweenEndHide();
    }

    protected override void OnHide()
    {
        if (_immediateDestroy) IDestroySelf();
        base.OnHide();
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        UICameraEffect.Forget(Node);
    }

    protected override void OnDestroy() => UIManager.Singleton.Forget(this);

    protected virtual void ShowBlur(bool immediate) => UICameraEffect.Singleton?.Show(showBlur, immediate, Node);
    protected virtual void HideBlur(bool immediate) => UICameraEffect.Singleton?.Hide(showBlur, immediate, Node);

    /// <summary>There is something new to read.</summary>
    protected void Appear()
    {
        Hear(opens: true);
        _openedAt = Clock.RealTime;
    }

    protected void Hear(bool opens)
    {
        if (isHeard && showTweeners.Length > 0) HearSwing(opens);
    }

    /// <summary>What swings in or goes inside a window sounds like one.</summary>
    internal static void HearSwing(bool opens) =>
        // Whether sounds are wanted stands in the record, and a box may say that it cannot be read.
        ToolsFunctions.Guard(() => AudioMain.Singleton.eventInit(opens ? OpenSound : CloseSound));

    private void IDestroySelf() => UIManager.Singleton.DestroyWindow(Node.Name);
}
