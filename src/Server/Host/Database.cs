using Microsoft.Data.Sqlite;

namespace Server;

/// <summary>The server's one file. Once a transaction is committed, no end of the process can lose it.</summary>
sealed class Database : IDisposable
{
    const int ReadOnly = 8, Fault = 10, Corrupt = 11, Full = 13, CannotOpen = 14, NoDatabase = 26;          // of SQLite's codes

    readonly SqliteConnection connection;
    readonly Dictionary<string, SqliteCommand> commands = [];

    /// <summary>A damaged file is a DamagedDataException, and so is one with fewer clubs than its copy. A folder that can't be written to is an UnauthorizedAccessException.</summary>
    public Database(string file, string schema)
    {
        connection = new($"Data Source={file};Pooling=False");
        try
        {
            connection.Open();
            Run("PRAGMA journal_mode=WAL");
            Run("PRAGMA synchronous=NORMAL");
            if (!IsSound) throw new DamagedDataException(file);
            Run(schema);
            if (Clubs < ClubsOf(CopyOf(file))) throw new DamagedDataException(file, isReadable: true);
            KeepCopy(CopyOf(file));
        }
        catch (Exception e)
        {
            Dispose();
            if (e is SqliteException { SqliteErrorCode: Corrupt or NoDatabase }) throw new DamagedDataException(file);
            if (e is SqliteException { SqliteErrorCode: ReadOnly or CannotOpen }) throw new UnauthorizedAccessException(Path.GetDirectoryName(file), e);
            throw;
        }
    }

    /// <summary>The disk takes nothing: the player can do something about it.</summary>
    public static bool CannotSave(Exception e) => e is SqliteException { SqliteErrorCode: Fault or Full };

    public static string CopyOf(string file) => file + ".copy";

    /// <summary>How many clubs a file has that nobody writes to; none where it is damaged or missing.</summary>
    public static long ClubsOf(string file)
    {
        if (!File.Exists(file)) return 0;
        try
        {
            using var database = new Database(file);
            return database.IsSound ? database.Clubs : 0;
        }
        catch (SqliteException)
        {
            return 0;
        }
    }

    bool IsSound => Get("PRAGMA quick_check(1)") is "ok";
    long Clubs => (long)Get("SELECT count(*) FROM club")!;

    Database(string file)
    {
        connection = new($"Data Source={file};Pooling=False;Mode=ReadOnly");
        connection.Open();
    }

    // At each start, of a file that has just proved to be sound. The game goes on without one where there is no room.
    void KeepCopy(string copy)
    {
        if (Clubs == 0) return;
        var aside = copy + ".new";
        try
        {
            File.Delete(aside);
            Run("VACUUM INTO $0", aside);
            File.Move(aside, copy, true);
        }
        catch (Exception e) when (e is SqliteException or IOException or UnauthorizedAccessException)
        {
            try
            {
                File.Delete(aside);
            }
            catch (Exception held) when (held is IOException or UnauthorizedAccessException) { /* by a virus scanner, say: the next start removes it */ }
        }
    }

    public void Begin() => Run("BEGIN IMMEDIATE");
    public void Commit() => Run("COMMIT");
    /// <summary>SQLite may have taken everything back already, as on a full disk.</summary>
    public void Undo()
    {
        if (SQLitePCL.raw.sqlite3_get_autocommit(connection.Handle) == 0) Run("ROLLBACK");
    }

    /// <summary>Values stand for $0, $1 and so on. Answers how many rows changed.</summary>
    public int Run(string sql, params ReadOnlySpan<object?> values) => Command(sql, values).ExecuteNonQuery();

    /// <summary>The first column of the first row, or nothing.</summary>
    public object? Get(string sql, params ReadOnlySpan<object?> values) => Command(sql, values).ExecuteScalar() is { } value and not DBNull ? value : null;

    public List<T> All<T>(string sql, Func<SqliteDataReader, T> read, params ReadOnlySpan<object?> values)
    {
        var rows = new List<T>();
        using var reader = Command(sql, values).ExecuteReader();
        while (reader.Read()) rows.Add(read(reader));
        return rows;
    }

    public void Dispose()
    {
        foreach (var command in commands.Values) command.Dispose();
        connection.Dispose();
    }

    SqliteCommand Command(string sql, ReadOnlySpan<object?> values)
    {
        if (!commands.TryGetValue(sql, out var command))
        {
            commands[sql] = command = new(sql, connection);
            for (int i = 0; i < values.Length; i++) command.Parameters.Add(new SqliteParameter { ParameterName = "$" + i });
        }
        for (int i = 0; i < values.Length; i++) command.Parameters[i].Value = values[i] ?? DBNull.Value;
        return command;
    }
}
