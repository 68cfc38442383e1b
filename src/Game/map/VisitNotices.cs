namespace ClientCore;

/// <summary>
/// What a visit to the map may show by itself. Each feature adds its own, in its own folder, by a method with
/// [ModuleInitializer].
/// </summary>
public static class VisitNotices
{
    private static readonly List<VisitNotice> Notices = [];

    public static void Add(int place, Func<bool> isDue, Action open) => Notices.Add(new(place, isDue, open));

    /// <summary>Opens the first that is due; false when none is.</summary>
    public static bool ShowOne() => ShowOne(Notices);

    public static bool ShowOne(IEnumerable<VisitNotice> notices)
    {
        if (notices.OrderBy(notice => notice.Place).FirstOrDefault(notice => notice.IsDue()) is not { } due) return false;
        due.Open();
        return true;
    }
}
