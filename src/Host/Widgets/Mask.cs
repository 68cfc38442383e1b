namespace Host;

/// <summary>Cuts off everything below the node that lies outside of its rectangle.</summary>
public sealed class Mask : Component, IClip
{
    public Bounds World => Node.Rect is { } rect ? new Bounds(rect.Min, rect.Max).Through(Painter.Flat(Node.Matrix)) : Bounds.All;

    protected override void OnEnable() => Node.Clip = this;
    protected override void OnDisable() => Node.Clip = null;
}
