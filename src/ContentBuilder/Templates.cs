/*
 * Copies the layouts to the output and then reads them there and then, so that their faults show
 * in the build. The styles go first, through ShareStyles; if they are bad, Build ends before a
 * layout is copied. Files.Shipped, Template.Folder and LayoutReader.Learn are static, so what they
 * set is shared by the whole process, and it is set before the first read.
 */
using System.Xml;
using System.Xml.Linq;
using Host;

namespace ContentBuilder;

/// <summary>Layouts are shipped as they are written; reading each of them once finds what is wrong with it.</summary>
public sealed class Templates : IKind
{
    public string Name => "templates";

    public void Build(Workshop workshop)
    {
        if (!ShareStyles(workshop)) return;
        Files.Shipped = workshop.Output;
        Template.Folder = Path.Combine(workshop.Output, "templates");
        LayoutReader.Learn(typeof(ClientCore.TableDB).Assembly);
        string[] files = workshop.Files("templates", "*.xml");
        // All are copied before the first is read, since Template.Folder is in the output: a look
        // there could else meet old files or none.
        foreach (string file in files) workshop.Write(Path.GetRelativePath(workshop.Source, file), File.ReadAllBytes(file));
        // ShareStyles has already checked styles.xml, so it is not read as a layout.
        foreach (string file in files)
            if (Path.GetFileName(file) != "styles.xml")
                new LayoutReader(file, (line, message) => workshop.Fault(file, line, message)) { Thorough = true }.Read();
    }

    /// <summary>Leaves the styles on which all layouts lean; false when they can't be read, and no layout can.</summary>
    internal static bool ShareStyles(Workshop workshop)
    {
        string file = Path.Combine(workshop.Source, "templates", "styles.xml");
        // Having no styles is no fault.
        if (!File.Exists(file)) return true;
        bool isGood = true;
        try
        {
            HashSet<string> known = [];
            foreach (XElement style in XDocument.Load(file, LoadOptions.SetLineInfo).Root!.Elements())
            {
                string name = $"\"{style.Attribute("name")?.Value}\"";
                // The key holds the name of the element too, so two kinds of element may each have
                // a style of one name.
                if (!known.Add($"{style.Name} {name}"))
                    Fault(((IXmlLineInfo)style).LineNumber, $"{style.Name} has two styles {name}");
                if (style.Attribute("style") is { } other && other.Value == style.Attribute("name")?.Value)
                    Fault(((IXmlLineInfo)style).LineNumber, $"the style {name} is based on itself");
            }
        }
        catch (XmlException fault) { Fault(fault.LineNumber, fault.Message); }
        if (isGood) workshop.Write(Path.GetRelativePath(workshop.Source, file), File.ReadAllBytes(file));
        return isGood;

        // Clears isGood but does not stop the loop, so one run can tell several faults and the
        // file is still not written.
        void Fault(int line, string message)
        {
            workshop.Fault(file, line, message);
            isGood = false;
        }
    }
}
