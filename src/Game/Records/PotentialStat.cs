namespace Game;

/// <summary>How far one rating has grown in a potential slot, and how far it can.</summary>
public sealed class PotentialStat
{
    public int max, curr;

    public PotentialStat() { }

    public PotentialStat(JsonNode? data) => (max, curr) = (JsonUtils.GetInt(data, "m"), JsonUtils.GetInt(data, "c"));

    public override string ToString() => $"[PotentialStat] :  / max: [{max}] / curr: [{curr}]";
}
