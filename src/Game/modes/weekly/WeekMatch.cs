using System.Runtime.CompilerServices;
using vorlat.messages;

namespace ClientCore;

/// <summary>The race of this week: which match runs, what a play takes, and that nothing of what it brings is lost.</summary>
public static class WeekMatch
{
    /// <summary>A match has just been played: the map shows where it has led.</summary>
    public static bool IsBack { get; private set; }

    /// <summary>Shows what the chest of the last week held. It was given while the player was still on his way to the map.</summary>
    private static Action? _unseen;

    /// <summary>The day on which the server was asked for the match of this week.</summary>
    private static int _askedOn;

    /// <summary>The tries of which the player knows: only more of them call him again.</summary>
    private static int _seen;

    static WeekMatch() => Singletons.OnReset(Forget);

    private static WeekSetting Week => GameRecord.Weeks;

    public static int Kind => (int)Week.type;

    public static int Tries => Week.weekMatchTempTime;

    /// <summary>What all plays of a week have to bring for the chest, and what it holds.</summary>
    public static TableWeekMatch Chest => TableDB.Singleton.WeekMatchTable.Rows.First(row => row.m_Type == Kind);

    public static bool IsChestReady => Week.weekMatchCollectNum >= Chest.m_Target && !Week.IsChestOpened;

    /// <summary>The second at which the next match comes.</summary>
    public static int End => SystemTime.Singleton.NextWeek;

    [ModuleInitializer]
    internal static void Add()
    {
        VisitNotices.Add(0, () => IsBack || _unseen is not null, () =>
        {
            Action show = _unseen ?? (() => UIWeekMatch.Open(null));
            (IsBack, _unseen) = (false, null);
            show();
        });
        RedDots.Add("week", () => (Tries > _seen ? Tries : 0) + (IsChestReady ? 1 : 0));
    }

    /// <summary>Another player begins: nothing is known of his race yet.</summary>
    public static void Forget() => (IsBack, _unseen, _askedOn, _seen) = (false, null, 0, 0);

    /// <summary>The player looks at the race.</summary>
    public static void Look() => _seen = Tries;

    /// <summary>The map learns which match runs, once a day and in a new account.</summary>
    public static void Learn()
    {
        int today = SystemTime.Singleton.CurrentDataInt;
        if ((_askedOn == today && Week.Week > 0) || !ToolsFunctions.IsConnectNet()) return;
        _askedOn = today;
        Report();
    }

    /// <summary>Takes a try and begins a match; false when none is left.</summary>
    public static bool Begin()
    {
        int level = GridManager.Instance().getWeeklyLevel(Kind);
        if (Tries < 1 || LevelManager.Singleton.GetLevel(level).IsStandIn) return false;
        TryCost.Begin();
        Week.weekMatchTempTime--;
        TryCost.Add(() => Week.weekMatchTempTime++);
        IsBack = true;
        Task.Singleton.onTaskFinised(E_TASK_TYPE.NEW_PLAYER, E_TASK_CONDITIONS_TYPE.WEEKLY_JOINED, 0, 1, true);
        Scene.Singleton.EnterLevel(level);
        return true;
    }

    /// <summary>Keeps what the running match has brought so far. Whoever tries a level in the editor gets nothing.</summary>
    public static void Keep(int score)
    {
        if (Scene.Singleton.MapInstead == null) Week.weekMatchTempCollectNum = score;
    }

    /// <summary>
    /// Hands in what the server does not know yet, and asks how the week stands. The answer reaches <see cref="UIWeekMatch"/>.
    /// </summary>
    /// <param name="heard">Hears whether it came.</param>
    public static void Report(Action<bool>? heard = null)
    {
        Week.Finish();
        // He hears the sum and its week: what was lost on the way counts with the next report, and nothing counts twice.
        NetworkInterface.Singleton.GetConnection().SendMessage(Week.IsReported
            ? new CSWeekGameOperator { weekType = E_WEEKGAME_TYPE.NEWYEAR }
            : new CSWeekGameOperator
            {
                type = E_WEEKGAME_OPERATOR_TYPE.UPDATE_WEEKGAME,
                addCount = Week.weekMatchCollectNum,
                lastCollectTime = Week.Week,
                weekType = Week.type,
            }, heard);
    }

    /// <summary>
    /// The server tells how the week stands. A chest that was full when its week ended is brought after the player.
    /// </summary>
    public static void Hear(WeekData? data)
    {
        if (data is not null && data.lastWeekAwardTime != Week.Week && IsChestReady
            && AwardUtils.GiveAward(Chest.m_AwardID) is { } award)
        {
            Week.OpenChest();
            Presents.Give(GIVE_AWARD_ORIGIN_TYPE.EVENT_EVERY_WEEK, show =>
            {
                if (Presents.CanShow) show();
                else _unseen = show;
            }, award);
        }
        Week.SetWeekData(data);
    }

    /// <summary>Fills a bar with what the week has brought.</summary>
    public static void Show(Picture bar, Label count, Picture chest, int collected, float empty, float full)
    {
        bar.Node.Active = collected > 0;
        bar.Rect.Size = bar.Rect.Size with { X = empty + Math.Min(1, (float)collected / Chest.m_Target) * (full - empty) };
        count.Text = $"{collected} / {Chest.m_Target}";
        chest.Frame = ChestPicture.Of(ChestPicture.Golden, collected >= Chest.m_Target, Week.IsChestOpened);
    }
}
