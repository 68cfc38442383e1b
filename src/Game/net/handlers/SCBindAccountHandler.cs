using vorlat.messages;

namespace ClientCore;

/// <summary>The device's record belongs to an account now, or the player has to choose between two.</summary>
public sealed class SCBindAccountHandler : MessageHandler<SCBindAccount>
{
    protected override bool Process(NetConnection pConnect, SCBindAccount message)
    {
        if (message.plyaerData is not { userData: { } user } record) return false;
        // Whoever was not asked keeps what is here, unless the server has it already.
        bool isGuests = GameRecord.User.userID == user.userId;
        bool isChosen = pConnect.Answered is CSBindAccount { type: E_BIND_ACCOUNT_TYPE.COMFIRE_DEL };
        bool isBound = message.type == E_BIND_ACCOUNT_TYPE.SUCESSED;
        if (message.type == E_BIND_ACCOUNT_TYPE.COMFIRE_DEL || isBound && !isGuests && !isChosen)
            SettingAsync.Open(new() { playerData = record, serverTime = SystemTime.Singleton.ServerTime }, isBinding: true);
        else if (isBound) GoOn(pConnect, message, isGuests);
        return false;
    }

    private static void GoOn(NetConnection pConnect, SCBindAccount message, bool isGuests)
    {
        string name = GameRecord.Account.strAccount;
        if (name == "") name = (pConnect.Answered as CSBindAccount)?.accountName ?? "";
        if (isGuests) GameRecord.Singleton.Bind(name);
        // The account has a grove of its own: the guest's waits here.
        else GameRecord.Singleton.ChangePlayer(name);
        pConnect.SetSyncKey(name);
        SystemTime.Singleton.ServerTime = message.serverTime;

        PlayerData record = message.plyaerData!;
        // What this device has just sent is older than what it holds.
        if (!isGuests && GameRecord.IsBehind(record.userData!)) GameRecord.Singleton.TakeOver(record);
        GameRecord.User.userID = record.userData!.userId;
        GameStats.setAccount(((uint)pConnect.GetSyncKey()).ToString());
        GiveAward();
        GameRecord.Singleton.ForceSave();
    }

    // Once for every record.
    private static void GiveAward()
    {
        if (GameRecord.User.rewardBindAccountAward != 0)
        {
            Scene.Singleton.EnterMap();
            return;
        }
        GameRecord.User.rewardBindAccountAward = SystemTime.Singleton.ServerTimeSecond;
        List<AwardData> given = ItemManager.Singleton.GiveAward(GIVE_AWARD_ORIGIN_TYPE.NEW_VERSION,
            [GameConfig.Singleton.BindAccountAwardID]);
        if (given.Count == 0) Scene.Singleton.EnterMap();
        else GetAwardUtil.showGetAwardByAwardDataList(given, null, null, Scene.Singleton.EnterMap, showPet: false);
    }
}
