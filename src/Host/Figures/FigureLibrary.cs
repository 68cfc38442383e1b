using System.Numerics;

namespace Host;

/// <summary>All figures of the game, read when they are first asked for.</summary>
public sealed class FigureLibrary(string folder, Func<string, PictureFrame?> picture)
{
    private readonly Dictionary<string, FigureData> _figures = [];
    private readonly Dictionary<string, Rig> _rigs = [];

    /// <summary>The figure at a resource path such as "Prefabs/Animations/tuzi"; one without looks when there is none.</summary>
    public FigureData Get(string path)
    {
        if (_figures.TryGetValue(path, out FigureData? data)) return data;
        string file = Path.Combine(folder, path + ".txt");
        if (File.Exists(file)) return _figures[path] = Read(path, FigureFile.Read(File.ReadLines(file)));
        Log.Error($"There is no figure {path}");
        return _figures[path] = FigureData.Missing(path);
    }

    private FigureData Read(string path, FigureFile file)
    {
        Rig rig = ReadRig(file.Rigs);
        var joints = rig.Bones.Select(bone => file.Joints.TryGetValue(bone.Name, out Vector2 joint) ? joint : bone.Joint ?? file.Origin);
        var slots = file.Slots.Select(slot => new FigureSlot(slot.Name, rig.Bone(slot.Bone), slot.First,
            slot.Pictures.ToDictionary(pair => pair.Key, pair => picture(pair.Value))));
        return new FigureData(path, rig, [.. slots], [.. joints]) { Origin = file.Origin, Size = file.Size, Cut = file.Cut };
    }

    // "animal tuzi" is the rig of all animals with the lines of one of them added.
    private Rig ReadRig(List<string> names)
    {
        if (names.Count == 0) return new Rig();
        string key = string.Join(' ', names);
        if (_rigs.TryGetValue(key, out Rig? rig)) return rig;
        rig = new Rig(ReadRig(names[..^1]));
        string file = Path.Combine(folder, names[^1] + ".rig");
        rig.Read(file, File.ReadLines(file));
        return _rigs[key] = rig;
    }
}
