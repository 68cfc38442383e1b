using Microsoft.Data.Sqlite;

namespace Neighbours;

/// <summary>Puts a damaged book aside and begins a new one with all that can still be read.</summary>
internal static class Rescue
{
    public static Book Renew(string file)
    {
        string aside = $"{file}.broken-{Clock.UtcNow:yyyyMMddHHmmss}";
        File.Delete($"{file}-shm");
        // The last pages may still lie beside the book.
        foreach (string part in (string[])["-wal", ""])
            if (File.Exists(file + part)) File.Move(file + part, aside + part, overwrite: true);
        Book book = new(file);
        using Book.Page page = book.Open();
        using SqliteConnection old = new(new SqliteConnectionStringBuilder { DataSource = aside, Pooling = false }.ToString());
        try
        {
            old.Open();
            foreach (string table in book.Read(row => row.GetString(0),
                "select name from sqlite_master where type = 'table' and name not like 'sqlite%'"))
                Copy(old, book, table);
        }
        catch (SqliteException error)
        {
            ToolsFunctions.LogError($"Nothing can be read of {aside}: {error.Message}");
        }
        Player.Mend(book);
        page.Sign();
        return book;
    }

    // What lies between two damaged places is lost: a table is read from its beginning and from its end.
    private static void Copy(SqliteConnection old, Book book, string table)
    {
        // An older book may know fewer of them.
        var columns = Ask(old, $"pragma table_info({table})")
            .Select(row => (Name: row.GetString(1), Type: row.GetString(2), Key: row.GetInt32(5))).ToArray();
        string names = string.Join(", ", columns.Select(column => column.Name));
        string values = string.Join(", ", columns.Select((_, place) => $"${place}"));
        string[] key = [.. columns.Where(column => column.Key > 0).OrderBy(column => column.Key).Select(column => column.Name)];
        if (key.Length == 0) key = ["rowid"];
        foreach (string way in (string[])["asc", "desc"])
        {
            try
            {
                string order = string.Join(", ", key.Select(name => $"{name} {way}"));
                foreach (SqliteDataReader row in Ask(old, $"select {names} from {table} order by {order}"))
                {
                    object[] cells = [.. columns.Select((_, place) => row.GetValue(place))];
                    if (columns.Zip(cells).All(cell => Fits(cell.Second, cell.First.Type, isLong: table == "fact")))
                        book.Write($"insert or ignore into {table} ({names}) values ({values})", cells);
                }
                return;
            }
            catch (SqliteException error)
            {
                if (way == "asc") ToolsFunctions.LogError($"A part of {table} is lost: {error.Message}");
            }
        }
    }

    private static IEnumerable<SqliteDataReader> Ask(SqliteConnection book, string question)
    {
        using SqliteCommand reading = book.CreateCommand();
        reading.CommandText = question;
        using SqliteDataReader rows = reading.ExecuteReader();
        while (rows.Read()) yield return rows;
    }

    // Damage may also have changed a value into one that nobody can have written.
    private static bool Fits(object value, string type, bool isLong) => type.ToLowerInvariant() switch
    {
        "integer" => value is long number && (isLong || number is >= int.MinValue and <= int.MaxValue),
        "real" => value is double,
        "text" => value is string,
        _ => value is byte[],
    };
}
