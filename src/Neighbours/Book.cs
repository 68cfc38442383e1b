using Microsoft.Data.Sqlite;

namespace Neighbours;

/// <summary>
/// What the neighbours remember, in one file. What is written in a <see cref="Transaction"/> is there as a whole or not at all.
/// </summary>
internal sealed partial class Book : IDisposable
{
    /// <summary>It waits so many seconds while another program holds the file: the player may want to close the game.</summary>
    private const int Patience = 1;

    private readonly SqliteConnection _file;
    private SqliteTransaction? _transaction;

    public Book(string file)
    {
        _file = new(new SqliteConnectionStringBuilder
        { DataSource = file, Pooling = false, DefaultTimeout = Patience }.ToString());
        try
        {
            _file.Open();
            // A killed program loses nothing; only the machine's power can take the last pages.
            Write("pragma journal_mode = wal");
            Write("pragma synchronous = normal");
            Write("pragma cache_size = -512");
            BringUpToDate();
        }
        catch
        {
            // Somebody may want to put the file aside.
            _file.Dispose();
            throw;
        }
    }

    /// <summary>Whether the file itself is damaged, or no book at all, or holds what nobody has written.</summary>
    public static bool IsDamage(Exception error) => error is Row.Invalid or SqliteException { SqliteErrorCode: 1 or 11 or 26 };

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

    public List<T> Read<T>(Func<Row, T> row, string question, params ReadOnlySpan<object> values)
    {
        using SqliteCommand reading = Command(question, values);
        using SqliteDataReader rows = reading.ExecuteReader();
        List<T> found = [];
        while (rows.Read()) found.Add(row(new(rows)));
        return found;
    }

    /// <summary>Whatever is written until it ends counts only when it was committed.</summary>
    public Transaction Begin() => new(this);

    public void Dispose() => _file.Dispose();

    private SqliteCommand Command(string text, ReadOnlySpan<object> values)
    {
        SqliteCommand command = _file.CreateCommand();
        command.CommandText = text;
        command.Transaction = _transaction;
        for (int i = 0; i < values.Length; i++) command.Parameters.AddWithValue($"${i}", values[i]);
        return command;
    }

    internal readonly struct Transaction : IDisposable
    {
        private readonly Book _book;

        public Transaction(Book book) => (_book = book)._transaction = book._file.BeginTransaction();

        public void Commit() => _book._transaction!.Commit();

        public void Dispose()
        {
            _book._transaction?.Dispose();
            _book._transaction = null;
        }
    }
}
