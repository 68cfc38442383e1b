namespace ClientCore;

/// <summary>The letters: those of friends, and parcels with whoever would like to be a friend.</summary>
public sealed class FriendInformationPanel : WPanel
{
    [Layout] public Node childParent = null!;
    [Layout] public Label[] txtToogle = [];
    [Layout] public Toggle[] toggle = [];

    private Pages pages = null!;
    private int current;
    private bool isOpen;

    /// <summary>A tab is switched on or off.</summary>
    public void Select(int tab, bool on)
    {
        if (!on) return;
        current = tab;
        GameStats.buttonClick(GameStatsButton.Friends_Messages_Friends + tab, "");
        // The chosen tab is of wood, the other of paper.
        TabCaptions.Choose(txtToogle, 1 - tab);
        ShowPage();
    }

    protected override void Init()
    {
        pages = new(this, childParent, FriendMain.FriendPath);
        base.Init();
    }

    /// <summary>Whoever looks for letters finds some: where friends have not written, the parcels come first.</summary>
    protected override void Fill()
    {
        if (!isOpen) current = RedDots.Count("lettersOfFriends") == 0 && RedDots.Count("parcels") > 0 ? 1 : 0;
        isOpen = true;
        if (toggle[current].On) ShowPage();
        else toggle[current].On = true;
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        isOpen = false;
    }

    private void ShowPage()
    {
        if (current == 0) pages.Show<FriendMailPanel>("FriendMailPanel");
        else pages.Show<FriendSystemMailPanel>("SystemMailPanel");
    }
}
