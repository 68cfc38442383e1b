namespace ClientCore;

/// <summary>Resource paths: what the loaders below share.</summary>
public static class RResource
{
    /// <summary>A folder and a name with one slash between them; without a folder, the name.</summary>
    public static string Fullname(string path, string name) =>
        path == "" ? name : path.EndsWith('/') ? path + name : $"{path}/{name}";

    /// <summary>False for the texts with which tables say "none".</summary>
    public static bool IsValid(string text) => text is not ("" or "0" or "-1");
}
