/*
 * Runs the server on a real socket and a real file, and checks what survives an abrupt end, a busy
 * computer or a damaged book. Requests go out as bytes made by Frame, under the key that
 * Village.Hear takes for the same account, so a test can speak through the connection and then ask
 * a Village directly what was written. A saved level of 42 serves as the mark that a record has
 * arrived. Server.Start opens or repairs the book in a folder, and gives null when it can't have
 * one.
 */
using System.Net;
using System.Net.Sockets;
using GameTests;
using Microsoft.Data.Sqlite;
using Protobuf;

namespace NeighboursTests;

/// <summary>Real connections, as in the game.</summary>
public class ServerTests : GameTest
{
    private const string Account = "device";

    public ServerTests()
    {
        TableDB.Singleton.LoadTables();
        Clock.Date = null;
    }

    private static int Key => ToolsFunctions.String2Hash(Account);

    private static byte[] Frame(Message request) => Encoder.Encode(ProtoMarshal.Serialize(request),
        MessageFactory.Singleton.GetMessageIdByType(request.GetType()), Key);

    [Fact]
    public async System.Threading.Tasks.Task What_was_sent_before_the_end_is_heard()
    {
        var server = (await Server.Start(Folder))!;
        Assert.Equal(IPAddress.Loopback, server.Place.Address);
        Link game = Link.Open(server.Place);
        Send(game, AccountRequests.Login(Account));
        byte[] reply = new byte[65536];
        int count = 0;
        // The count is kept outside the lambda, as the bytes are needed afterwards. Until gives up
        // after about a minute without failing, so it is the decoding below that notices a missing
        // reply.
        await Until(() => (count = game.Receive(reply)) > 0);
        Assert.IsType<SCPlayerData>(new Decoder().Decode(reply, count).Single()!.m_Message);

        Send(game, new CSSavePlayerData { playerData = new() { userData = new() { currentLevel = 42 } } });
        // Closed and disposed of at once, with no wait for the save to be read: the server has to
        // take in what is still on its way.
        game.Close();
        server.Dispose();
        // A second Village on the same file shows that the level was written down and not just
        // remembered.
        using var village = new Village(Path.Combine(Folder, "neighbours.db"));
        var login = village.Hear(Key, AccountRequests.Login(Account))
            .OfType<SCPlayerData>().Single();
        Assert.Equal(42, login.playerData!.userData!.currentLevel);

        async System.Threading.Tasks.Task Until(Func<bool> condition)
        {
            for (int i = 0; i < 6000 && !condition(); i++) await System.Threading.Tasks.Task.Delay(10);
        }

        void Send(Link link, Message request)
        {
            byte[] frame = Frame(request);
            // Nothing can be sent before the connection stands, so the link is asked until it is
            // ready.
            Until(link.Look).Wait();
            Assert.Equal(frame.Length, link.Send(frame));
        }
    }

    /// <param name="isTooLate">The neighbours come to it when they have given up waiting, and only the program's end is near.</param>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async System.Threading.Tasks.Task The_last_copy_of_the_record_is_heard_although_the_computer_is_busy(bool isTooLate)
    {
        var server = (await Server.Start(Folder))!;
        server.Patience = isTooLate ? TimeSpan.Zero : TimeSpan.FromMinutes(1);
        server.Village.Hear(Key, AccountRequests.Login(Account));
        using Socket game = new(SocketType.Stream, ProtocolType.Tcp);
        // Here the connection is made and answered before the pool is blocked, so the server
        // already knows this player when the save comes. Otherwise the game connects when no
        // thread is free to greet it.
        if (isTooLate)
        {
            game.Connect(server.Place);
            game.Send(Frame(AccountRequests.Login(Account)));
            game.Receive(new byte[9]);
        }
        await System.Threading.Tasks.Task.Delay(100);
        ManualResetEvent rest = new(false);
        ThreadPool.GetMinThreads(out int workers, out _);
        // Forty waiting items for each thread of the pool's minimum keep new work, the server's
        // included, from getting its turn.
        for (int i = 0; i < 40 * workers; i++) ThreadPool.QueueUserWorkItem(_ => rest.WaitOne());
        if (!isTooLate) game.Connect(server.Place);
        game.Send(Frame(new CSSavePlayerData { playerData = new() { userData = new() { currentLevel = 42 } } }));
        new Thread(() =>
        {
            Thread.Sleep(300);
            // After 300 ms the pool is free again while Dispose still waits. In the late case it
            // stays blocked until Dispose has returned with its patience of zero, and the save is
            // heard after that.
            if (!isTooLate) rest.Set();
        }).Start();
        server.Dispose();
        rest.Set();
        Assert.True(SpinWait.SpinUntil(() => Copy() == 42, TimeSpan.FromMinutes(1)));

        // It only reads: whoever writes, again and again, keeps the neighbours from doing so.
        int Copy()
        {
            using SqliteConnection book = new($"Data Source={Path.Combine(Folder, "neighbours.db")};Mode=ReadOnly;Pooling=false");
            book.Open();
            using SqliteCommand reading = book.CreateCommand();
            reading.CommandText = "select record from player";
            return ProtoMarshal.Deserialize<PlayerData>((byte[])reading.ExecuteScalar()!).userData!.currentLevel;
        }
    }

    [Fact]
    public void A_server_that_hangs_up_is_noticed_at_once()
    {
        using TcpListener door = new(IPAddress.Loopback, 0);
        door.Start();
        Link game = Link.Open((IPEndPoint)door.LocalEndpoint);
        door.AcceptTcpClient().Dispose();
        while (!game.Look()) Thread.Yield();
        // Receive gives 0 while there is nothing to read, so a 0 keeps the loop asking. Bytes or a
        // SocketException end it, at the latest after a minute.
        Assert.True(SpinWait.SpinUntil(() =>
        {
            try { return game.Receive(new byte[9]) > 0; }
            catch (SocketException) { return true; }
        }, TimeSpan.FromMinutes(1)));
    }

    [Fact]
    public async System.Threading.Tasks.Task A_book_that_cannot_be_read_is_put_aside()
    {
        string file = Path.Combine(Folder, "neighbours.db");
        // 8000 characters of plain text, which SQLite can't open as a database.
        File.WriteAllText(file, string.Concat(Enumerable.Repeat("this is no book ", 500)));
        using var server = await Server.Start(Folder);
        Assert.NotNull(server);
        Assert.Single(Directory.GetFiles(Folder, "neighbours.db.broken-*"));
    }

    [Fact]
    public async System.Threading.Tasks.Task The_book_of_another_user_who_was_killed_becomes_an_own_one()
    {
        string other = Directory.CreateDirectory(Path.Combine(Folder, "other")).FullName;
        using (var village = new Village(Path.Combine(other, "neighbours.db")))
        {
            village.Hear(Key, AccountRequests.Login(Account));
            village.Hear(Key, new CSSavePlayerData { playerData = new() { userData = new() { currentLevel = 42 } } });
            // Copied while the village is still open, which leaves the files as a killed program
            // would: the database and the two companions that SQLite keeps beside it, three in
            // all. Closing first would tidy the companions away.
            foreach (string part in Directory.GetFiles(other)) File.Copy(part, Path.Combine(Folder, Path.GetFileName(part)));
        }
        string[] parts = Directory.GetFiles(Folder, "neighbours.db*");
        Assert.Equal(3, parts.Length);
        // Read-only files stand for those that belong to somebody else; the server must make them
        // writable and still find the 42.
        foreach (string part in parts) File.SetAttributes(part, FileAttributes.ReadOnly);
        using var server = await Server.Start(Folder);
        Assert.DoesNotContain(parts, part => new FileInfo(part).IsReadOnly);
        Assert.Equal(42, server!.Village.Hear(Key, AccountRequests.Login(Account)).OfType<SCPlayerData>().Single().playerData!
            .userData!.currentLevel);
    }

    [Fact]
    public async System.Threading.Tasks.Task Without_a_place_for_the_book_nobody_is_at_home()
    {
        // A file stands where the folder should be, so no book can be made there. Start has to
        // answer with null and not throw.
        string file = Path.Combine(Folder, "in the way");
        File.WriteAllText(file, "");
        Assert.Null(await Server.Start(file));
    }
}
