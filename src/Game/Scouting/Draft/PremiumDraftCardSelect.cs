namespace Game;

/// <summary>The dealt cards.</summary>
public sealed class PremiumDraftCardSelect(JsonNode? data)
{
    public readonly Draft draft = new(JsonUtils.GetNode(data, "draft"));
    public readonly TeamDraft teamDraft = new(JsonUtils.GetNode(data, "teamDraft"));
    public readonly List<Player> players = JsonUtils.GetList(data, "draftPlayers", p => new Player(JsonUtils.GetNode(p, "player")));
    readonly List<TeamPlayer> recruits = JsonUtils.GetList(data, "draftPlayers", p => new TeamPlayer(JsonUtils.GetNode(p, "player")));
    public DraftItemInfo itemInfo = new(JsonUtils.GetNode(data, "draftItemCnt"));
    public Player? firstPickTeamPlayer = JsonUtils.GetNode(JsonUtils.GetNode(data, "targetPlayer"), "player") is { } player ? new(player) : null;

    /// <summary>How many of them are good enough for the team, or make one who plays in it better.</summary>
    public int CountUseful(TeamRoster roster) => recruits.Count(r =>
        roster.GetPlayer(r.playerId) is { } own ? roster.IsFirstPlayer(own.playerId) && own.upgradeCnt < GameConstant.maxUpgradeCnt : roster.GetUseOf(r) == TeamRoster.CardUse.TEAM);
}
