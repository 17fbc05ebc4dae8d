namespace Server;

/// <summary>The clubs that nobody runs: always the same name and cards for a number, and stronger with it.</summary>
static class ComputerClubs
{
    public const int Count = 900;
    /// <summary>After those of the leagues come the clubs of the managers whom one meets in clans and as friends.</summary>
    public const int Last = 999;
    const int sameStrength = 30, weakest = 50;
    // Up to here there are enough printed cards for all clubs.
    const int plenty = 84;
    /// <summary>What the cards of the strongest ones are worth on average.</summary>
    public const int Strongest = weakest + 2 * (Count / sameStrength - 1);

    /// <summary>How many play where in a club that begins: the first team and three for the bench.</summary>
    public static readonly (Position Position, int Count)[] Squad =
    [
        (Position.C, 2), (Position.B1, 2), (Position.B2, 1), (Position.B3, 1), (Position.SS, 2), (Position.OF, 4), (Position.SP, 5), (Position.RP, 4), (Position.CP, 1),
    ];

    public static bool Has(int club) => club <= Last;

    /// <summary>The numbers of clubs whose cards are about this strong on average.</summary>
    public static IEnumerable<int> Around(int overall) => Enumerable.Range(1 + Math.Clamp((overall - weakest) / 2, 0, Count / sameStrength - 1) * sameStrength, sameStrength);

    /// <summary>The same for any strength: beyond the strongest of them only the managers' clubs keep up, which grow with the players'.</summary>
    public static IEnumerable<int> About(GameServer server, double overall)
    {
        if (overall > Strongest + 1) return Managers.Clubs(server).OrderBy(id => Math.Abs(server.Clubs.Get(id).Overall - overall * Lineup.Places)).Take(sameStrength);
        return Still(server, Nearest(overall));
    }

    /// <summary>The numbers of clubs that are about this strong even now. Who has become stronger in a clan no longer belongs here; where that leaves few, their neighbours come.</summary>
    public static int[] Still(GameServer server, int overall, IReadOnlySet<int>? except = null)
    {
        var raised = server.Shared.Get<MateLevels>().Cards;
        bool IsFree(int id) => except is null || !except.Contains(id);
        int[] all = [.. Around(overall).Where(id => !raised.ContainsKey(id) && IsFree(id))];
        return all.Length >= sameStrength / 2 ? all : [.. From(overall * Lineup.Places).Where(IsFree).OrderBy(raised.ContainsKey).Take(sameStrength / 2)];
    }

    /// <summary>The strength of computer clubs that comes nearest to this one.</summary>
    public static int Nearest(double strength) => weakest + 2 * (int)Math.Round((strength - weakest) / 2);

    /// <summary>The numbers of all clubs, those near this overall of all nineteen first players before the others.</summary>
    public static IEnumerable<int> From(int overall)
    {
        int average = overall / Lineup.Places;
        return Enumerable.Range(0, Count).Select(step => average + (step % 2 == 0 ? step : -step - 1)).SelectMany(Around).Distinct().Take(Count);
    }

    /// <summary>What a club's cards are worth on average.</summary>
    public static int StrengthOf(int club) => weakest + (club - 1) / sameStrength * 2;

    /// <summary>
    /// A computer club whose overall lies this far from the club's, or as near as there is one, so that the odds of a game are known:
    /// 40 points more win 56 of 100 games, 100 win 62, 200 win 73. It has another crest, so that the two can be told apart.
    /// </summary>
    public static Club Near(Club club, int distance, Func<Club, bool>? wanted = null) => Near(club, (double)club.HighOverall + distance, wanted);

    /// <summary>The same for an overall of all nineteen first players.</summary>
    public static Club Near(Club club, double overall, Func<Club, bool>? wanted = null) => club.Luck.Pick(Closest(club, overall, wanted));

    /// <summary>Those of whom it is one.</summary>
    public static List<Club> Closest(Club club, double overall, Func<Club, bool>? wanted = null)
    {
        int average = (int)(overall / Lineup.Places);
        var near = new[] { average - 2, average, average + 2 }.SelectMany(strength => About(club.Server, strength)).Distinct().Select(club.Server.Clubs.Get)
            .Where(c => c.Profile.Badge != club.Profile.Badge && (wanted is null || wanted(c)))
            .OrderBy(c => Math.Abs(c.Overall - overall)).ThenBy(c => c.Id).Take(8).ToList();
        return near.Count > 0 ? near : throw new InvalidOperationException("no club is wanted");
    }

    /// <summary>What the club says to its visitors.</summary>
    public static LocalText Greeting(Club club)
    {
        var all = club.Tables.Read<LocalText[]>("greetings");
        return all[club.Id * 7 % all.Length];
    }

    /// <summary>Before any clan was, as it may have joined one on its first day.</summary>
    public static string Founded(Club club) => $"{new DateOnly(World.LastYear - 4, 4, 1).AddDays(club.Id * 37 % 500):yyyy-MM-dd}";

    /// <summary>Whoever plays in the highest league has been there for some seasons; those of the same metal once were. Managers have won it, too.</summary>
    public static TopRuns RunsOf(Club club, Club viewer)
    {
        int grade = club.GradeFor(viewer);
        bool isThere = grade == LeagueGrades.Highest, isManager = club.Id > Count;
        int stays = isThere || LeagueGrades.Metal(club.Profile.HighGrade) == LeagueGrades.Metal(LeagueGrades.Highest) ? 1 + club.Id * 37 % 5 : 0;
        return new()
        {
            Stays = isThere ? stays : 0, MostStays = stays, Titles = isThere && isManager && Friends.HasTitle(viewer, club) ? 1 : 0,
            MostTitles = Math.Max(isManager && stays > 0 ? 1 : 0, Math.Min(club.Id % 3, Math.Max(0, stays - 1))),
        };
    }

    /// <summary>Gives the club its crest and cards, and tells its name.</summary>
    public static LocalText Fill(Club club)
    {
        if (club.Id > Count) return Managers.Fill(club);
        var world = club.World;
        var real = world.Clubs.Values.Where(c => c.Code == c.Today).ToArray();
        int number = club.Id - 1, strength = number / sameStrength, overall = weakest + 2 * strength;
        var (home, other) = (real[number % real.Length], real[(number % real.Length + 1 + strength) % real.Length]);
        Fill(club, other, overall);
        // Chinese writes both as one word
        return LocalText.Each(language => home.City.In(language) + (language == "TW" ? "" : " ") + other.Nickname.In(language));
    }

    /// <summary>Its crest, and cards of about this strength on average.</summary>
    internal static void Fill(Club club, BallClub crest, int overall)
    {
        var (profile, world) = (club.Profile, club.World);
        overall = Math.Max(overall, club.Server.Shared.Get<MateLevels>().Cards.GetValueOrDefault(club.Id));
        int grade = club.Tables.Read<LeagueTable>("league").GradeFor(overall);
        (profile.Team, profile.Badge, profile.Grade, profile.HighGrade) = (crest.Code, crest.Code, grade, grade);
        profile.RecentBadges.Add(crest.Code);

        var dice = new Dice((uint)club.Id);
        var people = new HashSet<Person>();
        club.Lineup.Limit = 80;
        foreach (var (position, count) in Squad)
            for (int i = 0; i < count; i++)
            {
                var own = Hire(world, position, overall + (int)dice.Around(4), ref dice, c => !people.Contains(c.Season.Person));
                people.Add(world.Find(own.Id)!.Season.Person);
                club.Lineup.Cards.Add(own);
            }
        club.LineUp();
        int Best(bool isPitcher) => club.Lineup.Cards.Where(c => club.Lineup.First.Contains(c.Id) && world.Find(c.Id)!.IsPitcher == isPitcher).MaxBy(c => Growth.Overall(world.Find(c.Id)!, c))!.Id;
        club.Lineup.Core = [Best(isPitcher: false), Best(isPitcher: true)];
    }

    /// <summary>
    /// A player for this place who is about as strong. Few cards are printed as strong as the best clubs want them: those train good ones,
    /// as everybody does, so that each club has its own men and keeps them while it gets stronger.
    /// </summary>
    internal static OwnCard Hire(World world, Position position, int overall, ref Dice dice, Func<Card, bool> wanted)
    {
        if (overall > plenty && Favourite(world.For(position), overall, dice.Next(), wanted) is { } card) return Trained(card, overall);
        var printed = world.Pick(position, overall, ref dice, wanted);
        return new() { Id = printed.Id, UpgradeCnt = Math.Clamp((overall - printed.Overall) / Math.Max(3, Growth.UpgradeStats[(int)printed.Kind]), 0, Growth.MaxUpgrades), Skills = SkillsOf(printed) };
    }

    // The best card of the man whom a club of this taste likes most. The weakest cards come first.
    static Card? Favourite(Card[] cards, int overall, uint taste, Func<Card, bool> wanted)
    {
        var (favourite, place) = ((Card?)null, uint.MaxValue);
        foreach (var card in cards)
        {
            if (card.Overall > overall) break;
            if (card.Overall + MostTrained(card) >= overall && Dice.Mix((uint)card.Season.Person.Id, taste) is var own && own <= place && wanted(card)) (favourite, place) = (card, own);
        }
        return favourite;
    }

    static List<string?> SkillsOf(Card card) => card.Kind == CardKind.Normal ? [] : [null, null, null];

    // How much a card's overall can gain by his potential, by a coach, and by his levels.
    const int potential = 5, coached = 2;
    static int Levels(Card card) => PlayerTraining.PointsOf(card, card.MaxLv) / 5;

    static int MostTrained(Card card) => Levels(card) + potential + Growth.MaxUpgrades * Growth.UpgradeStats[(int)card.Kind] + coached;

    // First come his levels, then his potential, then upgrades; a coach does the rest.
    static OwnCard Trained(Card card, int overall)
    {
        int missing = overall - card.Overall, step = Growth.UpgradeStats[(int)card.Kind];
        int levels = Math.Min(missing, Levels(card)), talent = Math.Min(missing - levels, potential), upgrades = Math.Min((missing - levels - talent) / step, Growth.MaxUpgrades);
        static int[] Each(int points) => [points, points, points, points, points];
        return new()
        {
            Id = card.Id, Lv = card.MaxLv, Skills = SkillsOf(card), Training = Each(levels), UpgradeCnt = upgrades, Instructed = Each(missing - levels - talent - upgrades * step),
            Potentials = [new() { No = 1, Active = true, Open = Each(talent), Trained = Each(talent) }],
        };
    }
}
