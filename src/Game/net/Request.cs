using vorlat.messages;

namespace ClientCore;

/// <summary>A request on its way: it waits for its reply, or only until it is sent when none will come.</summary>
public sealed record Request(Message Message, byte[] Frame, Action<bool>? Done = null)
{
    /// <summary>The reply that ends the waiting; none for what the server only takes note of.</summary>
    public Type? Reply { get; } = ReplyTo(Message);

    public static Type? ReplyTo(Message request) => request switch
    {
        CSLoginCheckAccount => typeof(SCPlayerData),
        CSFriendOperator { type: E_FRIEND_OP_TYPE.ASK } => typeof(SCFriendsData),
        CSFriendOperator { type: E_FRIEND_OP_TYPE.RECOMMEND or E_FRIEND_OP_TYPE.X9RECOMMEND } => typeof(SCFriendRemmondData),
        CSFriendOperator { type: E_FRIEND_OP_TYPE.SEARCH } => typeof(SCFriendSearchData),
        CSMailOperator { type: E_MAIL_OPERATOR_TYPE.ASK } => typeof(SCMailData),
        CSMailOperator { type: E_MAIL_OPERATOR_TYPE.RECEIVE } => typeof(SCMailReceiveResult),
        CSRankOperator { type: E_RANK_OPERATOR_TYPE.ASK } => typeof(SCRankData),
        CSPlayerOperator => typeof(SCPlayerOperator),
        CSWeekGameOperator => typeof(SCWeekOperatorResult),
        CSBindAccount => typeof(SCBindAccount),
        CSExchange => typeof(SCExchange),
        CSRequestUnlockOperator { type: E_UNLOCK_OPERATOR_TYPE.ASK_DATA } => typeof(SCRequestUnlockAlreadyFriend),
        CSRequestUnlockOperator { type: E_UNLOCK_OPERATOR_TYPE.ASK_LEVEL } => typeof(SCLevelData),
        CSOtherPlayerPetOperator { type: E_OTHER_PLAYER_PET_OPERATOR_TYPE.ASK_RANK } => typeof(SCPetLikeRankData),
        CSOtherPlayerPetOperator { type: E_OTHER_PLAYER_PET_OPERATOR_TYPE.ASK_USER_DATA } => typeof(SCOtherPlayerPetData),
        CSBindingDataOperator => typeof(SCBindingData),
        _ => null,
    };

    /// <summary>
    /// A state of the server, or a refusal, answers whatever was asked. A ranking answers for its level alone: the race of the
    /// week brings one unasked.
    /// </summary>
    public bool IsAnsweredBy(Message reply) => reply is SCGameState or SCUserDenial || Reply == reply.GetType()
        && ((Message, reply) is not (CSRankOperator asked, SCRankData ranking) || asked.level == ranking.level);
}
