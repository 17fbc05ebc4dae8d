namespace Game;

/// <summary>A record item from a box.</summary>
public sealed class TraitReward(JsonNode? data)
{
    public readonly string name = JsonUtils.GetString(data, "name", useNullStr: false), imgPath = JsonUtils.GetString(data, "imgPath", useNullStr: false);

    public override string ToString() => $"[TraitReward] :  / name : [{name}] / imgPath : [{imgPath}]";
}
