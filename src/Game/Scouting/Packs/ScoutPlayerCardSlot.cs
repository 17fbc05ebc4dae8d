namespace Game;

/// <summary>A player who may be in a pack.</summary>
public sealed class ScoutPlayerCardSlot : Component
{
    [Node] PlayerCardLarge playerCard = null!;
    TeamPlayer player = null!;
    PlayerRealRecord? season;

    /// <summary>Those in an answer that tells what is in a pack: the strongest first. Classics come with their great season.</summary>
    public static void Fill(Node slot, JsonNode data, StatType strength)
    {
        var seasons = JsonUtils.GetList(data, "realRecords", r => new PlayerRealRecord(r));
        foreach (var player in JsonUtils.GetList(data, "players", p => new TeamPlayer(p)).OrderByDescending(p => p.GetOverall(strength)).ThenByDescending(p => strength == StatType.STAT_TYPE_NATIVE ? p.GetPriority() : 0).ThenBy(p => p.playerId))
        {
            Rows.Add<ScoutPlayerCardSlot>(slot).SetInfo(player, seasons.Find(s => s.playerId == player.playerId));
        }
    }

    void SetInfo(TeamPlayer player, PlayerRealRecord? season)
    {
        (this.player, this.season) = (player, season);
        playerCard.SetInfo(new(player, CardMode.Native));
    }

    void OnClickCard()
    {
        if (player.playerType == PlayerType.CLASSIC) ClassicPlayerCareerPopup.create(player, season, true, CardMode.Native);
        else BigPlayerCardPopup.create(new(player, CardMode.Native, 128, true, true), null, null, false, true);
    }
}
