/*
 * Reads the Clip children of a layout element into the node's Clip component. AddClip takes the
 * attributes, has ReadTrack turn each child element into a track, and only then appends the
 * finished clip. Lookups of other nodes wait in _later, which Read runs once the whole tree
 * stands.
 */
using System.Xml.Linq;

namespace Host;

public sealed partial class LayoutReader
{
    /// <summary>Adds one animation to the clips of a node: a Key element for each node that it moves.</summary>
    private void AddClip(XElement element, Node node)
    {
        // All Clip elements of a node share one component; a second one extends its arrays.
        Clip clip = node.Get<Clip>() ?? node.Add<Clip>();
        string Text(string name, string otherwise) => element.Attribute(name)?.Value ?? otherwise;
        // The arrays grow only after every track is read, so a bad number, or a key word without
        // its colon, leaves the whole clip out and tells one fault.
        try
        {
            var data = new ClipData(Text("name", ""), LayoutValues.Number(Text("length", "1")))
            {
                Loop = bool.Parse(Text("loop", "false")),
                When = Text("when", ""),
            };
            foreach (XElement key in element.Elements()) data.Tracks.Add(ReadTrack(key, node));
            // Kept for the late action below, because further clips may have been added by then.
            // Clips and Finish must stay equally long: Clip.Report finds the call by the index of
            // the clip.
            int index = clip.Clips.Length;
            clip.Clips = [.. clip.Clips, data];
            clip.Finish = [.. clip.Finish, null];
            if (element.Attribute("finish") is { } finish)
                _later.Add(() => { if (FindCall(node, finish) is { } call) clip.Finish[index] = call; });
        }
        catch (Exception e) when (e is FormatException or IndexOutOfRangeException) { Fault(element, e.Message); }
    }

    private ClipTrack ReadTrack(XElement key, Node node)
    {
        string path = key.Attribute("of")?.Value ?? "";
        var track = new ClipTrack(path);
        // An empty path means the clip's own node. Other nodes may be built after this element, so
        // the check has to wait.
        if (path != "") _later.Add(() => { if (node.Find(path) is null) Fault(key, $"there is no {path} below the clip"); });
        foreach (XAttribute attribute in key.Attributes())
        {
            string[] words = attribute.Value.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            switch (attribute.Name.LocalName)
            {
                case "of": break;
                case "x": track.X = Curve.Parse(words); break;
                case "y": track.Y = Curve.Parse(words); break;
                // Attributes apply in the order of the file, so a width after a scale replaces
                // only the width.
                case "scale": track.Width = track.Height = Curve.Parse(words); break;
                case "width": track.Width = Curve.Parse(words); break;
                case "height": track.Height = Curve.Parse(words); break;
                case "turn": track.Turn = Curve.Parse(words); break;
                case "alpha": track.Alpha = Curve.Parse(words); break;
                // The word "0.5:true" becomes the pair (0.5, true).
                case "active": track.Active = [.. words.Select(word => (Time(word), bool.Parse(word.Split(':')[1])))]; break;
                case "sprite":
                    track.Pictures =
                        [.. words.Select(word =>
                            (Time(word), (PictureFrame)LayoutValues.Read(typeof(PictureFrame), word.Split(':')[1])!))];
                    break;
                case var other: Fault(attribute, $"a clip can't change {other}"); break;
            }
        }
        return track;
    }

    private static float Time(string word) => LayoutValues.Number(word.Split(':')[0]);
}
