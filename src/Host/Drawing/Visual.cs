namespace Host;

/// <summary>What can be seen of a node: a sprite, a widget, a figure, an effect.</summary>
public abstract class Visual : Component
{
    /// <summary>Colour that is multiplied with the picture.</summary>
    [Layout("colour")]
    public Color Color { get; set; } = Color.White;

    /// <summary>Drawn without colour, as things are that cannot be had yet.</summary>
    [Layout]
    public bool Grey { get; set; }

    /// <summary>It moves as long as it is there, whether anything happens or not.</summary>
    public virtual bool AlwaysMoves => false;

    /// <summary>
    /// Puts its triangles into the picture; <paramref name="alpha"/> is the opacity of the nodes above and the own.
    /// </summary>
    public abstract void Draw(Painter painter, float alpha);
}

/// <summary>Marks the node below which things are drawn in tree order instead of by depth.</summary>
public sealed class Canvas : Component;
