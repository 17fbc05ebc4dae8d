using System.Collections.Concurrent;

namespace Server;

/// <summary>The game's tables, read from content/tables.</summary>
public sealed class Tables
{
    readonly string folder;
    readonly Dictionary<string, JsonElement> files = [];
    readonly Dictionary<(string, Type), object> records = [];
    readonly ConcurrentDictionary<object, Card[]> pools = [];

    public Tables(string content)
    {
        folder = Path.Combine(content, "tables");
        foreach (var file in Directory.GetFiles(folder).Concat(Directory.GetFiles(Path.Combine(content, "world"))).Order(StringComparer.Ordinal))
            Stamp = Stamp * 31 + System.IO.File.GetLastWriteTimeUtc(file).Ticks;
        foreach (var row in File("items").EnumerateArray())
            foreach (var item in Items(row)) Item.Add(item.Code, item);
        Products = Read<Product[]>("products").Concat(Read<PackageTable>("packages").Packages).ToDictionary(p => p.ProductId);
        Offers = Read<ShopTable>("shop").Items.Concat(Read<ShopTable>("equipment").Items).ToDictionary(o => o.itemId);
        foreach (var row in File("skills").EnumerateArray())
            for (int lv = 1; lv <= row.GetProperty("levels").GetInt32(); lv++)
            {
                var skill = new SkillInfo($"{row.GetProperty("skillCode").GetString()}_{lv}", row.GetProperty("skillPlayerCat").GetString()!, row.GetProperty("skillPlayerPos").GetString()!,
                    lv, row.GetProperty("stat").GetString()!, LocalText.Read(row.GetProperty("title")), default, row.TryGetProperty("when", out var when) ? when.GetString()! : "", row.GetProperty("step").GetInt32());
                Skills.Add(skill.Code, skill with { Descr = LocalText.Read(row.GetProperty("descr")).Fill(skill.Bonus) });
            }
    }

    /// <summary>Changes with any of the files.</summary>
    public long Stamp { get; }
    public Dictionary<string, ItemInfo> Item { get; } = [];
    public Dictionary<int, Offer> Offers { get; }
    /// <summary>What is sold for money.</summary>
    public Dictionary<string, Product> Products { get; }
    public Dictionary<string, SkillInfo> Skills { get; } = [];

    /// <summary>Another table by its file's name, or else a file of the world.</summary>
    public JsonElement File(string name)
    {
        lock (files)
        {
            if (files.TryGetValue(name, out var file)) return file;
            var path = Path.Combine(folder, name + ".json");
            if (!System.IO.File.Exists(path)) path = Path.Combine(folder, "..", "world", name + ".json");
            using var text = JsonDocument.Parse(System.IO.File.ReadAllBytes(path));
            return files[name] = text.RootElement.Clone();
        }
    }

    /// <summary>A table as a record of yours, whose public members are named as in the file.</summary>
    public T Read<T>(string name)
    {
        lock (records)
        {
            if (!records.TryGetValue((name, typeof(T)), out var record))
                records[(name, typeof(T))] = record = File(name).Deserialize<T>(TableForms.Options) ?? throw new InvalidDataException($"the table {name} is empty");
            return (T)record;
        }
    }

    /// <summary>The cards that fit, found once for everything that narrows them. Where there are none anybody may have invented the names, so nothing is kept.</summary>
    internal Card[] Pool(object narrowedBy, Func<Card[]> find)
    {
        if (pools.TryGetValue(narrowedBy, out var cards)) return cards;
        cards = find();
        return cards.Length == 0 ? cards : pools[narrowedBy] = cards;
    }

    // A star in the code stands for each of the levels.
    IEnumerable<ItemInfo> Items(JsonElement row)
    {
        var code = row.GetProperty("itemAttrCode").GetString()!;
        var name = LocalText.Read(row.GetProperty("name"));
        if (!row.TryGetProperty("levels", out var levels)) return [new(row, code, name, 10 + 10 * Item.Count)];
        int first = levels[0].GetInt32(), last = levels[1].GetInt32();
        return Enumerable.Range(first, last - first + 1).Select(lv => new ItemInfo(row, code.Replace("*", $"{lv}"), name.Fill($"{lv}"), 10 + 10 * Item.Count + lv, lv));
    }
}
