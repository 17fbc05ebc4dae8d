namespace Game;

/// <summary>How often a draw ends in this number, in percent.</summary>
public sealed class DrawOdds(int no, double prob)
{
    public readonly int no = no;
    public readonly double prob = prob;

    public static List<DrawOdds> ListOf(JsonNode? data) => JsonUtils.GetList(data, "odds", o => new DrawOdds(JsonUtils.GetInt(o, "no"), JsonUtils.GetDouble(o, "prob")));
}
