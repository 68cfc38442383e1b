using System.Net;
using System.Net.Sockets;
using GameTests;

namespace NeighboursTests;

/// <summary>A game that has just begun, and neighbours who answer it in the same thread.</summary>
public abstract class VillageTest : WindowStage
{
    protected VillageTest()
    {
        TableDB.Singleton.LoadTables();
        GameRecord.Singleton.Init();
        GameConfig.Singleton.IsNetEnable = true;
        Village = new(Path.Combine(Folder, "neighbours.db"));
        NetworkInterface.Neighbours =
            static () => System.Threading.Tasks.Task.FromResult<IPEndPoint?>(new(IPAddress.Loopback, 1));
        Link.Answer = _ => IsAway ? throw new SocketException((int)SocketError.ConnectionRefused) : Door = new(new(Village));
    }

    /// <summary>Nobody opens the door.</summary>
    protected bool IsAway { get; set; }

    protected Village Village { get; set; }

    /// <summary>Kills the village wherever it is, and wakes it again.</summary>
    protected void Reopen()
    {
        Village.Dispose();
        Village = new(Path.Combine(Folder, "neighbours.db"));
    }

    /// <summary>The last connection that the game has opened.</summary>
    protected InnerLink? Door { get; private set; }

    protected static NetGSConnection Connection => NetworkInterface.Singleton.GetConnection();

    /// <summary>Serves the connection and stores the record as the game does, once a frame.</summary>
    protected static void Frames(int count = 5)
    {
        for (int i = 0; i < count; i++)
        {
            World.Step();
            Connection.Tick(16);
            GameRecord.Singleton.TickSaveRecord();
        }
    }

    protected static void Login(string account = "device")
    {
        Connection.SetSyncKey(account);
        Connection.SendMessage(AccountRequests.Login(account));
        Frames();
    }

    /// <summary>What the village replies to a request of an account, without any connection.</summary>
    protected T Ask<T>(Message request, string account = "device") where T : Message =>
        Village.Hear(ToolsFunctions.String2Hash(account), request).OfType<T>().Single();

    /// <summary>What the game reports when the races of this week have brought something.</summary>
    protected CSWeekGameOperator Race(int count) => new()
    {
        type = E_WEEKGAME_OPERATOR_TYPE.UPDATE_WEEKGAME,
        addCount = count,
        lastCollectTime = Ask<SCWeekOperatorResult>(new CSWeekGameOperator()).weekData!.lastWeekAwardTime,
    };

    public override void Dispose()
    {
        Link.Answer = null;
        Village.Dispose();
        base.Dispose();
    }
}

/// <summary>The village as a connection without a socket. It can be told to misbehave.</summary>
public sealed class InnerLink(Visitor visitor) : Link
{
    private byte[] _answer = [];

    /// <summary>How many bytes arrive in one read.</summary>
    public static int Piece { get; set; } = int.MaxValue;

    /// <summary>Hears everything and says nothing.</summary>
    public static bool IsSilent { get; set; }

    /// <summary>The next connection breaks when something was heard, before the answer.</summary>
    public static bool Breaks { get; set; }

    private bool _isBroken;

    public bool IsClosed { get; private set; }

    public override bool Look() => !_isBroken ? true : throw new SocketException((int)SocketError.ConnectionReset);

    public override int Receive(byte[] buffer)
    {
        int count = Math.Min(Math.Min(Piece, buffer.Length), _answer.Length);
        _answer.AsSpan(0, count).CopyTo(buffer);
        _answer = _answer[count..];
        return count;
    }

    public override int Send(ReadOnlySpan<byte> bytes)
    {
        byte[]? answer = visitor.Hear(bytes);
        (_isBroken, Breaks) = (Breaks, false);
        if (!IsSilent) _answer = [.. _answer, .. answer ?? []];
        return bytes.Length;
    }

    public override void Close() => IsClosed = true;
}
