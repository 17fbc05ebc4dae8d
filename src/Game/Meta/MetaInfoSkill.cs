namespace Game;

/// <summary>All skills.</summary>
public sealed class MetaInfoSkill : MetaInfo
{
    public readonly List<MetaSkill> info;
    public readonly Dictionary<string, MetaSkill> dictMetaSkill;

    public MetaInfoSkill(JsonNode? data) : base(data)
    {
        info = Rows(data, s => new MetaSkill(s));
        dictMetaSkill = info.ToDictionary(s => s.skillCode);
    }

    public bool IsTeamSkill(string skillCode) => dictMetaSkill.GetValueOrDefault(skillCode)?.skillPlayerCat.Contains("AT") == true;
}
