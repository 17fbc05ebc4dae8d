namespace Game;

/// <summary>The games of the post season by series: "SP", "PO" and "CS", in which the champion is found.</summary>
public sealed class PostSeasonGameList
{
    public static readonly string[] Series = ["SP", "PO", "CS"];

    public readonly Dictionary<string, List<LeagueGame>> games = [];

    public PostSeasonGameList(JsonNode? data)
    {
        if (data is JsonObject series) foreach (var (code, array) in series) games[code] = LeagueGame.getGames(array);
    }

    public List<LeagueGame> Of(string series) => games.GetValueOrDefault(series) ?? [];

    /// <summary>The better-placed club of a series is at home in odd games.</summary>
    public static int BetterOf(LeagueGame game) => game.roundNo % 2 == 1 ? game.homeTeamId : game.awayTeamId;

    /// <summary>A draw goes to the better-placed club.</summary>
    public static int WinnerOf(LeagueGame game) => game.homeScore == game.awayScore ? BetterOf(game) : game.homeScore > game.awayScore ? game.homeTeamId : game.awayTeamId;

    /// <summary>How many games of a series a club has won and lost.</summary>
    public static (int Won, int Lost) RecordOf(int teamId, List<LeagueGame> games)
    {
        var played = games.FindAll(g => g.status == LeagueGameStatus.LEAGUE_GAME_STATUS_FINISHED);
        int won = played.Count(g => WinnerOf(g) == teamId);
        return (won, played.Count - won);
    }

    /// <summary>The club that has won more than half of all games of a series; none while it is open.</summary>
    public static int? getWinner(List<LeagueGame> games) =>
        games.Where(g => g.status == LeagueGameStatus.LEAGUE_GAME_STATUS_FINISHED).CountBy(WinnerOf).Where(w => w.Value > games.Count / 2).Select(w => (int?)w.Key).FirstOrDefault();
}
