using vorlat.messages;

namespace ClientCore;

/// <summary>Gives the presents of the letters that the server hands over, whichever window is open.</summary>
public sealed class SCMailReceiveResultHandler : MessageHandler<SCMailReceiveResult>
{
    protected override bool Process(NetConnection pConnect, SCMailReceiveResult message)
    {
        if (message.result)
        {
            MailPresents.Give(message.mailID);
            UIManager.Singleton.OnDateChange(UIWindowType.UI_FRIEND_MAIN, true, [E_FRIEND_DATE_CHANGE_TYPE.RECEIVE, message]);
        }
        else PMessagePop.ShowWith(TEXTINFO_TYPE.RECEIVE_FAILED);
        return false;
    }
}
