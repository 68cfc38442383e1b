using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;

namespace Neighbours;

/// <summary>Lets the village answer real connections, from this computer alone and on a free port.</summary>
public sealed class Server : IDisposable
{
    private readonly Socket _door = new(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp);
    private readonly ConcurrentDictionary<Socket, Task> _guests = new();
    private readonly CancellationTokenSource _closing = new();
    private readonly Task _welcome;
    private Task _rehearsal = Task.CompletedTask;

    private Server(string file)
    {
        Village = new(file);
        _door.Bind(new IPEndPoint(IPAddress.Loopback, 0));
        _door.Listen();
        _welcome = Welcome();
    }

    public Village Village { get; }

    /// <summary>The player does not wait longer for the end, whatever holds the neighbours up.</summary>
    internal TimeSpan Patience { get; set; } = TimeSpan.FromSeconds(1.5);

    public IPEndPoint Place => (IPEndPoint)_door.LocalEndPoint!;

    /// <summary>
    /// Opens the village of a player's folder beside the game; none when that fails, and the game plays on alone.
    /// </summary>
    public static Task<Server?> Start(string folder) => Task.Run(() =>
    {
        try
        {
            Directory.CreateDirectory(folder);
            string file = Path.Combine(folder, "neighbours.db");
            // Another user's book can still be read, and replaced by an own one. After a kill its last pages lie beside it.
            foreach (string part in (string[])[$"{file}-wal", $"{file}-shm", file])
                if (new FileInfo(part) is { Exists: true, IsReadOnly: true }) Files.Replace(part, File.ReadAllBytes(part));
            return new Server(file) { _rehearsal = Task.Run(Rehearse) };
        }
        catch (Exception error)
        {
            Log.Error($"The neighbours are not at home: {error.Message}");
            return null;
        }
    });

    /// <summary>
    /// Hears out what has arrived, then closes. The book of a slow computer stays open for what is still to be heard, until the
    /// program ends.
    /// </summary>
    public void Dispose()
    {
        // Also when it has failed.
        Task.WhenAny(_rehearsal).Wait();
        _closing.Cancel();
        bool isDone = Task.WhenAny(_welcome).Wait(Patience);
        _door.Dispose();
        foreach (Socket guest in _guests.Keys) Quietly(() => guest.Shutdown(SocketShutdown.Receive));
        isDone &= Task.WhenAny(Task.WhenAll(_guests.Values)).Wait(Patience);
        if (isDone) Village.Dispose();
    }

    // Plays a login that nobody remembers. What code runs for the first time takes long, and the player will not wait for it.
    private static void Rehearse()
    {
        using var stage = new Village(":memory:");
        CSLoginCheckAccount login = AccountRequests.Login("nobody");
        byte[] request = Encoder.Encode(login, MessageFactory.Singleton.GetMessageIdByType(login.GetType()), 0);
        byte[] reply = new Visitor(stage).Hear(request)!;
        new Decoder().Decode(reply, reply.Length);
        _ = MessageDispatch.Singleton;
    }

    private async Task Welcome()
    {
        try
        {
            while (!_closing.IsCancellationRequested) Admit(await _door.AcceptAsync(_closing.Token));
        }
        catch (OperationCanceledException)
        {
            // The game ends.
        }
        catch (SocketException error)
        {
            Log.Error($"The neighbours open the door no more: {error.Message}");
        }
        // Who has knocked by now brings the last copy of the player's record.
        while (_door.Poll(0, SelectMode.SelectRead)) Admit(_door.Accept());
    }

    private void Admit(Socket guest) => _guests[guest] = Talk(guest);

    private async Task Talk(Socket guest)
    {
        try
        {
            // At once: the end of the game shuts the socket, and from then on nothing that it has brought could be read.
            await using var wire = new NetworkStream(guest, ownsSocket: true);
            // Whatever it hears, nobody waits for this one.
            await Task.Yield();
            var visitor = new Visitor(Village);
            byte[] buffer = new byte[65536];
            while (await wire.ReadAsync(buffer) is > 0 and var count)
            {
                if (visitor.Hear(buffer.AsSpan(0, count)) is not { } answer) break;
                await wire.WriteAsync(answer);
            }
        }
        catch (Exception error) when (error is IOException or ObjectDisposedException)
        {
            // The game closes whenever it has heard enough.
        }
        finally
        {
            _guests.TryRemove(guest, out _);
        }
    }

    private static void Quietly(Action action)
    {
        try { action(); }
        catch (Exception error) when (error is SocketException or ObjectDisposedException) { }
    }
}
