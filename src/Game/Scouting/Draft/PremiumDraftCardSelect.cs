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

    /// <summary>What each of them can do for the team. Another card of one who plays in it makes him better.</summary>
    public List<TeamRoster.CardUse> GetUses(TeamRoster roster) => recruits.ConvertAll(r => roster.GetPlayer(r.playerId) is not { } own ? roster.GetUseOf(r)
        : roster.IsFirstPlayer(own.playerId) && own.upgradeCnt < GameConstant.maxUpgradeCnt ? TeamRoster.CardUse.TEAM : TeamRoster.CardUse.NONE);
}
