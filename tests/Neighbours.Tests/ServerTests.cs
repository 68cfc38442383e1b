using System.Net;
using GameTests;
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

    [Fact]
    public async System.Threading.Tasks.Task What_was_sent_before_the_end_is_heard()
    {
        var server = (await Server.Start(Folder))!;
        Assert.Equal(IPAddress.Loopback, server.Place.Address);
        Link game = Link.Open(server.Place);
        Send(game, AccountRequests.Login(Account));
        byte[] reply = new byte[65536];
        int count = 0;
        await Until(() => (count = game.Receive(reply)) > 0);
        Assert.IsType<SCPlayerData>(new Decoder().Decode(reply, count).Single()!.m_Message);

        Send(game, new CSSavePlayerData { playerData = new() { userData = new() { currentLevel = 42 } } });
        game.Close();
        server.Dispose();
        using var village = new Village(Path.Combine(Folder, "neighbours.db"));
        var login = village.Hear(ToolsFunctions.String2Hash(Account), AccountRequests.Login(Account))
            .OfType<SCPlayerData>().Single();
        Assert.Equal(42, login.playerData!.userData!.currentLevel);

        async System.Threading.Tasks.Task Until(Func<bool> condition)
        {
            for (int i = 0; i < 500 && !condition(); i++) await System.Threading.Tasks.Task.Delay(10);
        }

        void Send(Link link, Message request)
        {
            byte[] frame = Encoder.Encode(ProtoMarshal.Serialize(request),
                MessageFactory.Singleton.GetMessageIdByType(request.GetType()), ToolsFunctions.String2Hash(Account));
            Until(link.Look).Wait();
            Assert.Equal(frame.Length, link.Send(frame));
        }
    }

    [Fact]
    public async System.Threading.Tasks.Task A_book_that_cannot_be_read_is_put_aside()
    {
        string file = Path.Combine(Folder, "neighbours.db");
        File.WriteAllText(file, string.Concat(Enumerable.Repeat("this is no book ", 500)));
        using var server = await Server.Start(Folder);
        Assert.NotNull(server);
        Assert.Single(Directory.GetFiles(Folder, "neighbours.db.broken-*"));
    }

    [Fact]
    public async System.Threading.Tasks.Task Without_a_place_for_the_book_nobody_is_at_home()
    {
        string file = Path.Combine(Folder, "in the way");
        File.WriteAllText(file, "");
        Assert.Null(await Server.Start(file));
    }
}
