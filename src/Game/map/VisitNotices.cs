using System.Reflection;

namespace ClientCore;

/// <summary>
/// What a visit to the map may show by itself. Each public field is one notice; the part of the game that it belongs to
/// declares it, in a file of its own beside its window.
/// </summary>
public static partial class VisitNotices
{
    // Read on first use, when the fields of all files are there.
    private static VisitNotice[] All => field ??=
    [
        .. typeof(VisitNotices).GetFields(BindingFlags.Static | BindingFlags.Public)
            .Select(notice => (VisitNotice)notice.GetValue(null)!)
            .OrderBy(notice => notice.Place),
    ];

    /// <summary>Opens the first that is due; false when none is.</summary>
    public static bool ShowOne() => ShowOne(All);

    public static bool ShowOne(IEnumerable<VisitNotice> notices)
    {
        if (notices.FirstOrDefault(notice => notice.IsDue()) is not { } due) return false;
        due.Open();
        return true;
    }
}
