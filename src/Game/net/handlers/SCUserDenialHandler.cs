using vorlat.messages;

namespace ClientCore;

/// <summary>Locks an account out, except from a level that is being played.</summary>
public sealed class SCUserDenialHandler : MessageHandler<SCUserDenial>
{
    protected override bool Process(NetConnection pConnect, SCUserDenial message)
    {
        ToolsFunctions.Log("SCUserDenialHandler process!" + GameRecord.Account.strAccount);
        if (Scene.Singleton.SceneType == SCENE_TYPE.GAME || message.type != E_USER_DENIAL_TYPE.LOCKED) return false;
        if (GameRecord.AccountLock.bLocked)
        {
            // There is nothing left to clear: the start window says why it stays closed.
            UIManager.Singleton.OnDateChange(UIWindowType.UI_BEGIN_GAME);
            return false;
        }
        GameRecord.AccountLock.bLocked = true;
        GameRecord.Singleton.SaveLockAccount();
        BeginGame.StartOver();
        WMessageBox.ShowWith(MESSAGEBOX_TYPE.E_ACCOUNT_USERDENIAL_MESSAGE);
        return false;
    }
}
