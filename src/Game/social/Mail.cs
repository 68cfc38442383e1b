using vorlat.messages;

namespace ClientCore;

/// <summary>The mail box, and how many mails wait in it: the server's counters hold until its list comes.</summary>
public sealed class Mail
{
    /// <summary>Letters that are done. A list that was on its way meanwhile may still name them.</summary>
    private readonly HashSet<int> _done = [];

    private List<MailData>? _mailDatas;
    private bool _hasServerData = true;
    private int _mailcount;

    /// <summary>The mails of the last list, which the panels shorten; none before the first one.</summary>
    public List<MailData>? MailDatas
    {
        get => _mailDatas;
        set => (_mailDatas, _hasServerData, Came) = (value?.FindAll(mail => !_done.Contains(mail.mailID)), false, 0);
    }

    /// <summary>The number on the red dot. Hearts that can't be taken or sent any more today don't count.</summary>
    public int mailCount
    {
        get
        {
            if (!_hasServerData && _mailDatas != null)
                return Came + _mailDatas.Count(mail => mail.type != E_MAIL_TYPE.UNLOCK_SEND && IsOpen(mail.type));
            int closed = (IsOpen(E_MAIL_TYPE.ENERGY_SEND) ? 0 : energySendCount)
                + (IsOpen(E_MAIL_TYPE.ENERGY_APPLY) ? 0 : energyApplyCount);
            return Came + Math.Max(0, _mailcount - closed);
        }
        set => (_mailcount, _hasServerData, Came) = (value, true, 0);
    }

    /// <summary>Letters that have come since the last list or count.</summary>
    public int Came { get; set; }

    public int energySendCount { get; set; }
    public int energyApplyCount { get; set; }

    /// <summary>Counts by the server's counters or by the list.</summary>
    public void SetCountUseServer(bool bUserServer) => _hasServerData = bUserServer;

    /// <summary>How many mails stand in a group; if wished without the hearts that are closed for today.</summary>
    public int GetMailCountByShowType(E_MAIL_UI_SELECT_TYPE type, bool showCount) =>
        GetMailDataByShowType([type]).Count(mail => !showCount || IsOpen(mail.type));

    /// <summary>The mails that some groups show.</summary>
    public List<MailData> GetMailDataByShowType(List<E_MAIL_UI_SELECT_TYPE> types) =>
        [.. from mail in _mailDatas ?? [] from type in types where Shows(type, mail.type) select mail];

    /// <summary>Takes a letter out of the box for good; false when that was done before.</summary>
    public bool Remove(MailData letter)
    {
        _mailDatas?.RemoveAll(mail => mail.mailID == letter.mailID);
        return _done.Add(letter.mailID);
    }

    /// <summary>The server has not heard what the player did with these: they are back in the box.</summary>
    public void PutBack(IEnumerable<MailData> letters) =>
        _mailDatas?.AddRange(letters.Where(letter => _done.Remove(letter.mailID)));

    /// <summary>
    /// Whether something can be done with such a letter today: a player takes and gives only so many hearts a day.
    /// </summary>
    public static bool IsOpen(E_MAIL_TYPE type) => type switch
    {
        E_MAIL_TYPE.ENERGY_SEND => Letters.LeftToTake > 0,
        E_MAIL_TYPE.ENERGY_APPLY => Hearts.LeftToGive > 0,
        _ => true,
    };

    private static bool Shows(E_MAIL_UI_SELECT_TYPE group, E_MAIL_TYPE mail) => group switch
    {
        E_MAIL_UI_SELECT_TYPE.ADD_FRIEND => mail == E_MAIL_TYPE.FRIEND_APPLY,
        E_MAIL_UI_SELECT_TYPE.GIVE_ME_ENERGY => mail is E_MAIL_TYPE.ENERGY_SEND or E_MAIL_TYPE.ENERGY_APPLY,
        E_MAIL_UI_SELECT_TYPE.UNLOCK => mail == E_MAIL_TYPE.UNLOCK_APPLY,
        E_MAIL_UI_SELECT_TYPE.SYSTEM => mail == E_MAIL_TYPE.SYSTEM,
        _ => false,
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
