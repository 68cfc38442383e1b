using Host;

namespace HostTests;

/// <summary>Reads layouts from a folder of its own, with the components of the tests.</summary>
public abstract class LayoutTest : StageTest
{
    private readonly string _folder = Directory.CreateTempSubdirectory().FullName;

    /// <summary>What the reader had to say, with line numbers.</summary>
    protected List<string> Faults { get; } = [];

    protected LayoutTest()
    {
        LayoutReader.Learn(typeof(LayoutTest).Assembly);
        Template.Folder = _folder;
        Template.Forget();
    }

    public override void Dispose()
    {
        Directory.Delete(_folder, true);
        Template.Forget();
        base.Dispose();
    }

    /// <summary>Writes a layout, notes its faults and gives a running copy, if anything of it stands.</summary>
    protected Node? Read(string xml, bool thorough = false)
    {
        string file = Path.Combine(_folder, "Layout.xml");
        File.WriteAllText(file, xml);
        _ = new LayoutReader(file, (line, message) => Faults.Add($"{line}: {message}")) { Thorough = thorough }.Read();
        return Template.Find("Layout")?.Instantiate();
    }
}
