namespace Host;

/// <summary>Neighbouring triangles of one visual with the same texture and look.</summary>
/// <param name="Texel">The largest size in design units at which a pixel of the texture is shown.</param>
/// <param name="Area">All triangles lie in it.</param>
public readonly record struct Batch(Texture Texture, int Version, float Grey, int First, int Count, float Texel, Bounds Area)
{
    internal bool Takes(Texture texture, float grey) => Texture == texture && Grey == grey;

    internal Batch With(in Batch other) =>
        this with { Count = Count + other.Count, Texel = Math.Max(Texel, other.Texel), Area = Area.With(other.Area) };

    /// <summary>Would the same triangle look the same in both? New letters in a page leave the old ones as they are.</summary>
    internal bool LooksLike(in Batch other) =>
        Texture == other.Texture && Grey == other.Grey && (Version == other.Version || Texture is GlyphPage);

    public bool Equals(Batch other) =>
        Texture == other.Texture && (Version, Grey, First, Count) == (other.Version, other.Grey, other.First, other.Count);

    public override int GetHashCode() => HashCode.Combine(First, Count);
}
