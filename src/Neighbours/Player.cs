using Protobuf;

namespace Neighbours;

/// <summary>A player as the neighbours know him: his account and the last copy of his record.</summary>
internal sealed class Player
{
    /// <summary>
    /// The first player's id is the one after it; neighbours have lower ones. Who has no name yet is called by its lower 16 bits:
    /// the higher ids of older versions go on, and nobody gets a new one.
    /// </summary>
    private const long LastId = 10000;

    private const string Columns = "id, account, record, born, seen, locked, likes, skill, inviter";

    public required long Id { get; init; }
    public required string Account { get; init; }
    public required PlayerData Record { get; init; }

    /// <summary>
    /// The second of the first login, and of the one before this: 0 when the neighbours have forgotten things since.
    /// </summary>
    public required int Born { get; init; }
    public required int Seen { get; init; }
    public required bool IsLocked { get; init; }

    /// <summary>The hearts that lie in the player's own garden.</summary>
    public required int Likes { get; init; }

    /// <summary>How the player's scores compare with the highest star.</summary>
    public required double Skill { get; init; }
    public required long Inviter { get; init; }

    public UserData User => Record.userData!;

    /// <summary>A version of the game with a longer road may have made the copy.</summary>
    public int Level => Math.Min(User.currentLevel, Road.Last);

    public static Player? Find(Village village, int key) => Find(village, "key = $0", key);

    public static Player? Find(Village village, string account) => Find(village, "account = $0", account);

    public static Player? Find(Village village, long id) => Find(village, "id = $0", id);

    public static Player Make(Village village, string account, int key)
    {
        int now = village.Time.Second;
        long id = Math.Max(LastId, village.Book.Number("select max(id) from player where id < $0", ushort.MaxValue)) + 1;
        village.Book.Write("insert into player (id, account, key, record, born, seen, lived) values ($0, $1, $2, $3, $4, $4, $5)",
            id, account, key, Blank(id), now, village.Time.Day);
        return Find(village, id)!;
    }

    /// <summary>Keeps a copy of the player's record.</summary>
    public static void Store(Village village, long id, PlayerData record)
    {
        record.userData!.userId = id;
        village.Book.Write("update player set record = $1 where id = $0", id, ProtoMarshal.Serialize(record));
    }

    /// <summary>After a rescue everybody has to log in again, and who has lost his record brings another copy.</summary>
    public static void Mend(Book book)
    {
        book.Write("update player set seen = 0");
        foreach (var (id, record) in book.Read(row => (row.GetInt64(0), row.GetBytes(1)),
            "select id, record from player"))
            if (!IsRecord(record)) book.Write("update player set record = $1 where id = $0", id, Blank(id));
    }

    private static byte[] Blank(long id) => ProtoMarshal.Serialize(
        new PlayerData { userData = new() { userId = id, firstLoginTime = SystemTime.DeviceTime } });

    private static PlayerData Decode(byte[] record) =>
        ProtoMarshal.Deserialize<PlayerData>(record) is { userData: not null } whole
            ? whole
            : throw new InvalidDataException("A record without its player");

    private static bool IsRecord(byte[] record)
    {
        try
        {
            Decode(record);
            return true;
        }
        catch (Exception error)
        {
            ToolsFunctions.LogException(error);
            return false;
        }
    }

    private static Player? Find(Village village, string which, object value) => village.Book.Read(row => new Player
    {
        Id = row.GetInt64(0),
        Account = row.GetString(1),
        Record = row.Get(2, Decode),
        Born = row.GetInt32(3),
        Seen = row.GetInt32(4),
        IsLocked = row.GetBoolean(5),
        Likes = row.GetInt32(6),
        Skill = row.GetDouble(7),
        Inviter = row.GetInt64(8),
    }, $"select {Columns} from player where {which} order by seen desc limit 1", value).FirstOrDefault();
}
