/*
 * Feeds broken network frames to both ends of the game's connection in one process and returns the
 * first thing that goes wrong, or null. Run builds the set-up, and Talk logs a player in and then
 * repeats a round: one spoiled request goes to the village through a Visitor, one spoiled reply to
 * the client through a Mouth. Make fills a message at random, Frame or Reply encodes it, and Spoil
 * damages the bytes. The client's connection, the records and Link.Answer are static, so what one
 * round leaves behind is there in the next.
 */
using System.Buffers.Binary;
using System.Collections;
using System.Net;
using Neighbours;
using vorlat.messages;

namespace Bot;

/// <summary>
/// Sends both ends of the connection frames that were changed, cut, joined, blown up or made up:
/// neither may stumble, grow or forget.
/// </summary>
public sealed class FrameFuzz : IDisposable
{
    private const string Account = "fuzz";
    private const long MostGrowth = 8 << 20;

    // Questions whose answers leave the record alone, and one without an answer.
    private static readonly Message[] Questions =
    [
        new CSSubmitSuggest(), new CSMailOperator(), new CSRankOperator { level = 1 }, new CSOtherPlayerPetOperator(),
        new CSBindingDataOperator(),
        new CSFriendOperator { type = E_FRIEND_OP_TYPE.RECOMMEND }, new CSRequestUnlockOperator { level = 16 },
        new CSOtherPlayerPetOperator { type = E_OTHER_PLAYER_PET_OPERATOR_TYPE.ASK_USER_DATA },
    ];

    /// <summary>
    /// Messages, damage and questions draw from this one generator in turn, so an added or removed
    /// draw changes what a seed plays from there on.
    /// </summary>
    private readonly Random _chance;
    private readonly string _folder = Directory.CreateTempSubdirectory("pipgrove-frames-").FullName;
    private readonly Village _village;
    private readonly Type[] _messages;
    private Mouth _server = new();

    private FrameFuzz(int seed)
    {
        _chance = new(seed);
        GameConfig.Singleton.IsNetEnable = true;
        GameRecord.Singleton.Init();
        _village = new(Path.Combine(_folder, "neighbours.db"));
        _messages = [.. typeof(Message).Assembly.GetTypes().Where(type => MessageFactory.Singleton.GetMessageIdByType(type) > 0)];
        // Link.Answer below ignores this address and hands out a Mouth, keeping the newest in
        // _server so that Answer can fill it.
        NetworkInterface.Neighbours =
            static () => System.Threading.Tasks.Task.FromResult<IPEndPoint?>(new(IPAddress.Loopback, 1));
        Link.Answer = _ => _server = new();
    }

    private static string Record => string.Concat(((ISettingInterface[])
        [GameRecord.AccountLock, GameRecord.Account, GameRecord.User, GameRecord.Items, GameRecord.Levels, GameRecord.Tasks,
            GameRecord.Pets, GameRecord.Weeks])
        .Select(part => part.Format()));

    /// <summary>What went wrong, or none.</summary>
    public static string? Run(int seed, int count)
    {
        using var fuzz = new FrameFuzz(seed);
        Stage.Forget();
        return fuzz.Talk(count);
    }

    public void Dispose()
    {
        // The static hook goes first, and the village is closed before the folder that holds its
        // database is deleted.
        Link.Answer = null;
        _village.Dispose();
        Directory.Delete(_folder, true);
    }

    private string? Talk(int count)
    {
        int key = ToolsFunctions.String2Hash(Account);
        // Counts only when the login brings exactly one message, player data with a positive user
        // id. It is asked before the first frame and again after the last.
        bool Knows() => _village.Hear(key, AccountRequests.Login(Account)) is [SCPlayerData { playerData.userData.userId: > 0 }];
        if (!Knows()) return "the neighbours let nobody in";

        string record = Record;
        long memory = 0;
        var visitor = new Visitor(_village);
        for (int i = 0; i < count; i++)
        {
            // The first tenth is warm-up: with 5000 frames the baseline is taken at frame 500,
            // after a forced collection, so only later growth counts.
            if (i == count / 10) memory = GC.GetTotalMemory(true);
            // A visitor is kept from frame to frame until Hear returns null; then a new one takes
            // its place.
            if (visitor.Hear(Spoil(Frame(key, Any))) == null) visitor = new(_village);
            Answer(Questions[_chance.Next(Questions.Length)]);
            if (Stage.Faults.FirstOrDefault() is { } fault) return $"frame {i}: {fault}";
            // The whole record is formatted only once in a thousand rounds. A change reported at
            // frame 1999 came after the check at 999.
            if (i % 1000 == 999 && Record != record) return $"the record has changed before frame {i}";
        }
        long growth = GC.GetTotalMemory(true) - memory;
        return growth > MostGrowth ? $"{growth >> 20} MB more are in use"
            : Knows() ? null
            : "the neighbours have forgotten the player";
    }

    private Type Any => _messages[_chance.Next(_messages.Length)];

    // The server says what was asked for, or something else.
    private void Answer(Message question)
    {
        NetGSConnection connection = NetworkInterface.Singleton.GetConnection();
        connection.SendMessage(question);
        connection.Tick(16);
        Type? wanted = Request.ReplyTo(question);
        byte[] reply = Spoil(Reply(wanted != null && _chance.Next(2) == 0 ? wanted : Any));
        // A locked account does lose its record.
        if (new Decoder().Decode(reply, reply.Length).Exists(pack => pack?.m_Message is SCUserDenial)) return;
        _server.Words = reply;
        connection.Tick(16);
        // A frame that breaks off is waited for, but not for ever.
        Clock.Date += TimeSpan.FromSeconds(5);
        connection.Tick(16);
    }

    private byte[] Frame(int key, Type type) =>
        Encoder.Encode((Message)Make(type), MessageFactory.Singleton.GetMessageIdByType(type), key);

    // A reply has no sync key: its size stands there.
    private byte[] Reply(Type type)
    {
        // A frame of 30 bytes loses its first 4, and the next 4 are overwritten with 22, the count
        // of bytes behind them.
        byte[] frame = Frame(0, type)[4..];
        BinaryPrimitives.WriteInt32BigEndian(frame, frame.Length - 4);
        return frame;
    }

    /// <summary>
    /// Calls itself for nested messages and list elements. Numbers are mostly below 1200 and
    /// sometimes huge; about a third of the fields keep their defaults, and a list gets up to three
    /// elements added in place.
    /// </summary>
    private object Make(Type type)
    {
        if (type == typeof(int)) return _chance.Next(4) == 0 ? _chance.Next(int.MinValue, int.MaxValue) : _chance.Next(1200);
        if (type == typeof(long)) return _chance.Next(4) == 0 ? _chance.NextInt64() : _chance.Next(1200);
        if (type == typeof(bool)) return _chance.Next(2) == 0;
        if (type == typeof(double)) return _chance.NextDouble();
        if (type == typeof(string)) return new string((char)_chance.Next(32, 900), _chance.Next(20));
        if (type.IsEnum) return Enum.GetValues(type).GetValue(_chance.Next(Enum.GetValues(type).Length))!;
        object message = Activator.CreateInstance(type)!;
        foreach (var field in type.GetProperties()
            .Where(field => field.IsDefined(typeof(FieldAttribute), false) && _chance.Next(3) > 0))
        {
            if (field.GetValue(message) is not IList list) field.SetValue(message, Make(field.PropertyType));
            else for (int i = _chance.Next(4); i > 0; i--) list.Add(Make(field.PropertyType.GetGenericArguments()[0]));
        }
        return message;
    }

    /// <summary>
    /// Needs at least four bytes. Cuts leave one byte or more, the last case overwrites one to
    /// eight, and some cases change the given array itself.
    /// </summary>
    private byte[] Spoil(byte[] frame)
    {
        switch (_chance.Next(7))
        {
            case 0: return frame;
            case 1: return frame[..^_chance.Next(frame.Length)];
            case 2: return frame[_chance.Next(frame.Length)..];
            case 3: return [.. frame, .. frame[_chance.Next(frame.Length)..], .. frame];
            case 4:
                frame[_chance.Next(4)] = (byte)_chance.Next(256);
                return frame;
            case 5:
                _chance.NextBytes(frame);
                return frame;
            default:
                for (int i = _chance.Next(8); i >= 0; i--) frame[_chance.Next(frame.Length)] = (byte)_chance.Next(256);
                return frame;
        }
    }

    /// <summary>A server that says what it is told.</summary>
    private sealed class Mouth : InnerLink
    {
        /// <summary>
        /// Claims that everything was sent and drops it, since Answer makes up the reply itself.
        /// </summary>
        public override int Send(ReadOnlySpan<byte> bytes) => bytes.Length;
    }
}
