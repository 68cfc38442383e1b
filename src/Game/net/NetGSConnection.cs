namespace ClientCore;

/// <summary>The connection to the game server.</summary>
public sealed class NetGSConnection
{
    /// <summary>Queues a request, connecting first when needed; delivery is the connection's own business.</summary>
    public void SendMessage(object msg)
    {
    }
}
