namespace Game;

/// <summary>How many of an item the club has or needs.</summary>
public class OwnItem
{
    public string itemAttrCode = "";
    public int cnt;

    public OwnItem() { }

    public OwnItem(JsonNode? data) => (itemAttrCode, cnt) = (JsonUtils.GetString(data, "itemAttrCode"), JsonUtils.GetInt(data, "cnt"));

    public override string ToString() => $"[OwnItem]   itemAttrCoode : {itemAttrCode} / count : {cnt}";
}
