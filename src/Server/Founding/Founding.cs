namespace Server;

/// <summary>Founds a club on one of the real ones, with two core players and a first team around them.</summary>
static class Founding
{
    const int offered = 5, near = 8, weakest = 44, strongest = 60;

    public static object RealTeams(Request request) => request.Server.World.Clubs.Values.Where(c => c.Code == c.Today).Select(c => new
    {
        teamCode = c.Code, teamName = c.Name.In(request.Language), year = c.Founded, champCnt = Titles(c), bgColor = c.Colour,
    });

    [Get("/corePlayers/{teamCode}", Open = true)]
    public static object CorePlayers(Request request, string teamCode)
    {
        if (!request.Server.World.Clubs.ContainsKey(teamCode)) throw new Refusal("INVALID_REQUEST");
        object[] Cards(bool pitchers) => [.. Core(request.Server.World, teamCode, pitchers).Select(c => new CardView(c, null, request.Server, request.Language))];
        return new { teamCode, fielders = Cards(false), pitchers = Cards(true), constants = request.Server.Constants };
    }

    [Post("/teams/@new", Open = true)]
    public static object Found(Request request, string authType, string teamCode, int coreBatId, int corePitId, string guestUid = "", string nexoUid = "", string sessionKey = "", string hostTeamFid = "")
    {
        var (server, clubs) = (request.Server, request.Server.Clubs);
        string login = authType switch
        {
            Login.GuestType => Login.GuestLogin(guestUid),
            "TEST" when server.IsTest => $"test/{Guid.NewGuid()}",
            _ => Login.AccountLogin(nexoUid),
        };
        // The answer to the first try may have been lost.
        var there = login.StartsWith("account/", StringComparison.Ordinal) ? Login.FindAccount(request, nexoUid, sessionKey) : clubs.Find("login", login);
        if (there is not null) return Login.Enter(request, there);

        if (!server.World.Clubs.TryGetValue(teamCode, out var real)) throw new Refusal("INVALID_REQUEST");
        var fielder = Core(server.World, teamCode, false).Find(c => c.Id == coreBatId) ?? throw new Refusal("INVALID_REQUEST");
        var pitcher = Core(server.World, teamCode, true).Find(c => c.Id == corePitId) ?? throw new Refusal("INVALID_REQUEST");
        var name = FreeName(clubs, real.Nickname.In(request.Language));
        var club = clubs.Found(name, login, sessionKey == "" ? null : ClubStore.Hash(sessionKey));
        var profile = club.Profile;
        (profile.Name, profile.Team, profile.Badge, profile.Founded, profile.Grade, profile.HighGrade, profile.Language) = (name, teamCode, teamCode, request.Now, 10, 10, request.Language);
        profile.RecentBadges.Add(teamCode);
        profile.Greeting = ComputerClubs.Greeting(club).In(request.Language);
        Equip(club, server.Tables.File("start"));
        Gather(club, real, fielder, pitcher);
        foreach (var entry in server.Tables.File("start").GetProperty("news").EnumerateArray().Select(n => n.Deserialize<NewsEntry>(Json.Kept)!))
        {
            if (entry.Creator == "PLAYER") entry.Player = fielder.Id;
            News.Tell(club, entry);
        }
        if (login.StartsWith("account/", StringComparison.Ordinal)) Login.PayAccount(club);
        Invitations.Welcome(club, hostTeamFid);
        Lessons.Begin(club);
        return Login.Enter(request, club);
    }

    /// <summary>The players a new club may build on: good, but not the very best. Those of earlier years come where today's are too weak.</summary>
    static List<Card> Core(World world, string team, bool pitchers) =>
        [.. world.Cards(CardKind.Normal).Where(c => c.Season.Club.Code == team && c.IsPitcher == pitchers && c.Season.Position is not (Position.RP or Position.CP))
            .OrderBy(c => Math.Max(Math.Abs(c.Overall - 70), c.Season.Year >= World.LastYear - 3 ? 0 : near)).ThenBy(c => c.Id).DistinctBy(c => c.Season.Person).Take(offered)];

    static int Titles(BallClub club) => (int)(Dice.Mix((uint)club.Founded, (uint)club.Code[0]) % (uint)(1 + (World.LastYear - club.Founded) / 12));

    static string FreeName(ClubStore clubs, string name)
    {
        if (clubs.IsFree(name)) return name;
        int number = 2;
        while (!clubs.IsFree($"{name} {number}")) number++;
        return $"{name} {number}";
    }

    static void Equip(Club club, JsonElement start)
    {
        int Value(string name) => start.GetProperty(name).GetInt32();
        var purse = club.Purse;
        purse.Energy = new() { Max = Value("energy"), Period = Value("energySeconds"), ExtendMax = Value("energyExtension") };
        purse.Ticket = new() { Max = Value("tickets"), Period = Value("ticketSeconds") };
        club.Pay(new Good(Good.Energy, Value("energy")), new Good(Good.Ticket, Value("tickets")));
        club.Lineup.Limit = Value("rosterLimit");
        club.Pay(start.GetProperty("goods").EnumerateArray().Select(g => new Good(g[0].GetString()!, g[1].GetInt32())));
        Newcomers.Begin(club);
        foreach (var gift in start.GetProperty("gifts").EnumerateArray()) PostBox.Send(club, gift.Deserialize<Gift>(Json.Kept)!);
        foreach (var mail in start.GetProperty("mails").EnumerateArray()) PostBox.Send(club, mail.Deserialize<Mail>(Json.Kept)!);
    }

    // Ordinary players of the same club, one for each place and two more for the bench.
    static void Gather(Club club, BallClub real, Card fielder, Card pitcher)
    {
        var people = new HashSet<Person> { fielder.Season.Person, pitcher.Season.Person };
        var pool = club.World.Cards(CardKind.Normal).Where(c => c.Season.Club == real && c.Overall is >= weakest and <= strongest).ToList();
        var order = new Dice((uint)club.Id);
        var picked = pool.Select(c => (Card: c, Luck: order.Next())).OrderBy(c => c.Luck).Select(c => c.Card).ToList();
        var team = new List<Card> { fielder, pitcher };
        void Need(Position position, int count)
        {
            count -= team.Count(c => c.Season.Position == position);
            foreach (var card in picked)
            {
                if (count <= 0) break;
                if (card.Season.Position != position || !people.Add(card.Season.Person)) continue;
                team.Add(card);
                count--;
            }
        }
        foreach (var (position, count) in ComputerClubs.Squad) Need(position, count);
        foreach (var card in team) club.Receive(card);
        foreach (var own in club.Lineup.Cards) own.Came = 0;
        club.Lineup.Core = [fielder.Id, pitcher.Id];
        club.LineUp();
    }
}
