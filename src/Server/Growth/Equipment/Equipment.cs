namespace Server;

/// <summary>The club's equipment: one piece of each kind is worn, and helps every player.</summary>
static class Equipment
{
    internal static readonly string[] ratings = ["contact", "power", "battingEye", "speed", "df", "movement", "control", "oslg", "mt", "stamina"];

    sealed class Table
    {
        public Piece[] items = [];
    }

    sealed class Piece
    {
        public string itemAttrCode = "";
        public Dictionary<string, int> stats = [];
    }

    [Get("/rosterInventory")]
    public static object Show(Club club)
    {
        var worn = club.Part<Outfit>().Worn;
        var items = club.Purse.Items.Select(i => (Item: club.Tables.Item[i.Key], Count: i.Value)).Where(i => i.Item.Slot != "").OrderBy(i => i.Item.Order).ThenBy(i => i.Item.Code, StringComparer.Ordinal);
        return new
        {
            useItems = worn.ToDictionary(code => club.Tables.Item[code].Slot, code => View(club, code)),
            // wearing moves a whole entry, so each piece has its own
            items = items.SelectMany(i => Enumerable.Repeat(i.Item.Code, i.Count - (worn.Contains(i.Item.Code) ? 1 : 0))).Select(code => View(club, code)),
        };
    }

    /// <summary>Wears exactly these.</summary>
    [Post("/rosterInventory")]
    public static object Save(Club club, string itemAttrCodes = "")
    {
        var codes = itemAttrCodes.Split(',', StringSplitOptions.RemoveEmptyEntries);
        if (codes.Any(code => !club.Purse.Items.ContainsKey(code) || club.Tables.Item[code].Slot == "")) throw new Refusal("NOT_EXIST_TEAM_ITEM");
        if (codes.Select(code => club.Tables.Item[code].Slot).Distinct().Count() < codes.Length) throw new Refusal("INVALID_REQUEST");
        club.Part<Outfit>().Worn = [.. codes];
        club.Lineup.Equipment = Points(club, codes);
        club.Did("EQUIPMENT_MODIFY");
        return new { team = club.Team, roster = club.Roster };
    }

    static int[] Points(Club club, string[] worn)
    {
        var sum = new int[ratings.Length];
        foreach (var piece in club.Tables.Read<Table>("equipment").items)
            if (worn.Contains(piece.itemAttrCode)) foreach (var (rating, points) in piece.stats) sum[Array.IndexOf(ratings, rating)] += points;
        return sum;
    }

    /// <summary>Points for the ten ratings by name, as the client reads them.</summary>
    public static Dictionary<string, int> Named(int[] points) => ratings.Zip(points).ToDictionary();

    /// <summary>Five ratings of a fielder or a pitcher out of points by name.</summary>
    public static IEnumerable<int> Five(bool isPitcher, Dictionary<string, int> points) => ratings.Skip(isPitcher ? 5 : 0).Take(5).Select(r => points.GetValueOrDefault(r));

    static object View(Club club, string code)
    {
        var item = club.Tables.Item[code];
        return new { itemAttrCode = code, category = item.Slot, descr = item.Descr.In(club.Profile.Language), cnt = 1, name = item.Name.In(club.Profile.Language), imgPath = item.Picture };
    }
}

/// <summary>The pieces of equipment that are worn.</summary>
public sealed class Outfit
{
    public List<string> Worn = [];
}
