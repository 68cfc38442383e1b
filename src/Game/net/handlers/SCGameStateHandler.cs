using vorlat.messages;

namespace ClientCore;

/// <summary>
/// The server could not do what it was asked. When that was a login, the game goes on alone; a server that does not know the
/// player any more is told who he is.
/// </summary>
public sealed class SCGameStateHandler : MessageHandler<SCGameState>
{
    public override bool IsFree => true;

    protected override bool Process(NetConnection pConnect, SCGameState message)
    {
        if (pConnect.Answered is CSLoginCheckAccount) UIManager.Singleton.OnDateChange(UIWindowType.UI_BEGIN_GAME);
        else if (message.status == E_GAME_STATE.ACCOUNT_FAILED) LoginAgain(pConnect);
        if (pConnect.Answered == null && message.status is E_GAME_STATE.SYS_ERROR or E_GAME_STATE.ACCOUNT_FAILED) Errand.Refuse();
        return false;
    }

    /// <summary>
    /// Tells who plays. While a guest becomes an account, the game speaks in a name that the server does not know yet. Who has
    /// begun without the server has no number, and is on the map.
    /// </summary>
    internal static void LoginAgain(NetConnection connection)
    {
        CSLoginCheckAccount login = PlayerAccount.Login();
        bool isPlayer = GameRecord.User.userID != 0 || Scene.Singleton.SceneType == SCENE_TYPE.HALL
            && UIManager.Singleton.GetWindow(UIWindowType.UI_BEGIN_GAME) == null;
        if (isPlayer && connection.GetSyncKey() == ToolsFunctions.String2Hash(login.accountName ?? ""))
            NetworkInterface.Singleton.GetConnection().SendMessage(login);
    }
}
