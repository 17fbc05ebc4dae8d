namespace Server;

/// <summary>
/// The daily auction. Computer clubs look in now and then, more often towards the end, and go on as long as a player is worth it to
/// them; when the hammer falls each of them has a last word.
/// </summary>
static class Auctions
{
    const int kept = 5, round = 100, step = 5, openingOfContract = 30, looks = 4;
    const string bidding = "BIDDING", finished = "FINISHED", none = "NONE";

    public sealed class Table
    {
        public int BiddingHours;
        public LotRule[] Players = [];
        public RivalRule Rivals = new();
    }

    public sealed class LotRule
    {
        public Dictionary<string, double> Odds = [];
        public int Least;
        public int[] Weekdays = [];
        /// <summary>Only on auction days.</summary>
        public bool Special;
    }

    public sealed class RivalRule
    {
        /// <summary>What a player is worth to a rival, in percent of his contract: least, usual and most.</summary>
        public int[] OfContract = [];
        /// <summary>How many want him, from and to.</summary>
        public int[] Clubs = [];
    }

    public sealed class Rival
    {
        public int Club, Limit;
        public List<long> Looks = [];
    }

    public sealed class Lot
    {
        public int No, Card, Contract, Bids, Top;
        /// <summary>Who bids most so far; the club itself is 0.</summary>
        public int Leader;
        public int Mine;
        /// <summary>NONE, BIDDING, SUCCESS or FAILED.</summary>
        public string Status = none;
        public List<Rival> Rivals = [];
    }

    public sealed class Hall
    {
        public int Day;
        public bool IsOver;
        public List<Lot> Lots = [];
        public List<List<Lot>> Past = [];
    }

    static Table Rules(Club club) => club.Tables.Read<Table>("auctions");
    static long BiddingEnd(Club club, int day) => ServerClock.Start(day) + Rules(club).BiddingHours * ServerClock.OneHour;

    public static (string Status, long End) Board(Club club)
    {
        int day = ServerClock.Day(club.Now);
        return BiddingEnd(club, day) is var end && club.Now < end ? (bidding, end) : (finished, ServerClock.Start(day + 1));
    }

    /// <summary>There is something to do for the club.</summary>
    public static bool IsOpen(Club club) => Today(club) is var hall && (hall.IsOver ? hall.Lots.Exists(l => l.Status == bidding) : hall.Lots.Exists(l => l.Status == none));
    /// <summary>The hammer has fallen on bids of the club, and their players or points wait.</summary>
    public static bool HasResults(Club club) => Today(club) is { IsOver: true } && IsOpen(club);
    /// <summary>It is an auction day, and the hammer hasn't fallen yet.</summary>
    public static bool IsSpecial(Club club) => SpecialDays.IsOn(club, SpecialDays.Auctions) && !Today(club).IsOver;
    /// <summary>One that the club can still bid for.</summary>
    public static bool HasMonster(Club club) => Today(club) is { IsOver: false } hall && hall.Lots.Exists(l => l.Status == none && club.World.Find(l.Card)!.Kind == CardKind.Monster);

    /// <summary>Rivals bid, the hammer falls, and the next day brings new players.</summary>
    internal static void Pass(Club club, long from, long until)
    {
        var hall = club.Part<Hall>();
        if (hall.Day > 0) Go(club, hall, until);
        if (hall.Day == ServerClock.Day(until)) return;
        if (hall.Day > 0) Close(club, hall);
        Open(club, hall, ServerClock.Day(until));
        Go(club, hall, until);
    }

    static Hall Today(Club club)
    {
        var hall = club.Part<Hall>();
        if (hall.Day != ServerClock.Day(club.Now)) Pass(club, club.Now, club.Now);
        return hall;
    }

    static void Open(Club club, Hall hall, int day)
    {
        (hall.Day, hall.IsOver, hall.Lots) = (day, false, []);
        int weekday = ServerClock.Weekday(ServerClock.Start(day));
        foreach (var rule in Rules(club).Players.Where(p => (p.Weekdays.Length == 0 || p.Weekdays.Contains(weekday)) && (!p.Special || SpecialDays.IsOn(club, SpecialDays.Auctions))))
        {
            // Yesterday's players don't come back at once.
            var card = club.DrawFor(hall.Past.Take(1).Append(hall.Lots).SelectMany(day => day).Select(l => l.Card), new() { odds = rule.Odds, least = rule.Least });
            hall.Lots.Add(NewLot(club, card, hall.Lots.Count + 1, ServerClock.Start(day), BiddingEnd(club, day)));
        }
    }

    internal static Lot NewLot(Club club, Card card, int no, long from, long until)
    {
        var (rivals, luck) = (Rules(club).Rivals, club.Luck);
        var lot = new Lot { No = no, Card = card.Id, Contract = club.Tables.Read<ReportTable>("reports").Price(card) };
        foreach (var id in luck.Deal(Enumerable.Range(1, ComputerClubs.Count), luck.Next(rivals.Clubs[0], rivals.Clubs[1])))
            lot.Rivals.Add(new()
            {
                Club = id, Limit = (int)((long)lot.Contract * Worth(luck, rivals.OfContract) / 100 / round * round),
                // The later it gets, the more often they look.
                Looks = [.. Enumerable.Range(0, looks).Select(_ => until - (until - from) / 1000 * (luck.Next(1000) * luck.Next(1000) / 1000)).Order()],
            });
        return lot;
    }

    // As likely below the usual worth as above it.
    static int Worth(Luck luck, int[] of) => luck.Chance(50) ? luck.Next(of[0], of[1]) : luck.Next(of[1], of[2]);

    static void Go(Club club, Hall hall, long until)
    {
        if (hall.IsOver) return;
        foreach (var lot in hall.Lots)
            foreach (var (time, rival) in lot.Rivals.SelectMany(r => r.Looks.TakeWhile(t => t <= until).Select(t => (t, r))).OrderBy(l => l.t).ToList())
            {
                rival.Looks.Remove(time);
                Raise(lot, rival);
            }
        if (until < BiddingEnd(club, hall.Day)) return;
        hall.IsOver = true;
        foreach (var lot in hall.Lots) Hammer(lot);
    }

    /// <summary>Where the rivals begin.</summary>
    static int Opening(Lot lot) => Math.Max(1, lot.Contract * openingOfContract / 100 / round) * round;

    /// <summary>Bids a little more than the best so far, if he is worth it.</summary>
    static bool Raise(Lot lot, Rival rival)
    {
        int least = Math.Max(Opening(lot), (lot.Top + Math.Max(round, lot.Contract * step / 100)) / round * round);
        int bid = Math.Min(least, rival.Limit);
        if (lot.Leader == rival.Club || bid <= lot.Top) return false;
        (lot.Top, lot.Leader) = (bid, rival.Club);
        lot.Bids++;
        return true;
    }

    /// <summary>Everyone has a last word: only who bids more than he is worth to all the others gets him.</summary>
    internal static void Hammer(Lot lot)
    {
        bool goesOn = true;
        while (goesOn)
        {
            goesOn = false;
            foreach (var rival in lot.Rivals) goesOn |= Raise(lot, rival);
        }
    }

    internal static bool Won(Lot lot) => lot.Mine > 0 && lot.Leader == 0;

    // Who forgot to come gets his player all the same, or his money back.
    static void Close(Club club, Hall hall)
    {
        foreach (var lot in hall.Lots.Where(l => l.Status == bidding))
        {
            var card = club.World.Find(lot.Card)!;
            bool hasWon = Won(lot), joins = hasWon && (club.Lineup.Find(lot.Card) is not null || club.Lineup.Cards.Count < club.Lineup.Limit);
            lot.Status = joins ? "SUCCESS" : "FAILED";
            if (joins) club.Receive(card);
            else if (hasWon) lot.Top = 0;                       // there was no room for him: he wasn't sold
            var texts = club.Tables.Read<Dictionary<string, LocalText>>("notices");
            PostBox.Send(club, new Mail
            {
                Size = "MEDIUM", Title = texts["auction"], Text = texts[joins ? "auctionWon" : hasWon ? "auctionNoRoom" : "auctionLost"].Fill("0", club.NameOf(lot.Card)), Ap = joins ? 0 : lot.Mine,
            });
        }
        foreach (var lot in hall.Lots) lot.Rivals.Clear();
        hall.Past.Remember(hall.Lots, kept);
    }

    [Get("/postings")]
    public static object Show(Club club)
    {
        var hall = Today(club);
        var (status, endTime) = Board(club);
        return new { status, endTime, psPlayers = hall.Lots.Select(l => View(club, hall, l)) };
    }

    static object View(Club club, Hall hall, Lot lot)
    {
        var winner = Winner(club, lot);
        return new
        {
            psId = hall.Day, psCat = "DAILY", slotNo = lot.No, player = Scouting.View(club, club.World.Find(lot.Card)!), bidCnt = lot.Bids, myStatus = lot.Status, myBidAp = lot.Mine,
            success = hall.IsOver && Won(lot), existWinner = hall.IsOver && winner is not null, winnerTeamName = winner?.Profile.Name, winnerBadgeCode = winner?.Profile.Badge,
            winnerBidAp = hall.IsOver ? lot.Top : 0, owned = club.Lineup.Find(lot.Card) is not null, wish = Wishes.Has(club, lot.Card), topWinnerBidAp = lot.Top, leading = Won(lot),
        };
    }

    static Club? Winner(Club club, Lot lot) => lot.Top == 0 ? null : lot.Leader == 0 ? club : club.Server.Clubs.Get(lot.Leader);

    [Get("/postings/@prev")]
    public static object Past(Club club) => club.Part<Hall>().Past.Select(lots => new
    {
        slots = lots.Select(l =>
        {
            var (card, winner) = (club.World.Find(l.Card)!, Winner(club, l));
            var season = card.Season;
            return new
            {
                year = season.Year, seasonCode = card.MonthCode, teamCode = season.Club.Code, name = club.World.NameOf(season.Person, club.Profile.Language), playerType = $"{card.Letter}",
                winnerBadgeCode = winner?.Profile.Badge, winnerTeamName = winner?.Profile.Name ?? "null", mine = winner == club, ap = l.Top,
            };
        }),
    });

    /// <summary>One bid for each player, paid at once.</summary>
    [Post("/postings/{psId}/{psCat}/{slotNo}/bid")]
    public static object Bid(Club club, int psId, int slotNo, int ap)
    {
        var (hall, lot) = Find(club, psId, slotNo, isOver: false);
        if (lot.Status != none) throw new Refusal("DUPLICATE_BID");
        if (ap < 1) throw new Refusal("INVALID_PARAMS");
        club.NeedGrowth(lot.Card);
        if (ap <= lot.Top) throw new Refusal("OUTBID");             // it would use up the only bid
        club.Charge(new Good(Good.Ap, ap));
        (lot.Mine, lot.Status) = (ap, bidding);
        lot.Bids++;
        if (ap > lot.Top) (lot.Top, lot.Leader) = (ap, 0);
        return new { ap, player = Scouting.View(club, club.World.Find(lot.Card)!), team = club.Team };
    }

    /// <summary>Welcomes the player, or takes the money back.</summary>
    [Post("/postings/{psId}/{psCat}/{slotNo}/proceed")]
    public static object Proceed(Club club, int psId, int slotNo)
    {
        var (_, lot) = Find(club, psId, slotNo, isOver: true);
        if (lot.Status != bidding) throw new Refusal("DUPLICATE_BID");
        CardGet? playerGet = Won(lot) ? club.Receive(club.World.Find(lot.Card)!) : null;
        if (playerGet is null) club.Pay(new Good(Good.Ap, lot.Mine));
        lot.Status = playerGet is null ? "FAILED" : "SUCCESS";
        return new { result = new { status = lot.Status, playerGet }, roster = club.Roster, team = club.Team, completeAchvs = club.CompleteAchvs };
    }

    static (Hall, Lot) Find(Club club, int psId, int slotNo, bool isOver)
    {
        var hall = Today(club);
        if (hall.Day != psId || hall.IsOver != isOver || hall.Lots.Find(l => l.No == slotNo) is not { } lot) throw new Refusal("INVALID_PS_STATUS");
        return (hall, lot);
    }
}
