namespace Game;

/// <summary>Another club in a few words, as lists of friends show it.</summary>
public sealed class FriendTeam(JsonNode? data)
{
    public readonly int teamId = JsonUtils.GetInt(data, "teamId"), grade = JsonUtils.GetInt(data, "grade"), overall = JsonUtils.GetInt(data, "overall");
    public readonly string teamName = JsonUtils.GetString(data, "teamName"), badgeCode = JsonUtils.GetString(data, "badgeCode"), lastLoginDate = JsonUtils.GetString(data, "lastLoginDate"),
        nexoName = JsonUtils.GetText(data, "nexoName");

    public override string ToString() => $"[FriendTeam] :  / teamId : {teamId} / teamName : {teamName} / badgeCode : {badgeCode} / lastLoginDate : {lastLoginDate} / grade : {grade} / overall : {overall} / nexoName : {nexoName}";
}
