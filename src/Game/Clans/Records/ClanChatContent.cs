namespace Game;

/// <summary>A line of the clan's chat.</summary>
public sealed class ClanChatContent(JsonNode? data)
{
    public readonly int teamId = JsonUtils.GetInt(data, "teamId");
    public readonly string teamName = JsonUtils.GetText(data, "teamName"), badgeCode = JsonUtils.GetText(data, "badgeCode"), msg = JsonUtils.GetText(data, "msg"),
        notiType = JsonUtils.GetText(data, "notiType");
    public readonly ulong sendTime = JsonUtils.GetULong(data, "sendTime");
    public readonly bool isMaster = JsonUtils.GetBool(data, "master");

    /// <summary>The colour of a message on one line.</summary>
    public int GetClanChatContentType(bool isNewMsg) => notiType switch
    {
        "NONE" => isNewMsg ? 0 : 5, "ACCEPT" => 1, "LEAVE" or "APPOINT" or "TRANSFER" or "DISMISS" => 2, "KICK_OUT" => 3, _ => 0,
    };
}
