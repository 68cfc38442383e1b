namespace ClientCore;

/// <summary>
/// Shows windows and pop-ups sharp above a blurred picture of everything else. It stands on the scene's highlight camera.
/// </summary>
public sealed partial class UICameraEffect : Component, IUpdate
{
    private const int UILayer = 5, EffectLayer = 15;
    private static readonly DrawOrder Front = DrawOrder.UI(10);

    private static UICameraEffect? _highlighter;
    private static Node? _parent;

    // What was shown with blur, the newest last: only that stands above the blur.
    private readonly List<UIEffectObject> _list = [];

    /// <summary>The effect of the running scene; none where the scene has no highlight camera.</summary>
    public static UICameraEffect? Singleton
    {
        get
        {
            if (!_highlighter.Exists()) _highlighter = World.FindTag("highLightCamera")?.Add<UICameraEffect>();
            return _highlighter;
        }
    }

    /// <summary>The canvas below which stands what is lifted above the blur.</summary>
    public static Node? parent => _parent.Exists() ? _parent : _parent = World.FindTag("highLightCanvas");

    /// <summary>The camera that shows only what is lifted, over the blurred picture.</summary>
    public Camera? hlCamera { get; private set; }

    /// <summary>Lifts a box or a pop-up above everything else, blurred or not.</summary>
    public static void BringToFront(Node node)
    {
        UIEffectObject.SetLayer(EffectLayer, node);
        if (parent is not null) node.SetParent(parent, keepWorld: false);
        node.Order = Front;
        node.SetLast();
    }

    /// <summary>Does something stand above a blurred picture now?</summary>
    public bool IsBulrEnable() => Running && _list.Count > 0;

    /// <summary>Does all that stands there leave already? The player has the screen below it before his eyes.</summary>
    public bool IsLeaving => _list.TrueForAll(static shown => shown.IsClosing);

    /// <summary>
    /// Shows objects above a blur, which grows unless it is wanted at once; without one they go
    /// above what is blurred already.
    /// </summary>
    public void Show(bool showBlur, bool immediate, params Node[] objects)
    {
        if (!showBlur)
        {
            UIEffectObject.SetLayer(_list.Count > 0 ? EffectLayer : UILayer, objects);
            return;
        }
        if (_list.Exists(shown => shown is { IsClosing: false, IsAbove: true } && !shown.Equal(objects)))
            Melting.Begin();
        foreach (UIEffectObject shown in _list)
            if (!shown.IsClosing) shown.Lift(false);
        UIEffectObject? group = _list.Find(known => known.Equal(objects));
        if (group is null) _list.Add(group = new UIEffectObject(objects));
        else group.Return();
        group.Lift(true);
        foreach (Node node in objects) node.SetParent(parent ?? node.Parent, keepWorld: false);
        _tweenBlur = !immediate;
        Node.Get<PreBlurOnce>()?.Return();
        if (!_nextFrameHideBlur) ActiveBlur(true);
        _nextFrameHideBlur = false;
    }

    /// <summary>
    /// Puts objects back among the other windows. The blur goes with the last of them, in the next frame unless at once.
    /// </summary>
    public void Hide(bool showBlur, bool immediate, params Node[] objects)
    {
        if (!showBlur)
        {
            if (_list.Count > 0) UIEffectObject.SetLayer(UILayer, objects);
            else DelayHide(immediate);
            return;
        }
        if (_list.Find(known => known.Equal(objects)) is { } group)
        {
            group.Lift(false);
            _list.Remove(group);
        }
        if (_list.Count == 0) DelayHide(immediate);
        // What leaves at the same time does not come back for its last moment.
        else if (!_list[^1].IsClosing) _list[^1].Return();
        foreach (Node node in objects) node.SetParent(WindowRoot.current?.Node ?? node.Parent, keepWorld: false);
    }

    /// <summary>A window begins to leave: with the last one the screen behind it becomes clear.</summary>
    internal void Leave(float seconds)
    {
        if (_list.Count > 0 && IsLeaving) Node.Get<PreBlurOnce>()?.Clear(seconds);
    }

    /// <summary>A window has told what it had to tell, and stays for a moment: the screen behind it becomes clear already.</summary>
    internal void LeaveEarly(Node window, float seconds)
    {
        if (_list.Count > 0 && _list.TrueForAll(shown => shown.IsClosing || shown.Equal([window])))
            Node.Get<PreBlurOnce>()?.Clear(seconds);
    }

    /// <summary>Ends the blur. What outlives its scene, such as a message box, stays in front.</summary>
    public void Clear()
    {
        foreach (UIEffectObject shown in _list) shown.Lift(true);
        _list.Clear();
        _nextFrameHideBlur = false;
        ActiveBlur(false);
    }

    /// <summary>A window that went without closing takes its blur with it.</summary>
    internal static void Forget(Node window)
    {
        if (_highlighter.Exists() && _highlighter._list.Exists(shown => shown.Equal([window])))
            _highlighter.Hide(true, true, window);
    }

    protected override void Awake()
    {
        hlCamera = Node.Get<Camera>();
        if (hlCamera is not null) hlCamera.Depth = (Camera.Main?.Depth ?? 0) + 10;
        ActiveBlur(false);
    }

    protected override void OnDisable() => Node.Get<PreBlurOnce>()?.End();

    protected override void OnDestroy()
    {
        if (_highlighter == this) _highlighter = null;
    }
}
