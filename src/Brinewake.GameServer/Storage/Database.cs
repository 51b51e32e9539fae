/*
 * Opens one SQLite connection, checks the file and creates missing tables before the constructor
 * returns. Store sends its statements through Run and Rows, which both get their commands from
 * Command, and groups writes with InTransaction. There is no locking here; Store serialises its
 * calls with its own lock.
 */
using Microsoft.Data.Sqlite;

namespace Brinewake.GameServer.Storage;

/// <summary>A thin wrapper around SQLite.</summary>
sealed class Database : IDisposable
{
    readonly SqliteConnection connection;

    /// <summary>Throws if the file is damaged.</summary>
    public Database(string path)
    {
        // Without pooling, disposing really closes the file, so Store can move a damaged database
        // aside.
        connection = new SqliteConnection(new SqliteConnectionStringBuilder { DataSource = path, Pooling = false }.ToString());
        try
        {
            connection.Open();
            Run("pragma journal_mode=wal");
            // With a write-ahead log, a power cut may lose the last commits but does not damage
            // the file. Store then catches up from the text files.
            Run("pragma synchronous=normal");
            // A sound file yields exactly one row, "ok"; anything else makes Store rebuild the
            // database.
            if (Rows("pragma quick_check", row => row.GetString(0)) is not ["ok"]) throw new InvalidDataException($"{path} is damaged");
            Run("""
                create table if not exists players(id integer primary key autoincrement, uid text not null unique, last_save integer not null default 0);
                create table if not exists slots(player integer not null, key text not null, number integer not null, value text not null, primary key(player, key)) without rowid;
                create table if not exists builds(id text primary key, mode text not null, player integer not null, name text not null, info text not null,
                    packed text not null, rating integer not null, power integer not null, wins integer not null default 0, losses integer not null default 0) without rowid;
                """);
        }
        catch
        {
            connection.Dispose();
            throw;
        }
    }

    public void Run(string statement, params object[] values)
    {
        using var command = Command(statement, values);
        command.ExecuteNonQuery();
    }

    /// <summary>
    /// Reads all rows before returning, so no reader is left open when the caller runs its next
    /// statement.
    /// </summary>
    public List<T> Rows<T>(string statement, Func<SqliteDataReader, T> read, params object[] values)
    {
        using var command = Command(statement, values);
        using var reader = command.ExecuteReader();
        var rows = new List<T>();
        while (reader.Read()) rows.Add(read(reader));
        return rows;
    }

    public void InTransaction(Action statements)
    {
        // If the statements throw, Commit is skipped and disposal rolls everything back. SQLite
        // transactions do not nest, so the action must not call InTransaction.
        using var transaction = connection.BeginTransaction();
        statements();
        transaction.Commit();
    }

    SqliteCommand Command(string statement, object[] values)
    {
        var command = connection.CreateCommand();
        command.CommandText = statement;
        // Values are bound by position: the first is $1, the second $2. A statement may use one
        // number repeatedly, as Store's upserts do.
        for (var i = 0; i < values.Length; i++) command.Parameters.AddWithValue($"${i + 1}", values[i]);
        return command;
    }

    public void Dispose() => connection.Dispose();
}
