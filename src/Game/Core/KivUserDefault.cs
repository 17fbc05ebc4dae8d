using System.Globalization;
using System.Text;
using System.Text.Json;

namespace Game;

/// <summary>The small values that the game keeps between runs, by kind.</summary>
public sealed class KivUserDefault
{
    static readonly JsonSerializerOptions withFields = new() { IncludeFields = true };

    public static KivUserDefault Instance => Stage.Current.One<KivUserDefault>();

    static Settings Store => Stage.Current.Device.Settings;

    public bool HasKey(string key) => Store.Has(key);
    public bool HasBoolForKey(string key) => HasKey(key);

    public bool GetBoolForKey(string key) => GetIntForKey(key) != 0;
    public void SetBoolForKey(string key, bool value) => SetIntForKey(key, value ? 1 : 0);

    public int GetIntForKey(string key) => Store.GetInt(key);
    public void SetIntForKey(string key, int value) => Store.Set(key, value);

    public string GetStringForKey(string key) => Store.GetText(key);
    public void SetStringForKey(string key, string value) => Store.Set(key, value);

    public void RemoveStringForKey(string key) => Clear(key);
    public void Clear(string key) => Store.Delete(key);
    public void Clear() => Store.DeleteAll();

    public ulong GetULongForKey(string key) =>
        GetStringForKey(key) is { Length: > 0 } text ? ulong.Parse(text, CultureInfo.InvariantCulture) : 0;
    public void SetULongForKey(string key, ulong value) => SetStringForKey(key, value.ToString(CultureInfo.InvariantCulture));

    /// <summary>None when the key is missing.</summary>
    public List<string>? GetStrListForKey(string key) => HasKey(key) ? [.. GetStringForKey(key).Split(',')] : null;

    /// <summary>Appends one item to the list.</summary>
    public void SetStrListForKey(string key, string item) =>
        SetStringForKey(key, GetStringForKey(key) is { Length: > 0 } items ? items + "," + item : item);

    public string GetStringWithDecode64(string key) => EncodingForBase64.DecodeBase64(Encoding.UTF8, GetStringForKey(key));

    /// <summary>Not readable at a glance, but no secret either. An empty text leaves what was there.</summary>
    public void SetStringWithEncode64(string key, string value)
    {
        if (value != "") SetStringForKey(key, EncodingForBase64.EncodeBase64(Encoding.UTF8, value));
    }

    /// <summary>None when the key is missing.</summary>
    public T? GetClassAtJsonWithKey<T>(string key) =>
        GetStringForKey(key) is { Length: > 0 } text ? JsonSerializer.Deserialize<T>(text, withFields) : default;
    public void SetClassAtJsonWithKey<T>(string key, T value) => SetStringForKey(key, JsonSerializer.Serialize(value, withFields));

    /// <summary>Fails on a missing key: ask HasKey first.</summary>
    public T? GetClassForKey<T>(string key) => JsonSerializer.Deserialize<T>(Convert.FromBase64String(GetStringForKey(key)), withFields);
    public void SetClassForKey<T>(string key, T value) =>
        SetStringForKey(key, Convert.ToBase64String(JsonSerializer.SerializeToUtf8Bytes(value, withFields)));
}
