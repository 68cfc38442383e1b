using vorlat.messages;

namespace ClientCore;

/// <summary>Keeps the friend list and tells every window that shows friends.</summary>
public sealed class SCFriendsDataHandler : MessageHandler<SCFriendsData>
{
    /// <summary>Takes a list in; the answer to a login brings one, too.</summary>
    public static void ProcessFriendData(SCFriendsData data)
    {
        Friend friends = Scene.Singleton.FriendsData;
        friends.FriendsData = data.friendDatas;
        friends.LastRequiredFriendTime = SystemTime.Singleton.ServerTime;
        friends.Remember();
        // A deed is announced; no level should open with that. After one it waits for the map, which won't ask again so soon.
        if (Scene.Singleton.SceneType != SCENE_TYPE.GAME || GameWindow.Current is { IsOver: true })
            Task.Singleton.onTaskFinised(E_TASK_TYPE.NEW_PLAYER, E_TASK_CONDITIONS_TYPE.FRIEND_ADDED, 0,
                data.friendDatas.Count, false);

        UIManager windows = UIManager.Singleton;
        windows.OnDateChange(UIWindowType.UI_FRIEND_MAIN, E_FRIEND_DATE_CHANGE_TYPE.BY_DATA_HANDLER);
        windows.OnDateChange(UIWindowType.UI_GIVE_ME_STAMINA);
        windows.OnDateChange(UIWindowType.UI_GAME_PREPARE, E_RANK_TYPE.FRIEND);
        windows.OnDateChange(UIWindowType.UI_GAMEOVER_WIN, E_RANK_TYPE.FRIEND);
        windows.OnDateChange(UIWindowType.UI_BIG_MAP, true, [BIGMAP_UPDATE_TYPE.FRIEND_RECORD]);
        windows.OnDateChange(UIWindowType.UI_HOMELAND, true, [HOMELAND_UPDATE_TYPE.FRIEND_PET_RANK]);
    }

    protected override bool Process(NetConnection pConnect, SCFriendsData message)
    {
        ProcessFriendData(message);
        // The server has heard the login, and its answer got lost.
        if (GameRecord.User.userID == 0) SCGameStateHandler.LoginAgain(pConnect);
        return false;
    }
}
