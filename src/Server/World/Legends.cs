namespace Server;

/// <summary>The great ones: those of old days, with one card each of their best year, and those who stand for a club.</summary>
static class Legends
{
    const int oldest = 1975, perClub = 5;

    public static void Add(List<Person> people, IEnumerable<BallClub> clubs)
    {
        var dice = new Dice(1975);
        int id = people[^1].Id;
        foreach (var club in clubs)
        {
            int first = Math.Max(oldest, club.First), last = Math.Min(World.FirstYear - 1, club.Last);
            for (int i = 0; i < perClub && first <= last; i++)
            {
                var position = (Position)(i < 3 ? dice.Next(6) : (int)Position.SP + dice.Next(5) / 3);
                int year = first + dice.Next(last - first + 1), age = 25 + dice.Next(8);
                var born = Talent.New(++id, position, year, false, ref dice);
                var person = new Person(id, position, year - age, 76 + dice.Next(8), born.Style, born.Bats, born.Throws);
                var ratings = Talent.Ratings(person, position, age, Talent.Level(person, age), ref dice);
                var season = new Season(person, year, club, position, ratings, Talent.Defence(person, ratings[4]));
                Statistics.Fill([season], ref dice);
                season.SetRecord(6, 5);
                season.Issue(CardKind.Classic);
                if (i is 0 or 3) season.Issue(CardKind.Franchise);
                person.Seasons.Add(season);
                people.Add(person);
            }
        }
    }

    /// <summary>For each club those who did most for it, with the card of their best year there.</summary>
    public static void Choose(List<Person> people)
    {
        foreach (var club in people.SelectMany(p => p.Seasons).GroupBy(s => s.Club))
            foreach (var career in club.GroupBy(s => s.Person).OrderByDescending(c => c.Sum(s => Math.Max(0, s.Overall - 55))).ThenBy(c => c.Key.Id).Take(perClub))
                career.MaxBy(s => s.Overall)!.Issue(CardKind.Franchise);
    }
}
