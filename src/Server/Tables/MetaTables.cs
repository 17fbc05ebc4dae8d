using System.Collections.Concurrent;

namespace Server;

/// <summary>The fourteen tables that the client keeps, in each language.</summary>
sealed class MetaTables(GameServer server)
{
    static readonly string[] keys =
    [
        "ITEM", "TRAIT", "SKILL", "PLAYER", "TACTIC", "INVENTORY", "GUIDE_MISSION", "PLAYER_POPULARITY", "TRAIT_EXCHANGE_PROB", "RETIRED_ACE_PLAYER",
        "ADVANCE_AVAILABLE_NORMAL_PLAYER", "ADVANCE_AVAILABLE_SPECIAL_PLAYER", "ADVANCE_AVAILABLE_MONSTER_PLAYER", "ADVANCE_AVAILABLE_FA_PLAYER",
    ];
    readonly ConcurrentDictionary<(string, string), RawJson> ready = [];

    Tables Tables => server.Tables;
    World World => server.World;

    public object List(string language) => keys.Select(key => new { key, hash = Hash(language) });

    public object Get(string key, string language)
    {
        if (!keys.Contains(key)) throw new Refusal("UNSUPPORTED_META");
        return ready.GetOrAdd((key, language), _ => RawJson.From(new { key, hash = Hash(language), info = Rows(key, language) }));
    }

    // Everything that the tables are made of: the files and this program.
    string Hash(string language) => $"{typeof(MetaTables).Module.ModuleVersionId:N}{Tables.Stamp:x}{language}";

    IEnumerable<object> Rows(string key, string language) => key switch
    {
        "ITEM" => Tables.Item.Values.Select(i => new { itemAttrCode = i.Code, imgPath = i.Picture, name = i.Name.In(language), descr = i.Descr.In(language) }),
        "INVENTORY" => Tables.Item.Values.Select(i => new { itemAttrCode = i.Code, inventoryCat = i.Category, listOrder = i.Order, maxCnt = ItemInfo.MostOwned, ap = 0, sellable = false }),
        "TRAIT" => Tables.File("traits").EnumerateArray().SelectMany(t => Traits(t, language)),
        "TRAIT_EXCHANGE_PROB" => Tables.File("trait-exchange").EnumerateArray().Select(r => (object)r),
        "SKILL" => Tables.Skills.Values.Select(s => new { skillCode = s.Code, title = s.Title.In(language), skillPlayerCat = s.Category, lv = s.Lv }),
        "TACTIC" => Tables.Read<KeyTask[]>("key-players").Select((t, i) => new { tacticCode = KeyPlayers.CodeOf(i), title = t.Title.In(language), descr = t.Descr.In(language) }),
        "GUIDE_MISSION" => Tables.File("guide-missions").EnumerateArray().Select(m => GuideMission(m, language)),
        "PLAYER" => Cards().Select(c => new { playerId = Card.IdOf(c.Season, c.Kind), name = World.NameOf(c.Season.Person, language) }),
        "PLAYER_POPULARITY" => Popularity(),
        "RETIRED_ACE_PLAYER" => Ids(CardKind.Franchise, s => s.Person.IsRetired),
        "ADVANCE_AVAILABLE_NORMAL_PLAYER" => Ids(CardKind.Normal, s => s.Has(CardKind.Special)),
        "ADVANCE_AVAILABLE_SPECIAL_PLAYER" => Ids(CardKind.Special, s => s.Has(CardKind.Monster)),
        "ADVANCE_AVAILABLE_MONSTER_PLAYER" => Ids(CardKind.Monster, s => s.Has(CardKind.Ultimate)),
        _ => Ids(CardKind.Fa, s => s.Has(CardKind.UltimateFa)),
    };

    IEnumerable<(Season Season, CardKind Kind)> Cards() =>
        World.Seasons.SelectMany(s => Enum.GetValues<CardKind>().Where(s.Has).Select(kind => (s, kind)));

    IEnumerable<object> Ids(CardKind kind, Func<Season, bool> wanted) =>
        World.Seasons.Where(s => s.Has(kind) && wanted(s)).Select(s => new { playerId = $"{Card.IdOf(s, kind)}" });

    // The ten best players at each position and of the free agents, by their best season, with all their cards that are marked.
    IEnumerable<object> Popularity()
    {
        object Group(string position, Func<Season, int> strength) => new
        {
            position, players = World.Seasons.Select(s => (s.Person, Strength: strength(s))).Where(s => s.Strength > 0).GroupBy(s => s.Person)
                .OrderByDescending(g => g.Max(s => s.Strength)).ThenBy(g => g.Key.Id).Take(10).SelectMany((g, i) => Marked(g.Key).Select(id => new { playerId = $"{id}", rank = i + 1 })),
        };
        return Enum.GetValues<Position>().Select(p => Group($"{p}", s => At(s, p))).Append(Group("FA", s => s.Has(CardKind.Fa) ? s.Overall : 0));
    }

    // Fielders also play where they are weaker; 0 where they can't.
    static int At(Season season, Position position) => season.Position == position ? season.Overall
        : season.IsPitcher || position >= Position.SP || season.Defence[(int)position] is not (> 0 and var defence) ? 0 : season.Overall - season.Ratings[4] + defence;

    static IEnumerable<int> Marked(Person person) =>
        from season in person.Seasons from kind in new[] { CardKind.Special, CardKind.Monster, CardKind.Classic, CardKind.Ultimate } where season.Has(kind) select Card.IdOf(season, kind);

    IEnumerable<object> Traits(JsonElement trait, string language)
    {
        var code = trait.GetProperty("traitCode").GetString()!;
        var levels = trait.GetProperty("levels");
        for (int lv = levels[0].GetInt32(); lv <= levels[1].GetInt32(); lv++)
            for (int up = 0; up <= trait.GetProperty("upgrades").GetInt32(); up++)
            {
                var item = Tables.Item[$"TRAIT_{code}_{lv}"];
                var looks = up > 0 && item.Code == "TRAIT_AS_5" ? Tables.Item["TRAIT_AS_6"] : item;     // it is called what its picture shows, and others bear a mark
                yield return new
                {
                    traitCode = code, lv, upgradeLv = up, type = trait.GetProperty("type"), playerCat = trait.GetProperty("playerCat"), flagIdx = trait.GetProperty("flagIdx"),
                    itemAttrCode = item.Code, name = looks.Name.In(language) + (up > 0 && looks == item ? "+" : ""), descr = trait.TryGetProperty("descr", out _) ? Text(trait, "descr", language) : "",
                    stat = trait.GetProperty("stat").EnumerateObject().ToDictionary(s => s.Name, s => s.Value.GetInt32() * (lv + up)),
                    traitItems = new[] { new { itemAttrCode = item.Code, cnt = 1 } },
                };
            }
    }

    static object GuideMission(JsonElement mission, string language)
    {
        var row = JsonObject.Create(mission)!;
        row["title"] = Text(mission, "title", language);
        row["descr"] = "";
        row["helpCode"] = "";
        return row;
    }

    static string Text(JsonElement row, string name, string language) => LocalText.Read(row.GetProperty(name)).In(language);
}
