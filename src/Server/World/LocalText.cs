using System.Globalization;
using System.Text.RegularExpressions;

namespace Server;

/// <summary>A text in the client's languages.</summary>
public readonly partial record struct LocalText(string English, string Korean, string Japanese, string Chinese, string? Spanish = null)
{
    static readonly string[] languages = ["EN", "KO", "JA", "TW", "ES"];

    /// <summary>One of the client's languages, whatever was asked for.</summary>
    public static string Known(string? language) => languages.Contains(language) ? language! : languages[0];

    public string In(string language) => language switch { "KO" => Korean, "JA" => Japanese, "TW" => Chinese, "ES" => Spanish ?? English, _ => English };

    /// <summary>How names are put in order there.</summary>
    public static StringComparer Order(string language) => StringComparer.Create(CultureInfo.GetCultureInfo(language == "TW" ? "zh-TW" : language), false);

    /// <summary>Whether it reads so in one of them.</summary>
    public bool Is(string text)
    {
        var own = this;
        return Array.Exists(languages, language => own.In(language).Equals(text, StringComparison.OrdinalIgnoreCase));
    }

    /// <summary>With this in the place of {0}; "{0:a game|# games}" are the words for one and for any other number. Thousands are separated.</summary>
    public LocalText Fill(object value) => new(Put(English, value), Put(Korean, value), Put(Japanese, value), Put(Chinese, value), Spanish is null ? null : Put(Spanish, value));

    /// <summary>With this in the place of {name}, in each language its own form.</summary>
    public LocalText Fill(string name, LocalText value)
    {
        var place = "{" + name + "}";
        return new(English.Replace(place, value.English), Korean.Replace(place, value.Korean), Japanese.Replace(place, value.Japanese), Chinese.Replace(place, value.Chinese),
            (Spanish ?? English).Replace(place, value.Spanish ?? value.English));
    }

    /// <summary>Changed alike in every language.</summary>
    public LocalText Map(Func<string, string> change) => new(change(English), change(Korean), change(Japanese), change(Chinese), Spanish is null ? null : change(Spanish));

    /// <summary>Followed by another line.</summary>
    public LocalText Then(LocalText line) => new($"{English}\n{line.English}", $"{Korean}\n{line.Korean}", $"{Japanese}\n{line.Japanese}", $"{Chinese}\n{line.Chinese}", $"{Spanish ?? English}\n{line.Spanish ?? line.English}");

    /// <summary>What each language makes of it.</summary>
    public static LocalText Each(Func<string, string> inLanguage) => new(inLanguage("EN"), inLanguage("KO"), inLanguage("JA"), inLanguage("TW"), inLanguage("ES"));

    /// <summary>The same in every language.</summary>
    public static LocalText Same(object value)
    {
        var text = value.ToString()!;
        return new(text, text, text, text, text);
    }

    internal static LocalText Read(JsonElement text) => new(Part(text, "en"), Part(text, "ko"), Part(text, "ja"), Part(text, "zh"),
        text.TryGetProperty("es", out var spanish) ? spanish.GetString() : null);

    static string Put(string text, object value) => Word().Replace(text, word => word.Groups[value is 1 ? 1 : 2].Value.Replace("#", "{0}")).Replace("{0}", $"{value:#,0.##}");
    static string Part(JsonElement text, string language) => text.GetProperty(language).GetString()!;

    [GeneratedRegex("\\{0:([^|}]*)\\|([^}]*)\\}")]
    private static partial Regex Word();
}
