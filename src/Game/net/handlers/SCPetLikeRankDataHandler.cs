using vorlat.messages;

namespace ClientCore;

/// <summary>Hands the ranking of homes to the yard.</summary>
public sealed class SCPetLikeRankDataHandler : MessageHandler<SCPetLikeRankData>
{
    protected override bool Process(NetConnection pConnect, SCPetLikeRankData message)
    {
        // The server's copy of the player is a little older than he is.
        if (message.rankData.Find(static home => home.id == GameRecord.User.userID) is { } own)
            (own.headId, own.petCount) = (GameRecord.User.headWithPetID, GameRecord.Pets.petDict.Count);
        UIManager.Singleton.OnDateChange(UIWindowType.UI_HOMELAND, true, [HOMELAND_UPDATE_TYPE.TOTAL_PET_RANK, message]);
        return false;
    }
}
