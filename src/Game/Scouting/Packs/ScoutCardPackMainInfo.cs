namespace Game;

/// <summary>The shop of card packs: packs by category, and the club's mileage.</summary>
public sealed class ScoutCardPackMainInfo
{
    public readonly OrderedDictionary<string, List<ScoutCardPackInfoPack>> cardPacks = [];
    public readonly MileageInfo mileageInfo;

    public ScoutCardPackMainInfo(JsonNode? data)
    {
        bool isTutorial = TutorialManager.IsRunning;
        foreach (var (category, entries) in (JsonUtils.GetNode(data, "cardPacks") as JsonObject ?? []).OrderBy(c => c.Key, Comparer<string>.Create(ScoutCardPackUtils.SortCardPackCategory)))
        {
            var packs = cardPacks[category] = [];
            foreach (var offer in JsonUtils.GetList(entries, e => new ScoutCardPackInfo(JsonUtils.GetNode(e, "item"))
            {
                monsterProbEvent = JsonUtils.GetBool(e, "monsterProb"), monsterProbRatio = JsonUtils.GetInt(e, "monsterProbRatio"),
            }))
            {
                if (offer.itemAttrCode == ScoutCardPackUtils.Tutorial && !isTutorial) continue;
                if (packs.Find(p => p.itemAttrCode == offer.itemAttrCode) is not { } pack) packs.Add(pack = new(offer.itemAttrCode));
                pack.AddScoutCardPackInfo(offer);
            }
        }
        mileageInfo = new(JsonUtils.GetNode(data, "mileageInfo"));
    }

    /// <summary>Where a newcomer's first pack lies; nowhere once he has had it.</summary>
    public string? TutorialCategory => cardPacks.Keys.FirstOrDefault(c => cardPacks[c].Exists(p => p.itemAttrCode == ScoutCardPackUtils.Tutorial));

    public ScoutCardPackInfoPack? Find(string itemAttrCode) => cardPacks.Values.SelectMany(p => p).FirstOrDefault(p => p.itemAttrCode == itemAttrCode);

    public override string ToString() => $"[ScoutCardPackMainInfo] :  / cardPacks : [{string.Join(", ", cardPacks.Select(c => $"{c.Key} : {string.Join(", ", c.Value)}"))}] / mileageInfo : [{mileageInfo}]";
}
