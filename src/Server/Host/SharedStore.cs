using System.Text.Json;

namespace Server;

/// <summary>
/// What several clubs share, such as a clan: any class with public fields, by its number. Changes are saved with the answer,
/// together with those of the clubs, or forgotten with its refusal.
/// </summary>
sealed class SharedStore(Database database)
{
    public const string Schema = "CREATE TABLE IF NOT EXISTS shared (kind TEXT NOT NULL, id INTEGER NOT NULL, data BLOB NOT NULL, PRIMARY KEY (kind, id)) WITHOUT ROWID;";

    readonly Dictionary<(Type Type, int Id), Kept> all = [];

    /// <summary>The one of this number; a new one if there is none yet.</summary>
    public T Get<T>(int id = 0) where T : class, new() => Find<T>(id) ?? Add(id, new T());

    public T? Find<T>(int id) where T : class
    {
        if (!all.TryGetValue((typeof(T), id), out var kept))
        {
            if (database.Get("SELECT data FROM shared WHERE kind = $0 AND id = $1", typeof(T).Name, id) is not byte[] saved) return null;
            all[(typeof(T), id)] = kept = new(JsonSerializer.Deserialize<T>(saved, Json.Kept)!, saved);
        }
        return (T)kept.Use();
    }

    public T Add<T>(int id, T value) where T : class
    {
        var kept = new Kept(value, null);
        all.Add((typeof(T), id), kept);
        return (T)kept.Use();
    }

    public void Remove<T>(int id) where T : class
    {
        all.Remove((typeof(T), id));
        database.Run("DELETE FROM shared WHERE kind = $0 AND id = $1", typeof(T).Name, id);
    }

    public void Save()
    {
        foreach (var ((type, id), kept) in all)
            if (kept.Changes() is { } data) database.Run("INSERT INTO shared VALUES ($0, $1, $2) ON CONFLICT DO UPDATE SET data = excluded.data", type.Name, id, data);
    }

    public void Forget() => all.Clear();
}
