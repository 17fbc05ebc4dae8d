/*
 * Holds the name, description, picture path and thumbnail code for an item of a reward, read once
 * from the answer and fixed from then on.
 */
namespace Game;

/// <summary>How an item of a reward is shown.</summary>
public sealed class ItemAttr(JsonNode? data)
{
    public readonly string name = JsonUtils.GetString(data, "name"), descr = JsonUtils.GetString(data, "descr");
    public readonly string clientImgPath = JsonUtils.GetString(data, "clientImgPath"), thumbnailCode = JsonUtils.GetString(data, "thumbnailCode");

    public override string ToString() => $"[ItemAttr] = / name : {name} / descr : {descr} / clientImgPath : {clientImgPath} / thumbnailCode : {thumbnailCode}";
}
