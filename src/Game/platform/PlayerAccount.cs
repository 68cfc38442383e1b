using System.Collections;
using vorlat.messages;

namespace ClientCore;

/// <summary>The player's account of the platform: how a guest's grove gets into one, and how the player leaves it.</summary>
public static class PlayerAccount
{
    /// <summary>What the server calls whoever is logged in on the platform.</summary>
    public static string Name => SDK.Singleton.getChannel() + SDK.Singleton.getLoginUID();

    public static bool IsBound => SDK.Singleton.isLoggin() && GameRecord.Account.strAccount != "";

    /// <summary>Without accounts one can only begin anew.</summary>
    public static bool CanLeave => IsBound || !SDK.Singleton.hasLogin;

    private static NetGSConnection Server => NetworkInterface.Singleton.GetConnection();

    /// <summary>What tells the server who plays: the account, or a guest by his device.</summary>
    public static CSLoginCheckAccount Login() => AccountRequests.Login(LoginName(GameRecord.Account.strAccount));

    /// <summary>The name by which the server knows an account; a guest has that of his device.</summary>
    public static string LoginName(string account) => account == "" ? GameDevice.Singleton.m_Udid : account;

    /// <summary>Ends the login. The grove waits here until its player comes back.</summary>
    public static void LogOut(Action? done = null)
    {
        string account = GameRecord.Account.strAccount;
        if (account == "") end();
        else SDK.Singleton.logout(end);

        void end()
        {
            // The platform has taken the name from him: a kill on the way must make no guest of him.
            GameRecord.Account.strAccount = account;
            BeginGame.StartOver(comesBack: true);
            done?.Invoke();
        }
    }

    public static void AskToBind()
    {
        if (SDK.IsOnline()) WMessageBox.Ask(MESSAGEBOX_TYPE.E_BINDACCOUNT_MESSAGE, Bind);
    }

    /// <summary>Logs in on the platform and gives the account the grove of this computer.</summary>
    public static void Bind() => SDK.Singleton.login(() => hold(bind()));

    /// <summary>Goes on with the grove that the account already has; that of this computer waits for the next guest.</summary>
    public static void TakeGrove() => hold(takeGrove());

    /// <summary>Leaves the account. What has been reached here goes only when the server has all of it.</summary>
    public static void Leave()
    {
        if (SDK.IsOnline()) hold(leave());
    }

    // Nothing is played while nobody knows with whose grove.
    private static void hold(IEnumerator talk) => Pointer.Lock(WindowRoot.current!.StartRoutine(talk));

    private static bool IsAsked => UIManager.Singleton.GetWindowActive(UIWindowType.UI_SETTING_ASYNC);

    // The account counts as the player's own only when the server has said so.
    private static IEnumerator bind()
    {
        yield return meet(() =>
        {
            GameRecord.Singleton.SaveToServer(null);
            ToolsFunctions.Log($"delaySendBindAccount!{Name}");
            Server.SendMessage(AccountRequests.Bind(Name, E_BIND_ACCOUNT_TYPE.ASK_BIND));
        });
        if (!IsAsked) tellFailure();
        else if (GameRecord.User.userID == 0) WindowRoot.current!.StartRoutine(bindLater());
    }

    // Whoever has begun without the server chooses first with which of his groves he goes on.
    private static IEnumerator bindLater()
    {
        yield return Wait.Until(() => !IsAsked && !Scene.IsLoading());
        if (GameRecord.User.userID != 0) Bind();
    }

    private static IEnumerator takeGrove()
    {
        Server.SendMessage(AccountRequests.Bind(Name, E_BIND_ACCOUNT_TYPE.COMFIRE_DEL));
        yield return Wait.Until(() => !Server.IsBusy);
        tellFailure();
    }

    private static void tellFailure()
    {
        if (!IsBound) PMessagePop.ShowWith(TEXTINFO_TYPE.LOGIN_FAILED);
    }

    // The server says nothing to a copy that it is sent, but a login brings back what it has.
    private static IEnumerator leave()
    {
        int saved = int.MaxValue;
        yield return meet(() =>
        {
            GameRecord.Singleton.ForceSave();
            GameRecord.Singleton.SaveToServer(true);
            GameRecord.Singleton.ServerSaveTime = 0;
            Server.SendMessage(Login());
            saved = Math.Max(GameRecord.LastSaveTime.GetLastSaveTime(), 1);
        });
        if (GameRecord.Singleton.ServerSaveTime < saved) PMessagePop.ShowWith(TEXTINFO_TYPE.NOT_CONNECT_NET);
        else LogOut();
    }

    // A server that was silent at the start, or has forgotten the player since, does nothing for him before he has logged in.
    private static IEnumerator meet(Action ask)
    {
        bool isKnown = false;
        Server.SendMessage(Login(), heard => isKnown = heard);
        yield return Wait.Until(() => !Server.IsBusy);
        if (!isKnown || IsAsked) yield break;
        ask();
        yield return Wait.Until(() => !Server.IsBusy);
    }
}
