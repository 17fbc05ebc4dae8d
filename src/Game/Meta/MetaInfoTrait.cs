namespace Game;

/// <summary>All record traits.</summary>
public sealed class MetaInfoTrait : MetaInfo
{
    /// <summary>By code, level and upgrade step, joined by "_".</summary>
    public readonly Dictionary<string, MetaTrait> dictTrait = [];
    /// <summary>The highest upgrade step by code.</summary>
    public readonly Dictionary<string, int> dictMaxUpgLvMap = [];

    public MetaInfoTrait(JsonNode? data) : base(data)
    {
        foreach (var trait in Rows(data, t => new MetaTrait(t)))
        {
            var key = TraitUtils.GetTraitKey(trait);
            if (!dictTrait.TryAdd(key, trait)) LegacyLog.LogError("Trait Key Already Contain~! " + key);
            dictMaxUpgLvMap[trait.traitCode] = Math.Max(trait.upgradeLv, dictMaxUpgLvMap.GetValueOrDefault(trait.traitCode, trait.upgradeLv));
        }
    }
}
