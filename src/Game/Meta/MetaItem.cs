namespace Game;

/// <summary>An item's name, description and picture.</summary>
public sealed class MetaItem(JsonNode? data)
{
    public readonly string imgPath = JsonUtils.GetText(data, "imgPath"), itemAttrCode = JsonUtils.GetText(data, "itemAttrCode");
    public readonly string name = JsonUtils.GetText(data, "name"), descr = JsonUtils.GetText(data, "descr");

    public override string ToString() => $"[MetaItem] : imgPath : {imgPath} / itemAttrCode : {itemAttrCode} / name : {name} / descr : {descr}";
}
