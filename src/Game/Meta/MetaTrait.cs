namespace Game;

/// <summary>A record trait at one level and upgrade step.</summary>
public sealed class MetaTrait
{
    public const string TYPE_TITLEHOLDER = "TH", TYPE_AWARD = "AD", TYPE_ALLSTAR = "AS";
    /// <summary>Titles and all-stars above this level only come from combining.</summary>
    public const int HighestInBoxes = 4;
    /// <summary>Whether the shop's boxes hold its item; others are only combined.</summary>
    public bool IsInBoxes => !IsAward() && lv <= HighestInBoxes;

    public readonly Stat stat;
    public readonly int lv;
    public readonly string descr, itemAttrCode;
    public readonly int upgradeLv;
    public readonly string traitCode, name, type;
    /// <summary>Its bit in a player's flags.</summary>
    public readonly int flagIdx;
    public readonly PlayerCategory playerCategory;
    /// <summary>The items that it takes, in order and by code.</summary>
    public readonly List<OwnItem> traitItems;
    public readonly Dictionary<string, OwnItem> dictTraitItems;

    public MetaTrait(JsonNode? data)
    {
        stat = new(JsonUtils.GetNode(data, "stat"));
        (lv, upgradeLv, flagIdx) = (JsonUtils.GetInt(data, "lv"), JsonUtils.GetInt(data, "upgradeLv"), JsonUtils.GetInt(data, "flagIdx"));
        (traitCode, itemAttrCode) = (JsonUtils.GetString(data, "traitCode"), JsonUtils.GetString(data, "itemAttrCode"));
        (name, type) = (JsonUtils.GetString(data, "name"), JsonUtils.GetString(data, "type"));
        playerCategory = JsonUtils.GetString(data, "playerCat") switch
        {
            "F" => PlayerCategory.PLAYER_CATEGORY_FIELDER,
            "P" => PlayerCategory.PLAYER_CATEGORY_PITCHER,
            "A" => PlayerCategory.PLAYER_CATEGORY_ALL,
            _ => PlayerCategory.NONE
        };
        traitItems = JsonUtils.GetList(data, "traitItems", i => new OwnItem(i));
        dictTraitItems = traitItems.ToDictionary(i => i.itemAttrCode);
        descr = IsAward() || IsAllStar() ? JsonUtils.GetText(data, "descr") : Describe(playerCategory);
    }

    /// <summary>What it does for players of that kind: an all-star record raises other ratings of pitchers than of fielders.</summary>
    public string DescrFor(PlayerCategory category) => IsAllStar() ? $"{Describe(category)}\n{descr}" : descr;

    public bool IsAllStar() => type == TYPE_ALLSTAR;
    public bool IsAward() => type == TYPE_AWARD;
    /// <summary>An award that also helps the others of the lineup.</summary>
    public bool IsTeamAward() => traitCode is Roster.GoldRecord or Roster.SilverRecord;
    public bool IsUpgradable() => upgradeLv < MaxUpgradeLevel;
    public bool IsUpgraded() => upgradeLv > 0 && upgradeLv == MaxUpgradeLevel;

    public override string ToString() =>
        $"[MetaTrait] stat : {stat} / lv : {lv} / descr : {descr} / itemAttrCode : {itemAttrCode} / upgradeLv : {upgradeLv} / traitCode : {traitCode}"
        + $" / name : {name} / type : {type} / flagIdx : {flagIdx} / playerCategory : {playerCategory}"
        + string.Concat(dictTraitItems.Select(i => $" / [KEY] : {i.Key}[VALUE] : {i.Value}"));

    int MaxUpgradeLevel => MetaInfoManager.Instance.GetMetaInfoTrait()?.dictMaxUpgLvMap.GetValueOrDefault(traitCode) ?? 0;

    // "Contact+3, Power+2": only what it gives.
    string Describe(PlayerCategory category) => Texts.List(new[]
    {
        (LOCALIZINGID.PlayerChangeLayer_012, stat.contact), (LOCALIZINGID.PlayerChangeLayer_013, stat.power), (LOCALIZINGID.PlayerChangeLayer_014, stat.battingEye),
        (LOCALIZINGID.PlayerChangeLayer_015, stat.speed), (LOCALIZINGID.PlayerChangeLayer_016, stat.df), (LOCALIZINGID.PlayerChangeLayer_018, stat.movement),
        (LOCALIZINGID.PlayerChangeLayer_019, stat.control), (LOCALIZINGID.PlayerChangeLayer_020, stat.oslg), (LOCALIZINGID.PlayerChangeLayer_021, stat.mt),
        (LOCALIZINGID.PlayerChangeLayer_022, stat.stamina)
    }.Where((s, i) => s.Item2 >= 1 && category != (i < 5 ? PlayerCategory.PLAYER_CATEGORY_PITCHER : PlayerCategory.PLAYER_CATEGORY_FIELDER)).Select(s => $"{Texts.Of(s.Item1)}+{s.Item2}"));
}
