using vorlat.messages;

namespace ClientCore;

/// <summary>Tells the window of a gate who has been asked for help.</summary>
public sealed class SCRequestUnlockAlreadyFriendHandler : MessageHandler<SCRequestUnlockAlreadyFriend>
{
    protected override bool Process(NetConnection pConnect, SCRequestUnlockAlreadyFriend message)
    {
        UIManager.Singleton.OnDateChange(UIWindowType.UI_LEVEL_UNLOCK, message.userId);
        return false;
    }
}
