namespace ClientCore;

/// <summary>Other programs write the files that an editor has open, too: whoever saves asks here first.</summary>
public static class OutsideChange
{
    /// <summary>
    /// Whether a file holds another text than the one that was last read from it or written to it. A missing file has nothing
    /// that could get lost.
    /// </summary>
    public static bool In(string file, string known) => File.Exists(file) && EditorFileUtils.ReadFile(file) != known;
}
