namespace Game;

/// <summary>Who has asked the club, or was asked by it.</summary>
public sealed class FriendReq(JsonNode? data)
{
    public readonly FriendTeam team = new(JsonUtils.GetNode(data, "team"));
    public readonly string date = JsonUtils.GetString(data, "date");

    public static List<FriendReq> getList(JsonNode? data) => JsonUtils.GetList(data, "requests", r => new FriendReq(r));

    public override string ToString() => $"[FriendReq] :  / date : {date} / {team}";
}
