using vorlat.messages;

namespace ClientCore;

/// <summary>
/// Gives the presents that lie in letters. The server keeps a letter until it hears that its present was given.
/// </summary>
public static class MailPresents
{
    /// <summary>Opens the letters with these ids, each once, and takes them out of the box.</summary>
    public static void Give(List<int> mailID)
    {
        Mail box = Scene.Singleton.MailsData;
        MailData[] letters = [.. box.GetMailDataByShowType([E_MAIL_UI_SELECT_TYPE.SYSTEM])
            .Where(mail => mailID.Contains(mail.mailID) && box.Remove(mail))];
        MailData[] unpaid = [.. letters.Where(Letters.Sign)];
        Presents.Give(GIVE_AWARD_ORIGIN_TYPE.MAIL_SYSTEM_PANEL, unpaid.SelectMany(mail => In(mail, AwardUtils.GiveAward)));
        Letters.Send(E_MAIL_OPERATOR_TYPE.DEL, letters);
    }

    /// <summary>What a letter shows of its present: items and their counts; nothing where only words were written.</summary>
    public static OrderedDictionary<int, int> Preview(MailData mail) =>
        AwardUtils.GetAwardItemForShow(AwardUtils.MergeAward(In(mail, AwardUtils.GetProbablyItem)));

    // Things lie there as they are; an award is opened.
    private static IEnumerable<AwardData> In(MailData mail, Func<int, AwardData?> open)
    {
        if (mail.item is { mailItem.Count: > 0 } awards) return awards.mailItem.Select(open).OfType<AwardData>();
        return mail.activityItem is { } things ? [Presents.Of(things.itemID.Zip(things.itemCount))] : [];
    }
}
