namespace ClientCore;

// What the player has to know when something is wrong with the game's files.
public sealed partial class ClientApp
{
    private bool _isHeld, _hasWaited, _saveFails, _toldSaveFails;

    /// <summary>Says why the start cannot go on; the step is taken again when the player has answered.</summary>
    private void Hold(MESSAGEBOX_TYPE reason, params object[] values)
    {
        if (WMessageBox.Singleton is not { } box)
        {
            // Not even this can be shown; the log has the reason.
            Application.Quit();
            return;
        }
        _isHeld = true;
        Pointer.Unlock(this);
        Node? backdrop = UIManager.Singleton.GetWindowActive(UIWindowType.UI_BEGIN_GAME)
            ? null
            : RPrefab.Instantiate(RPrefab.kPreFabUIPath, UIWindowType.UI_SPLASH_IMAGE, WindowRoot.current?.Node);
        WMessageBox.ShowWith(reason, (_, _) => box.onHideFinished.Add(() =>
        {
            backdrop?.Destroy();
            _isHeld = false;
        }), values);
    }

    // Only one copy of the game may play with a record. What another one has installed until now counts for this one, too.
    private bool ClaimRecord()
    {
        if (!PlayerPrefsSystem.Singleton.Claim())
        {
            _hasWaited = true;
            Hold(MESSAGEBOX_TYPE.E_ALREADY_OPEN);
            return false;
        }
        if (_hasWaited)
        {
            Installation.Begin();
            RBundleManager.ReadAnew();
            GameRecord.Singleton.ReadSystem();
            InitBeforeDownload();
        }
        return true;
    }

    private static void TellOfDamage()
    {
        Store.Condition whole = PlayerPrefsSystem.Singleton.Found, parts = GameRecord.Singleton.Found;
        if (whole == Store.Condition.Lost) WMessageBox.ShowWith(MESSAGEBOX_TYPE.E_RECORD_LOST, Files.Persistent);
        else if (parts == Store.Condition.Lost) WMessageBox.ShowWith(MESSAGEBOX_TYPE.E_PAGE_LOST, Files.Persistent);
        else if (whole == Store.Condition.Older || parts == Store.Condition.Older)
            WMessageBox.ShowWith(MESSAGEBOX_TYPE.E_RECORD_MENDED);
    }

    /// <summary>Says that nothing can be kept, and what would help.</summary>
    public static void TellSaveFails() => WMessageBox.ShowWith(
        Files.Permits(Files.Persistent) ? MESSAGEBOX_TYPE.E_SAVE_FAILED : MESSAGEBOX_TYPE.E_SAVE_FORBIDDEN, Files.Persistent);

    // Once when it begins and once when it has passed; the store tries on by itself. What plays by itself comes to its end first:
    // nobody could answer meanwhile, and what it opens would cover the question.
    private void WatchSaving()
    {
        if (_saveFails != PlayerPrefsSystem.Singleton.IsFailing)
        {
            _saveFails = !_saveFails;
            // A new player's account hangs on it.
            if (!_saveFails) _ = Device.Id;
        }
        if (_toldSaveFails == _saveFails || !Pointer.On || Scene.IsLoading()) return;
        _toldSaveFails = _saveFails;
        if (_saveFails)
        {
            TellSaveFails();
            // Whoever taps just then meant what was there before: it is said only once.
            Pointer.Lock(this, Hurry.FirstLook);
        }
        else PMessagePop.ShowWith(TEXTINFO_TYPE.SAVED_AGAIN);
    }
}
