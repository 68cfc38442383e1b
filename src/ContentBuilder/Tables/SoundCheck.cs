/*
 * Holds the numbers of sounds in code and layouts against the rows of AudioEvent.tab, which
 * TableKind must have read before. Constants are found by reflection over the assembly of TableDB,
 * attributes by walking through the XML of the templates.
 */
using System.Reflection;
using System.Xml;
using System.Xml.Linq;
using ClientCore;

namespace ContentBuilder.Tables;

/// <summary>
/// Code and layouts ask for sounds by number: code by a constant whose name ends with "Sound" or
/// "Music". Each is to have its event.
/// </summary>
public sealed class SoundCheck(TableKind tables) : IKind
{
    private static readonly string[] Attributes = ["sound", "pressSound"];

    public string Name => "sound names";

    public void Build(Workshop workshop)
    {
        // After a fault the table may be missing or its ids out of order, and Has is a binary
        // search.
        if (workshop.Faults.Count > 0) return;
        TableSource events = tables.Tables["AudioEvent.tab"];
        // Members of enums are literals too, so they are checked if their names end so and their
        // values are int.
        foreach (FieldInfo name in typeof(TableDB).Assembly.GetTypes()
            .SelectMany(type => type.GetFields(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic)))
            if (name.IsLiteral && (name.Name.EndsWith("Sound") || name.Name.EndsWith("Music"))
                && name.GetRawConstantValue() is int number && !events.Has(number))
                events.Fault(1, $"{name.DeclaringType!.Name}.{name.Name} asks for event {number}");

        // A 0 passes without an event; text that is no number is a fault like an unknown number.
        foreach (string file in workshop.Files("templates", "*.xml"))
            foreach (XAttribute sound in XDocument.Load(file, LoadOptions.SetLineInfo).Descendants().Attributes())
                if (Attributes.Contains(sound.Name.LocalName) && sound.Value != "0"
                    && !(int.TryParse(sound.Value, out int number) && events.Has(number)))
                    workshop.Fault(file, ((IXmlLineInfo)sound).LineNumber, $"there is no sound {sound.Value}");
    }
}
