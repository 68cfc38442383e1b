/*
 * Shows one friend's letter as a row. The type of the letter picks the button's picture, outline
 * and caption, and Mail.IsOpen decides whether the button can be pressed now. Show has to run
 * before either click handler, since both hand the letter it stored to the panel it stored. The
 * answer itself is worked out in FriendMailPanel.
 */
using vorlat.messages;

namespace ClientCore;

/// <summary>A friend's letter, and a button that does what it asks for.</summary>
public sealed class FriendMailElement : Component
{
    [Layout] public Picture imgButton = null!;
    [Layout] public Button btnSpecial = null!;
    [Layout] public Picture imgHead = null!;
    [Layout] public Label txtUserName = null!;
    [Layout] public Label txtLevel = null!;
    [Layout] public Label txtContent = null!;
    [Layout] public Label txtButton = null!;

    private FriendMailPanel _panel = null!;
    private MailData _mail = null!;

    public void Show(FriendMailPanel panel, MailData mail)
    {
        (_panel, _mail) = (panel, mail);
        UIAvatarManager.Singleton.ShowPerson(imgHead, mail.headId);
        txtUserName.Text = ToolsFunctions.GetUserName(mail.userName, mail.userId);
        txtLevel.Text = TDictionary.SGetString(TEXTINFO_TYPE.FRIEND_LEVEL, [mail.level]);
        (string sprite, Color edge, TEXTINFO_TYPE label, TEXTINFO_TYPE later) = mail.type switch
        {
            E_MAIL_TYPE.ENERGY_SEND => ("btn_g_90", Edge.Green, TEXTINFO_TYPE.RECEIVE, TEXTINFO_TYPE.TOMORROW_RECIEVE),
            E_MAIL_TYPE.ENERGY_APPLY => ("btn_o_90", Edge.Orange, TEXTINFO_TYPE.FRIEND_OK, TEXTINFO_TYPE.TOMORROW_OK),
            E_MAIL_TYPE.UNLOCK_APPLY => ("btn_b_90", Edge.Blue, TEXTINFO_TYPE.FRIEND_HELP, default),
            _ => default,
        };
        // Only the default arm leaves the sprite null, so a letter of another type is logged and
        // ends here, with portrait, name and level set and the words and button untouched.
        if (sprite is null)
        {
            ToolsFunctions.LogError("Mail type is mistake");
            return;
        }
        txtContent.Text = mail.content != "" ? mail.content : Words(mail);
        btnSpecial.Enabled = Mail.IsOpen(mail.type);
        imgButton.Frame = RTexture.LoadSprite(sprite);
        imgButton.Grey = !btnSpecial.Enabled;
        // A closed ENERGY_SEND reads TOMORROW_RECIEVE on grey instead of RECEIVE on green.
        txtButton.Text = TDictionary.SGetString(btnSpecial.Enabled ? label : later);
        txtButton.Outline = txtButton.Shadow = btnSpecial.Enabled ? edge : Edge.Grey;
    }

    /// <summary>
    /// One letter takes the same path as a whole batch: Answer receives it as an array of one.
    /// </summary>
    public void OnOk() => _panel.Answer(_mail.type, btnSpecial.Node, _mail);
    public void OnCancel() => _panel.ThrowAway(_mail);

    // For a letter that brings no words of its own.
    private static string Words(MailData mail) => mail.type switch
    {
        E_MAIL_TYPE.ENERGY_SEND => TDictionary.SGetString(TEXTINFO_TYPE.GET_STAMINA),
        E_MAIL_TYPE.ENERGY_APPLY => TDictionary.SGetString(TEXTINFO_TYPE.GIVE_ME_STAMINA),
        _ => TDictionary.SGetString(TEXTINFO_TYPE.HELP_ME_UNLOCK, [mail.unlocalLevel]),
    };
}
