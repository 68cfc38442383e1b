using ClientCore;

namespace AudioEditor;

// Other programs write the tables while they are open here.
public sealed partial class ConfigManager
{
    /// <summary>The tables that have changed on both sides.</summary>
    public IEnumerable<string> Clashes => _all.Where(table => table.IsChanged && HasNews(table)).Select(table => table.File);

    /// <summary>Reads again what has changed outside alone. False when there is none.</summary>
    public bool TakeNews()
    {
        IAudioTable[] news = [.. _all.Where(table => HasNews(table) && !table.IsChanged)];
        foreach (var table in news)
        {
            int[] order = [.. table.List];
            table.Load(Project.Tables);
            table.Arrange(order);
        }
        return news.Length > 0;
    }

    private bool HasNews(IAudioTable table) => OutsideChange.In(FileOf(table), table.Known);
}
