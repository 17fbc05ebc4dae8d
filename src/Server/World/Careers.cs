namespace Server;

/// <summary>Lets the leagues play through the years: people come, get better, change clubs, get old and go.</summary>
sealed class Careers
{
    // Every club has these places.
    static readonly Position[] places =
    [
        Position.C, Position.C, Position.B1, Position.B1, Position.B2, Position.B2, Position.B3, Position.B3, Position.SS, Position.SS,
        Position.OF, Position.OF, Position.OF, Position.OF,
        Position.SP, Position.SP, Position.SP, Position.SP, Position.SP, Position.RP, Position.RP, Position.RP, Position.RP, Position.RP, Position.CP,
    ];
    const int firstPerson = 1001;

    readonly BallClub[] clubs;
    readonly Person?[,] teams;
    Dice dice = new(20150401);

    public Careers(BallClub[] clubs)
    {
        (this.clubs, teams) = (clubs, new Person?[clubs.Length, places.Length]);
        for (int year = World.FirstYear; year <= World.LastYear; year++) Play(year);
    }

    public List<Person> People { get; } = [];

    void Play(int year)
    {
        if (year > World.FirstYear)
        {
            Leave(year);
            Move();
        }
        var seasons = new Season[places.Length];
        var all = new List<Season>(clubs.Length * places.Length);
        for (int c = 0; c < clubs.Length; c++)
        {
            for (int p = 0; p < places.Length; p++)
            {
                var person = teams[c, p] ??= Hire(places[p], year);
                int age = year - person.Born;
                double level = Math.Clamp(Talent.Level(person, age) + dice.Around(2.5), 36, 85);
                var ratings = Talent.Ratings(person, places[p], age, level, ref dice);
                seasons[p] = new(person, year, clubs[c], places[p], ratings, Talent.Defence(person, ratings[4]));
                person.Seasons.Add(seasons[p]);
            }
            Statistics.Fill(seasons, ref dice);
            all.AddRange(seasons);
        }
        Awards.Give(all, year);
    }

    Person Hire(Position position, int year)
    {
        var person = Talent.New(firstPerson + People.Count, position, year, year > World.FirstYear, ref dice);
        People.Add(person);
        return person;
    }

    // The better he still is, the longer he stays.
    void Leave(int year)
    {
        foreach (ref var person in System.Runtime.InteropServices.MemoryMarshal.CreateSpan(ref teams[0, 0], teams.Length))
        {
            int age = year - person!.Born;
            double chance = .53 - .024 * (Talent.Level(person, age) - 50) + .08 * Math.Max(0, age - 34);
            if (dice.Chance(Math.Clamp(chance, .03, .95))) person = null;
        }
    }

    // Some change places with somebody of their trade in another club.
    void Move()
    {
        for (int i = 0; i < teams.Length / 14; i++)
        {
            int p = dice.Next(places.Length), a = dice.Next(clubs.Length), b = dice.Next(clubs.Length);
            (teams[a, p], teams[b, p]) = (teams[b, p], teams[a, p]);
        }
    }
}
