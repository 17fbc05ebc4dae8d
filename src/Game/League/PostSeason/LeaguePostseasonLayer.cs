namespace Game;

/// <summary>The league's main screen while the club plays a series of the post season.</summary>
public sealed class LeaguePostseasonLayer : LeagueMainCommonLayer
{
    const int MostGames = 7;

    [Node] LeagueHeader _leagueHeader = null!;
    [Node] LeaguePostseasonTeamInfoSlot _awayTeamInfoSlot = null!, _homeTeamInfoSlot = null!;
    [Node] LeagueMainCompare _leagueMainCompare = null!;
    [Node] Node _goListSlot = null!, _grid = null!;
    [Node] Label lbTie = null!;
    readonly List<LeaguePostseasonListSlot> _listLeaguePostseasonListSlot = [];

    public override void SetInfo(JsonNode data)
    {
        UILobby.BackToMainOnly();
        LayerBackHelper.Instance.Add(LAYER_TYPE.LEAGUE_MAIN_POSTSEASON);
        Fill(data);
        SetFeedBadge();
        SetStartButton();
        SetAutoStartButton();
    }

    void Fill(JsonNode data)
    {
        var (league, teams, mainInfo) = (new League(data["league"]), new LeagueTeamList(data["teams"]), new LeagueMainInfo(data["mainInfo"]));
        _leagueHeader.SetInfo(league.grade, league.leagueMode);
        GenerateSlot(league, teams, mainInfo);
        var (own, other) = PostSeasonGameList.RecordOf(league.ownTeamId, mainInfo.games);
        bool isHome = mainInfo.homeTeam.teamId == league.ownTeamId;
        _homeTeamInfoSlot.SetInfo(mainInfo.homeTeam, isHome ? own : other, isHome);
        _awayTeamInfoSlot.SetInfo(mainInfo.awayTeam, isHome ? other : own, !isHome);
        _leagueMainCompare.SetInfo(mainInfo);
        lbTie.Fill(mainInfo.games is [var first, ..] ? teams.find(PostSeasonGameList.BetterOf(first))?.teamName ?? "" : "");
    }

    void GenerateSlot(League league, LeagueTeamList teams, LeagueMainInfo mainInfo)
    {
        ClearList();
        var current = mainInfo.games.Find(g => g.status == LeagueGameStatus.LEAGUE_GAME_STATUS_READY);
        foreach (var game in mainInfo.games)
        {
            var slot = AddSlot();
            slot.SetInfo(league, game, teams.find(game.homeTeamId) ?? new(), teams.find(game.awayTeamId) ?? new(), game == current);
            _listLeaguePostseasonListSlot.Add(slot);
        }
        for (int i = mainInfo.games.Count; i < MostGames; i++) AddSlot().SetEmpty();
    }

    LeaguePostseasonListSlot AddSlot() => Rows.Add<LeaguePostseasonListSlot>(_goListSlot, _grid);

    void ClearList()
    {
        foreach (var row in _grid.Children.ToArray()) row.DestroyNow();
        _listLeaguePostseasonListSlot.Clear();
    }
}
