/*
 * Reads typed cells through one guard: each getter hands the reader's own method to Read, which
 * turns any failure but a SqliteException into Invalid.
 */
using Microsoft.Data.Sqlite;

namespace Neighbours;

/// <summary>A row of the book. What can't be read of it is damage.</summary>
internal sealed class Row(SqliteDataReader cells)
{
    public bool GetBoolean(int column) => Read(column, cells.GetBoolean);

    public int GetInt32(int column) => Read(column, cells.GetInt32);

    public long GetInt64(int column) => Read(column, cells.GetInt64);

    public double GetDouble(int column) => Read(column, cells.GetDouble);

    public string GetString(int column) => Read(column, cells.GetString);

    public byte[] GetBytes(int column) => Read(column, cells.GetFieldValue<byte[]>);

    /// <summary>What a cell's bytes stand for.</summary>
    public T Get<T>(int column, Func<byte[], T> read) => Read(column, place => read(GetBytes(place)));

    /// <summary>
    /// A SqliteException passes through unwrapped, with its own error code. Within Get, a cell that
    /// GetBytes can't read is wrapped twice, with the same message both times.
    /// </summary>
    private static T Read<T>(int column, Func<int, T> read)
    {
        try
        {
            return read(column);
        }
        catch (Exception error) when (error is not SqliteException)
        {
            throw new Invalid(error);
        }
    }

    internal sealed class Invalid(Exception error) : Exception(error.Message, error);
}
