namespace Game;

/// <summary>How an attempt may end, in percent; for a ticket, what it changes.</summary>
public sealed class FaProbInfo(JsonNode? data)
{
    public readonly string itemAttrCode = JsonUtils.GetString(data, "itemAttrCode", useNullStr: false), name = JsonUtils.GetString(data, "name", useNullStr: false),
        descr = JsonUtils.GetString(data, "descr", useNullStr: false), imgPath = JsonUtils.GetString(data, "imgPath", useNullStr: false);
    public readonly int greatSuccessProb = JsonUtils.GetInt(data, "greatSuccessProb"), successProb = JsonUtils.GetInt(data, "successProb"),
        holdProb = JsonUtils.GetInt(data, "holdProb"), declineProb = JsonUtils.GetInt(data, "declineProb");

    public int GetProb(string key) => key switch { "greatSuccess" => greatSuccessProb, "success" => successProb, "hold" => holdProb, "decline" => declineProb, _ => 0 };
}
