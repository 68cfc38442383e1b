namespace Host;

// Copies for whoever wants back what he has given up.
public sealed partial class Store
{
    private const int KeptBackups = 5;

    /// <summary>
    /// Keeps a copy of the file as it stands, and of the copies before it only the newest few. False when there is no room
    /// for it.
    /// </summary>
    public bool BackUp()
    {
        Finish();
        return !File.Exists(_file) || Try("backed up", () =>
        {
            string copy = $"{_file}.backup-{Clock.UtcNow:yyyyMMddHHmmssfff}";
            Files.Replace(copy, File.ReadAllBytes(_file));
            string folder = Path.GetDirectoryName(_file)!, name = Path.GetFileName(_file);
            // What seems newer than this one is from a day when the clock was ahead.
            IEnumerable<string> copies = Directory.GetFiles(folder, name + ".backup-*")
                .OrderBy(other => string.CompareOrdinal(other, copy) <= 0).ThenBy(other => other, StringComparer.Ordinal);
            foreach (string old in copies.SkipLast(KeptBackups)) File.Delete(old);
        });
    }
}
