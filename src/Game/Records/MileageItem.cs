/*
 * Turns an answer's list into offers priced in mileage, each with the purchases so far and the
 * limit they are held against.
 */
namespace Game;

/// <summary>Something that mileage buys.</summary>
public sealed class MileageItem(JsonNode? data)
{
    public readonly int mileageItemId = JsonUtils.GetInt(data, "mileageItemId"), mileage = JsonUtils.GetInt(data, "mileage"), buyCnt = JsonUtils.GetInt(data, "buyCnt");
    /// <summary>0 for no limit.</summary>
    public readonly int monthlyLimit = JsonUtils.GetInt(data, "monthlyLimit");
    /// <summary>
    /// With a limit of 3 the third purchase sells it out; with 0 the first test fails, whatever
    /// buyCnt says.
    /// </summary>
    public bool IsSoldOut => monthlyLimit > 0 && buyCnt >= monthlyLimit;
    public readonly string name = JsonUtils.GetString(data, "name"), descr = JsonUtils.GetString(data, "descr"), imgPath = JsonUtils.GetString(data, "imgPath");

    public static List<MileageItem> getList(JsonNode? items) => JsonUtils.GetList(items, i => new MileageItem(i));
}
