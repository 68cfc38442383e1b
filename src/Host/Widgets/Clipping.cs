using System.Numerics;

namespace Host;

/// <summary>Cuts off a sprite or an effect, with all below it, at up to four lines of the world.</summary>
public sealed class Clipping : Component, IClip
{
    [Layout] public float MinX { get; set; } = float.NegativeInfinity;
    [Layout] public float MaxX { get; set; } = float.PositiveInfinity;
    [Layout] public float MinY { get; set; } = float.NegativeInfinity;
    [Layout] public float MaxY { get; set; } = float.PositiveInfinity;

    public Bounds World => new(new Vector2(MinX, MinY), new Vector2(MaxX, MaxY));

    protected override void OnEnable() => Node.Clip = this;
    protected override void OnDisable() => Node.Clip = null;
}
