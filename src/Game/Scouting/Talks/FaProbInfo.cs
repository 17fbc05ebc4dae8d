namespace Game;

/// <summary>How an attempt may end, in percent; for a ticket, what it changes.</summary>
public sealed class FaProbInfo(JsonNode? data)
{
    public readonly string itemAttrCode = JsonUtils.GetText(data, "itemAttrCode"), name = JsonUtils.GetText(data, "name"),
        descr = JsonUtils.GetText(data, "descr"), imgPath = JsonUtils.GetText(data, "imgPath");
    public readonly int greatSuccessProb = JsonUtils.GetInt(data, "greatSuccessProb"), successProb = JsonUtils.GetInt(data, "successProb"),
        holdProb = JsonUtils.GetInt(data, "holdProb"), declineProb = JsonUtils.GetInt(data, "declineProb");

    public int GetProb(string key) => key switch { "greatSuccess" => greatSuccessProb, "success" => successProb, "hold" => holdProb, "decline" => declineProb, _ => 0 };
}
