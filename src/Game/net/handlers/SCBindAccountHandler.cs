using vorlat.messages;

namespace ClientCore;

/// <summary>The device's record belongs to an account now, or the player has to choose between two.</summary>
public sealed class SCBindAccountHandler : MessageHandler<SCBindAccount>
{
    protected override bool Process(NetConnection pConnect, SCBindAccount message)
    {
        if (message.plyaerData is not { userData: { } user } record) return false;
        if (message.type == E_BIND_ACCOUNT_TYPE.COMFIRE_DEL)
        {
            SettingAsync.Open(new() { playerData = record, serverTime = SystemTime.Singleton.ServerTime }, isBinding: true);
        }
        if (message.type != E_BIND_ACCOUNT_TYPE.SUCESSED) return false;

        AccountSetting account = GameRecord.Account;
        if (account.strAccount == "") account.strAccount = (pConnect.Answered as CSBindAccount)?.accountName ?? "";
        pConnect.SetSyncKey(account.strAccount);
        GameStats.setAccount(((uint)pConnect.GetSyncKey()).ToString());
        SystemTime.Singleton.ServerTime = message.serverTime;

        // What this device has just sent is older than what it holds.
        if (GameRecord.User.userID != user.userId) GameRecord.Singleton.TakeOver(record);
        GameRecord.User.userID = user.userId;
        GiveAward();
        GameRecord.Singleton.ForceSave();
        return false;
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
