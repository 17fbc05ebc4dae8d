namespace Server;

/// <summary>
/// The real clubs' games: every evening all of them play, with this year's players, their rotation and their own ground, and each is
/// better in some weeks than in others. The league is the same on every machine, so nothing of it is kept.
/// </summary>
sealed class TopLeague(GameServer server)
{
    /// <summary>Clubs meet on so many evenings in a row.</summary>
    public const int Series = 3;
    const int rotation = 5, week = 7, weeks = 10, most = 120;
    const double form = 4, fading = .85;
    const uint pairs = 71, games = 72, forms = 73;

    readonly Dictionary<int, TopGame[]> evenings = [];
    readonly Lock turn = new();
    readonly Lazy<Club[]> clubs = new(() => [.. server.World.Clubs.Values.Where(c => c.Code == c.Today).Select((c, no) => Make(server, c, no))]);

    /// <summary>All games of an evening, those of the same clubs at the same place of the list for a whole series.</summary>
    public TopGame[] On(int day)
    {
        lock (turn) return evenings.TryGetValue(day, out var played) ? played : Play(day);
    }

    /// <summary>Plays the weeks before an evening while the player still looks at something else.</summary>
    public void Prepare(int day) => _ = Task.Run(() =>
    {
        for (int before = day - TopRecord.Days; before <= day; before++) On(before);
    });

    TopGame[] Play(int day)
    {
        if (evenings.Count >= most) evenings.Clear();           // what is asked for again is played again
        var dice = new Dice(Dice.Mix((uint)(day / Series), pairs));
        var order = new Luck(dice.Next()).Deal(clubs.Value, clubs.Value.Length);
        return evenings[day] = [.. order.Chunk(2).Select((pair, no) => Play(pair[0], pair[1], day, no))];
    }

    TopGame Play(Club away, Club home, int day, int no)
    {
        GameSide Side(Club club)
        {
            club.Lineup.NextStarter = (day + club.Id) % rotation;
            return new(club, form: Form(club, day));
        }
        return new(day, new(Side(home), Side(away), Dice.Mix((uint)(day * 100 + no), games)));
    }

    // Good and bad times last for some weeks, and fade.
    static int Form(Club club, int day)
    {
        double sum = 0, weight = form;
        for (int back = 0; back < weeks; back++, weight *= fading) sum += weight * new Dice(Dice.Mix((uint)((day / week - back) * 100 + club.Id), forms)).Around(1);
        return (int)Math.Round(sum);
    }

    // A club that only lives here, with all players of the last season.
    static Club Make(GameServer server, BallClub real, int no)
    {
        var club = new Club(no + 1, server.Clubs);
        club.Profile.Team = club.Profile.Badge = real.Code;
        club.Lineup.Cards.AddRange(server.World.Seasons.Where(s => s.Club == real && s.Year == World.LastYear && s.Has(CardKind.Normal)).OrderBy(s => s.Person.Id).Select(s => new OwnCard { Id = Card.IdOf(s, CardKind.Normal) }));
        club.LineUp();
        return club;
    }
}
