using Host;

namespace ContentBuilder;

/// <summary>Layouts are shipped as they are written; reading each of them once finds what is wrong with it.</summary>
public sealed class Templates : IKind
{
    public string Name => "templates";

    public void Build(Workshop workshop)
    {
        Files.Shipped = workshop.Output;
        Template.Folder = Path.Combine(workshop.Source, "templates");
        LayoutReader.Learn(typeof(ClientCore.TableDB).Assembly);
        foreach (string file in workshop.Files("templates", "*.xml"))
        {
            workshop.Write(Path.GetRelativePath(workshop.Source, file), File.ReadAllBytes(file));
            if (Path.GetFileName(file) != "styles.xml")
                new LayoutReader(file, (line, message) => workshop.Fault(file, line, message)).Read();
        }
    }
}
