using vorlat.messages;

namespace ClientCore;

/// <summary>Hands the friends window what it asked about invitations.</summary>
public sealed class SCFriendBindDataHandler : MessageHandler<SCBindingData>
{
    /// <summary>The panel of invitations asks again at once, so the connection stays.</summary>
    protected override bool Process(NetConnection pConnect, SCBindingData message)
    {
        E_FRIEND_DATE_CHANGE_TYPE code = message.type switch
        {
            E_BINDING_OPERATOR_TYPE.SAVE_BINDING_DATA => E_FRIEND_DATE_CHANGE_TYPE.INVITATION_SAVE,
            E_BINDING_OPERATOR_TYPE.BIND_PLAYER => E_FRIEND_DATE_CHANGE_TYPE.BINDING,
            _ => E_FRIEND_DATE_CHANGE_TYPE.INVITATION_OPEN,
        };
        // Whoever brought the player stands among his friends now, and no longer among those who could become some.
        Friend friends = Scene.Singleton.FriendsData;
        if (message is { type: E_BINDING_OPERATOR_TYPE.BIND_PLAYER, inviterData: not null })
            friends.LastRequiredFriendTime = friends.LastRequiredRecommondDataTime = 0;
        UIManager.Singleton.OnDateChange(UIWindowType.UI_FRIEND_MAIN, code, message);
        return true;
    }
}
