namespace Host;

/// <summary>Neighbouring triangles with the same texture and look: one draw call.</summary>
public readonly record struct Batch(Texture Texture, int Version, float Grey, int First, int Count)
{
    internal bool Takes(Texture texture, float grey) => ReferenceEquals(Texture, texture) && Grey == grey;

    public bool Equals(Batch other) =>
        ReferenceEquals(Texture, other.Texture) && (Version, Grey, First, Count) == (other.Version, other.Grey, other.First, other.Count);

    public override int GetHashCode() => HashCode.Combine(First, Count);
}
