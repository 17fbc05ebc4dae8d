namespace Game;

/// <summary>An item's name, description and picture.</summary>
public sealed class MetaItem(JsonNode? data)
{
    public readonly string imgPath = JsonUtils.GetString(data, "imgPath", useNullStr: false), itemAttrCode = JsonUtils.GetString(data, "itemAttrCode", useNullStr: false);
    public readonly string name = JsonUtils.GetString(data, "name", useNullStr: false), descr = JsonUtils.GetString(data, "descr", useNullStr: false);

    public override string ToString() => $"[MetaItem] : imgPath : {imgPath} / itemAttrCode : {itemAttrCode} / name : {name} / descr : {descr}";
}
