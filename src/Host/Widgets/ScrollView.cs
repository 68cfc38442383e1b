using System.Numerics;

namespace Host;

/// <summary>Shows a part of its content, which a finger or the wheel moves. It cuts off what lies outside.</summary>
public sealed partial class ScrollView : Graphic, IClip, IDrag, IScroll
{
    public enum Movements { Elastic, Clamped, Free }

    private const float WheelStep = 100;

    /// <summary>What is moved: the first child unless a layout says otherwise.</summary>
    [Layout] public Rect? Content { get; set; }

    [Layout] public bool Horizontal { get; set; }
    [Layout] public bool Vertical { get; set; } = true;

    /// <summary>Whether the content can be pulled beyond its ends, and springs back.</summary>
    [Layout] public Movements Movement { get; set; }

    [Layout] public LayoutCall? DragBegin { get; set; }
    [Layout] public LayoutCall? DragEnd { get; set; }
    [Layout] public LayoutCall? Change { get; set; }

    /// <summary>Called once an update when the position has changed, also by code; none takes every listener away.</summary>
    public Action<Vector2>? Changed { get; set; }

    /// <summary>Hears the steps of the wheel in place of the view, where that rests only at its pages.</summary>
    public Action<float>? Wheel { get; set; }

    /// <summary>
    /// How far it is scrolled, 0 left or at the bottom to 1 right or at the top; beyond these while it is pulled over an
    /// end. Content that fits stands at 1 when it is at the upper end or above, else at 0.
    /// </summary>
    public Vector2 Position
    {
        get
        {
            if (Content is null) return Vector2.Zero;
            (Vector2 min, Vector2 max) = Reach;
            Vector2 below = Rect.Min - min, hidden = Hidden(min, max);
            return new Vector2(Share(below.X, hidden.X), Share(below.Y, hidden.Y));
        }
        set
        {
            if (Content is null) return;
            (Vector2 min, Vector2 max) = Reach;
            Vector2 hidden = Hidden(min, max), way = Rect.Min - hidden * value - min;
            // What fits into the view is not scrolled.
            Move(new Vector2(hidden.X > 0.01f ? way.X : 0, hidden.Y > 0.01f ? way.Y : 0));
            _speed = _way = Vector2.Zero;
        }
    }

    /// <summary>
    /// How much of the content lies above the view and below it; less than nothing while it is pulled away from that end.
    /// </summary>
    public (float Above, float Below) Beyond
    {
        get
        {
            if (Content is null) return default;
            (Vector2 min, Vector2 max) = Reach;
            return (max.Y - Rect.Max.Y, Rect.Min.Y - min.Y);
        }
    }

    public Bounds World => new Bounds(Rect.Min, Rect.Max).Through(Painter.Flat(Node.Matrix));

    public override void Draw(Painter painter, float alpha) { }

    public void OnScroll(Touch touch, float steps)
    {
        // Whoever holds the list has it where he wants it.
        if (_held is not null) return;
        if (Wheel is { } wheel)
        {
            wheel(steps);
            return;
        }
        _speed = Vector2.Zero;
        _way += Vertical ? new(0, -steps * WheelStep) : new(steps * WheelStep, 0);
        _way += Excess(_way);
    }

    protected override void Awake()
    {
        Content ??= Node.Children.Count > 0 ? Node.Children[0].AddRect() : null;
        _reported = Position;
    }

    protected override void OnEnable()
    {
        Node.Clip = this;
        Moving.Add(this);
    }

    protected override void OnDisable()
    {
        if (Node.Clip == this) Node.Clip = null;
        Moving.Remove(this);
        // Whoever pulls when it goes has let go.
        if (_held is { } touch) OnDragEnd(touch);
        _speed = _way = Vector2.Zero;
    }

    /// <summary>The corners of the content, seen from the view.</summary>
    private (Vector2 Min, Vector2 Max) Reach
    {
        get
        {
            Vector2 place = Content!.Place, scale = new(Content.Node.Scale.X, Content.Node.Scale.Y);
            return (place + Content.Min * scale, place + Content.Max * scale);
        }
    }

    /// <summary>How much larger the content is than the view.</summary>
    private Vector2 Hidden(Vector2 min, Vector2 max) => max - min - Rect.Extent;

    private static float Share(float below, float hidden) => hidden > 0.01f ? below / hidden : below > 0.01f ? 1 : 0;

    private void Move(Vector2 by)
    {
        if (by != Vector2.Zero) Content!.Offset += by;
    }
}
