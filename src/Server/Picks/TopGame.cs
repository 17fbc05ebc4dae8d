namespace Server;

/// <summary>What is kept of a game of the real clubs.</summary>
sealed class TopGame(int day, BallGame game)
{
    public int Day => day;
    public TopSide Home { get; } = new(game.Home);
    public TopSide Away { get; } = new(game.Away);

    public TopSide? Of(string team) => Home.Code == team ? Home : Away.Code == team ? Away : null;
    public TopSide Against(TopSide side) => side == Home ? Away : Home;
    public string Winner => Home.Runs > Away.Runs ? Home.Code : Away.Runs > Home.Runs ? Away.Code : "";
}

/// <summary>One club in it.</summary>
sealed class TopSide(GameSide side)
{
    public string Code { get; } = side.Club.Profile.Team;
    public int Runs { get; } = side.Runs;
    public Card Starter { get; } = side.Pitchers[0].Card;
    /// <summary>Every fielder of the club, whether he plays tonight or not.</summary>
    public Card[] Fielders { get; } = [.. side.Club.Lineup.Startings.Select(s => s.Card).Concat(side.Club.Lineup.Backups).Select(id => side.Club.World.Find(id)!)];
    /// <summary>What everybody did who played, by card.</summary>
    public Dictionary<int, GameLine> Lines { get; } = side.Players.Distinct().ToDictionary(p => p.Id, p => p.Line);
}
