/*
 * Reads the figures in parallel, then writes their text files and rigs one after another. Build
 * drives it: for each name Read takes the drawing from the shelf, checks its slots against the
 * bones of the rig and lets the cutter make a picture of each variant, while Dress does the like
 * for loose items without slots. All the reads share one shelf and one cutter. Guarded turns a
 * known fault into a report and a null, which Build then skips. Pictures is empty until Build has
 * run.
 */
using System.Numerics;
using System.Text;
using System.Xml;
using ContentBuilder.Art;
using Host;
using SkiaSharp;

namespace ContentBuilder.Figures;

/// <summary>Cuts the figures below "figures/Prefabs" into pictures and writes how they hang together and move.</summary>
public sealed class FigureKind : IKind
{
    public string Name => "figures";

    /// <summary>The pictures of all slots, to be laid out on the pages of the atlas.</summary>
    public IReadOnlyList<Drawing> Pictures { get; private set; } = [];

    public void Build(Workshop workshop)
    {
        var shelf = new FigureShelf(workshop);
        var cutter = new PartCutter(workshop);
        // AsOrdered keeps the results in the order of the names, whichever thread ends first, so
        // the order of the pictures does not change from run to run.
        var figures = shelf.Figures.AsParallel().AsOrdered()
            .Select(name => Guarded(workshop, shelf, () => Read(shelf, cutter, name))).ToList();
        var dress = Guarded(workshop, shelf, () => Dress(shelf, cutter)) ?? [];
        // Figures with the same drawing bring pictures of the same name, as the name holds a hash
        // of scale and content; only the first of each is kept.
        Pictures = [.. figures.SelectMany(figure => figure?.Pictures ?? []).Concat(dress).DistinctBy(picture => picture.Name)];

        foreach (var figure in figures.OfType<Built>())
            workshop.Write($"figures/{figure.Name}.txt", Encoding.UTF8.GetBytes(figure.File.ToText()));
        // Line by line: the last one of a file may have no end.
        foreach (string name in figures.OfType<Built>().SelectMany(figure => figure.File.Rigs).Distinct())
            workshop.Write($"figures/{name}.rig",
                Encoding.UTF8.GetBytes(string.Concat(shelf.Motions(name).SelectMany(File.ReadLines).Select(line => $"{line}\n"))));
    }

    /// <summary>
    /// What Read hands to Build, which writes it only after all the figures are read.
    /// </summary>
    private sealed record Built(string Name, FigureFile File, List<Drawing> Pictures);

    private static Built Read(FigureShelf shelf, PartCutter cutter, string name)
    {
        // This may be the drawing of what the figure is based on. Its pictures are therefore filed
        // under drawing.Name, though the text file goes by the figure's own name.
        FigureDrawing drawing = shelf.Cut(name);
        // The bones and animations of what it is based on, of a common way to move, and its own.
        string[] names = [.. shelf.Chain(name).SkipLast(1), Value("moves", ""), name];
        // The order holds and names without motion files drop out: a chain of a, b, c that moves
        // like w is read as a, b, w, c.
        List<string> rigs = [.. names.Where(link => shelf.Motions(link).Any())];
        Rig rig = Rig(shelf, rigs);
        float scale = (float)Outline.Number(Value("cut", "1"));
        var file = new FigureFile
        {
            Rigs = rigs,
            Size = (float)Outline.Number(Value("size", "1")),
            Cut = scale,
            Origin = Outline.Point(Value("origin", "0,0")),
            Start = Value("start", ""),
            InWorld = Value("stands", "canvas") == "world",
            Joints = drawing.Joints.ToDictionary(joint => joint.Key, joint => (Vector2)joint.Value),
        };
        List<Drawing> pictures = [];
        foreach (SlotDrawing slot in drawing.Slots)
        {
            // The fault ends this figure only, since Guarded catches it around the whole of Read.
            if (rig.Bone(slot.Bone) < 0) throw new DrawingFault(shelf.Drawing(name), $"slot {slot.Name} has no bone {slot.Bone}");
            var cut = new FigureFile.Slot(slot.Name, slot.Bone, slot.First, []);
            foreach (var (variant, svg) in slot.Pictures)
            {
                // Null means that nothing visible was found. The variant is then left out, but its
                // slot is still written.
                if (cutter.Cut(Path.Combine(shelf.Folder, name + ".svg"), drawing.Name, svg, scale) is not { } picture) continue;
                cut.Pictures[variant] = picture.Name;
                pictures.Add(picture);
            }
            file.Slots.Add(cut);
        }
        return new Built(name, file, pictures);

        string Value(string attribute, string otherwise) => shelf.Value(name, attribute, otherwise);
    }

    private static Rig Rig(FigureShelf shelf, IEnumerable<string> names)
    {
        // All files go into one rig, so animations can find bones from an earlier name; for each
        // name Motions gives the .rig before the .anim.
        var rig = new Rig();
        foreach (string file in names.SelectMany(shelf.Motions)) rig.Read(file, File.ReadLines(file));
        return rig;
    }

    // Hats, glasses and bows are drawn around the origin of the bone that carries them.
    private static List<Drawing> Dress(FigureShelf shelf, PartCutter cutter)
    {
        if (!File.Exists(Path.Combine(shelf.Folder, "dress.svg"))) return [];
        var root = shelf.Drawing("dress");
        // The attributes of the root are the palette in which Plump looks up names such as "$fur".
        var colours = root.Attributes().Where(attribute => !attribute.IsNamespaceDeclaration)
            .ToDictionary(a => a.Name.LocalName, a => a.Value);
        // Dress takes the scale of the drawing "animal", so that drawing and its "cut" have to
        // exist.
        float scale = (float)Outline.Number(shelf.Drawing("animal").Attribute("cut")!.Value);
        // Draw takes the children of an item, not the item itself. The hashed name from the cutter
        // gives way to one made of the id, and an item that draws nothing is dropped before its id
        // is asked for.
        return [.. from item in root.Elements()
                   let svg = Plump.Draw(colours, item, SKMatrix.Identity, SKMatrix.Identity)
                   let picture = cutter.Cut(Path.Combine(shelf.Folder, "dress.svg"), "dress", svg, scale)
                   where picture is not null
                   let name = item.Attribute("id")?.Value ?? throw new DrawingFault(item, "an item of dress needs an id")
                   select picture with { Name = $"figures/dress/{name}" }];
    }

    /// <summary>A fault in one figure must not hide those in the others, nor in the pictures that show it.</summary>
    internal static T? Guarded<T>(Workshop workshop, FigureShelf shelf, Func<T> read) where T : class
    {
        // Just the kinds caught here become reports; any other exception goes on to the caller.
        try { return read(); }
        catch (DrawingFault fault) { workshop.Fault(fault.File, fault.Line, fault.Message); }
        catch (RigFault fault) { workshop.Fault(fault.File, fault.Line, fault.Message); }
        catch (XmlException fault)
        {
            // The source comes as a URI and is turned into a path; without one the report names
            // the folder.
            workshop.Fault(fault.SourceUri is { Length: > 0 } uri ? new Uri(uri).LocalPath : shelf.Folder, fault.LineNumber,
                fault.Message);
        }
        catch (FileNotFoundException fault) { workshop.Fault(fault.FileName ?? shelf.Folder, 1, fault.Message); }
        return null;
    }
}
