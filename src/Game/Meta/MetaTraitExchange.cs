namespace Game;

/// <summary>How records are exchanged: how many it takes, and how often it succeeds.</summary>
public sealed class MetaTraitExchange(JsonNode? data)
{
    public readonly int lv = JsonUtils.GetInt(data, "lv");
    /// <summary>In percent.</summary>
    public readonly int prob = JsonUtils.GetInt(data, "prob");
    public readonly int requireCnt = JsonUtils.GetInt(data, "requireCnt");
    public readonly string traitType = JsonUtils.GetText(data, "traitType");
    /// <summary>"U" combines to a higher record, "D" gives a lower one.</summary>
    public readonly string exchangeType = JsonUtils.GetText(data, "exchangeType");

    public override string ToString() =>
        $"[MetaTraitExchange] lv : {lv} / prob : {prob} / requireCnt : {requireCnt} / traitType : {traitType} / exchangeType : {exchangeType}";
}
