using vorlat.messages;

namespace ClientCore;

/// <summary>
/// The connection to the game server. There is none yet, so it behaves as refused: a login ends at once, and the game
/// goes on with the record of this computer.
/// </summary>
public sealed class NetGSConnection
{
    private int m_nSYNKey;
    private bool m_isLoginRefused;

    /// <summary>Sets whose requests these are: the device or an account.</summary>
    public void SetSyncKey(string key) => m_nSYNKey = ToolsFunctions.String2Hash(key);

    public int GetSyncKey() => m_nSYNKey;

    /// <summary>Queues a request, connecting first when needed; delivery is the connection's own business.</summary>
    public void SendMessage(object msg) => m_isLoginRefused |= msg is CSLoginCheckAccount;

    /// <summary>Serves the connection; called once a frame.</summary>
    public void Tick(long deltaTimeInMillisecond)
    {
        if (!m_isLoginRefused) return;
        m_isLoginRefused = false;
        UIManager.Singleton.OnDateChange("BeginGame", true, []);
    }
}
