/*
 * Fills a village's SQLite file with friends and letters, harms or ages it, and asks through the
 * game client whether they are still there. Most tests take one path: BeginWithFriends makes the
 * book, SQL or Damage changes it, a village opens it again, and Login or AskFriends brings the
 * answer into the scene that Friends reads. Damage and the file moves come after Village.Dispose,
 * which lets go of the file. A finished rescue leaves a neighbour of the book with "broken-" in
 * its name, and the tests look for that file to tell whether a rescue took place.
 */
using Microsoft.Data.Sqlite;
using Protobuf;

namespace NeighboursTests;

/// <summary>The file in which the neighbours remember everything: old, damaged, or too small.</summary>
public class BookTests : VillageTest
{
    /// <summary>
    /// Friends sorts by number, so in the expected lists Pip comes first and Hasty last. Hasty is
    /// the one whom BeginWithFriends has to ask; the other three come with the login.
    /// </summary>
    private const long Pip = 1001, Hasty = 1005;

    /// <summary>The book as the first players have it. It stays as it is, whatever the next ones get.</summary>
    private const string FirstBook =
        """
        create table if not exists fact (name text primary key, value integer not null) without rowid;
        create table if not exists player (id integer primary key, account text not null unique, key integer not null,
            record blob not null, born integer not null, seen integer not null, lived integer not null,
            company integer not null default 0, locked integer not null default 0, likes integer not null default 0,
            skill real not null default 0.8, inviter integer not null default 0, device integer not null default 0);
        create index if not exists player_key on player (key);
        create table if not exists road (player integer, neighbour integer, level integer not null,
            primary key (player, neighbour)) without rowid;
        create table if not exists friend (player integer, neighbour integer, since integer not null, sent integer not null default 0,
            asked integer not null default 0, ahead integer not null default 0, primary key (player, neighbour)) without rowid;
        create table if not exists mail (id integer primary key autoincrement, player integer not null, sender integer not null,
            type integer not null, time integer not null, text text not null, level integer not null default 0,
            award integer not null default 0, gone integer not null default 0);
        create index if not exists mail_player on mail (player, gone);
        create table if not exists promise (id integer primary key, player integer not null, neighbour integer not null,
            kind integer not null, level integer not null default 0, due integer not null, kept integer not null default 0);
        create index if not exists promise_player on promise (player, kept);
        create table if not exists heart (player integer, home integer, day integer, primary key (player, home, day)) without rowid;
        create table if not exists result (player integer, neighbour integer, level integer, score integer not null,
            primary key (player, neighbour, level)) without rowid;
        create table if not exists week (player integer, week integer, count integer not null, plays integer not null default 0,
            type integer not null, paid integer not null default 0, primary key (player, week)) without rowid;
        create table if not exists code (player integer, code text, kind integer not null, sure integer not null default 0,
            primary key (player, code)) without rowid;
        create table if not exists star (level integer primary key, score integer not null);
        create table if not exists guest (player integer, neighbour integer, chests integer not null default 0,
            primary key (player, neighbour)) without rowid;
        create table if not exists note (player integer not null, kind text not null, name text not null, text text not null,
            unique (player, kind, name));
        """;

    private static string Device => GameDevice.Singleton.m_Udid;

    private string Book => Path.Combine(Folder, "neighbours.db");

    /// <summary>
    /// Sorted, so that a test can compare the whole list whatever the order of the answer; a friend
    /// too many or named twice fails it as well.
    /// </summary>
    private static long[] Friends => [.. Scene.Singleton.FriendsData.FriendsData.Select(friend => friend.userId).Order()];

    /// <summary>
    /// The book that the village has just made is put aside as the measure, an old one with one
    /// player and one friend is built in its place, and in the end both must have the same columns.
    /// </summary>
    [Fact]
    public void The_book_of_the_first_players_is_read_and_becomes_like_a_new_one()
    {
        Village.Dispose();
        File.Move(Book, Book + ".new");
        byte[] record = ProtoMarshal.Serialize(new PlayerData { userData = new() { userId = 100001, currentLevel = 12 } });
        Write(Book, FirstBook);
        // The key is the hash of the account name, the same one that Key works out for the device.
        Write(Book, "insert into player (id, account, key, record, born, seen, lived) values (100001, 'device', $0, $1, 1, 1, 1)",
            ToolsFunctions.String2Hash("device"), record);
        Write(Book, "insert into friend (player, neighbour, since) values (100001, 1005, 1)");
        Reopen();
        Login();
        Assert.Equal(12, GameRecord.User.level);
        // Only the friend from the old row is there: a player who is already in the book gets no
        // first three neighbours on top.
        Assert.Equal([Hasty], Friends);
        // Numbers are smaller today; whoever has an old one keeps it.
        foreach (var (account, number) in ((string, long)[])[("sister", 10001), ("brother", 10002), ("device", 100001)])
            Assert.Equal(number, Ask<SCPlayerData>(AccountRequests.Login(account), account).playerData!.userData!.userId);
        // Both files are compared at rest, after the village has let go of the book.
        Village.Dispose();
        Assert.Equal(Columns(Book + ".new"), Columns(Book));
    }

    /// <summary>
    /// Pages count from zero: 0 is the one with SQLite's own file header and the list of tables, 2
    /// with int.MaxValue means everything from the third page to the end, and 5 is a single page
    /// further in.
    /// </summary>
    [Theory]
    [InlineData(0, 1)]
    [InlineData(2, int.MaxValue)]
    [InlineData(5, 1)]
    public void After_damage_the_game_goes_on_and_every_friend_is_back(int first, int pages)
    {
        BeginWithFriends();
        Village.Dispose();
        Damage(first, pages);
        Village = new(Book);
        // The scene still holds the list from before the damage; without emptying it the check
        // below could pass on old memory.
        Scene.Singleton.FriendsData.FriendsData = [];
        // Nobody has logged in since, and the game plays on.
        AskFriends();
        AskFriends();
        Assert.Equal([Pip, 1002, 1003, Hasty], Friends);
        Assert.NotEmpty(Directory.GetFiles(Folder, "neighbours.db.broken-*"));
        Assert.NotEmpty(Ask<SCMailData>(new CSMailOperator(), Device).mailData);
        // The second check runs on a village that knows nothing but the file, so the rescued
        // friends must have been written down.
        Reopen();
        Login(Device);
        Assert.Equal([Pip, 1002, 1003, Hasty], Friends);
    }

    /// <summary>
    /// A folder sits at the path where the rescue wants to write its new book. While it is there,
    /// no friend list comes and the damaged book keeps its name; once it is gone, the next question
    /// brings the rescue to its end.
    /// </summary>
    [Fact]
    public void A_rescue_that_is_broken_off_loses_nothing()
    {
        int letters = BeginWithFriends();
        Village.Dispose();
        Damage(5, 1);
        string inTheWay = Book + ".new";
        Directory.CreateDirectory(inTheWay);
        Village = new(Book);
        Assert.Empty(Village.Hear(Key, new CSFriendOperator()).OfType<SCFriendsData>());
        Assert.Empty(Directory.GetFiles(Folder, "neighbours.db.broken-*"));
        Directory.Delete(inTheWay);
        // The answer to the question is a single SCGameState instead of a friend list, so the
        // player has to log in before asking again.
        Assert.IsType<SCGameState>(Assert.Single(Village.Hear(Key, new CSFriendOperator())));
        Login(Device);
        Assert.Equal([Pip, 1002, 1003, Hasty], Friends);
        Assert.Equal(letters, Ask<SCMailData>(new CSMailOperator(), Device).mailData.Count);
    }

    /// <summary>
    /// Fill does the work of a rescue on a book that is whole. The one broken file at the end
    /// therefore comes from the last step being taken at the start, not from damage found there.
    /// </summary>
    [Fact]
    public void A_rescue_that_is_killed_before_its_last_step_takes_it_at_the_next_start()
    {
        BeginWithFriends();
        Rescue.Fill(Book);
        Reopen();
        Login(Device);
        Assert.Equal([Pip, 1002, 1003, Hasty], Friends);
        Assert.Single(Directory.GetFiles(Folder, "neighbours.db.broken-*"));
    }

    /// <summary>
    /// SQLite itself finds nothing wrong here: the pages are whole, but 300 zero bytes are no
    /// player record, and a query that names the column "since" fails.
    /// </summary>
    [Theory]
    [InlineData("update player set record = zeroblob(300)")]
    [InlineData("alter table friend rename column since to gone")]
    public void What_cannot_be_read_in_a_whole_file_is_damage_too_and_mended_once_in_a_run(string damage)
    {
        BeginWithFriends();
        Village.Book.Write(damage);
        Reopen();
        for (int i = 0; i < 3; i++) AskFriends();
        Assert.Equal([Pip, 1002, 1003, Hasty], Friends);
        // The same harm again, without a reopening in between. The number of broken files stays at
        // one, so the second time no further book is put aside.
        Village.Book.Write(damage);
        for (int i = 0; i < 3; i++) AskFriends();
        Assert.Single(Directory.GetFiles(Folder, "neighbours.db.broken-*"));
    }

    [Fact]
    public void Whoever_stood_on_levels_that_were_withdrawn_waits_at_the_end_of_the_road()
    {
        BeginWithFriends();
        // 10001 is the number that the first player of a new book gets. The select makes one row
        // for each neighbour in friend, and "or replace" is needed because player and neighbour
        // are the primary key of road.
        Village.Book.Write("insert or replace into road select 10001, neighbour, 9999 from friend");
        Scene.Singleton.FriendsData.FriendsData = [];
        AskFriends();
        Assert.All(Scene.Singleton.FriendsData.FriendsData, friend => Assert.Equal(Road.Last, friend.currentLevel));
    }

    /// <summary>
    /// A level below zero, and a neighbour 4711 in two different tables. Such a row may stay in the
    /// book, but it must neither stop the answers nor turn up in the list of friends.
    /// </summary>
    [Theory]
    [InlineData("insert or replace into road select 10001, neighbour, -124 from friend")]
    [InlineData("insert into friend (player, neighbour, since) values (10001, 4711, 1)")]
    [InlineData("insert into guest (player, neighbour) values (10001, 4711)")]
    public void A_number_that_nobody_can_have_written_silences_nobody(string number)
    {
        BeginWithFriends();
        Village.Book.Write(number);
        Reopen();
        Village.Skip(TimeSpan.FromDays(1));
        // Asked directly, without the client between, because SCGameState would make the client
        // log in again and so hide that an answer had failed.
        foreach (Message question in (Message[])[AccountRequests.Login(Device), new CSFriendOperator(), new CSBindingDataOperator()])
            Assert.DoesNotContain(Village.Hear(Key, question), answer => answer is SCGameState);
        AskFriends();
        Assert.Equal([Pip, 1002, 1003, Hasty], Friends);
    }

    /// <summary>
    /// The real tables have primary keys that refuse a second row, so the table is made anew
    /// without one. For result, the select with 1 and 2 serves only to double the rows: each friend
    /// gets level 1 twice.
    /// </summary>
    [Theory]
    [InlineData("star (level integer, score integer)", "insert into star values (1, 900), (1, 800)")]
    [InlineData("result (player integer, neighbour integer, level integer, score integer)",
        "insert into result select player, neighbour, 1, 500 from friend, (select 1 union select 2)")]
    public void A_level_that_a_damaged_book_names_twice_silences_nobody(string table, string twice)
    {
        BeginWithFriends();
        // The name is what stands before the first space: "star (level integer, score integer)"
        // gives "star".
        Village.Book.Write($"drop table {table.Split(' ')[0]}");
        Village.Book.Write($"create table {table}");
        Village.Book.Write(twice);
        Reopen();
        Scene.Singleton.FriendsData.FriendsData = [];
        AskFriends();
        Assert.Equal([Pip, 1002, 1003, Hasty], Friends);
    }

    // As if a newer game had written in it.
    [Fact]
    public void A_column_that_this_game_does_not_know_costs_nobody_a_friend()
    {
        BeginWithFriends();
        Village.Book.Write("alter table friend add column nickname text");
        Village.Dispose();
        // One harmed page calls for a rescue, and that has to carry over rows from a table with
        // one column more than its own.
        Damage(2, 1);
        Village = new(Book);
        Login(Device);
        Assert.Equal([Pip, 1002, 1003, Hasty], Friends);
    }

    /// <summary>
    /// The client takes the letter away as soon as it is answered, before it knows whether the
    /// neighbours kept the answer. Twice that fails, first in the book and then for want of a
    /// network, and each time the same letter must return; the third answer is kept.
    /// </summary>
    [Fact]
    public void An_application_comes_back_when_the_answer_is_not_kept()
    {
        Login();
        Letters.Ask();
        Frames();
        MailData letter = Application!;
        // The trigger refuses new rows in friend and nothing else, so the village goes on
        // answering while the friendship cannot be written.
        Village.Book.Write("create trigger full before insert on friend begin select raise(abort, 'full'); end");
        Letters.Answer(E_APPLY_OP_TYPE.AGREE, letter);
        Assert.Null(Application);
        Frames();
        Assert.Equal(letter.mailID, Application?.mailID);

        GameConfig.Singleton.IsNetEnable = false;
        Letters.Answer(E_APPLY_OP_TYPE.AGREE, letter);
        Assert.Null(Application);
        Frames();
        Assert.Equal(letter.mailID, Application?.mailID);

        GameConfig.Singleton.IsNetEnable = true;
        Village.Book.Write("drop trigger full");
        Letters.Answer(E_APPLY_OP_TYPE.AGREE, letter);
        AskFriends();
        Assert.Null(Application);
        Assert.Contains(letter.userId, Friends);
    }

    /// <summary>
    /// Null when no application is in the list, which is how the tests see that it has been taken
    /// away.
    /// </summary>
    private static MailData? Application =>
        Scene.Singleton.MailsData.MailDatas!.Find(mail => mail.type == E_MAIL_TYPE.FRIEND_APPLY);

    private static int Key => ToolsFunctions.String2Hash(Device);

    /// <returns>How many letters have come.</returns>
    private int BeginWithFriends()
    {
        Login(Device);
        Connection.SendMessage(new CSFriendApplyOperator { applyUser = { new() { userId = Hasty } } });
        Frames();
        // Hasty's consent takes time on the village's clock; only after it has been moved on is he
        // in the list.
        Village.Skip(TimeSpan.FromMinutes(3));
        AskFriends();
        Assert.Contains(Hasty, Friends);
        return Ask<SCMailData>(new CSMailOperator(), Device).mailData.Count;
    }

    // As the game does: the neighbours hear first how far the player has come.
    private static void AskFriends()
    {
        GameRecord.Singleton.SaveToServer(null);
        Connection.SendMessage(new CSFriendOperator());
        Frames(20);
    }

    /// <summary>
    /// Wipes the first 600 bytes of each page. There SQLite keeps the page header and the first
    /// pointers to the rows, while the rows themselves are filled in from the end, so some of them
    /// can outlast it.
    /// </summary>
    private void Damage(int first, int pages)
    {
        const int size = 4096;
        using FileStream file = File.Open(Book, FileMode.Open);
        // Counted in long, because 2 + int.MaxValue would wrap round to a negative int and the
        // loop would touch nothing. The file's own length is the other limit, so it never grows.
        for (long page = first; page < Math.Min(first + (long)pages, file.Length / size); page++)
        {
            file.Position = page * size;
            file.Write(new byte[600]);
        }
    }

    private static void Write(string book, string command, params object[] values) =>
        Use(book, command, values, text => text.ExecuteNonQuery());

    /// <summary>
    /// One line of text for each column, with its table, place, type, null rule, default and part
    /// in the primary key. Ordered by table and place, two books give equal lists only if their
    /// columns stand in the same order.
    /// </summary>
    private static List<string> Columns(string book) => Use(book,
        "select t.name, c.* from sqlite_master t, pragma_table_info(t.name) c where t.type = 'table' order by t.name, c.cid", [],
        question =>
        {
            List<string> found = [];
            using SqliteDataReader rows = question.ExecuteReader();
            while (rows.Read()) found.Add(string.Join(' ', Enumerable.Range(0, rows.FieldCount).Select(rows.GetValue)));
            return found;
        });

    /// <summary>
    /// Opens the book apart from the village. Without pooling the file is really let go at the end,
    /// so that it can be moved or opened by others. Whatever use returns must be complete by then:
    /// command and connection are gone afterwards.
    /// </summary>
    private static T Use<T>(string book, string text, object[] values, Func<SqliteCommand, T> use)
    {
        using SqliteConnection file = new($"Data Source={book};Pooling=false");
        file.Open();
        using SqliteCommand command = file.CreateCommand();
        command.CommandText = text;
        // The first value becomes $0, the second $1, and so on.
        for (int i = 0; i < values.Length; i++) command.Parameters.AddWithValue($"${i}", values[i]);
        return use(command);
    }
}
