namespace ClientCore;

/// <summary>Owns the one connection to the game server.</summary>
public sealed class NetworkInterface : TSingleton<NetworkInterface>
{
    private readonly NetGSConnection m_Connection = new();

    private NetworkInterface()
    {
    }

    public void Init()
    {
    }

    /// <summary>Serves the connection; called once a frame.</summary>
    public void Tick(long deltaTimeInMillisecond) => m_Connection.Tick(deltaTimeInMillisecond);

    /// <summary>The one connection, or none where the server has no address.</summary>
    public NetGSConnection? GetConnection() => m_Connection;
}
