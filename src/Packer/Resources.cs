using System.Collections.Concurrent;
using System.Security.Cryptography;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Nodes;
using System.Xml;
using Portraits;

namespace Packing;

/// <summary>Makes the files that clients know by name: scripts, texts and pictures. Pictures come as one ZIP file for each folder.</summary>
sealed class Resources(string content)
{
    static readonly string[] languages = ["KO", "TW", "JA", "EN", "ES"];
    static readonly string[] unknownPeople = ["person/0/0_1.png", "person/0/0_2.png"];
    static readonly JsonSerializerOptions plain = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    /// <summary>Damaged pictures, which are left out.</summary>
    public ConcurrentBag<string> Faults { get; } = [];

    public IEnumerable<Resource> All()
    {
        foreach (var file in Files("script", "*.lua")) yield return new(Resource.Script, new("script/" + Path.GetFileName(file), File.ReadAllBytes(file)));
        yield return new(Resource.Other, new("labels/labels.json", Texts("labels")));
        if (Files("liveMent", "*.tsv").Any()) yield return new(Resource.Other, new("liveMent/LiveMent.json", Texts("liveMent")));

        if (Directory.Exists(Path.Combine(content, "world/portraits"))) yield return new(Resource.Photos, People());
        foreach (var folder in Items().Concat(Badges()).Concat(Others()).DistinctBy(p => p.Name).OrderBy(p => p.Name, StringComparer.Ordinal).GroupBy(p => p.Name.Split('/')[0]))
            yield return new(Resource.Pictures, Zip(folder.Key, [.. folder]));
    }

    IEnumerable<string> Files(string folder, string pattern) =>
        Directory.Exists(Path.Combine(content, folder)) ? Directory.GetFiles(Path.Combine(content, folder), pattern, SearchOption.AllDirectories).Order(StringComparer.Ordinal) : [];

    JsonArray Rows(string table) => File.Exists(Path.Combine(content, table)) ? JsonNode.Parse(File.ReadAllBytes(Path.Combine(content, table)))!.AsArray() : [];

    // One row for each text, as the label table and the commentary have them.
    byte[] Texts(string folder)
    {
        var table = new LabelTable();
        table.Load(Path.Combine(content, folder), []);
        return JsonSerializer.SerializeToUtf8Bytes(table.Ids.Order(StringComparer.Ordinal).Select(id =>
            languages.ToDictionary(l => l, l => table.Find(id, l)).Prepend(new("ID", id)).ToDictionary()), plain);
    }

    // Those who have no picture of their own.
    Product People()
    {
        var artist = new PortraitArtist(Path.Combine(content, "world"));
        return new("iphonehd/person.zip", Product.Zip(unknownPeople.Select(p => KeyValuePair.Create("iphonehd/" + p, artist.Draw(p)!))));
    }

    Product Zip(string folder, Picture[] pictures)
    {
        var key = Product.KeyOf([.. Picture.Way, .. pictures.SelectMany(p => Encoding.UTF8.GetBytes(p.Name).Concat(SHA256.HashData(File.ReadAllBytes(p.File))))]);
        return new($"iphonehd/{folder}.zip", key, () =>
            Product.Zip(pictures.AsParallel().AsOrdered().Select(p => KeyValuePair.Create("iphonehd/" + p.Name, Draw(p))).Where(p => p.Value.Length > 0).ToList()));
    }

    byte[] Draw(Picture picture)
    {
        try
        {
            return picture.Draw();
        }
        catch (Exception e) when (e is XmlException or InvalidDataException)
        {
            Faults.Add($"{Path.GetRelativePath(content, picture.File)}:{(e as XmlException)?.LineNumber}: {e.Message}");
            return [];
        }
    }

    // ---- which picture stands for which code

    IEnumerable<Picture> Items()
    {
        var drawings = Rows("world/items.json").SelectMany(i => (i!["codes"]?.AsArray() ?? []).Select(code => (Code: (string)code!, File: Sprite("item", (string)i["key"]!)))).ToList();
        bool IsFor(string pattern, string code) => pattern.EndsWith('*') ? code.StartsWith(pattern[..^1]) : code == pattern;
        string Drawing(string code) => drawings.Where(d => IsFor(d.Code, code)).Select(d => d.File).FirstOrDefault(File.Exists, Sprite("item", "mystery"));
        return Rows("tables/items.json").SelectMany(i => Codes(i).Select(code => (Code: code, File: i!["picture"] is { } named ? Sprite("item", (string)named!) : Drawing(code))))
            .Concat(drawings.Where(d => !d.Code.EndsWith('*'))).DistinctBy(i => i.Code).Select(i => new Picture($"itemAttr/{i.Code}.png", i.File)).Where(p => File.Exists(p.File));
    }

    // A star in an item's code stands for each of its levels.
    static IEnumerable<string> Codes(JsonNode? item)
    {
        var code = (string)item!["itemAttrCode"]!;
        return item["levels"] is JsonArray levels ? Enumerable.Range((int)levels[0]!, (int)levels[1]! - (int)levels[0]! + 1).Select(l => code.Replace("*", $"{l}")) : [code];
    }

    // A club wears its crest or a badge that it has won.
    IEnumerable<Picture> Badges()
    {
        foreach (var crest in Files("sprites/crest", "*.svg"))
            foreach (var start in new[] { "", "LOGO_" }) yield return new($"badge/{start}{Path.GetFileNameWithoutExtension(crest)}.png", crest);
        foreach (var badge in Files("sprites/item", "badge-*.svg")) yield return new($"badge/{Path.GetFileNameWithoutExtension(badge).ToUpperInvariant()}.png", badge);
    }

    // Whatever else lies in pictures/ keeps its name.
    IEnumerable<Picture> Others()
    {
        string NameOf(string file) => Path.GetRelativePath(Path.Combine(content, "pictures"), file).Replace('\\', '/').Replace(".svg", ".png");
        return Files("pictures", "*").Select(f => new Picture(NameOf(f), f)).Concat(Skills());
    }

    // All levels of a skill look alike.
    IEnumerable<Picture> Skills() => Rows("tables/skills.json").SelectMany(s => Enumerable.Range(1, (int)s!["levels"]!)
        .Select(lv => new Picture($"skill/{s["skillCode"]}_{lv}.png", Path.Combine(content, "pictures", "skill", $"{s["skillCode"]}.svg")))).Where(p => File.Exists(p.File));

    string Sprite(string folder, string name) => Path.Combine(content, "sprites", folder, name + ".svg");
}
