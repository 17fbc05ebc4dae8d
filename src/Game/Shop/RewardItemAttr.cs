namespace Game;

/// <summary>All that is known of an item in a reward.</summary>
public sealed class RewardItemAttr(JsonNode? data)
{
    public readonly string itemAttrCode = JsonUtils.GetString(data, "itemAttrCode"), category = JsonUtils.GetString(data, "category");
    public readonly string name = JsonUtils.GetString(data, "name"), descr = JsonUtils.GetString(data, "descr");
    public readonly string useDescr = JsonUtils.GetString(data, "useDescr"), usePhase = JsonUtils.GetString(data, "usePhase");
    public readonly string itemResultType = JsonUtils.GetString(data, "itemResultType"), msg = JsonUtils.GetString(data, "msg");
    public readonly string imgPath2 = JsonUtils.GetString(data, "imgPath2"), imgPath = JsonUtils.GetString(data, "imgPath");
    public readonly string dispYN = JsonUtils.GetString(data, "dispYN");

    public override string ToString() =>
        $"[RewardItemAttr] :  / itemAttrCode : [{itemAttrCode}] / category : [{category}] / name : [{name}] / descr : [{descr}] / useDescr : [{useDescr}]"
        + $" / usePhase : [{usePhase}] / itemResultType : [{itemResultType}] / msg : [{msg}] / imgPath2 : [{imgPath2}] / imgPath : [{imgPath}] / dispYN : [{dispYN}]";
}
