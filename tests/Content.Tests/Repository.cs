namespace ContentTests;

/// <summary>Where the tests find the workshop's sources and what was built from them.</summary>
public static class Repository
{
    public static string Root { get; } = Find();

    public static string Content => Path.Combine(Root, "content");

    public static string Data => Path.Combine(Root, "build", "data");

    private static string Find()
    {
        string? folder = AppContext.BaseDirectory;
        while (folder != null && !File.Exists(Path.Combine(folder, "Pipgrove.slnx"))) folder = Path.GetDirectoryName(folder);
        return folder ?? throw new DirectoryNotFoundException("These tests need the repository round them.");
    }
}
