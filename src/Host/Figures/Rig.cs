using System.Numerics;
using static Host.LayoutValues;

namespace Host;

/// <summary>A bone hangs on its parent; without a joint of its own it takes the one of the slot of its name.</summary>
public sealed record Bone(string Name, int Parent, Vector2? Joint);

/// <summary>A channel that follows another: at once (no frequency), or trailing behind it like a spring.</summary>
public readonly record struct Follow(int Channel, int Source, float Gain, float Frequency);

/// <summary>What figures with the same bones share: bones, follow-through, sets of slots and animations.</summary>
public sealed class Rig
{
    /// <summary>The kinds of change: place x and y, turn in degrees, size, stretch and visibility in percent.</summary>
    public const string Channels = "xyrsqa";

    private readonly Dictionary<string, int> _names = [];
    private readonly Dictionary<string, FigureMotion> _motions = [];

    public Rig() { }

    /// <summary>A rig that begins with everything of another one.</summary>
    public Rig(Rig from)
    {
        Bones.AddRange(from.Bones);
        Follows.AddRange(from.Follows);
        Hidden.AddRange(from.Hidden);
        foreach (var (name, slots) in from.Sets) Sets[name] = slots;
        foreach (var (name, bone) in from._names) _names[name] = bone;
        foreach (var (name, motion) in from._motions) _motions[name] = motion;
    }

    public List<Bone> Bones { get; } = [];
    public List<Follow> Follows { get; } = [];

    /// <summary>Slots that are not drawn while something is worn in another one.</summary>
    public List<(string Slot, string Worn)> Hidden { get; } = [];

    /// <summary>Names for several slots that change their pictures together.</summary>
    public Dictionary<string, string[]> Sets { get; } = [];

    public IReadOnlyDictionary<string, FigureMotion> Motions => _motions;

    /// <summary>The number of a bone; -1 when there is none of that name.</summary>
    public int Bone(string name) => _names.GetValueOrDefault(name, -1);

    /// <summary>Reads lines of a rig or of animations; a fault names its line.</summary>
    public void Read(string file, IEnumerable<string> lines)
    {
        FigureMotion? motion = null;
        int number = 0;
        foreach (string line in lines)
        {
            number++;
            string[] words = line.Split('#')[0].Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
            if (words.Length == 0) continue;
            try { Read(words, ref motion); }
            catch (Exception e) when (e is FormatException or IndexOutOfRangeException)
            {
                throw new RigFault(file, number, e is IndexOutOfRangeException ? "something is missing" : e.Message);
            }
        }
    }

    private void Read(string[] words, ref FigureMotion? motion)
    {
        switch (words[0])
        {
            case "bone":
                _names[words[1]] = Bones.Count;
                Bones.Add(new Bone(words[1], words[2] == "-" ? -1 : Known(words[2]), words.Length > 3 ? Point(words[3]) : null));
                break;
            case "link":
                Follows.Add(new Follow(Channel(words[1]), Channel(words[2]), Number(words[3]), 0));
                break;
            case "spring":
                Follows.Add(new Follow(Channel(words[1]), Channel(words[2]), Number(words[3]), Number(words[4])));
                break;
            case "set":
                Sets[words[1]] = words[2..];
                break;
            case "hide":
                Hidden.Add((words[1], words[2]));
                break;
            case "alias":
                _motions[words[1]] = Animation(words[2]).As(words[1]);
                break;
            case "mix":
                _motions[words[1]] = FigureMotion.Mix(words[1], words[2..].Select(Animation));
                break;
            case "anim":
                _motions[words[1]] = motion = new FigureMotion(words[1], Number(words[2]), words.Contains("scattered"));
                break;
            default:
                if (motion is null) throw new FormatException($"\"{words[0]}\" stands outside of an animation");
                if (!words[0].Contains('.'))
                    foreach (string key in words[1..])
                        motion.Changes.Add(new FigureChange(words[0], Number(key.Split(':')[0]), key.Split(':')[1]));
                else
                    motion.Curves.Add(words[1] == "="
                        ? Copy(motion, words)
                        : new FigureCurve(Channel(words[0]), Curve.Parse(words[1..])));
                break;
        }
    }

    // "armR.r = armL.r *-1 @.4": the same curve with a factor and a delay.
    private FigureCurve Copy(FigureMotion motion, string[] words)
    {
        int source = Channel(words[2]);
        int index = motion.Curves.FindLastIndex(curve => curve.Channel == source);
        if (index < 0) throw new FormatException($"{words[2]} has no curve yet");
        FigureCurve copy = motion.Curves[index] with { Channel = Channel(words[0]) };
        foreach (string word in words[3..])
            copy = word[0] == '*'
                ? copy with { Factor = copy.Factor * Number(word[1..]) }
                : copy with { Delay = copy.Delay + Number(word[1..]) };
        return copy;
    }

    private int Channel(string word)
    {
        string[] parts = word.Split('.');
        int kind = Channels.IndexOf(parts[1], StringComparison.Ordinal);
        return kind >= 0 ? Known(parts[0]) * Channels.Length + kind : throw new FormatException($"there is no channel {word}");
    }

    private FigureMotion Animation(string name) =>
        _motions.GetValueOrDefault(name) ?? throw new FormatException($"there is no animation {name}");

    private int Known(string bone) =>
        Bone(bone) is >= 0 and var found ? found : throw new FormatException($"there is no bone {bone}");

    private static Vector2 Point(string word) => new(Number(word.Split(',')[0]), Number(word.Split(',')[1]));
}

/// <summary>A line of a rig or animation file that cannot be read.</summary>
public sealed class RigFault(string file, int line, string message) : Exception(message)
{
    public string File => file;
    public int Line => line;
}
