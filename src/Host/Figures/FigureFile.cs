using System.Globalization;
using System.Numerics;
using System.Text;
using static Host.LayoutValues;

namespace Host;

/// <summary>A figure as the workshop leaves it for the game: a short text that names its rigs, slots and pictures.</summary>
public sealed class FigureFile
{
    /// <summary>The rigs that it is built on, the most general first.</summary>
    public List<string> Rigs { get; init; } = [];

    /// <summary>Design units for one unit of the drawing: as shown, and as the pictures were cut.</summary>
    public float Size { get; set; } = 1;
    public float Cut { get; set; } = 1;

    public Vector2 Origin { get; set; }

    /// <summary>The animation that it begins with.</summary>
    public string Start { get; set; } = "";

    public bool InWorld { get; set; }
    public Dictionary<string, Vector2> Joints { get; init; } = [];
    public List<Slot> Slots { get; } = [];

    /// <summary>Names of pictures in the atlas by the name that animations use.</summary>
    public sealed record Slot(string Name, string Bone, string First, Dictionary<string, string> Pictures);

    public string ToText()
    {
        var text = new StringBuilder();
        text.AppendLine($"rigs {string.Join(' ', Rigs)}");
        text.AppendLine(CultureInfo.InvariantCulture, $"size {Size} {Cut}");
        text.AppendLine(CultureInfo.InvariantCulture, $"origin {Origin.X} {Origin.Y}");
        if (Start != "") text.AppendLine($"start {Start}");
        if (InWorld) text.AppendLine("world");
        foreach (var (bone, joint) in Joints) text.AppendLine(CultureInfo.InvariantCulture, $"joint {bone} {joint.X} {joint.Y}");
        foreach (Slot slot in Slots)
        {
            text.Append($"slot {slot.Name} {slot.Bone} {(slot.First == "" ? "none" : slot.First)}");
            foreach (var (name, picture) in slot.Pictures) text.Append($" {name} {picture}");
            text.AppendLine();
        }
        return text.ToString();
    }

    public static FigureFile Read(IEnumerable<string> lines)
    {
        var file = new FigureFile();
        foreach (string line in lines)
        {
            string[] words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            switch (words)
            {
                case ["rigs", ..]: file.Rigs.AddRange(words[1..]); break;
                case ["size", var size, var cut]: (file.Size, file.Cut) = (Number(size), Number(cut)); break;
                case ["origin", var x, var y]: file.Origin = new(Number(x), Number(y)); break;
                case ["start", var start]: file.Start = start; break;
                case ["world"]: file.InWorld = true; break;
                case ["joint", var bone, var x, var y]: file.Joints[bone] = new(Number(x), Number(y)); break;
                case ["slot", var name, var bone, var first, ..]:
                    file.Slots.Add(new Slot(name, bone, first,
                        words[4..].Chunk(2).ToDictionary(pair => pair[0], pair => pair[1])));
                    break;
            }
        }
        return file;
    }
}
