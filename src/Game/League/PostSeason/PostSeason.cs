namespace Game;

/// <summary>The games of the series that the club plays, in seven places.</summary>
public sealed class PostSeason : Component
{
    [Node] KivLabelChangerParser m_lbChangerName = null!;
    [Node] List<PostSeasonGameSlot> m_listPostSeasonGameSlot = [];

    public void ShowSample(JsonNode data) => SetPostSeasonInfo(new(data["league"]), new(data["teams"]), new(data["mainInfo"]));

    public void SetPostSeasonInfo(League league, LeagueTeamList teams, LeagueMainInfo mainInfo)
    {
        int series = Array.IndexOf(PostSeasonGameList.Series, league.leagueMode);
        if (series >= 0) m_lbChangerName.SetLabel(series);
        for (int j = 0; j < m_listPostSeasonGameSlot.Count; j++)
        {
            var slot = m_listPostSeasonGameSlot[j];
            if (mainInfo.games.ElementAtOrDefault(j) is { } game) slot.SetInfo(league, game, teams.find(game.homeTeamId) ?? new(), teams.find(game.awayTeamId) ?? new());
            else slot.SetEmpty();
        }
    }

    /// <summary>A club of the season's last answer, as it came.</summary>
    public static JsonNode? GetTeamData(int teamId) =>
        JsonUtils.GetArray(GameData.Instance.CurrentLeagueData, "teams")?.FirstOrDefault(t => JsonUtils.GetInt(t, "teamId") == teamId);
}
