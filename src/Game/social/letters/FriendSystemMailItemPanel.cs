/*
 * Shows one letter with its presents, or several letters joined into one text. Open hands the
 * letters over and Fill lays them out; it reads the first one straight away, so callers must pass
 * at least one. The button gives the same array to Letters.Open and sends the window back.
 */
using vorlat.messages;

namespace ClientCore;

/// <summary>A letter that is being read, with what is in the parcel; or several that hold only words, one below the other.</summary>
public sealed class FriendSystemMailItemPanel : WWindow
{
    /// <summary>
    /// Delays both the presents popping in and their sound, so the two stay together.
    /// </summary>
    private const float UntilItIsOut = 0.42f;

    [Layout] public Node parcel = null!, words = null!;
    [Layout] public MonoListManager listManager = null!;
    [Layout] public Label txtTitle = null!;
    [Layout] public Label txtContent = null!;
    [Layout] public Label txtWords = null!;
    [Layout] public Label txtButton = null!;

    private MailData[] _letters = [];

    public static void Open(WPanelInterface? from, params MailData[] letters) => UIManager.Singleton.Open<FriendSystemMailItemPanel>(
        UIWindowType.UI_FRIEND_SYSTEM_MAIL_ITEM, from, window => window._letters = letters, hideFrom: false);

    public static void Sample() => Open(null, new MailData
    {
        type = E_MAIL_TYPE.SYSTEM,
        userName = "Pip",
        content = "Dear gardener,\nthe harvest was good, and you picked most of it. Here is your share!\nYours, Pip",
        activityItem = new() { itemID = { 6, 7, 100, 1 }, itemCount = { 2, 1, 5, 20 } },
    });

    /// <summary>Whose letter it is; the name is not torn apart where the line ends.</summary>
    public static string TitleOf(MailData mail) => TDictionary.SGetString(
        MailPresents.Preview(mail).Count > 0 ? TEXTINFO_TYPE.PARCEL_FROM : TEXTINFO_TYPE.LETTER_FROM,
        [mail.userName.Replace(' ', '\u00A0')]);

    /// <summary>The present comes with the server's answer; a letter without one is done.</summary>
    public void OnMailReceive()
    {
        // A press while the window is already hiding must not hand in the same letters again.
        if (Hiding || !SDK.IsOnline()) return;
        Letters.Open(_letters);
        ToBack();
    }

    protected override void Fill()
    {
        MailData mail = _letters[0];
        bool isOne = _letters.Length == 1;
        // Presents are looked up for a single letter only, so several are shown as plain words.
        // ReadAll in FriendSystemMailPanel keeps to this by passing only letters that hold none.
        OrderedDictionary<int, int> presents = isOne ? MailPresents.Preview(mail) : [];
        (parcel.Active, words.Active) = (presents.Count > 0, presents.Count == 0);
        txtTitle.Text = isOne ? TitleOf(mail) : TDictionary.SGetString(TEXTINFO_TYPE.LETTERS_MANY, [_letters.Length]);
        // Both labels get the text, because either parcel or words is the half that shows.
        txtContent.Text = txtWords.Text = isOne
            ? mail.content
            : string.Join("\n\n", _letters.Select(static letter => $"{letter.userName}:\n{letter.content}"));
        txtButton.Text = TDictionary.SGetString(presents.Count > 0 ? TEXTINFO_TYPE.RECEIVE : TEXTINFO_TYPE.LETTER_READ);
        listManager.Fill<AwardItem, KeyValuePair<int, int>>(presents,
            static (item, present) => item.SetContent(present.Key, present.Value));
        if (presents.Count == 0) return;
        // The children are gathered after the list has been filled, so that the new items are
        // among them.
        PopIn.Show(listManager.GetParent().Children.Where(static item => item.Active).ToArray(), delay: UntilItIsOut);
        Tween.Delay(Node, UntilItIsOut, static () => AudioMain.Singleton.eventInit(Sounds.Thing));
    }
}
