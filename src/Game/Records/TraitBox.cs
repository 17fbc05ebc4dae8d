namespace Game;

/// <summary>A box of record items.</summary>
public sealed class TraitBox(JsonNode? data)
{
    public readonly string imgPath = JsonUtils.GetText(data, "imgPath");
    public readonly List<TraitReward> items = JsonUtils.GetList(data, "items", i => new TraitReward(i));

    public override string ToString() => $"[TraitBox] :  / imgPath : [{imgPath}]{string.Concat(items.Select((item, i) => $"({i}) {item}"))}";
}
