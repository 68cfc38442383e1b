/*
 * Puts a notice among the visit notices that is due from level 10 while taskToAchievement is 0.
 * Open picks the two map buttons for the window, and Tell pays 50 diamonds and sets the flag,
 * which ends the notice.
 */
using System.Runtime.CompilerServices;

namespace ClientCore;

/// <summary>The lion tells, once, how far the player has come and where the deeds are, and brings diamonds.</summary>
public sealed class UITaskToAchievementPanel : LionNews
{
    private const int Place = 15, Level = 10, Diamonds = 50;

    /// <summary>Where the diamonds come from.</summary>
    [Layout] public Node m_position = null!;

    private static GameMainTop? Map => UIManager.Singleton.GetWindow<GameMainTop>(UIWindowType.UI_MAIN_TOP, true);

    protected override (string Before, string After) Pictures => ("icon_clipboard", "levelselect_top_achi");
    protected override TEXTINFO_TYPE[] Words => [TEXTINFO_TYPE.TASK_TO_ACHIEVEMENT1, TEXTINFO_TYPE.TASK_TO_ACHIEVEMENT2];

    [ModuleInitializer]
    internal static void Add() =>
        VisitNotices.Add(Place, () => GameRecord.User.taskToAchievement == 0 && GameRecord.User.level >= Level, Open);

    /// <summary>
    /// From is the tasks button while that is active, otherwise the event button; without a map
    /// window both ends are null.
    /// </summary>
    public static void Open() =>
        UIManager.Singleton.Open<UITaskToAchievementPanel>(UIWindowType.UI_TASK_TO_ACHIEVEMENT, null,
            window => (window.From, window.To) =
                (Map?.m_BtnGuideTask is { Active: true } tasks ? tasks : Map?.m_BtnEvent, Map?.m_BtnEasyLevel));

    public static void Sample()
    {
        GameRecord.User.taskToAchievement = 0;
        Open();
    }

    protected override void Tell()
    {
        // A second call pays nothing.
        if (GameRecord.User.taskToAchievement != 0) return;
        // Flag and diamonds both change before the one save, so neither is stored without the
        // other.
        GameRecord.User.taskToAchievement = 1;
        GameRecord.User.diamond += Diamonds;
        GameRecord.Singleton.SaveUser(true);
        GetAwardUtil.showGetDiamond(this, Diamonds, m_position);
    }
}
