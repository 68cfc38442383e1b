using vorlat.messages;

namespace ClientCore;

/// <summary>A list of letters of some kinds, with buttons that answer all of a kind at once.</summary>
public abstract class LettersPanel<TItem> : RowsPanel<TItem, MailData> where TItem : Component
{
    [Layout] public Node goHaveMail = null!;
    [Layout] public Node goNoneMail = null!;

    protected abstract List<E_MAIL_UI_SELECT_TYPE> Groups { get; }

    protected override List<MailData> Rows =>
        [.. Scene.Singleton.MailsData.GetMailDataByShowType(Groups).OrderByDescending(mail => mail.sendTime)];

    protected IEnumerable<MailData> Of(E_MAIL_TYPE type) => Rows.Where(mail => mail.type == type);

    /// <summary>A button for all letters of a kind is off while there are none, or the day has had enough of them.</summary>
    protected void Switch(Button button, E_MAIL_TYPE type) => button.Enabled = Mail.IsOpen(type) && Of(type).Any();

    protected override long IdOf(MailData row) => row.mailID;

    protected override void ShowAround(bool isEmpty) =>
        (goHaveMail.Active, goNoneMail.Active) = (!isEmpty, isEmpty && Scene.Singleton.MailsData.MailDatas != null);
}
