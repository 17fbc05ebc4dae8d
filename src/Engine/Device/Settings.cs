using System.Buffers;
using System.Globalization;
using System.Security.Cryptography;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace Engine;

/// <summary>
/// Small values that outlive the program: whole numbers, floats and texts by key. A change is on disk a moment later, written
/// aside and then renamed, readable by its owner only. A second copy stands in for a damaged file.
/// </summary>
public sealed class Settings(string path)
{
    const int Tries = 60, Pause = 50;           // milliseconds
    const string Sum = "sum";
    readonly Lock values = new(), file = new();
    Dictionary<string, object>? loaded;
    int changes, saved;
    bool isSaving;

    string CopyOf => path + ".copy";

    /// <summary>Why a file that is there can't be read, if so. Nothing is saved then, as that would replace it.</summary>
    public string? Fault { get; private set; }

    /// <summary>The same, after a look at the file.</summary>
    public string? Check()
    {
        Find("");
        return Fault;
    }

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

    // What can't be read is never taken for empty: neither a lock nor a flipped bit may cost the player what was in it.
    Dictionary<string, object> Load()
    {
        foreach (var file in (string[])[path, CopyOf])
        {
            byte[]? data;
            try
            {
                data = Read(file);
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException)
            {
                Fault ??= e.Message;
                continue;
            }
            if (data is null) continue;
            try
            {
                var all = Parse(data);
                Fault = null;
                return all;
            }
            catch (Exception e) when (e is JsonException or KeyNotFoundException or InvalidOperationException or FormatException)
            {
                Stage.Log($"{Path.GetFileName(file)} is damaged: {e.Message}");
                if (file == path) Keep(data);
            }
        }
        return [];
    }

    // Another program may hold it for a moment. None when there is no such file.
    static byte[]? Read(string file)
    {
        for (int i = 0; ; i++)
        {
            try
            {
                return File.ReadAllBytes(file);
            }
            catch (Exception e) when (e is FileNotFoundException or DirectoryNotFoundException)
            {
                return null;
            }
            catch (Exception e) when (e is IOException && i < Tries)
            {
                SpinWait.SpinUntil(static () => false, Pause);
            }
        }
    }

    void Keep(byte[] damaged)
    {
        try
        {
            WholeFile.Write(path + ".damaged", stream => stream.Write(damaged), isPrivate: true);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Stage.Log($"the damaged settings can't be kept: {e.Message}");
        }
    }

    static Dictionary<string, object> Parse(byte[] data)
    {
        var all = new Dictionary<string, object>();
        using var document = JsonDocument.Parse(data);
        var root = document.RootElement;
        // A flipped bit may leave the text readable, yet with another key or value. Files of older versions have no sum.
        if (root.TryGetProperty(Sum, out var sum) && sum.GetString() != SumOf(data.AsSpan(0, Array.LastIndexOf(data, (byte)',')))) throw new FormatException("it isn't what was written");
        foreach (var p in root.GetProperty("ints").EnumerateObject()) all[p.Name] = p.Value.GetInt32();
        foreach (var p in root.GetProperty("floats").EnumerateObject()) all[p.Name] = float.Parse(p.Value.GetString()!, CultureInfo.InvariantCulture);
        foreach (var p in root.GetProperty("texts").EnumerateObject()) all[p.Name] = p.Value.GetString()!;
        return all;
    }

    void Save(KeyValuePair<string, object>[] all)
    {
        if (Fault is not null) throw new IOException($"what can't be read isn't written over: {Fault}");
        Save(path, all);
        Save(CopyOf, all);
    }

    static void Save(string file, KeyValuePair<string, object>[] all)
    {
        var text = new ArrayBufferWriter<byte>();
        using var json = new Utf8JsonWriter(text, new() { Indented = true, Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping });
        json.WriteStartObject();
        Write<int>(json, "ints", all, (key, value) => json.WriteNumber(key, value));
        Write<float>(json, "floats", all, (key, value) => json.WriteString(key, value.ToString(CultureInfo.InvariantCulture)));
        Write<string>(json, "texts", all, json.WriteString);
        json.Flush();
        json.WriteString(Sum, SumOf(text.WrittenSpan));
        json.WriteEndObject();
        json.Flush();
        WholeFile.Write(file, stream => stream.Write(text.WrittenSpan), isPrivate: true);
    }

    static string SumOf(ReadOnlySpan<byte> text) => Convert.ToHexString(SHA256.HashData(text));

    static void Write<T>(Utf8JsonWriter json, string kind, KeyValuePair<string, object>[] all, Action<string, T> write)
    {
        json.WriteStartObject(kind);
        foreach (var (key, value) in all) if (value is T item) write(key, item);
        json.WriteEndObject();
    }
}
