namespace Server;

/// <summary>Hands out a year's titles, all-star places and awards, and decides which cards there are of it.</summary>
static class Awards
{
    /// <summary>From then on there are cards of each month's stars.</summary>
    public const int FirstMonthlyYear = 2018;

    // The places of a card's records; fielders and pitchers share the numbers.
    public const int AllStar = 6;
    const int bestPlayer = 8, rookie = 9, relief = 10, gold = 11, silver = 12;

    public static void Give(List<Season> year, int number)
    {
        foreach (var league in year.GroupBy(s => s.Club.League))
        {
            var fielders = league.Where(s => !s.IsPitcher).ToList();
            var pitchers = league.Where(s => s.IsPitcher).ToList();
            Title(fielders.Where(s => s.Record.batAb >= 400), 0, s => s.Record.batAvg);
            Title(fielders, 1, s => s.Record.batHr);
            Title(fielders, 2, s => s.Record.batRbi);
            Title(fielders, 3, s => s.Record.batSb);
            Title(fielders.Where(s => s.Record.batAb >= 400), 4, s => s.Record.batObp);
            Title(pitchers.Where(s => s.Record.pitIp >= 145), 0, s => -s.Record.pitEra);
            Title(pitchers, 1, s => s.Record.pitK);
            Title(pitchers, 2, s => s.Record.pitW);
            Title(pitchers, 3, s => s.Record.pitIp);
            Title(pitchers, 4, s => s.Record.pitH);
            Title(pitchers, 5, s => s.Record.pitS);
            Title(pitchers, 7, s => s.Record.pitG);

            foreach (var place in league.GroupBy(s => s.Position))
            {
                var best = place.OrderByDescending(s => s.Overall).ThenBy(s => s.Person.Id).ToList();
                int stars = place.Key switch { Position.OF => 6, Position.SP => 7, Position.RP => 3, _ => 2 };
                foreach (var season in best.Take(stars))
                    season.SetRecord(AllStar, Math.Min(5, 2 + season.Person.Seasons.Count(s => s != season && s.RecordLevel(AllStar) > 0)));
                if (place.Key >= Position.SP) continue;
                int winners = place.Key == Position.OF ? 3 : 1;
                foreach (var season in place.OrderByDescending(s => s.Ratings[4]).Take(winners)) season.SetRecord(gold, 1);
                foreach (var season in place.OrderByDescending(s => s.Record.batHr * 3 + s.Record.batHit).Take(winners)) season.SetRecord(silver, 1);
            }
            fielders.MaxBy(s => s.Overall)!.SetRecord(bestPlayer, 1);
            pitchers.MaxBy(s => s.Overall)!.SetRecord(bestPlayer, 1);
            pitchers.Where(s => s.Position != Position.SP).MaxBy(s => s.Overall)!.SetRecord(relief, 1);
            if (number == World.FirstYear) continue;
            fielders.Where(s => s.Person.Seasons.Count == 1).MaxBy(s => s.Overall)?.SetRecord(rookie, 1);
            pitchers.Where(s => s.Person.Seasons.Count == 1).MaxBy(s => s.Overall)?.SetRecord(rookie, 1);
        }
        foreach (var season in year) Issue(season);
    }

    // The five first of a table: level 5 for the leader.
    static void Title(IEnumerable<Season> seasons, int place, Func<Season, double> figure)
    {
        int level = 5;
        foreach (var season in seasons.OrderByDescending(figure).ThenBy(s => s.Person.Id).Take(5)) season.SetRecord(place, level--);
    }

    static void Issue(Season season)
    {
        uint luck = Dice.Mix((uint)season.Person.Id, (uint)season.Year);
        season.Issue(CardKind.Normal);
        if (season.Overall >= 60) season.Issue(CardKind.Special);
        if (season.Overall >= 69 || season.Overall >= 64 && season.Records << 12 != 0 && luck % 3 == 0) season.Issue(CardKind.Monster);
        if (season.Overall >= 76 || season.RecordLevel(bestPlayer) > 0) season.Issue(CardKind.Ultimate);
        if (season.Year >= FirstMonthlyYear && season.Overall >= 57 && luck / 7 % 4 == 0) season.Issue(CardKind.Season);
        if (season.Year == World.LastYear && season.Overall >= 54) season.Issue(CardKind.Preview);
        // Those who had changed clubs and were worth a talk.
        if (season.Person.Seasons is [.., var last, _] && last.Club != season.Club && season.Overall >= 60)
        {
            season.Issue(CardKind.Fa);
            if (season.Overall >= 70) season.Issue(CardKind.UltimateFa);
        }
    }
}
