using vorlat.messages;

namespace ClientCore;

// A link that a friend has sent may open the game. Each is followed once in a run.
public sealed partial class SDK
{
    private const float AfterArrival = 3;

    private enum LINK { Friend, Inviter }

    private readonly HashSet<(int Type, long User)> followed = [];

    /// <summary>Asks whether the game was opened through the link of a friend.</summary>
    public void checkNeedAddFriend()
    {
        if (getEnabled) Platform.searchHandleUrl();
    }

    private void TakeLink(HandleUrlCallback link)
    {
        if (!IsSuccess(link.errornu) || !int.TryParse(link.friend_type, out int type)
            || !long.TryParse(link.uid, out long uid)) return;
        if (uid == 0 || !Enum.IsDefined((LINK)type) || !followed.Add((type, uid))) return;
        if ((LINK)type == LINK.Inviter && User.level > FriendInvitationPanel.LastLevelToBind)
        {
            TellLater(TEXTINFO_TYPE.BIND_LEVEL_ERROR);
            return;
        }
        NetworkInterface.Singleton.GetConnection().SendMessage((LINK)type == LINK.Friend
            ? new CSFriendApplyOperator { type = E_APPLY_OP_TYPE.ADD, applyUser = { new ApplyData { userId = uid } } }
            : new CSBindingDataOperator { type = E_BINDING_OPERATOR_TYPE.BIND_PLAYER, friendUserid = uid });
        TellLater(TEXTINFO_TYPE.SEND_REQUEST_SUCCESSED);
    }

    private static void TellLater(TEXTINFO_TYPE text) => Tween.Delay(World.Run, AfterArrival, () => PMessagePop.ShowWith(text));
}
