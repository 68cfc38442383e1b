using System.Net;

namespace ClientCore;

/// <summary>Owns the one connection to the game server.</summary>
public sealed class NetworkInterface : TSingleton<NetworkInterface>
{
    private readonly NetGSConnection _connection = new(FindServer);

    static NetworkInterface() => Singletons.OnReset(() => Neighbours = null);

    private NetworkInterface()
    {
    }

    /// <summary>
    /// Wakes the neighbours inside this program and tells where they answer; asked only when the
    /// settings name no other server, and again when they could not wake.
    /// </summary>
    public static Func<Task<IPEndPoint?>>? Neighbours { get; set; }

    public void Init()
    {
    }

    /// <summary>Serves the connection; called once a frame.</summary>
    public void Tick(long deltaTimeInMillisecond) => _connection.Tick(deltaTimeInMillisecond);

    /// <summary>The one connection. Without a server it answers nobody.</summary>
    public NetGSConnection GetConnection() => _connection;

    private static async Task<IPEndPoint?> FindServer()
    {
        var config = GameConfig.Singleton;
        if (config.LogicServerURL == "") return Neighbours != null ? await Neighbours() : null;
        try
        {
            IPAddress[] places = await Dns.GetHostAddressesAsync(config.LogicServerURL);
            return places.Length == 0 ? null : new(places[Global.Decor.Next(places.Length)], config.LogicServerPort);
        }
        catch (Exception error)
        {
            ToolsFunctions.LogError($"{config.LogicServerURL} is not found: {error.Message}");
            return IPAddress.TryParse(config.LogicServerFallback, out var place) ? new(place, config.LogicServerPort) : null;
        }
    }
}
