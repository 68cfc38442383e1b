/*
 * Shows a letter with one of two faces, chosen by IsApplication: an applicant with portrait and
 * words, or an envelope with a title that opens for reading. Show has to come before the click
 * handlers, which use the panel and letter it stores. Answers and deletions go to
 * FriendSystemMailPanel, reading to FriendSystemMailItemPanel.
 */
using vorlat.messages;

namespace ClientCore;

/// <summary>A parcel or a letter to read, or somebody who would like to be a friend.</summary>
public sealed class FriendSystemMailElement : Component
{
    /// <summary>The two faces of the row.</summary>
    [Layout] public Node goSystem = null!, goFriend = null!;

    /// <summary>Lies on the envelope when there is something in it.</summary>
    [Layout] public Node present = null!;
    [Layout] public Label txtTitle = null!;
    [Layout] public Picture imgHead = null!;
    [Layout] public Label txtUserName = null!;
    [Layout] public Label txtLevel = null!;
    [Layout] public Label txtContentFriend = null!;

    private FriendSystemMailPanel _panel = null!;
    private MailData _mail = null!;

    private bool IsApplication => _mail.type == E_MAIL_TYPE.FRIEND_APPLY;

    public void Show(FriendSystemMailPanel panel, MailData mail)
    {
        (_panel, _mail) = (panel, mail);
        (goFriend.Active, goSystem.Active) = (IsApplication, !IsApplication);
        txtTitle.Text = FriendSystemMailItemPanel.TitleOf(mail);
        present.Active = MailPresents.Preview(mail).Count > 0;
        // What follows fills only goFriend, which is switched off for anything but an application.
        if (!IsApplication) return;
        UIAvatarManager.Singleton.ShowPerson(imgHead, mail.headId);
        txtUserName.Text = ToolsFunctions.GetUserName(mail.userName, mail.userId);
        txtLevel.Text = TDictionary.SGetString(TEXTINFO_TYPE.FRIEND_LEVEL, [mail.level]);
        txtContentFriend.Text = mail.content != "" ? mail.content : TDictionary.SGetString(TEXTINFO_TYPE.REQUEST_ADD_FRIEND);
    }

    public void OnOk() => _panel.Answer(E_APPLY_OP_TYPE.AGREE, _mail);
    public void OnSystemMailClick() => FriendSystemMailItemPanel.Open(_panel, _mail);

    public void OnDelete()
    {
        // Deleting an application means refusing it, without a question first; other letters go
        // through ThrowAway, which asks the player.
        if (IsApplication) _panel.Answer(E_APPLY_OP_TYPE.REFUSE, _mail);
        else _panel.ThrowAway(_mail);
    }
}
