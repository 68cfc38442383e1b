using vorlat.messages;

namespace ClientCore;

/// <summary>The answer to a login: sets the clock, decides whose record goes on, and lets the game begin.</summary>
public sealed class SCPlayerDataHandler : MessageHandler<SCPlayerData>
{
    /// <summary>Goes on with the server's record or with the one of this computer.</summary>
    public static void Begin(SCPlayerData data, bool useServer)
    {
        PlayerData record = data.playerData!;
        UserData user = record.userData!;
        if (useServer)
        {
            TutorialMain.NoServerCoverFlag |= Scene.Singleton.SceneName == Global.GAME_SCENE_NAME && GameRecord.User.level == 1;
            GameRecord.Singleton.TakeOver(record);
        }
        GameRecord.User.userID = user.userId;
        GameRecord.User.lastLoginTime = user.lastLoginTime;
        GameRecord.Account.strNewAccount = user.firstLoginTime != Global.OLD_USER_FLAG ? "true" : "false";
        GameRecord.Singleton.SaveAccount();
        GameRecord.Singleton.ReturnToNow();

        UIManager.Singleton.OnDateChange(UIWindowType.UI_BEGIN_GAME);
        SDK.Singleton.addRemoteNotification();
        long[] old = [.. GameRecord.User.friends];
        if (data.friendData != null) SCFriendsDataHandler.ProcessFriendData(data.friendData);
        if (data.bNewPlayer) Scene.Singleton.FriendsData.AskBack(old);
        if (data.mailCount != null) SCMailCountHandler.ProcessMailCount(data.mailCount);
        // The neighbours meet somebody who has already come far, and will catch up with him.
        if (data.bNewPlayer && GameRecord.User.level > 1) Scene.Singleton.FriendsData.LastRequiredFriendTime = 0;
    }

    protected override bool Process(NetConnection pConnect, SCPlayerData data)
    {
        if (data.playerData?.userData is not { } user)
        {
            ToolsFunctions.LogError("The server answers a login without a record");
            UIManager.Singleton.OnDateChange(UIWindowType.UI_BEGIN_GAME);
            return false;
        }
        SystemTime.Singleton.ServerTime = data.serverTime;
        GameRecord.Singleton.ServerSaveTime = user.lastSaveTime;
        GameRecord.Singleton.LoginTime = SystemTime.Singleton.ServerTimeSecond;
        if (GameRecord.AccountLock.bLocked)
        {
            GameRecord.AccountLock.bLocked = false;
            GameRecord.Singleton.SaveLockAccount();
        }
        SDK.Singleton.checkNeedAddFriend();
        SDK.Singleton.getUserInformation();

        UIManager.Singleton.GetWindow<BeginGame>(UIWindowType.UI_BEGIN_GAME)?.LetIn();
        if (IsUnknownGuest(pConnect) && !data.bNewPlayer && user.currentLevel >= 1)
        {
            SettingAsync.Open(data, isBinding: false);
            return false;
        }
        // Whoever has left is back.
        GameRecord.Singleton.ChangePlayer(GameRecord.Account.strAccount);
        bool isAnew = HasBegunAnew(user), useServer = data.forceUseServer || !isAnew && GameRecord.IsBehind(user);
        if (!useServer && !isAnew) GameRecord.Singleton.TakeLost(data.playerData);
        Begin(data, useServer);
        if (isAnew) GameRecord.Singleton.SaveToServer(true);
        return false;
    }

    // The player has begun again, and the server has never heard of it: it still holds the grove that he has given up.
    private static bool HasBegunAnew(UserData server) => GameRecord.User.userID == server.userId
        && server.firstLoginTime != Global.OLD_USER_FLAG && server.firstLoginTime < GameRecord.User.firstLoginTime;

    // A device that logs in as itself, although nobody has played on it.
    private static bool IsUnknownGuest(NetConnection connection) =>
        GameRecord.Account.strAccount == "" && GameRecord.User.userID == 0 &&
        connection.GetSyncKey() == ToolsFunctions.String2Hash(GameDevice.Singleton.m_Udid);
}
