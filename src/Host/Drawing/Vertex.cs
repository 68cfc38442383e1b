using System.Numerics;
using System.Runtime.InteropServices;

namespace Host;

/// <summary>A corner of a triangle as the graphics card reads it: place, point in the texture (0 to 1) and tint.</summary>
/// <param name="Edge">For letters only: the value of the page at which they end.</param>
[StructLayout(LayoutKind.Sequential, Pack = 4)]
public readonly record struct Vertex(Vector2 Place, Vector2 Texel, uint Tint, float Edge = 0)
{
    public const int Length = 24;

    /// <summary>A colour multiplied with its alpha. Without alpha of its own it is added to what lies below.</summary>
    public static uint Pack(Color color, bool additive = false)
    {
        float alpha = Math.Clamp(color.A, 0, 1);
        uint cover = additive ? 0 : Byte(alpha);
        return Byte(color.R * alpha) | Byte(color.G * alpha) << 8 | Byte(color.B * alpha) << 16 | cover << 24;
    }

    /// <summary>The vertex a share of the way to another one.</summary>
    internal Vertex Towards(in Vertex other, float share) => new(
        Vector2.Lerp(Place, other.Place, share), Vector2.Lerp(Texel, other.Texel, share),
        Tint == other.Tint ? Tint : Blend(Tint, other.Tint, share), Edge);

    private static uint Blend(uint a, uint b, float share)
    {
        uint mixed = 0;
        for (int shift = 0; shift < 32; shift += 8)
            mixed |= (uint)float.Lerp(a >> shift & 255, b >> shift & 255, share) << shift;
        return mixed;
    }

    private static uint Byte(float value) => (uint)(Math.Clamp(value, 0, 1) * 255 + 0.5f);
}
