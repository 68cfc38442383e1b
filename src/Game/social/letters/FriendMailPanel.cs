/*
 * Lists friends' letters and answers them, either one by one from a row or a whole kind at once
 * from three buttons. Both ways meet in Answer, which does nothing offline, leaves the work to
 * Letters according to type and then refills the list. Of supplies the letters of a kind, newest
 * first, and that order decides who is served when the day's hearts run short.
 */
using vorlat.messages;

namespace ClientCore;

/// <summary>What friends have written: hearts to take, hearts to give, gates to push.</summary>
public sealed class FriendMailPanel : LettersPanel<FriendMailElement>
{
    [Layout] public Button btnAllRecevice = null!, btnAllOk = null!, btnAllHelp = null!;

    protected override List<E_MAIL_UI_SELECT_TYPE> Groups => [E_MAIL_UI_SELECT_TYPE.GIVE_ME_ENERGY, E_MAIL_UI_SELECT_TYPE.UNLOCK];

    public void ReceviceAll()
    {
        // The message box may be answered later, so this array fixes which letters the question
        // was about.
        MailData[] hearts = [.. Of(E_MAIL_TYPE.ENERGY_SEND)];
        // With 5 left to take, 5 letters are answered at once, while 6 bring up the box first.
        if (hearts.Length <= Letters.LeftToTake) Answer(E_MAIL_TYPE.ENERGY_SEND, btnAllRecevice.Node, hearts);
        else WMessageBox.ShowWith(MESSAGEBOX_TYPE.MAIL_RECIEVE_NOTICE,
            (_, _) => Answer(E_MAIL_TYPE.ENERGY_SEND, btnAllRecevice.Node, hearts));
    }

    /// <summary>Who gets no heart today is told so.</summary>
    public void OkAll()
    {
        if (!SDK.IsOnline()) return;
        MailData[] requests = [.. Of(E_MAIL_TYPE.ENERGY_APPLY)];
        // Read once, before any letter is handled, so that both halves split at the same place.
        // With 10 requests and 3 hearts left, the newest 3 are answered and the older 7 thrown
        // away; with 2 requests and 3 left, Math.Min keeps the range inside the array.
        int left = Hearts.LeftToGive;
        Letters.ThrowAway(requests.Skip(left));
        Answer(E_MAIL_TYPE.ENERGY_APPLY, btnAllOk.Node, requests[..Math.Min(left, requests.Length)]);
    }

    public void HelpAll() => Answer(E_MAIL_TYPE.UNLOCK_APPLY, btnAllHelp.Node, [.. Of(E_MAIL_TYPE.UNLOCK_APPLY)]);

    /// <summary>Does what letters of a kind ask for.</summary>
    /// <param name="button">What the player has pressed; hearts rise there.</param>
    public void Answer(E_MAIL_TYPE type, Node button, params MailData[] letters)
    {
        if (!SDK.IsOnline()) return;
        switch (type)
        {
            case E_MAIL_TYPE.ENERGY_SEND:
                (int hearts, int bottles) = Letters.Take(letters);
                if (hearts + bottles > 0) Say(TEXTINFO_TYPE.TODAY_RECIEVE_NUM, Letters.LeftToTake);
                // After the words: they rise in front of them.
                if (hearts > 0) Rise(hearts, button);
                if (bottles > 0) GetAwardUtil.showGetItem(this, [(int)Item_Type.SMALL_STAMINA_ITEM], [bottles], button);
                break;
            case E_MAIL_TYPE.ENERGY_APPLY:
                // The number left is read inside the callback, so it is the one that holds when
                // the words appear. The panel may be gone by then, which is why Say looks at
                // Node.Alive.
                Letters.Give(letters, () => Say(TEXTINFO_TYPE.TODAY_OK_NUM, Hearts.LeftToGive));
                break;
            case E_MAIL_TYPE.UNLOCK_APPLY:
                Letters.Help(letters);
                break;
        }
        Fill();
    }

    public void ThrowAway(MailData letter)
    {
        if (!SDK.IsOnline()) return;
        Letters.ThrowAway(letter);
        Fill();
    }

    protected override void Show(FriendMailElement item, MailData row, int index) => item.Show(this, row);

    protected override void ShowAround(bool isEmpty)
    {
        base.ShowAround(isEmpty);
        Switch(btnAllRecevice, E_MAIL_TYPE.ENERGY_SEND);
        Switch(btnAllOk, E_MAIL_TYPE.ENERGY_APPLY);
        Switch(btnAllHelp, E_MAIL_TYPE.UNLOCK_APPLY);
    }

    // Above the three buttons: neither they nor the words of a letter are covered.
    private void Say(TEXTINFO_TYPE text, int left)
    {
        if (Node.Alive) TMessagePop.Singleton?.Show(TDictionary.SGetString(text, [left]), btnAllOk.Node.ToWorld(new(0, 92, 0)));
    }

    private void Rise(int hearts, Node from)
    {
        // Without the prefab only the show is lost, as Letters.Take has already run.
        if (RPrefab.Instantiate(FriendMain.FriendPath, "Heart", Node) is not { } heart) return;
        UICameraEffect.BringToFront(heart);
        heart.Position = from.Position;
        UIBase.setText(heart, $"x{hearts}", "Text");
        AudioMain.Singleton.eventInit(Sounds.Heart);
        // The climb is measured from where the heart stands now, so its position has to be set
        // first. Each call makes a heart of its own, which is destroyed at the top.
        Tween.MoveLocalY(heart, heart.LocalPosition.Y + 150, 1).Then(heart.Destroy);
    }
}
