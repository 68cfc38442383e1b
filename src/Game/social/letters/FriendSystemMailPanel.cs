using vorlat.messages;

namespace ClientCore;

/// <summary>Parcels and news, and whoever would like to be a friend.</summary>
public sealed class FriendSystemMailPanel : LettersPanel<FriendSystemMailElement>
{
    [Layout] public Button btnAllRecevice = null!, btnAllRead = null!, btnAllOk = null!;

    protected override List<E_MAIL_UI_SELECT_TYPE> Groups => [E_MAIL_UI_SELECT_TYPE.ADD_FRIEND, E_MAIL_UI_SELECT_TYPE.SYSTEM];

    private MailData[] Parcels => [.. Of(E_MAIL_TYPE.SYSTEM).Where(IsParcel)];
    private MailData[] Words => [.. Of(E_MAIL_TYPE.SYSTEM).Where(static letter => !IsParcel(letter))];

    /// <summary>
    /// The presents come with the answer, in one window. Letters that hold only words stay: they want to be read.
    /// </summary>
    public void ReceviceAll()
    {
        if (!SDK.IsOnline()) return;
        Letters.Open(Parcels);
        GameStats.buttonClick(GameStatsButton.Friends_Messages_System_OneKeyReceive, "");
    }

    public void ReadAll()
    {
        if (Words is { Length: > 0 } letters) FriendSystemMailItemPanel.Open(this, letters);
    }

    public void OkAll()
    {
        Answer(E_APPLY_OP_TYPE.AGREE, [.. Of(E_MAIL_TYPE.FRIEND_APPLY)]);
        GameStats.buttonClick(GameStatsButton.Friends_Messages_System_OneKeyAccept, "");
    }

    public void Answer(E_APPLY_OP_TYPE answer, params MailData[] applications)
    {
        if (!SDK.IsOnline()) return;
        Letters.Answer(answer, applications);
        Fill();
    }

    /// <summary>The letter would be lost, with what lies in it: the player is asked first.</summary>
    public void ThrowAway(MailData letter) => WMessageBox.Ask(MESSAGEBOX_TYPE.E_DEL_SYSTEM_MAIL, () =>
    {
        if (!SDK.IsOnline()) return;
        Letters.ThrowAway(letter);
        Fill();
    });

    protected override void Show(FriendSystemMailElement item, MailData row, int index) => item.Show(this, row);

    protected override void ShowAround(bool isEmpty)
    {
        base.ShowAround(isEmpty);
        btnAllRecevice.Enabled = Parcels.Length > 0;
        btnAllRead.Node.Active = !btnAllRecevice.Enabled && Words.Length > 1;
        btnAllRecevice.Node.Active = !btnAllRead.Node.Active;
        Switch(btnAllOk, E_MAIL_TYPE.FRIEND_APPLY);
    }

    private static bool IsParcel(MailData letter) => MailPresents.Preview(letter).Count > 0;
}
