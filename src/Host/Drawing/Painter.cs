using System.Numerics;

namespace Host;

/// <summary>Takes the triangles of everything visible, in order, and draws neighbours with the same texture together.</summary>
public abstract class Painter
{
    /// <summary>Draws a part of an atlas as a rectangle; <paramref name="min"/> and <paramref name="max"/> are its corners in the node's space.</summary>
    public abstract void Picture(PictureFrame frame, in Matrix4x4 matrix, Vector2 min, Vector2 max, Color color);
}
