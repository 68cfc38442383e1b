namespace ClientCore;

/// <summary>Owns the connection to the game server. There is none yet: the game runs on the local record.</summary>
public sealed class NetworkInterface : TSingleton<NetworkInterface>
{
    private NetworkInterface()
    {
    }

    public void Init()
    {
    }

    /// <summary>Serves the connection; called once a frame.</summary>
    public void Tick(long deltaTimeInMillisecond)
    {
    }

    /// <summary>The one connection, or none while no server can be reached.</summary>
    public NetGSConnection? GetConnection() => null;
}
