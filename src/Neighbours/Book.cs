using Microsoft.Data.Sqlite;

namespace Neighbours;

/// <summary>
/// What the neighbours remember, in one file. What is written in a <see cref="Page"/> is there as a whole or not at all.
/// </summary>
internal sealed class Book : IDisposable
{
    private const string Tables =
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

    private readonly SqliteConnection _file;
    private SqliteTransaction? _page;

    public Book(string file)
    {
        _file = new(new SqliteConnectionStringBuilder { DataSource = file, Pooling = false }.ToString());
        try
        {
            _file.Open();
            // A killed program loses nothing; only the machine's power can take the last pages.
            Write("pragma journal_mode = wal");
            Write("pragma synchronous = normal");
            Write("pragma cache_size = -512");
            Write(Tables);
        }
        catch
        {
            // Somebody may want to put the file aside.
            _file.Dispose();
            throw;
        }
    }

    /// <summary>Runs a command, whose values are called $0, $1 and so on, and tells how many rows it has changed.</summary>
    public int Write(string command, params ReadOnlySpan<object> values)
    {
        using SqliteCommand writing = Command(command, values);
        return writing.ExecuteNonQuery();
    }

    /// <summary>The first number that a question finds; 0 when it finds none.</summary>
    public long Number(string question, params ReadOnlySpan<object> values)
    {
        using SqliteCommand reading = Command(question, values);
        return reading.ExecuteScalar() is long number ? number : 0;
    }

    public List<T> Read<T>(Func<SqliteDataReader, T> row, string question, params ReadOnlySpan<object> values)
    {
        using SqliteCommand reading = Command(question, values);
        using SqliteDataReader rows = reading.ExecuteReader();
        List<T> found = [];
        while (rows.Read()) found.Add(row(rows));
        return found;
    }

    /// <summary>Whatever is written until it ends counts only when it was signed.</summary>
    public Page Open() => new(this);

    public void Dispose() => _file.Dispose();

    private SqliteCommand Command(string text, ReadOnlySpan<object> values)
    {
        SqliteCommand command = _file.CreateCommand();
        command.CommandText = text;
        command.Transaction = _page;
        for (int i = 0; i < values.Length; i++) command.Parameters.AddWithValue($"${i}", values[i]);
        return command;
    }

    internal readonly struct Page : IDisposable
    {
        private readonly Book _book;

        public Page(Book book) => (_book = book)._page = book._file.BeginTransaction();

        public void Sign() => _book._page!.Commit();

        public void Dispose()
        {
            _book._page?.Dispose();
            _book._page = null;
        }
    }
}
