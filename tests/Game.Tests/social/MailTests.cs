/*
 * Checks the number on the mail button and the choice of mails for each tab. Before a mail list is
 * there the number comes from the counts that were set, afterwards from the list itself. Hearts
 * are left out once the day's limit is reached.
 */
using vorlat.messages;
using static vorlat.messages.E_MAIL_TYPE;

namespace GameTests;

public class MailTests : WindowStage
{
    private readonly Mail _mail = new();

    private static List<MailData> Mails(params E_MAIL_TYPE[] types) =>
        [.. types.Select((type, i) => new MailData { mailID = i, type = type })];

    /// <summary>
    /// Puts today's count at the limit from the table, so no further heart can be taken until the
    /// day changes.
    /// </summary>
    private static void TakeAllOfToday() => GameRecord.User.rewardTimes = TableDB.Singleton.GameCofnigTable[1].m_MaxGiveMeStamina;

    [Fact]
    public void The_red_dot_leaves_out_hearts_that_can_be_taken_tomorrow()
    {
        (_mail.mailCount, _mail.energySendCount) = (5, 2);
        Assert.Equal(5, _mail.mailCount);
        TakeAllOfToday();
        // 5 mails less the 2 hearts; a mail that comes in later adds one to that.
        Assert.Equal(3, _mail.mailCount);
        _mail.Came++;
        Assert.Equal(4, _mail.mailCount);

        _mail.MailDatas = Mails(ENERGY_SEND, ENERGY_SEND, ENERGY_APPLY, SYSTEM, UNLOCK_SEND);
        // The list replaces the earlier counts. The same five mails give 2 now and 4 on the next
        // day, when the two hearts count again.
        Assert.Equal(2, _mail.mailCount);
        Assert.Equal(1, _mail.GetMailCountByShowType(E_MAIL_UI_SELECT_TYPE.GIVE_ME_ENERGY, true));
        Assert.Equal(3, _mail.GetMailCountByShowType(E_MAIL_UI_SELECT_TYPE.GIVE_ME_ENERGY, false));
        Clock.Date = Clock.Date!.Value.AddDays(1);
        Assert.Equal(4, _mail.mailCount);
    }

    [Fact]
    public void A_tab_shows_its_groups()
    {
        Assert.Empty(_mail.GetMailDataByShowType([E_MAIL_UI_SELECT_TYPE.SYSTEM]));
        _mail.MailDatas = Mails(SYSTEM, ENERGY_SEND, ENERGY_APPLY, UNLOCK_SEND, UNLOCK_APPLY, FRIEND_APPLY);
        // The ids are positions in the list above, and the result keeps that order although
        // ADD_FRIEND is asked for first.
        Assert.Equal([1, 2, 5],
            Ids(_mail.GetMailDataByShowType([E_MAIL_UI_SELECT_TYPE.ADD_FRIEND, E_MAIL_UI_SELECT_TYPE.GIVE_ME_ENERGY])));
        Assert.Equal([4], Ids(_mail.GetMailDataByShowType([E_MAIL_UI_SELECT_TYPE.UNLOCK])));
    }

    private static IEnumerable<int> Ids(List<MailData> mails) => mails.Select(mail => mail.mailID);
}
