using System.Net;
using System.Net.Sockets;
using vorlat.messages;

namespace ClientCore;

/// <summary>
/// The connection to the game server. It closes after nearly every reply; what still waits then, or when it breaks, is
/// asked once more. A server that refuses or stays silent ends all requests, and the game goes on alone.
/// </summary>
/// <param name="findServer">Tells where the server is; asked again by each request that finds none.</param>
public sealed class NetGSConnection(Func<Task<IPEndPoint?>> findServer) : NetConnection
{
    private const int MostTries = 1;
    private const long ActiveTimeout = 5000;

    private readonly List<Request> _requests = [];
    private Task<IPEndPoint?> _server = findServer();

    // When something was last sent; -1 while nothing is waited for.
    private long _activeTime = -1;
    private int _tries;

    /// <summary>Whether something still has to be sent or answered.</summary>
    public bool IsBusy => _requests.Count > 0;

    // The server ticks off what the player has: it may hear of nothing that a killed game would forget. When the disk takes no
    // more, logins and copies of the record still go: such a copy may be all that is left of the evening.
    protected override bool MaySend => GameRecord.Singleton.IsStored || PlayerPrefsSystem.Singleton.IsFailing
        && _requests.TrueForAll(IsHarmless);

    private static bool IsHarmless(Request request) => request.Message is CSLoginCheckAccount or CSSavePlayerData;

    /// <summary>Queues a request and restarts the waiting. With the network switched off it ends unsent.</summary>
    /// <param name="done">Hears once how it went: true when the reply has come, or, where none is due, when the request has
    /// left; false when the server did not answer, or could not do it.</param>
    public void SendMessage(Message msg, Action<bool>? done = null)
    {
        int id = MessageFactory.Singleton.GetMessageIdByType(msg.GetType());
        if (id < 0) return;
        var request = new Request(msg, Encoder.Encode(msg, id, GetSyncKey()), done);
        if (IsOpen && !Write(request.Frame))
        {
            done?.Invoke(false);
            return;
        }
        // What hindered it may have gone.
        if (!IsBusy && _server is { IsCompleted: true, Result: null }) _server = findServer();
        _requests.Add(request);
        _activeTime = SystemTime.Singleton.GetMilliSeconds();
    }

    /// <summary>Serves the connection; called once a frame.</summary>
    public void Tick(long deltaTimeInMillisecond)
    {
        try
        {
            ClearTheWay();
            if (!IsOpen && IsBusy) Connect();
            Serve();
            if (IsOpen && IsSent) End(_requests.FindAll(request => request.Reply == null), true);
        }
        catch (SocketException error)
        {
            Close();
            if (error.SocketErrorCode == SocketError.ConnectionRefused) GiveUp();
            else Retry();
        }
        if (_activeTime >= 0 && SystemTime.Singleton.GetMilliSeconds() >= _activeTime + ActiveTimeout) GiveUp();
    }

    protected override void Recv(List<MessagePack?> packs)
    {
        bool stays = true, isAnswer = false;
        // What a handler asks now has not left yet: nothing here can be its answer.
        List<Request> asked = [.. _requests];
        foreach (var pack in packs)
        {
            Request? request = pack == null ? null : asked.Find(request => request.IsAnsweredBy(pack.m_Message));
            isAnswer |= request != null && asked.Remove(request) && _requests.Remove(request);
            Answered = request?.Message;
            ToolsFunctions.Guard(() => stays &= MessageDispatch.Singleton.DispatchMessage(this, pack));
            if (request != null) End([request], request.Reply == pack!.m_Message.GetType());
        }
        Answered = null;
        if (isAnswer) _tries = 0;
        if (isAnswer && !IsBusy) _activeTime = -1;
        if (!stays) Close();
        // A server that only talks nonsense is no better than one that breaks off.
        if (!stays && !isAnswer) Retry();
    }

    // What has to wait until the disk takes more again must not hold up a copy of the record.
    private void ClearTheWay()
    {
        if (!PlayerPrefsSystem.Singleton.IsFailing || !_requests.Exists(IsHarmless) || _requests.TrueForAll(IsHarmless)) return;
        Close();
        End(_requests.FindAll(static request => !IsHarmless(request)), false);
    }

    // The server may still be starting, or its name be looked up.
    private void Connect()
    {
        if (!_server.IsCompleted && GameConfig.Singleton.IsNetEnable) return;
        if (!GameConfig.Singleton.IsNetEnable || _server.Result is not { } place)
        {
            GiveUp();
            return;
        }
        Connect(place);
        foreach (var request in _requests) Write(request.Frame);
    }

    // The next frame connects anew and asks everything once more.
    private void Retry()
    {
        if (IsBusy && _tries++ >= MostTries) GiveUp();
    }

    private void GiveUp()
    {
        Close();
        (_tries, _activeTime) = (0, -1);
        bool isLogin = _requests.Exists(request => request.Message is CSLoginCheckAccount);
        End([.. _requests], false);
        if (!isLogin) return;
        ToolsFunctions.Log("HideLoadIndicatorWindow !!!");
        UIManager.Singleton.OnDateChange(UIWindowType.UI_BEGIN_GAME, true, []);
    }

    // Whoever hears that a request is over may ask again at once.
    private void End(List<Request> requests, bool isAnswered)
    {
        _requests.RemoveAll(requests.Contains);
        foreach (var request in requests)
            if (request.Done is { } done) ToolsFunctions.Guard(() => done(isAnswered));
    }
}
