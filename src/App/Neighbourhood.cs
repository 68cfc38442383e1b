using System.Net;
using ClientCore;
using Host;
using Neighbours;

namespace App;

/// <summary>The neighbours live in this program. They wake up when the game asks where they are.</summary>
internal static class Neighbourhood
{
    private static readonly Lazy<Task<Server?>> s_server = new(() => Server.Start(Files.Persistent));

    /// <summary>The village, once somebody has woken it.</summary>
    public static Village? Village => s_server.IsValueCreated ? s_server.Value.Result?.Village : null;

    public static void Open() => NetworkInterface.Neighbours = FindDoor;

    /// <summary>Lets them finish what they have heard.</summary>
    public static void Close()
    {
        if (s_server.IsValueCreated) s_server.Value.Result?.Dispose();
    }

    private static async Task<IPEndPoint?> FindDoor() => (await s_server.Value)?.Place;
}
