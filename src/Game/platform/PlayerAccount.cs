using System.Collections;
using vorlat.messages;

namespace ClientCore;

/// <summary>The player's account of the platform: how a guest's grove gets into one, and how the player leaves it.</summary>
public static class PlayerAccount
{
    /// <summary>What the server calls whoever is logged in on the platform.</summary>
    public static string Name => SDK.Singleton.getChannel() + Device.Platform + SDK.Singleton.getLoginUID();

    public static bool IsBound => SDK.Singleton.isLoggin() && GameRecord.Account.strAccount != "";

    /// <summary>Without accounts one can only begin anew.</summary>
    public static bool CanLeave => IsBound || !SDK.Singleton.hasLogin;

    private static NetGSConnection Server => NetworkInterface.Singleton.GetConnection();

    /// <summary>What tells the server who plays: the account, or a guest by his device.</summary>
    public static CSLoginCheckAccount Login() => AccountRequests.Login(
        GameRecord.Account.strAccount is { Length: > 0 } account ? account : GameDevice.Singleton.m_Udid);

    public static void AskToBind()
    {
        if (!SDK.IsOnline()) return;
        WMessageBox.ShowWith(MESSAGEBOX_TYPE.E_BINDACCOUNT_MESSAGE, (button, _) =>
        {
            if (button == MSG_BOTTON_TYPE.CONFIRM) Bind();
        });
    }

    /// <summary>Logs in on the platform and gives the account the grove of this computer.</summary>
    public static void Bind() => SDK.Singleton.login(() => WindowRoot.current!.StartRoutine(bind()));

    /// <summary>Leaves the account. What has been reached here goes only when the server has all of it.</summary>
    public static void Leave()
    {
        if (SDK.IsOnline()) Pointer.Lock(WindowRoot.current!.StartRoutine(leave()));
    }

    // The account counts as the player's own only when the server has said so.
    private static IEnumerator bind()
    {
        GameRecord.Singleton.SaveToServer(null);
        ToolsFunctions.Log($"delaySendBindAccount!{Name}");
        Server.SendMessage(AccountRequests.Bind(Name, E_BIND_ACCOUNT_TYPE.ASK_BIND));
        yield return Wait.Until(() => !Server.IsBusy);
        if (!IsBound && !UIManager.Singleton.GetWindowActive(UIWindowType.UI_SETTING_ASYNC))
            PMessagePop.ShowWith(TEXTINFO_TYPE.LOGIN_FAILED);
    }

    // The server says nothing to a copy that it is sent, but a login brings back what it has.
    private static IEnumerator leave()
    {
        GameRecord.Singleton.ForceSave();
        GameRecord.Singleton.SaveToServer(true);
        GameRecord.Singleton.ServerSaveTime = 0;
        Server.SendMessage(Login());
        int saved = GameRecord.LastSaveTime.GetLastSaveTime();
        yield return Wait.Until(() => !Server.IsBusy);
        if (GameRecord.Singleton.ServerSaveTime < Math.Max(saved, 1)) PMessagePop.ShowWith(TEXTINFO_TYPE.NOT_CONNECT_NET);
        else
        {
            GameRecord.Singleton.PutAside();
            SDK.Singleton.logout(BeginGame.StartOver);
        }
    }
}
