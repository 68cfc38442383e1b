using Host;

namespace ContentBuilder;

/// <summary>Layouts are shipped as they are written; reading each of them once finds what is wrong with it.</summary>
public sealed class Templates : IKind
{
    public string Name => "templates";

    public void Build(Workshop workshop)
    {
        Files.Shipped = workshop.Output;
        Template.Folder = Path.Combine(workshop.Output, "templates");
        LayoutReader.Learn(typeof(ClientCore.TableDB).Assembly);
        string[] files = workshop.Files("templates", "*.xml");
        foreach (string file in files) workshop.Write(Path.GetRelativePath(workshop.Source, file), File.ReadAllBytes(file));
        foreach (string file in files)
            if (Path.GetFileName(file) != "styles.xml")
                new LayoutReader(file, (line, message) => workshop.Fault(file, line, message)) { Thorough = true }.Read();
    }
}
