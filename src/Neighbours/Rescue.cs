using Microsoft.Data.Sqlite;

namespace Neighbours;

/// <summary>
/// Saves all that can still be read of a damaged book. The new one is filled beside it and only then takes its place: a full
/// disk or a kill loses nothing, whenever it comes.
/// </summary>
internal static class Rescue
{
    private const string Filled = ".filled";

    /// <summary>Fills a new book. Raises an error when there is no room for it.</summary>
    public static void Fill(string file)
    {
        string draft = file + Files.Unfinished;
        Remove(draft);
        try
        {
            using (Book book = new(draft))
            {
                using (Book.Transaction change = book.Begin())
                {
                    CopyAll(file, book);
                    Player.Mend(book);
                    change.Commit();
                }
                // Everything has to be in the one file that is moved.
                book.Write("pragma journal_mode = delete");
            }
            File.Move(draft, file + Filled, overwrite: true);
        }
        catch
        {
            Remove(draft);
            throw;
        }
    }

    /// <summary>Puts the filled book in the place of the damaged one, which is kept aside. False when none was filled.</summary>
    public static bool Swap(string file)
    {
        string filled = file + Filled;
        if (!File.Exists(filled)) return false;
        string aside = $"{file}.broken-{File.GetLastWriteTimeUtc(filled):yyyyMMddHHmmss}";
        File.Delete($"{file}-shm");
        // The last pages may still lie beside the book.
        foreach (string part in (string[])["-wal", ""])
            if (File.Exists(file + part)) File.Move(file + part, aside + part, overwrite: true);
        File.Move(filled, file);
        return true;
    }

    private static void Remove(string book)
    {
        foreach (string part in (string[])["", "-wal", "-shm", "-journal"]) File.Delete(book + part);
    }

    private static void CopyAll(string file, Book book)
    {
        using SqliteConnection old = new(new SqliteConnectionStringBuilder { DataSource = file, Pooling = false }.ToString());
        try
        {
            old.Open();
            using SqliteCommand reading = old.CreateCommand();
            // One damaged definition must not hide the other tables.
            reading.CommandText = "pragma writable_schema = on; select count(*) from sqlite_master";
            reading.ExecuteScalar();
        }
        catch (SqliteException error) when (Book.IsDamage(error))
        {
            ToolsFunctions.LogError($"Nothing can be read of {file}: {error.Message}");
            return;
        }
        foreach (string table in book.Read(row => row.GetString(0),
            "select name from sqlite_master where type = 'table' and name not like 'sqlite%'"))
            Copy(old, book, table);
    }

    // What lies between two damaged places is lost: a table is read from its beginning and from its end.
    private static void Copy(SqliteConnection old, Book book, string table)
    {
        // An older book may know fewer columns, a newer one more.
        List<string> known = book.Read(row => row.GetString(0), "select name from pragma_table_info($0)", table);
        var columns = Read(old, $"pragma table_info({table})",
            row => (Name: row.GetString(1), Type: row.GetString(2), Key: row.GetInt32(5)), out _)
            .FindAll(column => known.Contains(column.Name));
        if (columns.Count == 0) return;
        string names = string.Join(", ", columns.Select(column => column.Name));
        string values = string.Join(", ", columns.Select((_, place) => $"${place}"));
        string[] key = [.. columns.Where(column => column.Key > 0).OrderBy(column => column.Key).Select(column => column.Name)];
        if (key.Length == 0) key = ["rowid"];
        foreach (string way in (string[])["asc", "desc"])
        {
            string order = string.Join(", ", key.Select(name => $"{name} {way}"));
            List<object[]> rows = Read(old, $"select {names} from {table} order by {order}",
                row => columns.Select((_, place) => row.GetValue(place)).ToArray(), out bool isWhole);
            foreach (object[] cells in rows)
                if (columns.Zip(cells).All(cell => Fits(cell.Second, cell.First.Type, isLong: table == "fact")))
                    book.Write($"insert or ignore into {table} ({names}) values ({values})", cells);
            if (isWhole) return;
        }
    }

    // Everything before the first damaged place.
    private static List<T> Read<T>(SqliteConnection old, string question, Func<SqliteDataReader, T> read, out bool isWhole)
    {
        List<T> found = [];
        isWhole = false;
        try
        {
            using SqliteCommand reading = old.CreateCommand();
            reading.CommandText = question;
            using SqliteDataReader rows = reading.ExecuteReader();
            while (rows.Read()) found.Add(read(rows));
            isWhole = true;
        }
        catch (SqliteException error)
        {
            ToolsFunctions.LogError($"Something is lost of \"{question}\": {error.Message}");
        }
        return found;
    }

    // Damage may also have changed a value into one that nobody can have written. Where nothing may be missing, the new book
    // refuses an empty cell itself.
    private static bool Fits(object value, string type, bool isLong) => value is DBNull || type.ToLowerInvariant() switch
    {
        "integer" => value is long number && (isLong || number is >= int.MinValue and <= int.MaxValue),
        "real" => value is double,
        "text" => value is string,
        _ => value is byte[],
    };
}
