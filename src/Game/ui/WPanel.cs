namespace ClientCore;

/// <summary>A panel that shows and hides with tweens, and knows from which panel it was opened.</summary>
public abstract partial class WPanel : WObject, WPanelInterface
{
    [Layout] public WindowTween[] showTweeners = [];
    [Layout] public bool playHideTween = true;
    [Layout] public LayoutCall? onTweenShowEnd;

    /// <summary>The panel is drawn in an order of its own, above its opener.</summary>
    [Layout] public bool isUILayer;

    /// <summary>Run once when the next hide has ended.</summary>
    public List<Action> onHideFinished { get; } = [];

    // Longer than any window takes that covers everything.
    private const float CoverTime = 0.3f;

    private WPanel? _panel;
    private bool _hasEntrance = true;

    /// <summary>The opener, which comes back when this panel goes back.</summary>
    public WPanel? toForePanel { get => _panel; set => _panel = value; }

    public bool Hiding { get; private set; }

    /// <summary>
    /// A window that covers everything lies above: this one hides when that is there, and has not moved when it comes back.
    /// </summary>
    public bool IsCovered { get; private set; }

    private bool CoversAll => Node.Get<RestingMap>() != null;

    protected override void Init()
    {
        _maxTimeTweener = GetMaxTimeTweener(showTweeners);
        base.Init();
    }

    /// <summary>
    /// Puts everything into the panel that it shows. Runs before the entrance begins, so that nothing is seen to change, and
    /// whenever the panel comes back to the fore.
    /// </summary>
    protected virtual void Fill() { }

    public virtual void IDisplay(bool bActive)
    {
        SetActive(bActive);
        if (!bActive) return;
        ToolsFunctions.Guard(Fill);
        OnDisPlay();
    }

    public virtual void IShow(WPanelInterface? from) => Show(from as WPanel);

    public virtual void IHide() => Hide();
    public virtual bool IActiveInHierarchy() => activeInHierarchy;
    public virtual Node? GetGameObject() => Node.Exists() ? Node : null;
    public virtual bool IGetShowTweenState() => _hasEntrance;
    public virtual void ISetShowTweenState(bool state) => _hasEntrance = state;

    protected virtual void OnDisPlay() { }

    public virtual void Show(WPanel? _panel)
    {
        SetOpener(_panel);
        Show();
    }

    public override void Show() => TweenStartShow();

    /// <summary>What lay above the panel is gone. It shows itself anew; its entrance plays only if it was hidden.</summary>
    public virtual void ToFore()
    {
        bool hasEntrance = _hasEntrance;
        _hasEntrance &= !activeInHierarchy || Hiding;
        Show();
        _hasEntrance = hasEntrance;
    }

    public virtual void ToFore(WPanel frompanel) => ToFore();

    /// <summary>What close and back buttons do.</summary>
    public virtual void ToBack()
    {
        Hide();
        if (!_panel.Exists()) return;
        bool hasEntrance = _panel._hasEntrance;
        _panel._hasEntrance &= !_panel.IsCovered;
        _panel.ToFore(this);
        _panel._hasEntrance = hasEntrance;
    }

    /// <summary>
    /// Hides for a window that opens above. When that covers everything this one stays until the other is there: if both faded at
    /// once, the map would shine through. Only what has a way out of its own goes it, unless it covers everything, too.
    /// </summary>
    public void HideBehind(WPanel window)
    {
        IsCovered = activeInHierarchy && !Hiding && window.CoversAll && (CoversAll || showTweeners.Length == 0);
        IHide();
    }

    public void IToBack() => ToBack();

    protected virtual void TweenStartShow()
    {
        SetActive(true);
        Hiding = IsCovered = false;
        if (isUILayer) Node.Order = DrawOrder.UI(OrderAbove(_panel?.Node.Order?.Number));
        // A panel that could not be filled still opens, and can be closed.
        ToolsFunctions.Guard(Fill);
        if (_hasEntrance && showTweeners.Length > 0) Play(true);
        else TweenEndShow();
    }

    private static int OrderAbove(int? opener) => opener is { } order ? order + (order < 0 ? 3 : 1) : 0;

    protected virtual void OnShow() => onTweenShowEnd?.Invoke();

    protected virtual void TweenEndShow()
    {
        GiveInputBack();
        OnShow();
    }

    public override void Hide()
    {
        Hiding = true;
        if (IsCovered)
            Tween.Delay(Node, CoverTime, () =>
            {
                if (Hiding) TweenEndHide();
            });
        else if (_hasEntrance && playHideTween && showTweeners.Length > 0) Play(false);
        else TweenEndHide();
    }

    protected virtual void TweenEndHide()
    {
        GiveInputBack();
        Action[] finished = [.. onHideFinished];
        onHideFinished.Clear();
        foreach (Action action in finished) action();
        Hiding = false;
        OnHide();
    }

    protected virtual void OnHide() => SetActive(false);

    protected override void OnDisable() => GiveInputBack();

    public static string GetPath(string path) => RPrefab.kPreFabUIPath + path;

    // Panels that opened each other in turn would come back for ever: the way back leaves out what it led through before.
    private void SetOpener(WPanel? opener)
    {
        if (opener == this) return;
        for (WPanel? step = opener; step is not null; step = step._panel)
            if (step._panel == this) step._panel = _panel;
        _panel = opener;
    }
}
