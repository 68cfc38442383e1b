using vorlat.messages;

namespace ClientCore;

/// <summary>The mail box, and how many mails wait in it: the server's counters hold until its list comes.</summary>
public sealed class Mail
{
    /// <summary>Letters that are done. A list that was on its way meanwhile may still name them.</summary>
    private readonly HashSet<int> done = [];
    private List<MailData>? mailDatas;
    private bool bServerData = true;
    private int mailcount;

    /// <summary>The mails of the last list, which the panels shorten; none before the first one.</summary>
    public List<MailData>? MailDatas
    {
        get => mailDatas;
        set => (mailDatas, bServerData) = (value?.FindAll(mail => !done.Contains(mail.mailID)), false);
    }

    /// <summary>The number on the red dot. Hearts that can't be taken or sent any more today don't count.</summary>
    public int mailCount
    {
        get
        {
            if (!bServerData && mailDatas != null) return mailDatas.Count(mail => mail.type != E_MAIL_TYPE.UNLOCK_SEND && IsOpen(mail.type));
            int closed = (IsOpen(E_MAIL_TYPE.ENERGY_SEND) ? 0 : energySendCount) + (IsOpen(E_MAIL_TYPE.ENERGY_APPLY) ? 0 : energyApplyCount);
            return Math.Max(0, mailcount - closed);
        }
        set => (mailcount, bServerData) = (value, true);
    }

    public int energySendCount { get; set; }
    public int energyApplyCount { get; set; }

    /// <summary>Counts by the server's counters or by the list.</summary>
    public void SetCountUseServer(bool bUserServer) => bServerData = bUserServer;

    /// <summary>How many mails stand in a group; if wished without the hearts that are closed for today.</summary>
    public int GetMailCountByShowType(E_MAIL_UI_SELECT_TYPE type, bool showCount) =>
        GetMailDataByShowType([type]).Count(mail => !showCount || IsOpen(mail.type));

    /// <summary>The mails that some groups show.</summary>
    public List<MailData> GetMailDataByShowType(List<E_MAIL_UI_SELECT_TYPE> types) =>
        [.. from mail in mailDatas ?? [] from type in types where Shows(type, mail.type) select mail];

    /// <summary>The mails of one group as its panel handles them: of the hearts only the requests, of the gates also the answers.</summary>
    public List<MailData> GetMailDataByShowType(E_MAIL_UI_SELECT_TYPE type) =>
    [
        .. (mailDatas ?? []).Where(mail => type switch
        {
            E_MAIL_UI_SELECT_TYPE.GIVE_ME_ENERGY => mail.type == E_MAIL_TYPE.ENERGY_APPLY,
            E_MAIL_UI_SELECT_TYPE.UNLOCK => mail.type is E_MAIL_TYPE.UNLOCK_APPLY or E_MAIL_TYPE.UNLOCK_SEND,
            _ => Shows(type, mail.type),
        }),
    ];

    /// <summary>Takes a letter out of the box for good; false when that was done before.</summary>
    public bool Remove(MailData letter)
    {
        mailDatas?.RemoveAll(mail => mail.mailID == letter.mailID);
        return done.Add(letter.mailID);
    }

    /// <summary>Takes the first mails of a kind out of a list.</summary>
    public void removeMailDataByMailType(List<MailData> listMailData, E_MAIL_TYPE type, int num) =>
        listMailData.RemoveAll(mail => mail.type == type && num-- > 0);

    /// <summary>Which kinds of friends' mail are there, and how many hearts.</summary>
    public void getMailHasAllMailType(out bool hasEnergySend, out bool hasEnergyApply, out bool hasUnlock, out int energySendCount)
    {
        energySendCount = Count(E_MAIL_TYPE.ENERGY_SEND);
        hasEnergySend = energySendCount > 0;
        hasEnergyApply = Count(E_MAIL_TYPE.ENERGY_APPLY) > 0;
        hasUnlock = Count(E_MAIL_TYPE.UNLOCK_APPLY) > 0;
    }

    private int Count(E_MAIL_TYPE type) => mailDatas?.Count(mail => mail.type == type) ?? 0;

    private static bool Shows(E_MAIL_UI_SELECT_TYPE group, E_MAIL_TYPE mail) => group switch
    {
        E_MAIL_UI_SELECT_TYPE.ADD_FRIEND => mail == E_MAIL_TYPE.FRIEND_APPLY,
        E_MAIL_UI_SELECT_TYPE.GIVE_ME_ENERGY => mail is E_MAIL_TYPE.ENERGY_SEND or E_MAIL_TYPE.ENERGY_APPLY,
        E_MAIL_UI_SELECT_TYPE.UNLOCK => mail == E_MAIL_TYPE.UNLOCK_APPLY,
        E_MAIL_UI_SELECT_TYPE.SYSTEM => mail == E_MAIL_TYPE.SYSTEM,
        _ => false,
    };

    /// <summary>Whether something can be done with such a letter today: a player takes and gives only so many hearts a day.</summary>
    public static bool IsOpen(E_MAIL_TYPE type) => type switch
    {
        E_MAIL_TYPE.ENERGY_SEND => Letters.LeftToTake > 0,
        E_MAIL_TYPE.ENERGY_APPLY => Hearts.LeftToGive > 0,
        _ => true,
    };
}

/// <summary>The groups of mails that have a tab.</summary>
public enum E_MAIL_UI_SELECT_TYPE
{
    ADD_FRIEND,
    GIVE_ME_ENERGY,
    UNLOCK,
    SYSTEM,
    COUNT,
}
