using vorlat.messages;

namespace ClientCore;

/// <summary>Keeps how many mails wait.</summary>
public sealed class SCMailCountHandler : MessageHandler<SCMailCount>
{
    public override bool IsFree => true;

    /// <summary>Takes the counters in; the answer to a login brings them, too.</summary>
    public static void ProcessMailCount(SCMailCount data)
    {
        Mail mails = Scene.Singleton.MailsData;
        mails.mailCount = data.mailCount;
        mails.energySendCount = data.energySendCount;
        mails.energyApplyCount = data.energyApplyCount;
        UIManager.Singleton.OnDateChange(UIWindowType.UI_MAIN_TOP, MAIN_UI_UPDATE_TYPE.MAIL);
    }

    protected override bool Process(NetConnection pConnect, SCMailCount message)
    {
        ProcessMailCount(message);
        return false;
    }
}
