/*
 * Computes points on a cubic curve, and its approximate length from the distances between such
 * points.
 */
using System.Numerics;

namespace Host;

/// <summary>A cubic curve from a start over two controls to an end.</summary>
public readonly record struct Bezier(Vector3 Start, Vector3 Control1, Vector3 Control2, Vector3 End)
{
    private const int Pieces = 24;

    public Vector3 At(float t)
    {
        float s = 1 - t;
        return s * s * s * Start + 3 * s * s * t * Control1 + 3 * s * t * t * Control2 + t * t * t * End;
    }

    public float Length
    {
        get
        {
            float length = 0;
            Vector3 last = Start;
            for (int i = 1; i <= Pieces; i++)
            {
                // Starting at 1 is right because At(0) is Start. Without the cast, integer
                // division would give 0 until the last piece.
                Vector3 next = At((float)i / Pieces);
                length += Vector3.Distance(last, next);
                last = next;
            }
            return length;
        }
    }
}
