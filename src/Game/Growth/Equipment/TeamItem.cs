namespace Game;

/// <summary>An item that the club holds. Its name and picture come from the table of items, else from the answer.</summary>
public sealed class TeamItem
{
    public readonly string itemAttrCode, name, descr, imgPath, category;
    public readonly int cnt;

    public TeamItem(JsonNode? data)
    {
        (itemAttrCode, descr) = (JsonUtils.GetString(data, "itemAttrCode"), JsonUtils.GetString(data, "descr"));
        (category, cnt) = (JsonUtils.GetString(data, "category"), JsonUtils.GetInt(data, "cnt"));
        (name, imgPath) = MetaInfoItem.Loaded is { } table && table.dictItem.ContainsKey(itemAttrCode)
            ? (table.GetItemName(itemAttrCode), table.GetItemImgPath(itemAttrCode, 0))
            : (JsonUtils.GetString(data, "name"), JsonUtils.GetString(data, "imgPath"));
    }
}
