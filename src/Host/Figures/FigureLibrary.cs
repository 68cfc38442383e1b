using System.Numerics;

namespace Host;

/// <summary>All figures of the game, read when they are first asked for.</summary>
public sealed class FigureLibrary(string folder, Func<string, PictureFrame?> picture)
{
    private static FigureLibrary? _shipped;

    private readonly Dictionary<string, FigureData?> _figures = [];
    private readonly Dictionary<string, Rig> _rigs = [];

    /// <summary>The figures that come with the game.</summary>
    public static FigureLibrary Shipped => _shipped ??= new(Path.Combine(Files.Shipped, "figures"), Pictures.Named);

    /// <summary>The figure at a resource path such as "Prefabs/Animations/tuzi", or none.</summary>
    public FigureData? Find(string path)
    {
        if (_figures.TryGetValue(path, out FigureData? data)) return data;
        return _figures[path] = Files.Read(Path.Combine(folder, path + ".txt"),
            file => Read(path, FigureFile.Read(File.ReadLines(file))));
    }

    /// <summary>Forgets what was read, so that changed files show.</summary>
    public static void Forget() => _shipped = null;

    /// <summary>Puts the shipped figure of that path on a node, as a template of its own.</summary>
    internal static bool Make(string path, Node node)
    {
        if (Shipped.Find(path) is not { } data) return false;
        if (!data.InWorld) node.AddRect();
        FigureVisual figure = data.InWorld ? new Figure() : new FigurePicture();
        figure.Data = data;
        figure.StartAnimation = data.Start;
        node.Add(figure);
        return true;
    }

    private FigureData Read(string path, FigureFile file)
    {
        Rig rig = ReadRig(file.Rigs);
        var joints =
            rig.Bones.Select(bone => file.Joints.TryGetValue(bone.Name, out Vector2 joint) ? joint : bone.Joint ?? file.Origin);
        var slots = file.Slots.Select(slot => new FigureSlot(slot.Name, rig.Bone(slot.Bone), slot.First,
            slot.Pictures.ToDictionary(pair => pair.Key, pair => picture(pair.Value))));
        return new FigureData(path, rig, [.. slots], [.. joints])
        {
            Origin = file.Origin,
            Size = file.Size,
            Cut = file.Cut,
            Start = file.Start,
            InWorld = file.InWorld,
        };
    }

    // "animal tuzi" is the rig of all animals with the lines of one of them added.
    private Rig ReadRig(List<string> names)
    {
        if (names.Count == 0) return new Rig();
        string key = string.Join(' ', names);
        if (_rigs.TryGetValue(key, out Rig? rig)) return rig;
        rig = new Rig(ReadRig(names[..^1]));
        string file = Files.Newest(Path.Combine(folder, names[^1] + ".rig"));
        rig.Read(file, File.ReadLines(file));
        return _rigs[key] = rig;
    }
}
