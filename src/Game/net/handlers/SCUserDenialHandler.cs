using vorlat.messages;

namespace ClientCore;

/// <summary>Locks an account out, except from a level that is being played.</summary>
public sealed class SCUserDenialHandler : MessageHandler<SCUserDenial>
{
    protected override bool Process(NetConnection pConnect, SCUserDenial message)
    {
        ToolsFunctions.Log("SCUserDenialHandler process!" + GameRecord.Account.strAccount);
        if (Scene.Singleton.SceneType == SCENE_TYPE.GAME || message.type != E_USER_DENIAL_TYPE.LOCKED) return false;
        bool isKnown = GameRecord.AccountLock.bLocked;
        GameRecord.AccountLock.bLocked = true;
        if (!isKnown) GameRecord.Singleton.SaveLockAccount();
        if (isKnown || UIManager.Singleton.GetWindow<BeginGame>(UIWindowType.UI_BEGIN_GAME) is { IsChange: true })
        {
            // Nothing of his lies here: the start window says why it stays closed.
            UIManager.Singleton.OnDateChange(UIWindowType.UI_BEGIN_GAME);
        }
        else PlayerAccount.LogOut(() => WMessageBox.ShowWith(MESSAGEBOX_TYPE.E_ACCOUNT_USERDENIAL_MESSAGE));
        return false;
    }
}
