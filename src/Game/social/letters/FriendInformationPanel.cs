namespace ClientCore;

/// <summary>The letters: those of friends, and parcels with whoever would like to be a friend.</summary>
public sealed class FriendInformationPanel : WPanel
{
    [Layout] public Node childParent = null!;
    [Layout] public Label[] txtToogle = [];
    [Layout] public Toggle[] toggle = [];

    private Pages _pages = null!;
    private int _current;
    private bool _isOpen;

    /// <summary>A tab is switched on or off.</summary>
    public void Select(int tab, bool on)
    {
        if (!on) return;
        _current = tab;
        GameStats.buttonClick(GameStatsButton.Friends_Messages_Friends + tab, "");
        // The chosen tab is of wood, the other of paper.
        TabCaptions.Choose(txtToogle, 1 - tab);
        ShowPage();
    }

    protected override void Init()
    {
        _pages = new(this, childParent, FriendMain.FriendPath);
        base.Init();
    }

    /// <summary>Whoever looks for letters finds some: where friends have not written, the parcels come first.</summary>
    protected override void Fill()
    {
        if (!_isOpen) _current = RedDots.Count("lettersOfFriends") == 0 && RedDots.Count("parcels") > 0 ? 1 : 0;
        _isOpen = true;
        if (toggle[_current].On) ShowPage();
        else toggle[_current].On = true;
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        _isOpen = false;
    }

    private void ShowPage()
    {
        if (_current == 0) _pages.Show<FriendMailPanel>("FriendMailPanel");
        else _pages.Show<FriendSystemMailPanel>("SystemMailPanel");
    }
}
