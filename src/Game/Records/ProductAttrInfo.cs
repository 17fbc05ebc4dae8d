namespace Game;

/// <summary>What a package has beyond other products.</summary>
public sealed class ProductAttrInfo(JsonNode? data)
{
    /// <summary>Milliseconds; 0 for no end.</summary>
    public readonly ulong endDate = JsonUtils.GetULong(data, "endDate"), expireDate = JsonUtils.GetULong(data, "expireDate");
    /// <summary>When the next package comes, for who has had his share; else 0.</summary>
    public readonly ulong rationEndDate = JsonUtils.GetULong(data, "rationEndDate");
    /// <summary>How many packages a club can have in a week; 0 for any number.</summary>
    public readonly int packagesPerWeek = JsonUtils.GetInt(data, "packagesPerWeek");
    public readonly string oriPriceTag = JsonUtils.GetText(data, "oriPriceTag"), title = JsonUtils.GetText(data, "title");
    public readonly string imgPath = JsonUtils.GetText(data, "imgPath"), imgUrl = JsonUtils.GetText(data, "imgUrl");
    public readonly List<Goal> goals = Goal.getList(JsonUtils.GetNode(data, "goals"));
    public readonly bool buyable = JsonUtils.GetBool(data, "buyable");
    public readonly string type = JsonUtils.GetString(data, "type");
    public readonly int buyCnt = JsonUtils.GetInt(data, "buyCnt"), maxBuyCnt = JsonUtils.GetInt(data, "maxBuyCnt");
    public readonly int receiveDay = JsonUtils.GetInt(data, "receiveDay"), maxReceiveDay = JsonUtils.GetInt(data, "maxReceiveDay");
}
