/*
 * Ties message ids to message types in both directions, with two dictionaries that the private
 * constructor fills through _Register. On the way out NetGSConnection asks for the id of a message
 * before it is encoded; on the way in Decoder hands over the id and body of a frame and gets back
 * a MessagePack, which MessageDispatch later passes to a handler.
 */
using Protobuf;
using vorlat.messages;
using static vorlat.messages.MessageType;

namespace ClientCore;

/// <summary>A message as it has arrived.</summary>
public sealed record MessagePack(int m_eMsgId, Message m_Message);

/// <summary>The messages that travel as frames of their own, by their ids.</summary>
public sealed class MessageFactory : TSingleton<MessageFactory>
{
    /// <summary>
    /// Keyed by plain int, because Decoder reads the id as a four-byte number that may match no
    /// MessageType at all.
    /// </summary>
    private readonly Dictionary<int, Type> _factoryDic = [];
    private readonly Dictionary<Type, int> _revertFactoryDic = [];

    /// <summary>
    /// A message needs its line here to travel. Without one, SendMessage drops a request without
    /// calling its done, and a frame with that id comes back as null. A reply also needs a
    /// MessageHandler, or MessageDispatch passes over it.
    /// </summary>
    private MessageFactory()
    {
        _Register(MSGTYPE_CSLOGIN_CHECKACCOUNT, typeof(CSLoginCheckAccount));
        _Register(MSGTYPE_SCGAME_STATE, typeof(SCGameState));
        _Register(MSGTYPE_CS_SAVEPALYER, typeof(CSSavePlayerData));
        _Register(MSGTYPE_SC_SAVEPLAYER, typeof(SCPlayerData));
        _Register(MSGTYPE_CS_FRIENDAPPLY_OPERATOR, typeof(CSFriendApplyOperator));
        _Register(MSGTYPE_CS_FRIEND_OPERATOR, typeof(CSFriendOperator));
        _Register(MSGTYPE_SC_FRIENDS_DATA, typeof(SCFriendsData));
        _Register(MSGTYPE_SC_FRIENDS_RECOMMOND_DATA, typeof(SCFriendRemmondData));
        _Register(MSGTYPE_SC_FRIENDS_SEARCH_DATA, typeof(SCFriendSearchData));
        _Register(MSGTYPE_CS_MAIL_OPERATOR, typeof(CSMailOperator));
        _Register(MSGTYPE_SC_MAIL_DATA, typeof(SCMailData));
        _Register(MSGTYPE_SC_MAIL_COUNT, typeof(SCMailCount));
        _Register(MSGTYPE_SC_MAIL_RECEIVE_RESULT, typeof(SCMailReceiveResult));
        _Register(MSGTYPE_CS_RANK_OPERATOR, typeof(CSRankOperator));
        _Register(MSGTYPE_SC_RANK_DATA, typeof(SCRankData));
        _Register(MSGTYPE_CS_PLAYER_OPERATOR, typeof(CSPlayerOperator));
        _Register(MSGTYPE_SC_PLAYER_OPERATOR, typeof(SCPlayerOperator));
        _Register(MSGTYPE_CS_WEEKGAME_OPERATOR, typeof(CSWeekGameOperator));
        _Register(MSGTYPE_SC_WEEKGAME_OPERATOR, typeof(SCWeekOperatorResult));
        _Register(MSGTYPE_CS_BIND_ACCOUNT, typeof(CSBindAccount));
        _Register(MSGTYPE_SC_BIND_ACCOUNT, typeof(SCBindAccount));
        _Register(MSGTYPE_CS_EXCHANGE_CODE, typeof(CSExchange));
        _Register(MSGTYPE_SC_EXCHANGE_CODE, typeof(SCExchange));
        _Register(MSGTYPE_CS_RECHARGE_RECORD, typeof(CSAddRechargeRecord));
        _Register(MSGTYPE_SC_USER_DENIAL, typeof(SCUserDenial));
        _Register(MSGTYPE_CS_SUBMIT_SUGGEST, typeof(CSSubmitSuggest));
        _Register(MSGTYPE_CS_REQ_UNLOCK_OPERATOR, typeof(CSRequestUnlockOperator));
        _Register(MSGTYPE_SC_REQ_UNLOCK_ALREADY, typeof(SCRequestUnlockAlreadyFriend));
        _Register(MSGTYPE_SC_LEVEL_DATA, typeof(SCLevelData));
        _Register(MSGTYPE_CS_OTHER_PLAYER_PET_OPERATOR, typeof(CSOtherPlayerPetOperator));
        _Register(MSGTYPE_SC_PET_LIKE_RANK_DATA, typeof(SCPetLikeRankData));
        _Register(MSGTYPE_SC_OTHER_PLAYER_PET_DATA, typeof(SCOtherPlayerPetData));
        _Register(MSGTYPE_CS_BINDING_DATA_OPERATOR, typeof(CSBindingDataOperator));
        _Register(MSGTYPE_SC_BINDING_DATA, typeof(SCBindingData));
    }

    /// <summary>The id of exactly this type, or -1 when it does not travel alone.</summary>
    public int GetMessageIdByType(Type msgType) => _revertFactoryDic.GetValueOrDefault(msgType, -1);

    /// <summary>What a frame holds; none when nobody can understand it.</summary>
    public MessagePack? GetMessagePack(int msgId, byte[] data)
    {
        // An unknown id and an unreadable body both give null. Decoder passes that null on if the
        // frame was a read of its own; otherwise it stops decoding there until the next read.
        if (!_factoryDic.TryGetValue(msgId, out var type)) return null;
        try
        {
            // Only the two kinds of error named in the catch become null; another exception leaves
            // through Decoder to whoever serves the connection.
            return new(msgId, ProtoMarshal.Deserialize(type, data));
        }
        catch (Exception error) when (error is IOException or InvalidDataException)
        {
            ToolsFunctions.Log($"A {type.Name} cannot be read: {error.Message}");
            return null;
        }
    }

    private void _Register(MessageType msgId, Type msgType)
    {
        // Add throws on a key that is already there, so each id has one type and each type one id.
        // Registering either twice makes the constructor fail instead of quietly replacing the
        // first entry.
        _factoryDic.Add((int)msgId, msgType);
        _revertFactoryDic.Add(msgType, (int)msgId);
    }
}
