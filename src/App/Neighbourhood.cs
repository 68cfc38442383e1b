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
    private static Task<Server?>? s_server;
    private static ContentServer? s_packs;

    /// <summary>The village, once somebody has woken it.</summary>
    public static Village? Village => s_server?.Result?.Village;

    public static void Open()
    {
        NetworkInterface.Neighbours = FindDoor;
        // Without packs for this data nobody has to be asked for them, and the start loses no time.
        string packs = Path.Combine(Files.Shipped, "..", "packs", PatchVersion.ShippedContent);
        if (Directory.Exists(packs)) PathUtils.NeighboursURL = (s_packs = new ContentServer(packs)).Address;
    }

    /// <summary>Lets them finish what they have heard.</summary>
    public static void Close()
    {
        s_packs?.Dispose();
        s_server?.Result?.Dispose();
    }

    private static async Task<IPEndPoint?> FindDoor()
    {
        if (s_server is null or { IsCompleted: true, Result: null }) s_server = Server.Start(Files.Persistent);
        return (await s_server)?.Place;
    }
}
