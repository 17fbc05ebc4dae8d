using System.Collections;

namespace Game;

/// <summary>
/// Named values of a screen. The screen writes them by key, and the widgets below that are bound to a key show them. Of several
/// entries with one key the first counts.
/// </summary>
public sealed class UIDataDictionary : Component, IDictionary<string, object?>
{
    public string dictionaryAlias = "";
    public List<BindingKeyValuePair> keyValuePairs = [];
    readonly DataObserver observer = new();

    public DataObserver Observer => observer;

    protected override void OnAuthor()
    {
        dictionaryAlias = PrimitiveUtils.Capitalize(PrimitiveUtils.IsNullOrEmpty(dictionaryAlias) ? Node.Name : dictionaryAlias);
        foreach (var entry in keyValuePairs)
        {
            entry.uiDataDictionary = this;
            if (entry.displayValue != "") entry.value = BindingKeyValuePair.ParseValue(entry.displayValue);
        }
        if (!HasUniqueKey(keyValuePairs, out var message)) Stage.Log($"{Node}: {message}");
    }

    // ---- reading

    public object? Get(string? key) => Find(key)?.value;

    /// <summary>What bindings read: also by a key's former name, which is logged.</summary>
    public object? Search(string? key)
    {
        if (Find(key) is { } entry) return entry.value;
        var newKey = SearchKeyByPreviousKey(key);
        if (key != newKey) Stage.LogOnce($"{dictionaryAlias}: a component still reads the key \"{key}\", which is now \"{newKey}\"", Node);
        return PrimitiveUtils.IsNullOrEmpty(key) ? null : Get(newKey);
    }

    public string? SearchKeyByPreviousKey(string? key) => key is null ? null : keyValuePairs.Find(e => e.keyHistory.Contains(key))?.key;

    public bool ContainsKey(string key) => Find(key) is not null;

    public bool TryGetValue(string key, out object? value)
    {
        var entry = Find(key);
        value = entry?.value;
        return entry is not null;
    }

    BindingKeyValuePair? Find(string? key)
    {
        foreach (var entry in keyValuePairs) if (entry.key == key) return entry;
        return null;
    }

    // ---- writing

    /// <summary>Adds the key if it is missing.</summary>
    public object? this[string key]
    {
        get => Get(key);
        set
        {
            if (ContainsKey(key)) Set(key, value); else Add(key, value);
        }
    }

    /// <summary>Replaces the value of a key that is there, and tells who shows it.</summary>
    public void Set(string key, object? value)
    {
        if (Find(key) is not { } entry)
        {
            Stage.Log($"{Node}: {dictionaryAlias} has no key \"{key}\"");
            return;
        }
        entry.value = value;
        observer.OnDataChange(key);
    }

    public void Add(string key, object? value)
    {
        if (ContainsKey(key)) throw new ArgumentException($"the key \"{key}\" is there already");
        keyValuePairs.Add(new(this) { key = key, value = value });
        Set(key, value);
    }

    public void Add(KeyValuePair<string, object?> item) => Add(item.Key, item.Value);

    public void AddEmptyKeyTypeValue() => keyValuePairs.Add(new(this));

    // Removing tells nobody: what is bound keeps what it shows.

    public bool Remove(string key) => keyValuePairs.RemoveAll(e => e.key == key) > 0;
    public bool Remove(KeyValuePair<string, object?> item) => ReferenceEquals(Get(item.Key), item.Value) && Remove(item.Key);
    public void Clear() => keyValuePairs.Clear();

    // ---- as a collection

    public ICollection<string> Keys => keyValuePairs.ConvertAll(e => e.key!);
    public ICollection<object?> Values => keyValuePairs.ConvertAll(e => e.value);
    public int Count => keyValuePairs.Count;
    public bool IsReadOnly => false;

    public bool Contains(KeyValuePair<string, object?> item) => ContainsKey(item.Key) && ReferenceEquals(Get(item.Key), item.Value);

    public void CopyTo(KeyValuePair<string, object?>[] array, int arrayIndex)
    {
        foreach (var pair in this) array[arrayIndex++] = pair;
    }

    public IEnumerator<KeyValuePair<string, object?>> GetEnumerator() => keyValuePairs.Select(e => KeyValuePair.Create(e.key!, e.value)).GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    /// <summary>False when keys occur several times; the message names them.</summary>
    public static bool HasUniqueKey(List<BindingKeyValuePair> entries, out string message)
    {
        var twice = entries.GroupBy(e => e.key).Where(g => g.Count() > 1).Select(g => g.Key).ToList();
        message = twice.Count == 0 ? "" : $"keys that occur twice, so that only the first counts: {string.Join(", ", twice)}";
        return twice.Count == 0;
    }

    // ---- who shows what

    public void SubScribe(string key, Component target, Binding binding) => observer.SubScribe(key, target, binding);
    public void Unsubscribe(string? key, Component? target) => observer.UnSubscribe(key, target);
}
