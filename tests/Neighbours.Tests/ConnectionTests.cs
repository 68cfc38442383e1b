/*
 * Puts a Script in the place of the socket, so that a test decides which bytes arrive, when a link
 * breaks and how much time goes by. Whenever the connection opens a link, Link.Answer adds a
 * Script to _doors; their count is the number of attempts, and _doors[1] is the second one. Send
 * hands over requests and ticks once, after which Heard has the ids that went out. Say lays bytes
 * ready, and the next Tick lets the connection fetch them. Questions and replies have neighbouring
 * ids: 1007 and 1008 for friends, 1020 and 1021 for letters, 1030 and 1031 for rankings.
 */
using System.Net;
using System.Net.Sockets;
using GameTests;

namespace NeighboursTests;

/// <summary>The connection against a server that says what a test puts into its mouth.</summary>
public class ConnectionTests : GameTest
{
    private readonly Friend _friends;
    private readonly List<Script> _doors = [];

    public ConnectionTests()
    {
        TableDB.Singleton.LoadTables();
        GameRecord.Singleton.Init();
        GameConfig.Singleton.IsNetEnable = true;
        // The task is already finished, so the address is there at once. The port does not matter,
        // since Link.Answer supplies the link.
        NetworkInterface.Neighbours =
            static () => System.Threading.Tasks.Task.FromResult<IPEndPoint?>(new(IPAddress.Loopback, 1));
        _friends = Scene.Singleton.FriendsData;
        Link.Answer = _ =>
        {
            _doors.Add(new());
            return _doors[^1];
        };
    }

    private static NetGSConnection Connection => NetworkInterface.Singleton.GetConnection();

    /// <summary>
    /// A reply begins with eight bytes, four for the length and four for the id. One byte at a
    /// time, three that cut across both numbers, and nine that reach into the message: the list
    /// must stay empty until the last piece.
    /// </summary>
    [Theory]
    [InlineData(1)]
    [InlineData(3)]
    [InlineData(9)]
    public void A_reply_in_pieces_is_one_reply(int size)
    {
        Send(new CSFriendOperator());
        foreach (byte[] piece in Friends("Pip").Chunk(size))
        {
            Assert.Empty(_friends.FriendsData);
            _doors[0].Say(piece);
            Tick();
        }
        Assert.Equal("Pip", _friends.FriendsData.Single().userName);
    }

    [Fact]
    public void Replies_that_come_together_are_all_heard_although_the_first_closes_the_connection()
    {
        Send(new CSFriendOperator(), new CSMailOperator());
        _doors[0].Say([.. Friends("Pip"), .. Frame(1021, [])]);
        Tick(3);
        Assert.Single(_friends.FriendsData);
        Assert.Empty(Scene.Singleton.MailsData.MailDatas!);
        // One door, and closed: both questions were answered from the same bytes, so there was
        // nothing left to open a second one for.
        Assert.True(_doors is [{ IsClosed: true }]);
    }

    [Fact]
    public void What_the_first_reply_leaves_unanswered_is_asked_once_more()
    {
        Send(new CSFriendOperator(), new CSMailOperator());
        _doors[0].Say(Friends("Pip"));
        Tick(2);
        // Only the letters are asked for again; the question about friends has had its answer and
        // is not repeated.
        Assert.Equal([1020], _doors[1].Heard);
        _doors[1].Say(Frame(1021, []));
        Tick(3);
        Assert.NotNull(Scene.Singleton.MailsData.MailDatas);
        Assert.Equal(2, _doors.Count);
    }

    [Fact]
    public void The_ranking_that_comes_with_the_race_does_not_answer_who_has_asked_for_that_of_a_level()
    {
        // Null means that nobody has been called back yet, which is not the same as false, the
        // word that no answer came.
        bool? isAnswered = null;
        Connection.SendMessage(new CSWeekGameOperator());
        Connection.SendMessage(new CSRankOperator { level = 5 }, answered => isAnswered = answered);
        Tick();
        // The ranking of the race carries level -1 and the question was about level 5. The id
        // alone would fit, so the level has to be compared as well.
        _doors[0].Say([.. Frame(1051, []), .. Frame(1031, Protobuf.ProtoMarshal.Serialize(new SCRankData { level = -1 }))]);
        Tick(2);
        Assert.Null(isAnswered);
        Assert.Equal([1030], _doors[1].Heard);
        _doors[1].Say(Frame(1031, Protobuf.ProtoMarshal.Serialize(new SCRankData { level = 5 })));
        Tick();
        Assert.True(isAnswered);
    }

    [Fact]
    public void A_server_that_could_not_start_is_looked_for_again_with_the_next_question()
    {
        IPEndPoint? place = null;
        // The function reads the variable each time it is called, so the address given to it
        // further down is found without setting the function anew.
        NetworkInterface.Neighbours = () => System.Threading.Tasks.Task.FromResult(place);
        for (int i = 0; i < 2; i++)
        {
            Send(new CSFriendOperator());
            Assert.Equal((0, false), (_doors.Count, Connection.IsBusy));
        }
        place = new(IPAddress.Loopback, 1);
        Send(new CSFriendOperator());
        Assert.Equal([1007], Assert.Single(_doors).Heard);
    }

    [Fact]
    public void A_request_without_a_reply_is_done_when_it_has_left()
    {
        Send(new CSFriendOperator { type = E_FRIEND_OP_TYPE.SEND, userId = { 1 } });
        Assert.False(Connection.IsBusy);
    }

    [Fact]
    public void After_an_answer_about_invitations_the_connection_stays_until_something_remains_unanswered()
    {
        Send(new CSBindingDataOperator());
        _doors[0].Say(Frame(1130, []));
        Tick();
        Clock.Date += TimeSpan.FromMinutes(1);
        Tick(2);
        Assert.False(_doors[0].IsClosed);
        // Nothing comes back for a heart, so from here on something is unanswered. Four seconds
        // are not enough to close the door, the fifth is.
        Send(new CSFriendOperator { type = E_FRIEND_OP_TYPE.SEND, userId = { 1 } });
        Clock.Date += TimeSpan.FromSeconds(4);
        Tick();
        Assert.True(_doors is [{ IsClosed: false }]);
        Clock.Date += TimeSpan.FromSeconds(1);
        Tick();
        Assert.True(_doors is [{ IsClosed: true }]);
    }

    /// <summary>
    /// The question goes out through a second door after the first break. The second break ends it:
    /// no third door, and nobody waits any longer.
    /// </summary>
    [Fact]
    public void A_broken_connection_is_tried_once_more()
    {
        Send(new CSFriendOperator());
        _doors[0].Error = SocketError.ConnectionReset;
        Tick(2);
        Assert.Equal([1007], _doors[1].Heard);
        _doors[1].Error = SocketError.ConnectionReset;
        Tick(2);
        Assert.False(Connection.IsBusy);
        Assert.Equal(2, _doors.Count);
    }

    [Fact]
    public void A_silent_server_is_given_up_after_five_seconds_and_a_late_reply_is_lost()
    {
        Send(new CSFriendOperator());
        Clock.Date += TimeSpan.FromMilliseconds(4900);
        Tick();
        Assert.True(Connection.IsBusy);
        // 4900 and 100 make 5000 milliseconds: the limit itself already counts as too late.
        Clock.Date += TimeSpan.FromMilliseconds(100);
        Tick();
        Assert.False(Connection.IsBusy);
        _doors[0].Say(Friends("Pip"));
        Tick(2);
        Assert.Empty(_friends.FriendsData);
    }

    /// <summary>
    /// A heart counts as answered once it has left, friends when their reply is there, and letters
    /// get False after their time has run out. The list grows by one each time, so nobody is called
    /// twice.
    /// </summary>
    [Fact]
    public void Whoever_asks_hears_once_whether_an_answer_came()
    {
        List<string> heard = [];
        void Ask(string name, Message message) => Connection.SendMessage(message, answered => heard.Add($"{name} {answered}"));

        Ask("friends", new CSFriendOperator());
        Ask("heart", new CSFriendOperator { type = E_FRIEND_OP_TYPE.SEND, userId = { 1 } });
        Ask("letters", new CSMailOperator());
        Tick();
        Assert.Equal(["heart True"], heard);
        _doors[0].Say(Friends("Pip"));
        Tick();
        Assert.Equal(["heart True", "friends True"], heard);
        Clock.Date += TimeSpan.FromSeconds(6);
        Tick(3);
        Assert.Equal(["heart True", "friends True", "letters False"], heard);
    }

    /// <summary>
    /// The first number is the length of what follows, the id included. The friend list has 6, four
    /// for the id and two for a field that promises 127 bytes and brings none. Then come the
    /// largest int, a length that is -1 when read with a sign, and 2, which is too short even for
    /// an id.
    /// </summary>
    [Theory]
    [InlineData("00000004 000007D1")] // an id that only servers use
    [InlineData("00000006 000003F0 0A7F")] // a friend list that breaks off
    [InlineData("7FFFFFFF 000003F0")]
    [InlineData("FFFFFFFF 000003F0")]
    [InlineData("00000002 0000")]
    public void What_nobody_understands_closes_the_connection_and_the_question_is_asked_once_more(string bytes)
    {
        Send(new CSFriendOperator());
        foreach (int door in (int[])[0, 1])
        {
            Assert.Equal([1007], _doors[door].Heard);
            _doors[door].Say(Convert.FromHexString(bytes.Replace(" ", "")));
            Tick(2);
            Assert.True(_doors[door].IsClosed);
        }
        // More ticks than needed, to see that no third door is opened.
        Tick(9);
        Assert.Equal((2, false), (_doors.Count, Connection.IsBusy));
    }

    [Fact]
    public void Without_network_nothing_is_sent_and_nobody_waits()
    {
        GameConfig.Singleton.IsNetEnable = false;
        Send(AccountRequests.Login("device"));
        Assert.False(Connection.IsBusy);
        Assert.Empty(_doors);
    }

    public override void Dispose()
    {
        // Link.Answer is static and would otherwise hand this test's doors to whoever opens a link
        // next.
        Link.Answer = null;
        base.Dispose();
    }

    /// <summary>
    /// The tick comes after all requests have been handed over, so that several of them wait
    /// together and leave through one door.
    /// </summary>
    private static void Send(params Message[] requests)
    {
        foreach (Message request in requests) Connection.SendMessage(request);
        Tick();
    }

    private static void Tick(int count = 1)
    {
        for (int i = 0; i < count; i++)
        {
            Connection.Tick(16);
            GameRecord.Singleton.TickSaveRecord();
        }
    }

    private static byte[] Friends(string name)
    {
        SCFriendsData friends = new() { friendDatas = { new() { userId = 1, userName = name } } };
        return Frame(1008, Protobuf.ProtoMarshal.Serialize(friends));
    }

    // A reply is a frame without a sync key.
    private static byte[] Frame(int id, byte[] message)
    {
        // A request has length, key, id and message. The reply's length goes in where the key
        // belongs, and cutting off the first four bytes leaves length, id and message. For 1021
        // without a message that is 00000004 000003FD.
        byte[] frame = Encoder.Encode(message, id, message.Length + 4);
        return frame[4..];
    }

    private sealed class Script : Link
    {
        private byte[] _words = [];

        public List<int> Heard { get; } = [];
        public bool IsClosed { get; private set; }
        public SocketError Error { private get; set; }

        public void Say(byte[] bytes) => _words = [.. _words, .. bytes];

        /// <summary>
        /// The connection meets a broken link here: once a test has set Error, looking throws as a
        /// real socket would.
        /// </summary>
        public override bool Look() => Error == SocketError.Success ? true : throw new SocketException((int)Error);

        /// <summary>
        /// Gives out everything said so far and forgets it; 0 means that nothing is waiting. The
        /// buffer must have room for all of it, or CopyTo throws.
        /// </summary>
        public override int Receive(byte[] buffer)
        {
            int count = _words.Length;
            _words.CopyTo(buffer, 0);
            _words = [];
            return count;
        }

        /// <summary>
        /// Several requests may come in one go, so it steps from frame to frame and notes each id.
        /// Only the two lower bytes of id and length are read: 03 EF gives 1007, and a length of 8
        /// means a step of 12, as the length does not count its own four bytes. The total is taken
        /// first because bytes shrinks on the way.
        /// </summary>
        public override int Send(ReadOnlySpan<byte> bytes)
        {
            int count = bytes.Length;
            while (bytes.Length > 0)
            {
                Heard.Add(bytes[10] << 8 | bytes[11]);
                bytes = bytes[(4 + bytes[3] + (bytes[2] << 8))..];
            }
            return count;
        }

        /// <summary>
        /// Only noted, so that a test can still speak through a closed door and see that nobody
        /// listens.
        /// </summary>
        public override void Close() => IsClosed = true;
    }
}
