namespace Game;

/// <summary>A record item from a box.</summary>
public sealed class TraitReward(JsonNode? data)
{
    public readonly string name = JsonUtils.GetText(data, "name"), imgPath = JsonUtils.GetText(data, "imgPath");

    public override string ToString() => $"[TraitReward] :  / name : [{name}] / imgPath : [{imgPath}]";
}
