namespace Host;

/// <summary>A figure on the canvas, drawn in tree order like a picture. In the world use <see cref="Figure"/>.</summary>
public sealed class FigurePicture : FigureVisual
{
    protected override float Unit => 1;
}
