namespace Host;

/// <summary>
/// A figure that stands in the world, drawn by its depth and own order. On a canvas use <see cref="FigurePicture"/>.
/// </summary>
public sealed class Figure : FigureVisual
{
    protected override float Unit => 1 / Camera.UnitsPerWorld;
}
