using vorlat.messages;

namespace ClientCore;

/// <summary>The server has forgotten the player, as the debug panel asked: so does the game.</summary>
public sealed class SCPlayerOperatorHandler : MessageHandler<SCPlayerOperator>
{
    protected override bool Process(NetConnection pConnect, SCPlayerOperator message)
    {
        // Nothing is cleared unasked.
        bool isAsked = pConnect.Answered is CSPlayerOperator { type: E_PLAYER_OPERATOR_TYPE.CLEARRECORD };
        if (isAsked && message.type == E_PLAYER_OPERATOR_TYPE.CLEARRECORD) BeginGame.StartOver();
        return false;
    }
}
