using Protobuf;
using vorlat.messages;

namespace ClientCore;

/// <summary>A message as it has arrived.</summary>
public sealed record MessagePack(int m_eMsgId, Message m_Message);

/// <summary>The messages that travel as frames of their own, by their ids.</summary>
public sealed class MessageFactory : TSingleton<MessageFactory>
{
    private readonly Dictionary<int, Type> m_FactoryDic = [];
    private readonly Dictionary<Type, int> m_RevertFactoryDic = [];

    private MessageFactory()
    {
        _Register(1, typeof(CSLoginCheckAccount));
        _Register(1003, typeof(SCGameState));
        _Register(1004, typeof(CSSavePlayerData));
        _Register(1005, typeof(SCPlayerData));
        _Register(1006, typeof(CSFriendApplyOperator));
        _Register(1007, typeof(CSFriendOperator));
        _Register(1008, typeof(SCFriendsData));
        _Register(1009, typeof(SCFriendRemmondData));
        _Register(1010, typeof(SCFriendSearchData));
        _Register(1020, typeof(CSMailOperator));
        _Register(1021, typeof(SCMailData));
        _Register(1022, typeof(SCMailCount));
        _Register(1023, typeof(SCMailReceiveResult));
        _Register(1030, typeof(CSRankOperator));
        _Register(1031, typeof(SCRankData));
        _Register(1040, typeof(CSPlayerOperator));
        _Register(1041, typeof(SCPlayerOperator));
        _Register(1050, typeof(CSWeekGameOperator));
        _Register(1051, typeof(SCWeekOperatorResult));
        _Register(1060, typeof(CSBindAccount));
        _Register(1070, typeof(SCBindAccount));
        _Register(1080, typeof(CSExchange));
        _Register(1081, typeof(SCExchange));
        _Register(1090, typeof(CSAddRechargeRecord));
        _Register(1095, typeof(SCUserDenial));
        _Register(1096, typeof(CSSubmitSuggest));
        _Register(1100, typeof(CSRequestUnlockOperator));
        _Register(1101, typeof(SCRequestUnlockAlreadyFriend));
        _Register(1102, typeof(SCLevelData));
        _Register(1110, typeof(CSOtherPlayerPetOperator));
        _Register(1111, typeof(SCPetLikeRankData));
        _Register(1112, typeof(SCOtherPlayerPetData));
        _Register(1120, typeof(CSBindingDataOperator));
        _Register(1130, typeof(SCBindingData));
    }

    /// <summary>The id of exactly this type, or -1 when it does not travel alone.</summary>
    public int GetMessageIdByType(Type msgType) => m_RevertFactoryDic.GetValueOrDefault(msgType, -1);

    /// <summary>What a frame holds; none when nobody can understand it.</summary>
    public MessagePack? GetMessagePack(int msgId, byte[] data)
    {
        if (!m_FactoryDic.TryGetValue(msgId, out var type)) return null;
        try
        {
            return new(msgId, ProtoMarshal.Deserialize(type, data));
        }
        catch (Exception error) when (error is IOException or InvalidDataException)
        {
            ToolsFunctions.Log($"A {type.Name} cannot be read: {error.Message}");
            return null;
        }
    }

    private void _Register(int msgId, Type msgType)
    {
        m_FactoryDic.Add(msgId, msgType);
        m_RevertFactoryDic.Add(msgType, msgId);
    }
}
