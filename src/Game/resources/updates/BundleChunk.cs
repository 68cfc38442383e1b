namespace ClientCore;

/// <summary>One file of a pack.</summary>
/// <param name="m_Key">Its path flattened into one name.</param>
/// <param name="m_Md5">The hash of its content.</param>
/// <param name="m_Data">Its packed content; an empty content means that the file has gone.</param>
/// <param name="m_Path">Its path, which the key does not tell where a name holds "_".</param>
public sealed record BundleChunk(string m_Key, string m_Md5, byte[] m_Data, string m_Path)
{
    private const int LongestPath = 200;

    /// <summary>
    /// Where the file belongs below the folder of this version; null when that is not among the data of the game.
    /// </summary>
    public string? Place
    {
        get
        {
            string[] steps = m_Path.ToLowerInvariant().Split('/');
            bool isSafe = m_Path.Length <= LongestPath && steps is ["assets", "streamingassets", _, ..]
                && Array.TrueForAll(steps, IsName);
            return isSafe && m_Key == PathUtils.GetPatchBundleKeyFromProjectPath(m_Path) ? string.Join('/', steps) : null;
        }
    }

    // Makers name their files as they like, in any language. A colon would name a drive.
    private static bool IsName(string step) =>
        step is not ("" or "." or "..") && !step.Any(letter => char.IsControl(letter) || letter is '\\' or ':');
}
