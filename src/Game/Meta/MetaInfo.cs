namespace Game;

/// <summary>A table's key and version; the base of every table.</summary>
public class MetaInfo(JsonNode? data)
{
    public readonly string metaKey = JsonUtils.GetString(data, "key"), metaHash = JsonUtils.GetString(data, "hash");

    public override string ToString() => $"[MetaInfo] : metaKey : {metaKey} / metaHash : {metaHash} / ";

    /// <summary>A row for each element of the table's "info".</summary>
    protected static List<T> Rows<T>(JsonNode? data, Func<JsonNode?, T> read) => JsonUtils.GetList(data, "info", read);
}
