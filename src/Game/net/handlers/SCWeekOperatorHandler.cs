using vorlat.messages;

namespace ClientCore;

/// <summary>Keeps the progress in the weekly match, and counts the mails that it has brought.</summary>
public sealed class SCWeekOperatorHandler : MessageHandler<SCWeekOperatorResult>
{
    protected override bool Process(NetConnection pConnect, SCWeekOperatorResult message)
    {
        if (message.addedMailCount > 0)
        {
            Scene.Singleton.MailsData.Came += message.addedMailCount;
            UIManager.Singleton.OnDateChange(UIWindowType.UI_MAIN_TOP, true, [MAIN_UI_UPDATE_TYPE.MAIL]);
        }
        WeekMatch.Hear(message.weekData);
        return false;
    }
}
