namespace Game;

/// <summary>A league that hasn't started.</summary>
public sealed class FriendLeagueWaitInfo(JsonNode? data)
{
    public readonly FriendLeague league = new(JsonUtils.GetNode(data, "league"));
    public readonly List<FriendLeagueTeam> teams = FriendLeagueTeam.getList(data, "teams");
    public readonly FriendLeagueType type = new(JsonUtils.GetNode(data, "type"));
    public readonly bool isJoined = JsonUtils.GetBool(data, "joined"), isCreator = JsonUtils.GetBool(data, "creator");
    public readonly ulong closeDate = JsonUtils.GetULong(data, "closeDate");
    /// <summary>Only told to who has just typed it.</summary>
    public readonly string password = JsonUtils.GetText(data, "password"), rewardImgPath = JsonUtils.GetText(data, "rewardImgPath");
}
