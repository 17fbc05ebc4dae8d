namespace Server;

/// <summary>The values that the client gets with every login.</summary>
static class Constants
{
    static readonly string[] weights = ["contactWeight", "powerWeight", "battingEyeWeight", "speedWeight", "dfWeight", "movementWeight", "controlWeight", "oslgWeight", "mtWeight", "staminaWeight"];
    static readonly (string Name, CardKind Kind)[] upgrades =
    [
        ("Normal", CardKind.Normal), ("Season", CardKind.Season), ("Special", CardKind.Special), ("Monster", CardKind.Monster),
        ("Preview", CardKind.Preview), ("Ace", CardKind.Ace), ("Fa", CardKind.Fa), ("Ultimate", CardKind.Ultimate),
    ];

    public static JsonElement Make(Tables tables, World world)
    {
        var all = JsonObject.Create(tables.File("constants"))!;
        int i = 0;
        foreach (var weight in Rules.FielderWeights.Concat(Rules.PitcherWeights)) all[weights[i++]] = weight;
        all["weightScale"] = Rules.WeightScale;
        foreach (var (name, kind) in upgrades) all["upgradeStat" + name] = Growth.UpgradeStats[(int)kind];

        all["upgradeProbs"] = Json(tables.Read<CareRules>("cards").Upgrade.Success);
        all["skillGifts"] = Json(tables.Read<SkillRules>("skill-prices").Rewards.ToDictionary(r => r.Key, r => new { itemAttrCode = r.Value[0].Code, amount = r.Value[0].Count }));
        var potential = tables.Read<PotentialRules>("potential");
        foreach (var (name, stages) in new[] { ("potentialStats", potential.PotentialStats), ("ultimatePotentialStats", potential.UltimatePotentialStats) })
            all[name]!["stats"] = Json(stages.Select(s => new { statNo = s.StatNo, price = s.Price, prob = s.Prob }));

        var years = Enumerable.Range(World.FirstYear, World.LastYear - World.FirstYear + 1).Reverse().ToArray();
        var today = world.Clubs.Values.Where(c => c.Code == c.Today).ToList();
        all["filterTeamCodes"] = Json(today.Select(c => c.Code));
        all["filterYears"] = Json(years);
        all["regularYear"] = World.LastYear;
        all["filterSeasonYears"] = Json(years.Where(y => y >= Awards.FirstMonthlyYear));
        all["familyTeamCodes"] = Json(today.ToDictionary(c => c.Code, c => world.Clubs.Values.Where(o => o.Today == c.Code).Select(o => o.Code)));
        all["filterTeamYears"] = Json(today.ToDictionary(c => c.Code, c => years));
        return JsonSerializer.SerializeToElement(all);
    }

    static JsonNode? Json<T>(T value) => JsonSerializer.SerializeToNode(value);
}
