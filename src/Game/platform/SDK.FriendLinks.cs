using vorlat.messages;

namespace ClientCore;

// A link that a friend has sent may open the game. The platform tells of it again and again; only another one counts.
public sealed partial class SDK
{
    private const float AfterArrival = 3;

    private enum LINK { Friend, Inviter }

    private readonly Dictionary<LINK, long> _followed = [];

    /// <summary>Asks whether the game was opened through the link of a friend.</summary>
    public void checkNeedAddFriend()
    {
        if (getEnabled) Platform.searchHandleUrl();
    }

    private void TakeLink(HandleUrlCallback link)
    {
        if (!IsSuccess(link.errornu) || !int.TryParse(link.friend_type, out int type)
            || !long.TryParse(link.uid, out long uid)) return;
        LINK kind = (LINK)type;
        if (uid == 0 || !Enum.IsDefined(kind) || _followed.GetValueOrDefault(kind) == uid) return;
        _followed[kind] = uid;
        if (kind == LINK.Inviter && User.level > FriendInvitationPanel.LastLevelToBind)
        {
            TellLater(TEXTINFO_TYPE.BIND_LEVEL_ERROR);
            return;
        }
        NetworkInterface.Singleton.GetConnection().SendMessage(kind == LINK.Friend
            ? new CSFriendApplyOperator { type = E_APPLY_OP_TYPE.ADD, applyUser = { new ApplyData { userId = uid } } }
            : new CSBindingDataOperator { type = E_BINDING_OPERATOR_TYPE.BIND_PLAYER, friendUserid = uid });
        TellLater(TEXTINFO_TYPE.SEND_REQUEST_SUCCESSED);
    }

    private static void TellLater(TEXTINFO_TYPE text) => Tween.Delay(World.Run, AfterArrival, () => PMessagePop.ShowWith(text));
}
