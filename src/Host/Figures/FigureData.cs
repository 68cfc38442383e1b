using System.Numerics;

namespace Host;

/// <summary>A place in the drawing order that shows one of its pictures at a time.</summary>
public sealed record FigureSlot(string Name, int Bone, string First, IReadOnlyDictionary<string, PictureFrame?> Pictures);

/// <summary>What all figures made from one drawing share.</summary>
public sealed class FigureData
{
    // What a missing figure plays, and what an unknown animation is: nothing, for half a second.
    private const float UnknownLength = 0.5f;

    private readonly Dictionary<string, int> _slots = [];
    private readonly Dictionary<string, FigureMotion> _unknown = [];
    private readonly Dictionary<FigureMotion, Change[]> _changes = [];

    public FigureData(string name, Rig rig, IReadOnlyList<FigureSlot> slots, IReadOnlyList<Vector2> joints)
    {
        (Name, Rig, Slots, Joints) = (name, rig, slots, joints);
        for (int i = 0; i < slots.Count; i++) _slots[slots[i].Name] = i;
    }

    public string Name { get; }
    public Rig Rig { get; }

    /// <summary>The slots from back to front.</summary>
    public IReadOnlyList<FigureSlot> Slots { get; }

    /// <summary>For each bone the point about which it turns, in the plane of the drawing.</summary>
    public IReadOnlyList<Vector2> Joints { get; }

    /// <summary>The point of the drawing that stands where the node is.</summary>
    public Vector2 Origin { get; init; }

    /// <summary>Design units for one unit of the drawing.</summary>
    public float Size { get; init; } = 1;

    /// <summary>Design units of the pictures for one unit of the drawing.</summary>
    public float Cut { get; init; } = 1;

    /// <summary>What it plays when it appears, unless its layout says otherwise.</summary>
    public string Start { get; init; } = "";

    /// <summary>Made to stand in the world, not on a canvas.</summary>
    public bool InWorld { get; init; }

    /// <summary>Pictures that every figure of this kind wears from its next set-up pose on, by slot.</summary>
    public Dictionary<string, PictureFrame?> Worn { get; } = [];

    public static FigureData Missing(string name) => new(name, new Rig(), [], []);

    /// <summary>The number of a slot; -1 when there is none of that name.</summary>
    public int Slot(string name) => _slots.GetValueOrDefault(name, -1);

    /// <summary>The animation of that name; one that does not exist lasts half a second and shows nothing.</summary>
    public FigureMotion Motion(string name)
    {
        if (Rig.Motions.TryGetValue(name, out FigureMotion? motion) || _unknown.TryGetValue(name, out motion)) return motion;
        return _unknown[name] = new FigureMotion(name, UnknownLength, scattered: false);
    }

    /// <summary>Which slot shows which picture from when on, sets of slots taken apart.</summary>
    internal Change[] Changes(FigureMotion motion)
    {
        if (_changes.TryGetValue(motion, out Change[]? changes)) return changes;
        return _changes[motion] = [.. from change in motion.Changes
                                      from slot in Rig.Sets.GetValueOrDefault(change.Slots) ?? [change.Slots]
                                      where _slots.ContainsKey(slot)
                                      select new Change(_slots[slot], change.Time,
                                          Slots[_slots[slot]].Pictures.GetValueOrDefault(change.Picture))];
    }

    internal readonly record struct Change(int Slot, float Time, PictureFrame? Picture);
}
