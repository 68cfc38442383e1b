using System.Runtime.CompilerServices;

namespace ClientCore;

/// <summary>The news: what a server has sent, else the letter of the month that the game brings along.</summary>
public static class News
{
    private static SystemTime Time => SystemTime.Singleton;
    private static string Month => Time.GetDateByFormat(Time.ServerTime, "MM");

    public static string Text =>
        Scene.Singleton.strAffiche is { Length: > 0 } sent ? sent : SettingText.Read($"news/{Month}.txt");

    /// <summary>A letter is read once, sent news every day.</summary>
    public static bool IsUnread()
    {
        long last = GameRecord.User.afficheLastTime;
        if (Scene.Singleton.strAffiche != "") return !Time.IsTheSameDay(last, Time.ServerTime);
        return Time.GetDateByFormat(last, "yyyyMM") != Time.GetDateByFormat(Time.ServerTime, "yyyyMM") && Text != "";
    }

    // Somebody who has just moved in has enough to look at.
    [ModuleInitializer]
    internal static void Add() =>
        VisitNotices.Add(40, () => HubDots.DaysPlayed > 0 && HubButtons.News.IsShown && IsUnread(),
            () => UIAffichePanel.Open(null));
}
