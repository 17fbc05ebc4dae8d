namespace Server;

/// <summary>What a club keeps about its league: ten clubs, their games and how far the season has come.</summary>
public sealed class LeagueSeason
{
    public int No;
    public int Grade;
    /// <summary>The regular season is PR, then come SP, PO and CS.</summary>
    public string Mode = "PR";
    public string Status = "";
    /// <summary>The next round of the regular season, or the next game of the series.</summary>
    public int Round = 1;
    public List<LeagueClub> Clubs = [];
    /// <summary>The club's own games of the regular season.</summary>
    public List<LeagueGame> Games = [];
    /// <summary>Everybody's games that are over.</summary>
    public List<LeagueGame> Results = [];
    public Dictionary<string, List<LeagueGame>> Series = [];
    /// <summary>The last seasons, the latest at the end.</summary>
    public List<PastSeason> Past = [];
    /// <summary>How often this league was drawn anew.</summary>
    public int Renewals;
    /// <summary>The last season was given up.</summary>
    public bool Penalty;
    /// <summary>So many seasons in a row were given up.</summary>
    public int GivenUp;
    public bool TitleRewardTaken;
    /// <summary>The program ended while the last game was shown.</summary>
    public bool IsCutOff;
    /// <summary>The points for the last game.</summary>
    public int Pay;
    /// <summary>Points that nobody has seen the game for yet: they would tell its end.</summary>
    public int UnseenPay => IsCutOff ? Pay : 0;
    /// <summary>The latest of the news before the last game.</summary>
    public int NewsBefore;
    /// <summary>How the club stood before the last game.</summary>
    public LeagueLine? Before;
    public int Champion;

    /// <summary>Whether a club has games in it behind or before it: until its end it keeps the players who have played them.</summary>
    public bool Holds(int club) => Status is not ("" or "CREATED" or "RESULT") && Find(club) is not null;
    /// <summary>Whether a club plays or played for the title.</summary>
    public bool IsFinalist(int club) => HasPlayed("CS", club);
    bool HasPlayed(string series, int club) => Series.GetValueOrDefault(series) is [var game, ..] && (game.Home == club || game.Away == club);
    /// <summary>A club's place in the standings; once there is a champion, he is first, and the three others who played for the title follow in the order in which they went out.</summary>
    public int PlaceOf(int club) => Champion == 0 ? Find(club).Rank
        : Champion == club ? 1 : HasPlayed("CS", club) ? 2 : HasPlayed("PO", club) ? 3 : HasPlayed("SP", club) ? 4 : Find(club).Rank;
    /// <summary>Whether the club that plays this league lost its last game.</summary>
    public bool HasLost(int club) => Games.Concat(Series.Values.SelectMany(s => s)).LastOrDefault(g => g.IsOver && (g.Home == club || g.Away == club)) is { } last
        && (last.Home == club ? last.HomeRuns < last.AwayRuns : last.AwayRuns < last.HomeRuns);
    /// <summary>How many games a club has behind it.</summary>
    public int Played(int club) => Results.Concat(Series.Values.SelectMany(s => s)).Count(g => g.IsOver && (g.Home == club || g.Away == club));
    public LeagueLine LineOf(int club)
    {
        var own = Find(club);
        return new() { Round = Round, IsPostSeason = Mode != "PR", Rank = PlaceOf(club), Wins = own.Wins, Draws = own.Draws, Losses = own.Losses };
    }
    public LeagueClub Find(int club) => Clubs.Find(c => c.Id == club)!;
}

/// <summary>What the main screen tells of a club's season.</summary>
public sealed class LeagueLine
{
    public int Round, Rank, Wins, Draws, Losses;
    public bool IsPostSeason;
}

/// <summary>One club's row in the standings.</summary>
public sealed class LeagueClub
{
    public int Id, No, Wins, Draws, Losses, Rank, PrevRank, Titles;

    public double WinScore => (Wins - Losses) / 2.0;
}

/// <summary>A game of the schedule; a number of runs below 0 means that it is still to come.</summary>
public sealed class LeagueGame
{
    public int Round, Home, Away, HomeRuns = -1, AwayRuns = -1;
    public bool Canceled;

    public bool IsOver => HomeRuns >= 0;
    public object View => new { roundNo = Round, homeTeamId = Home, awayTeamId = Away, homeScore = Math.Max(0, HomeRuns), awayScore = Math.Max(0, AwayRuns), status = Canceled ? "CANCELED" : IsOver ? "FINISHED" : "READY" };
}

/// <summary>How an earlier season ended.</summary>
public sealed class PastSeason
{
    public int Grade, Rank, Wins, Draws, Losses;
}

/// <summary>What every player of the league has done in the season, by club and card.</summary>
public sealed class LeagueLines
{
    public Dictionary<int, Dictionary<int, GameLine>> Clubs = [];
    /// <summary>What the club's own players had done before the last game.</summary>
    public Dictionary<int, GameLine>? Before;

    /// <summary>The own players' season, without a game that is still to be shown.</summary>
    public static Dictionary<int, GameLine>? Told(Club club) =>
        club.Part<LeagueLines>() is var lines && club.Part<LeagueSeason>().IsCutOff && lines.Before is { } before ? before : lines.Clubs.GetValueOrDefault(club.Id);

    public GameLine? Of(int club, int player) => Clubs.GetValueOrDefault(club)?.GetValueOrDefault(player);

    public void Add(GameSide side)
    {
        if (!Clubs.TryGetValue(side.Club.Id, out var lines)) Clubs[side.Club.Id] = lines = [];
        GameLine.Add(lines, side);
    }

    /// <summary>
    /// A player's season before any game: that of his club in the league. Clubs that play in no league of the viewer's come with
    /// the season printed on their cards.
    /// </summary>
    public static GameLine? SoFar(Club viewer, Club club, int player)
    {
        var lines = (club.IsComputer ? viewer : club).Part<LeagueLines>();
        return club.IsComputer && !lines.Clubs.ContainsKey(club.Id) ? GameLine.Of(viewer.World.Find(player)!.Season.Record) : lines.Of(club.Id, player);
    }

    public GameLine Total(int club)
    {
        var total = new GameLine();
        foreach (var line in Clubs.GetValueOrDefault(club)?.Values.AsEnumerable() ?? []) total.Add(line);
        return total;
    }
}
