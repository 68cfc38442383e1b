using vorlat.messages;

namespace ClientCore;

/// <summary>A handful of people, all of them chosen at first, and something that happens to those who stay so.</summary>
public abstract class FriendChoicePanel : WWindow, DateDirtyInterface
{
    /// <summary>Those who show again whom the player can choose, when something did not get through.</summary>
    internal static readonly string[] Windows =
    [
        UIWindowType.UI_FRIEND_ALL_GIFT, UIWindowType.UI_FRIEND_ALL_GIVE_ME, UIWindowType.UI_FRIEND_QUICK_ADD_FRIEND,
        UIWindowType.UI_FRIEND_ADD_X9,
    ];

    /// <summary>Below it stand the places.</summary>
    [Layout] public Node goFriends = null!;
    [Layout] public Label txtSelectAll = null!;

    /// <summary>Deals anew, as long as there are more people than places.</summary>
    [Layout] public Button? others;

    private List<FriendSlot> _slots = [];

    /// <summary>Everybody who could be chosen.</summary>
    protected abstract List<ApplyData> People { get; }

    /// <summary>Chance gives the places away, unless there are more places than people.</summary>
    protected virtual bool IsDealt => true;

    /// <summary>How many may be chosen at once.</summary>
    protected virtual int Most => _slots.Count;

    /// <summary>What is said to whoever has chosen nobody.</summary>
    protected virtual TEXTINFO_TYPE NobodyChosen => TEXTINFO_TYPE.NO_CHECK_FRIEND;

    /// <summary>Somebody can be chosen; a server that is slow or gone has named nobody.</summary>
    public bool HasPeople => Shown.Any();

    private IEnumerable<FriendSlot> Shown => _slots.Where(static slot => slot.Node.Active);
    private int Chosen => Shown.Count(static slot => slot.IsChosen);
    private bool AreAllChosen => Chosen == Math.Min(Shown.Count(), Most);

    /// <summary>Deals others.</summary>
    public void RefreshButtonClicked() => Fill();

    public void ChooseAllorNone()
    {
        if (Pointer.TakeTap()) Choose(!AreAllChosen);
    }

    public void SendRequest()
    {
        // A double click would also reach the next ones, whom nobody has chosen.
        if (!Pointer.TakeTap()) return;
        TutorialMain.EndStep(LessonSteps.AskFriends);
        List<ApplyData> chosen = [.. Shown.Where(static slot => slot.IsChosen).Select(static slot => slot.Person)];
        if (chosen.Count == 0) PMessagePop.ShowWith(NobodyChosen);
        else if (SDK.IsOnline())
        {
            Send(chosen);
            Fill();
        }
    }

    /// <summary>Turns a choice round; false when no more may be chosen.</summary>
    public bool Toggle(FriendSlot slot)
    {
        if (!slot.IsChosen && Chosen >= Most)
        {
            PMessagePop.ShowWith(TEXTINFO_TYPE.TODAY_CAN_SEND_STAMINA, Most);
            return false;
        }
        slot.IsChosen = !slot.IsChosen;
        ShowCaption();
        return true;
    }

    /// <summary>There are others to choose from.</summary>
    public virtual void OnDateChange(object[] os)
    {
        if (os.Length == 0) Fill();
        else Faults.Unheard(this, os);
    }

    protected abstract void Send(List<ApplyData> chosen);

    protected override void Init()
    {
        _slots = goFriends.GetAll<FriendSlot>();
        base.Init();
    }

    protected override void Fill()
    {
        List<ApplyData> people = People;
        int[]? dealt = IsDealt ? ToolsFunctions.GetNoRepeatRandom(0, people.Count - 1, _slots.Count) : null;
        Show(dealt == null ? people : [.. dealt.Select(index => people[index])]);
        Choose(true);
        others?.Enabled = people.Count > _slots.Count;
    }

    /// <summary>Gives the places to these, as far as they go; nobody is chosen.</summary>
    protected void Show(List<ApplyData> people)
    {
        for (int i = 0; i < _slots.Count; i++)
        {
            if (i < people.Count) _slots[i].Show(this, people[i]);
            else _slots[i].Node.Active = false;
        }
    }

    /// <summary>A friend as he stands here.</summary>
    internal static ApplyData Card(SCOtherPlayerData friend) =>
        new() { userId = friend.userId, userName = friend.userName, headID = friend.headId, level = friend.currentLevel };

    // Whom the player has chosen himself stays so when the others are added.
    private void Choose(bool all)
    {
        int left = Most - Chosen;
        foreach (FriendSlot slot in Shown) slot.IsChosen = all && (slot.IsChosen || left-- > 0);
        ShowCaption();
    }

    private void ShowCaption() =>
        txtSelectAll.Text = TDictionary.SGetString(AreAllChosen ? TEXTINFO_TYPE.CANCEL_ALL : TEXTINFO_TYPE.SELECT_ALL);
}
