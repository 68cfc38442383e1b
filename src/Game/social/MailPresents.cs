using vorlat.messages;

namespace ClientCore;

/// <summary>Gives the presents that lie in letters. The server keeps a letter until it hears that its present was given.</summary>
public static class MailPresents
{
    /// <summary>Opens the letters with these ids, each once, and takes them out of the box.</summary>
    public static void Give(List<int> mailID)
    {
        List<MailData> box = Scene.Singleton.MailsData.MailDatas ?? [];
        List<MailData> letters = box.FindAll(mail => mail.type == E_MAIL_TYPE.SYSTEM && mailID.Contains(mail.mailID));
        if (letters.Count == 0) return;
        List<MailData> unpaid = letters.FindAll(mail => Receipts.Sign($"letter {mail.mailID} {mail.sendTime}"));
        Presents.Give(GIVE_AWARD_ORIGIN_TYPE.MAIL_SYSTEM_PANEL, unpaid.SelectMany(In));
        box.RemoveAll(letters.Contains);

        var done = new CSMailOperator { type = E_MAIL_OPERATOR_TYPE.DEL };
        done.mailID.AddRange(letters.Select(mail => mail.mailID));
        NetworkInterface.Singleton.GetConnection().SendMessage(done);
    }

    // Awards are rolled now; things lie there as they are.
    private static IEnumerable<AwardData> In(MailData mail)
    {
        if (mail.item is { mailItem.Count: > 0 } awards) return awards.mailItem.Select(AwardUtils.GiveAward).OfType<AwardData>();
        return mail.activityItem is { } things ? [Presents.Of(things.itemID.Zip(things.itemCount))] : [];
    }
}
