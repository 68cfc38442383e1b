using System.Numerics;

namespace Host;

/// <summary>Cuts off a sprite or an effect, with all below it, at up to four lines of the world.</summary>
public sealed class Clipping : Component, IClip
{
    // Beyond everything that is drawn; the painter reckons with it, so it is a number.
    private const float Far = 10000;

    [Layout] public float MinX { get; set; } = -Far;
    [Layout] public float MaxX { get; set; } = Far;
    [Layout] public float MinY { get; set; } = -Far;
    [Layout] public float MaxY { get; set; } = Far;

    public Bounds World => new(new Vector2(MinX, MinY), new Vector2(MaxX, MaxY));

    protected override void OnEnable() => Node.Clip = this;
    protected override void OnDisable() => Node.Clip = null;
}
