using vorlat.messages;

namespace ClientCore;

/// <summary>Hands a ranking to the window that shows it.</summary>
public sealed class SCRankDataHandler : MessageHandler<SCRankData>
{
    public override bool IsFree => true;

    protected override bool Process(NetConnection pConnect, SCRankData message)
    {
        // The server's copy of the player is a little older than he is.
        if (message.rankData.Find(static entry => entry.id == GameRecord.User.userID) is { } own)
            own.headid = GameRecord.User.headWithPetID;
        if (message.level == SCRankData.WeeklyMatch)
        {
            UIManager.Singleton.OnDateChange(UIWindowType.UI_WEEK_MATCH, message);
            return false;
        }
        UIManager.Singleton.OnDateChange(UIWindowType.UI_GAME_PREPARE, E_RANK_TYPE.ALL, message);
        UIManager.Singleton.OnDateChange(UIWindowType.UI_GAMEOVER_WIN, E_RANK_TYPE.ALL, message);
        return false;
    }
}
