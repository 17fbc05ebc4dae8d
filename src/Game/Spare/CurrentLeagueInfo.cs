namespace Game;

/// <summary>The league at a glance. An answer may renew only a part of it.</summary>
public sealed class CurrentLeagueInfo
{
    public List<LeagueTeam> listTeams = [];
    public readonly League league = new();
    public readonly LeagueMainInfo mainInfo = new();

    public CurrentLeagueInfo(JsonNode? data) => SetData(data);

    public void SetData(JsonNode? data)
    {
        if (JsonUtils.GetNode(data, "teams") is not null) listTeams = [.. JsonUtils.GetList(data, "teams", t => new LeagueTeam(t)).OrderBy(t => t.rank)];
        if (JsonUtils.GetNode(data, "mainInfo") is { } next) mainInfo.SetData(next);
        if (JsonUtils.GetNode(data, "league") is { } season) league.SetData(season);
    }

    public double GetTopWinScore() => listTeams.Select(t => t.winScore).Append(0).Max();
}
