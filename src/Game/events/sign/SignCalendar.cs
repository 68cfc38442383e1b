using System.Runtime.CompilerServices;

namespace ClientCore;

/// <summary>
/// Thirty presents, one for each day on which the player drops in. A day without him is neither lost nor made up; after the
/// last present the calendar begins anew.
/// </summary>
public static class SignCalendar
{
    public const int Length = 30;

    private static UserSetting User => GameRecord.User;
    private static int Version => GameConfig.Singleton.SignID;

    /// <summary>Whether a present waits today. A clock that was set back makes no day come twice.</summary>
    public static bool IsDue => User.signTime < SystemTime.Singleton.CurrentDataInt;

    /// <summary>The days with their presents. Whoever is in the middle of the calendar before this one ends it first.</summary>
    public static IReadOnlyList<TableSign> Days =>
        User.signID < Version ? [.. TableDB.Singleton.SignOldTable.Rows] : [.. TableDB.Singleton.SignNewTable.Rows];

    [ModuleInitializer]
    internal static void Add() => RedDots.Add("sign", () => IsDue);

    /// <summary>
    /// Begins a full calendar anew on the day after its last present, and changes to a newer one where that is possible.
    /// </summary>
    public static void Renew()
    {
        bool isOver = User.signQuantity >= Length && IsDue;
        if (isOver) User.signQuantity = 0;
        bool endsOldOne = User.signQuantity > 0 && Version - User.signID < 2;
        if (User.signID < Version && !endsOldOne) User.signID = Version;
        else if (!isOver) return;
        GameRecord.Singleton.SaveUser(true);
    }

    /// <summary>Gives the present of today; false when there is none.</summary>
    /// <param name="icon">Where it flies from.</param>
    public static bool Sign(WPanel window, Node? icon)
    {
        Renew();
        if (!IsDue || Days.ElementAtOrDefault(User.signQuantity) is not { } day) return false;
        bool isSigned = Claim.Take(GIVE_AWARD_ORIGIN_TYPE.SIGN, day.m_SignItemID, () =>
        {
            User.signQuantity++;
            User.signTime = SystemTime.Singleton.CurrentDataInt;
        }, window, icon);
        if (isSigned)
            Task.Singleton.onTaskFinised(E_TASK_TYPE.NEW_PLAYER, E_TASK_CONDITIONS_TYPE.SIGN_IN_DAYS, 0,
                User.signQuantity, false);
        return isSigned;
    }
}
