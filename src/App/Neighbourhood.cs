using System.Net;
using ClientCore;
using Host;
using Neighbours;

namespace App;

/// <summary>
/// The neighbours live in this program. They wake up when the game asks where they are; what hindered them may have gone then.
/// </summary>
internal static class Neighbourhood
{
    private static Task<Server?>? _server;
    private static ContentServer? _packs;

    /// <summary>The village, once somebody has woken it.</summary>
    public static Village? Village => _server?.Result?.Village;

    public static void Open()
    {
        NetworkInterface.Neighbours = FindDoor;
        // Without packs for this data nobody has to be asked for them, and the start loses no time.
        string packs = Path.Combine(Files.Shipped, "..", "packs", PatchVersion.ShippedContent);
        if (Directory.Exists(packs)) PathUtils.NeighboursURL = (_packs = new ContentServer(packs)).Address;
    }

    /// <summary>Lets them finish what they have heard.</summary>
    public static void Close()
    {
        _packs?.Dispose();
        _server?.Result?.Dispose();
    }

    private static async Task<IPEndPoint?> FindDoor()
    {
        if (_server is null or { IsCompleted: true, Result: null }) _server = Server.Start(Files.Persistent);
        return (await _server)?.Place;
    }
}
