using System.Globalization;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace Engine;

/// <summary>
/// Small values that outlive the program: whole numbers, floats and texts by key. A change is on disk a moment later, written
/// aside and then renamed, readable by its owner only.
/// </summary>
public sealed class Settings(string path)
{
    readonly Lock values = new(), file = new();
    Dictionary<string, object>? loaded;
    int changes, saved;
    bool isSaving;

    public bool Has(string key) => Find(key) is not null;
    public int GetInt(string key, int otherwise = 0) => Find(key) is int value ? value : otherwise;
    public float GetFloat(string key, float otherwise = 0) => Find(key) is float value ? value : otherwise;
    public string GetText(string key, string otherwise = "") => Find(key) as string ?? otherwise;

    public void Set(string key, int value) => Put(key, value);
    public void Set(string key, float value) => Put(key, value);
    public void Set(string key, string value) => Put(key, value);

    public void Delete(string key) => Change(all => all.Remove(key));

    public void DeleteAll() => Change(all =>
    {
        bool any = all.Count > 0;
        all.Clear();
        return any;
    });

    /// <summary>Returns when all changes are on disk.</summary>
    public void Flush()
    {
        lock (file)
        {
            KeyValuePair<string, object>[] all;
            int state;
            lock (values)
            {
                isSaving = false;
                if (changes == saved) return;
                (all, state) = ([.. loaded!], changes);
            }
            Save(all);
            saved = state;
        }
    }

    object? Find(string key)
    {
        lock (values) return (loaded ??= Load()).GetValueOrDefault(key);
    }

    void Put(string key, object value) => Change(all =>
    {
        if (value.Equals(all.GetValueOrDefault(key))) return false;
        all[key] = value;
        return true;
    });

    void Change(Func<Dictionary<string, object>, bool> change)
    {
        lock (values)
        {
            if (!change(loaded ??= Load())) return;
            changes++;
            if (isSaving) return;
            isSaving = true;
        }
        var asker = SynchronizationContext.Current;
        ThreadPool.QueueUserWorkItem(_ => TryFlush(fault => asker?.Post(_ => Stage.Log(fault), null)));
    }

    /// <summary>Flush for those whom a full disk must not stop.</summary>
    internal void TryFlush(Action<string> tell)
    {
        try
        {
            Flush();
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            tell($"the settings can't be saved: {e.Message}");
        }
    }

    // ---- the file: one object for each kind, so that a number comes back as what it was

    Dictionary<string, object> Load()
    {
        var all = new Dictionary<string, object>();
        if (!File.Exists(path)) return all;
        try
        {
            using var document = JsonDocument.Parse(File.ReadAllBytes(path));
            var root = document.RootElement;
            foreach (var p in root.GetProperty("ints").EnumerateObject()) all[p.Name] = p.Value.GetInt32();
            foreach (var p in root.GetProperty("floats").EnumerateObject()) all[p.Name] = float.Parse(p.Value.GetString()!, CultureInfo.InvariantCulture);
            foreach (var p in root.GetProperty("texts").EnumerateObject()) all[p.Name] = p.Value.GetString()!;
            return all;
        }
        catch (Exception e) when (e is JsonException or KeyNotFoundException or InvalidOperationException or FormatException or IOException or UnauthorizedAccessException)
        {
            Stage.Log($"the settings can't be read and start anew: {e.Message}");
            return [];
        }
    }

    void Save(KeyValuePair<string, object>[] all) => WholeFile.Write(path, stream =>
    {
        using var json = new Utf8JsonWriter(stream, new() { Indented = true, Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping });
        json.WriteStartObject();
        Write<int>(json, "ints", all, (key, value) => json.WriteNumber(key, value));
        Write<float>(json, "floats", all, (key, value) => json.WriteString(key, value.ToString(CultureInfo.InvariantCulture)));
        Write<string>(json, "texts", all, json.WriteString);
        json.WriteEndObject();
    }, isPrivate: true);

    static void Write<T>(Utf8JsonWriter json, string kind, KeyValuePair<string, object>[] all, Action<string, T> write)
    {
        json.WriteStartObject(kind);
        foreach (var (key, value) in all) if (value is T item) write(key, item);
        json.WriteEndObject();
    }
}
