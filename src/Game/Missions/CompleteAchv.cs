namespace Game;

/// <summary>A level of an achievement that has just been completed.</summary>
public sealed class CompleteAchv(JsonNode? data)
{
    public readonly string title = JsonUtils.GetText(data, "title"), descr = JsonUtils.GetText(data, "descr"), badgeCode = JsonUtils.GetText(data, "badgeCode");
    public readonly int lv = JsonUtils.GetInt(data, "lv"), maxLv = JsonUtils.GetInt(data, "maxLv"), ap = JsonUtils.GetInt(data, "ap");
    public readonly bool isRecvBadge = JsonUtils.GetBool(data, "recvBadge");

    /// <summary>Those that an answer tells of.</summary>
    public static List<CompleteAchv> Of(JsonNode? answer) => getList(JsonUtils.GetNode(answer, "completeAchvs"));

    /// <summary>The same, once: the answer is kept and read again.</summary>
    public static List<CompleteAchv> Take(JsonNode? answer)
    {
        var told = Of(answer);
        (answer as JsonObject)?.Remove("completeAchvs");
        return told;
    }

    public static List<CompleteAchv> getList(JsonNode? array) => JsonUtils.GetList(array, a => new CompleteAchv(a));
}
