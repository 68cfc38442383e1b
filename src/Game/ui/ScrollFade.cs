namespace ClientCore;

/// <summary>
/// A picture into which the end of a list or a long text sinks: seen only while something lies beyond that end.
/// It belongs to the view that stands before it.
/// </summary>
public sealed class ScrollFade : Component, IUpdate
{
    private ScrollView? _view;
    private bool _isAbove;

    public void Update()
    {
        if (_view is null) return;
        (float above, float below) = _view.Beyond;
        Node.Alpha = Math.Clamp((_isAbove ? above : below) / Node.Rect!.Extent.Y, 0, 1);
    }

    protected override void Awake()
    {
        _view = Node.Parent!.Children.TakeWhile(node => node != Node)
            .LastOrDefault(static node => node.Get<ScrollView>() is not null)?.Get<ScrollView>();
        _isAbove = _view?.Node.LocalPosition.Y < Node.LocalPosition.Y;
    }

    protected override void OnEnable() => Update();
}
