using vorlat.messages;

namespace ClientCore;

/// <summary>Hands the ranking of homes to the yard.</summary>
public sealed class SCPetLikeRankDataHandler : MessageHandler<SCPetLikeRankData>
{
    protected override bool Process(NetConnection pConnect, SCPetLikeRankData message)
    {
        UIManager.Singleton.OnDateChange(UIWindowType.UI_HOMELAND, true, [HOMELAND_UPDATE_TYPE.TOTAL_PET_RANK, message]);
        return false;
    }
}
