using vorlat.messages;

namespace ClientCore;

/// <summary>Hands a ranking to the window that shows it.</summary>
public sealed class SCRankDataHandler : MessageHandler<SCRankData>
{
    public override bool IsFree => true;

    /// <summary>The weekly match has no level of its own.</summary>
    private const int WeeklyMatch = -1;

    protected override bool Process(NetConnection pConnect, SCRankData message)
    {
        if (message.level == WeeklyMatch)
        {
            UIManager.Singleton.OnDateChange("UIWeekMatch", message);
            return false;
        }
        UIManager.Singleton.OnDateChange("UIGamePrepare", E_RANK_TYPE.ALL, message);
        UIManager.Singleton.OnDateChange("UIGameOverWin", E_RANK_TYPE.ALL, message);
        return false;
    }
}
