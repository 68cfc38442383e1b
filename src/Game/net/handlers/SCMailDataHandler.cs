/*
 * Replaces the stored mails with what Letters.WithoutTaken leaves of the reply, then notifies the
 * friends window.
 */
using vorlat.messages;

namespace ClientCore;

/// <summary>Keeps the mail box.</summary>
public sealed class SCMailDataHandler : MessageHandler<SCMailData>
{
    protected override bool Process(NetConnection pConnect, SCMailData message)
    {
        Scene.Singleton.MailsData.MailDatas = Letters.WithoutTaken(message.mailData);
        // No mails travel with this call, so they are stored first.
        UIManager.Singleton.OnDateChange(UIWindowType.UI_FRIEND_MAIN, true, [E_FRIEND_DATE_CHANGE_TYPE.COMMON]);
        return false;
    }
}
