namespace Game;

/// <summary>The club's equipment while the player tries it on: one piece of each kind is worn.</summary>
public sealed class Inventory
{
    public static readonly string[] g_invenCategories = ["UNIFORM", "CAP", "SPIKE", "BAT", "GLOVE"];

    readonly Dictionary<string, TeamItem> useItems = [];
    readonly List<TeamItem> items = [], backupItems = [];

    public Inventory() { }

    public Inventory(JsonNode? data)
    {
        foreach (var key in g_invenCategories.Order(StringComparer.Ordinal))
            if (JsonUtils.GetNode(JsonUtils.GetNode(data, "useItems"), key) is { } worn && new TeamItem(worn) is var item) useItems[item.category] = item;
        items = JsonUtils.GetList(data, "items", i => new TeamItem(i));
        Sorting();
        backupItems = [.. items];
    }

    /// <summary>What isn't worn.</summary>
    public IReadOnlyList<TeamItem> Items => items;
    public TeamItem? getUseItem(string category) => useItems.GetValueOrDefault(category);
    public List<string> getUseItems() => [.. useItems.Values.Select(i => i.itemAttrCode)];

    /// <summary>Wears a piece; the one that it replaces comes back.</summary>
    public void useItem(TeamItem item)
    {
        if (items.Find(i => IsSame(i, item)) is not { } found) return;
        items.Remove(found);
        if (useItems.TryGetValue(found.category, out var worn)) items.Insert(0, worn);
        useItems[found.category] = found;
    }

    public void resetItem(TeamItem item)
    {
        if (useItems.Values.FirstOrDefault(i => IsSame(i, item)) is not { } worn) return;
        items.Insert(0, worn);
        useItems.Remove(worn.category);
    }

    public bool isModified() => items.Count != backupItems.Count || items.Zip(backupItems).Any(p => !IsSame(p.First, p.Second) || p.First.cnt != p.Second.cnt);

    /// <summary>In the order of the tables, equals by their codes.</summary>
    public void Sorting()
    {
        var table = MetaInfoManager.Instance.GetMetaInfoInventory();
        var sorted = items.OrderBy(i => table?.GetListOrder(i.itemAttrCode) ?? 0).ThenBy(i => i.itemAttrCode, StringComparer.Ordinal).ToArray();
        items.Clear();
        items.AddRange(sorted);
    }

    static bool IsSame(TeamItem a, TeamItem b) => (a.itemAttrCode, a.name) == (b.itemAttrCode, b.name);
}
