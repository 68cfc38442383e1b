namespace ClientCore;

// What happens when the game goes to the background, comes back, or ends.
public sealed partial class ClientApp
{
    // In updates.
    private const int LongestFeast = 90 * 60;

    private static void OnApplicationPause(bool paused)
    {
        if (paused) OnApplicationPauseToBackground();
        else OnApplicationPauseToForeground();
    }

    private static void OnApplicationPauseToBackground() => ToolsFunctions.Guard(() =>
    {
        if (GameRecord.System.IsNotifyOn())
        {
            SDK.Singleton.makeStaminaNotification();
            SDK.Singleton.makeStaminaNotificationLunchDinner();
        }
        Stamina.Singleton.staminaOnApplicationPauseToBackground();
        TimerManager.Singleton.timerOnApplicationPauseToBackground();
        SaveRecord();
        var scene = Scene.Singleton;
        if (scene.SceneType == SCENE_TYPE.GAME && scene.IsLoadingEnd()) Clock.Scale = 0;
    });

    private static void OnApplicationPauseToForeground() => ToolsFunctions.Guard(() =>
    {
        Clock.Scale = 1;
        if (TableDB.Singleton.GameCofnigTable.ContainsRow(1)) Stamina.Singleton.staminaOnApplicationPauseToForeground();
        TimerManager.Singleton.timerOnApplicationPauseToForeground();
        SaveRecord();
        if (Scene.Singleton.SceneType == SCENE_TYPE.HALL) SDK.Singleton.checkNeedAddFriend();
        SDK.Singleton.cancelAllNotification();
    });

    // The last copy of the record still has to reach the server. Without a record nobody is woken there.
    private static bool IsSending() => GameRecord.Singleton.IsInited && NetworkInterface.Singleton.GetConnection().IsBusy;

    private static void OnApplicationQuit()
    {
        ToolsFunctions.Log("ClientApp::OnDestroy(): begin");
        ToolsFunctions.Guard(EndLevel);
        GameStats.onGameEnd();
        // What the last frame has given goes with what it has ticked off: a chest that has just opened would be lost.
        if (GameRecord.Singleton.IsInited) GameRecord.Singleton.TickSaveRecord();
        PlayerPrefsSystem.Singleton.Save();
        ToolsFunctions.Log("ClientApp::OnDestroy(): over");
    }

    // Whoever closes the game while a level celebrates its end has won it: the feast goes on, unseen, until the result is
    // written. That takes a second at most; whoever kills the game before has what the level noted.
    private static void EndLevel()
    {
        if (!GameRecord.Singleton.IsInited || GameWindow.Current is not { IsOver: false } level) return;
        if (!IsWon())
        {
            // A board that stood still may have been the reason: its moves tell how it came to that. Half a replay tells less
            // than the record from which it comes.
            if (!OperationLogger.Singleton.IsReplaying) OperationLogger.Singleton.SaveOperation();
            return;
        }
        level.setPaused(false);
        Clock.Scale = 1;
        // A duel can turn until its board rests.
        for (int i = 0; i < LongestFeast && !level.IsOver && IsWon(); i++) World.Step();
        GameRecord.Singleton.ForceSave();

        static bool IsWon() => GridManager.Instance().targetManager.goals.IsWon;
    }

    private static void SaveRecord()
    {
        bool plays = World.SceneName != Global.LOGIN_SCENE_NAME && GameRecord.Singleton.IsInited;
        if (!plays || UIManager.Singleton.GetWindow(UIWindowType.UI_BEGIN_GAME) != null) return;
        // The level that is played now, or was left before, may never come to its end: what was picked there counts all the same.
        Task.Singleton.onLevelFinish();
        GameRecord.Singleton.SaveToServer(null);
        GameRecord.Singleton.ForceSave();
    }
}
