namespace ClientCore;

/// <summary>
/// No shuffle brings a move any more: the player hears why the level ends, and that the try has cost nothing.
/// </summary>
public static class StuckLevel
{
    public static void Tell(Level level)
    {
        var attempt = new LevelStart(level.getIntLevelName(), level.levelname, GamePrepare.IsBattle(level));
        WMessageBox.ShowWith(MESSAGEBOX_TYPE.E_LEVEL_STUCK, (button, _) =>
        {
            if (button == MSG_BOTTON_TYPE.CONFIRM && attempt.Retry()) Scene.Singleton.EnterLevel(level.getIntLevelName());
            else Scene.Singleton.EnterMapOf(level);
        });
    }
}
