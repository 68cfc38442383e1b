using System.Numerics;

namespace Host;

/// <summary>A picture on the canvas, stretched to its rectangle.</summary>
public sealed class Picture : Graphic
{
    private PictureFrame? _frame;

    /// <summary>The first picture of a rectangle without a size gives it its own.</summary>
    [Layout("sprite")]
    public PictureFrame? Frame
    {
        get => _frame;
        set
        {
            _frame = value;
            if (value is not null && Rect.Size == Vector2.Zero) SetNativeSize();
        }
    }

    /// <summary>Drawn in place of the picture while it is set: a button's pressed look.</summary>
    public PictureFrame? Instead { get; set; }

    public void SetNativeSize() => Rect.Size = _frame?.Size ?? Vector2.Zero;

    public override void Draw(Painter painter, float alpha)
    {
        if ((Instead ?? _frame) is { } frame)
            painter.Stretch(frame, Node.Matrix, Rect.Min, Rect.Max, Color with { A = Color.A * alpha });
    }
}
