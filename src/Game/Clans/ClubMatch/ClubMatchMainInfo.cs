namespace Game;

/// <summary>The clan's season in the club match.</summary>
public sealed class ClubMatchMainInfo(JsonNode? data)
{
    public readonly ClanSeason season = new(JsonUtils.GetNode(data, "season"));
    public readonly Clan clan = new(JsonUtils.GetNode(data, "clan"));
    public readonly ClanRank rank = new(JsonUtils.GetNode(data, "rank"));
    public readonly List<ClanPointRewardInfo> pointRewardInfos = JsonUtils.GetList(data, "pointInfos", p => new ClanPointRewardInfo(p));
    public readonly ulong lastChatTime = JsonUtils.GetULong(data, "lastChatTime");
    public readonly Deck deck = new()
    {
        year = JsonUtils.GetInt(JsonUtils.GetNode(data, "deckInfo"), "deckYear"), teamCode = JsonUtils.GetText(JsonUtils.GetNode(data, "deckInfo"), "deckTeamCode"),
        grade = JsonUtils.GetText(JsonUtils.GetNode(data, "deckInfo"), "deckGrade"),
    };
    /// <summary>A reward that came with the answer.</summary>
    public readonly ClanPointReward? pointReward = JsonUtils.GetNode(data, "pointReward") is { } reward ? new(reward) : null;
    public readonly int version = JsonUtils.GetInt(data, "version"), maxCompletePoint = JsonUtils.GetInt(data, "maxCompletePoint"), cwTopRank = JsonUtils.GetInt(data, "cwTopRank"), tier = JsonUtils.GetInt(data, "tier"),
        playCnt = JsonUtils.GetInt(data, "playCnt"), maxPlayCnt = JsonUtils.GetInt(data, "maxPlayCnt"),
        overall = JsonUtils.GetInt(JsonUtils.GetNode(data, "deckInfo"), "overall");
    public readonly bool rankRewardEnabled = JsonUtils.GetBool(data, "rankRewardEnabled"), prevSeason = JsonUtils.GetBool(data, "prevSeason"), exceedMaxCp = JsonUtils.GetBool(data, "exceedMaxCp"),
        existPlayingGame = JsonUtils.GetBool(data, "existPlayingGame"), badgeEnabled = JsonUtils.GetBool(data, "badgeEnabled"), hasGrown = JsonUtils.GetBool(data, "grown");
    public readonly List<ClanTeam> clanTeams = JsonUtils.GetList(data, "teams", t => new ClanTeam(t));
}
