namespace Game;

/// <summary>What a guide mission gives: AP, cash or an item.</summary>
public sealed class GuideMissionRewardItem(JsonNode? data)
{
    public readonly int amount = JsonUtils.GetInt(data, "amount");
    public readonly string recvCode = JsonUtils.GetText(data, "recvCode"), type = JsonUtils.GetText(data, "type");

    public string ImgPath => $"itemAttr/{type switch { "AP" => "EVT_AP_N", "CASH" => "EVT_CASH_N", _ => recvCode }}.png";

    public override string ToString() => $" [GuideMissionRewardItem] :  / amount : {amount} / recvCode : {recvCode} / type : {type}";
}
