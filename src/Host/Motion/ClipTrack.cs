using System.Numerics;

namespace Host;

/// <summary>What a clip does to one node below it, channel by channel; a missing one is left alone.</summary>
public sealed class ClipTrack(string path)
{
    /// <summary>The way to the node from the one that carries the clip; empty for itself.</summary>
    public string Path => path;

    public Curve? X { get; set; }
    public Curve? Y { get; set; }
    public Curve? Width { get; set; }
    public Curve? Height { get; set; }
    public Curve? Turn { get; set; }
    public Curve? Alpha { get; set; }

    /// <summary>From when on the node is shown or hidden, and shows another picture.</summary>
    public (float Time, bool On)[] Active { get; set; } = [];
    public (float Time, PictureFrame Picture)[] Pictures { get; set; } = [];

    public void Apply(Node node, float time, float length, bool loop)
    {
        if (X is not null || Y is not null)
        {
            Vector3 place = node.LocalPosition;
            node.LocalPosition = place with { X = At(X, place.X), Y = At(Y, place.Y) };
        }
        if (Width is not null || Height is not null)
            node.Scale = node.Scale with { X = At(Width, node.Scale.X), Y = At(Height, node.Scale.Y) };
        if (Turn is not null) node.Angle = At(Turn, 0);
        if (Alpha is not null) node.Alpha = At(Alpha, 1);
        // Once a frame: an effect that is hidden and shown again begins anew.
        bool? shown = null;
        foreach (var (from, on) in Active)
            if (from <= time) shown = on;
        if (shown is { } active) node.Active = active;
        foreach (var (from, picture) in Pictures)
            if (from > time) break;
            else Show(node, picture);

        float At(Curve? curve, float otherwise) => curve?.At(time, length, loop) ?? otherwise;
    }

    /// <summary>The picture of a node, whatever shows it.</summary>
    public static PictureFrame? Look(Node node) => node.Get<Sprite>()?.Frame ?? node.Get<Picture>()?.Frame;

    /// <summary>Gives a node another picture.</summary>
    public static void Show(Node node, PictureFrame? picture)
    {
        if (node.Get<Sprite>() is { } sprite) sprite.Frame = picture;
        else if (node.Get<Picture>() is { } widget) widget.Frame = picture;
    }
}

/// <summary>One animation of a node and what is below it.</summary>
public sealed class ClipData(string name, float length)
{
    public string Name => name;
    public float Length => length;
    public bool Loop { get; init; }

    /// <summary>The switch that has to be on for it to play; without one it plays when no other does.</summary>
    public string When { get; init; } = "";

    public List<ClipTrack> Tracks { get; } = [];
}
