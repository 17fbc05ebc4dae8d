namespace Server;

/// <summary>The premium draft: a pack of ten cards is dealt, dealt again, and three of them are recruited.</summary>
static class Drafts
{
    const string firstPickItem = "DRAFT_TARGET_TICKET";

    public sealed class Table
    {
        public int Every, Days, Deal, Recruits, Most, FreeDeals;
        public Good[] Price = [];
        public string DealItem = "";
        public FirstPickRule FirstPick = new();
        public PackRule[] Packs = [];
        public Dictionary<string, double> Odds = [];
        public NewcomerRule Newcomers = new();

        /// <summary>The one draft of a new club.</summary>
        public Table ForNewcomers()
        {
            var table = (Table)MemberwiseClone();
            (table.Most, table.Price, table.Odds) = (1, Newcomers.Price, Newcomers.Odds);
            table.FirstPick = new() { Cash = Newcomers.FirstPickCash, Item = FirstPick.Item };
            return table;
        }
    }

    /// <summary>For so many days after the founding, or until its players have joined, a club has a cheaper draft of its own.</summary>
    public sealed class NewcomerRule
    {
        public int Days, FirstPickCash;
        public Good[] Price = [];
        public Dictionary<string, double> Odds = [];
    }

    public sealed class FirstPickRule
    {
        public int Cash;
        public string Item = "";
    }

    public sealed class PackRule
    {
        public string PackCode = "", Picture = "";
        public string[] Divisions = [];
        public int Priority;
        public LocalText Name;
    }

    /// <summary>How far the club is in a draft. Without a pack nothing is dealt.</summary>
    public sealed class Desk
    {
        public int Draft, Bought, FreeUsed, FirstPick;
        public string Pack = "";
        public List<int> Cards = [];
        /// <summary>The newcomers' draft is over.</summary>
        public bool IsSettled;
    }

    const int newcomers = 1;                    // the number of their draft; the others have their season's

    static Table All(Club club) => club.Tables.Read<Table>("draft");
    internal static Table Rules(Club club) => IsForNewcomers(club) ? All(club).ForNewcomers() : All(club);

    static long NewcomersEnd(Club club) => ServerClock.Midnight(club.Profile.Founded, All(club).Newcomers.Days);

    /// <summary>Whether the draft on offer is the newcomers'.</summary>
    public static bool IsForNewcomers(Club club) => club.Now < NewcomersEnd(club) && !club.Part<Desk>().IsSettled;

    /// <summary>The draft that goes on now.</summary>
    public static (int Id, long Start, long End)? Now(Club club)
    {
        if (IsForNewcomers(club)) return (newcomers, club.Profile.Founded, NewcomersEnd(club));
        var (start, end) = OfSeason(club, club.Now);
        return club.Now < end ? (ServerClock.Season(club.Now), start, end) : null;
    }

    static (long Start, long End) OfSeason(Club club, long time)
    {
        var rules = All(club);
        long start = ServerClock.SeasonEnd(time) - rules.Every * ServerClock.OneDay;
        return (start, start + rules.Days * ServerClock.OneDay);
    }

    public static bool IsFree(Club club) => HasFreeDeal(club) && club.Part<Desk>().Pack == "";

    // Also while cards lie on the table, which it would replace.
    static bool HasFreeDeal(Club club) => Now(club) is { } draft && DeskOf(club, draft.Id) is var desk && desk.Bought < Rules(club).Most && desk.FreeUsed < Rules(club).FreeDeals;

    /// <summary>Whether cards lie on the table, which are gone when the draft closes.</summary>
    public static bool IsDealt(Club club) => Now(club) is { } draft && DeskOf(club, draft.Id).Pack != "";

    /// <summary>What the door counts down to without free deals: the end of the draft while cards lie on the table, else the next free one.</summary>
    public static long Waits(Club club) => !HasFreeDeal(club) && IsDealt(club) ? Now(club)!.Value.End : NextFree(club);

    /// <summary>When there are free deals again; 0 while some are left.</summary>
    static long NextFree(Club club)
    {
        if (HasFreeDeal(club)) return 0;
        if (!IsForNewcomers(club)) return ServerClock.SeasonEnd(club.Now);
        long end = NewcomersEnd(club);
        return end < OfSeason(club, end).End ? end : ServerClock.SeasonEnd(end);        // the season's draft may be over by then
    }

    static Desk DeskOf(Club club, int draft)
    {
        var desk = club.Part<Desk>();
        if (desk.Draft != draft) (desk.Draft, desk.Bought, desk.FreeUsed, desk.FirstPick, desk.Pack, desk.Cards) = (draft, 0, 0, 0, "", []);
        return desk;
    }

    static (Desk Desk, PackRule Pack) Find(Club club, int draftId, string packCode, bool isOpen)
    {
        if (Now(club) is not { } draft) throw new Refusal("NOT_EXIST_DRAFT");
        if (draft.Id != draftId) throw new Refusal("INVALID_DRAFT_ID");
        var pack = Array.Find(Rules(club).Packs, p => p.PackCode == packCode) ?? throw new Refusal("NOT_EXIST_DRAFT_PACK");
        var desk = DeskOf(club, draftId);
        if (isOpen && desk.Pack != packCode) throw new Refusal("UNOPENED_DRAFT_PACK");
        return (desk, pack);
    }

    [Get("/drafts")]
    public static object Show(Club club)
    {
        if (Now(club) is not { } draft) throw new Refusal("NOT_EXIST_DRAFT");
        var desk = DeskOf(club, draft.Id);
        if (desk.Bought >= Rules(club).Most) throw new Refusal("EXCEED_DRAFT_BUY_MAX_COUNT");            // no pack could be opened
        var (packs, home) = (Rules(club).Packs, club.World.Clubs[club.Profile.Team].Division);
        return new
        {
            draft = ViewDraft(club), teamDraft = ViewDesk(club, desk), draftItemCnt = Items(club), availableTargetPlayer = true, wishPlayerIds = club.Part<AlbumBook>().Wishes, teamPlayerIds = club.Lineup.Cards.Select(c => c.Id),
            // First the one with players of the club's own, who fit its deck.
            draftPacks = packs.Select(p => new
            {
                draftId = draft.Id, packCode = p.PackCode, packName = p.Name.In(club.Profile.Language), packBadgeCode = "", priority = p.Priority + (p.Divisions.Contains(home) ? packs.Length : 0), clientImgPath = p.Picture,
                teamCodeList = club.World.Clubs.Values.Where(c => c.Code == c.Today && p.Divisions.Contains(c.Division)).Select(c => c.Code),
            }),
        };
    }

    [Get("/drafts/{draftId}/{packCode}")]
    public static object ShowDeal(Club club, int draftId, string packCode)
    {
        Find(club, draftId, packCode, isOpen: true);
        return View(club);
    }

    /// <summary>Another pack replaces the deal.</summary>
    [Post("/drafts/{draftId}/{packCode}/open")]
    public static object Open(Club club, int draftId, string packCode)
    {
        var (desk, pack) = Find(club, draftId, packCode, isOpen: false);
        if (desk.Pack == packCode) throw new Refusal("ALREADY_OPEN_DRAFT_PACK");
        return DealCards(club, desk, pack);
    }

    [Post("/drafts/{draftId}/{packCode}/refresh")]
    public static object Refresh(Club club, int draftId, string packCode)
    {
        var (desk, pack) = Find(club, draftId, packCode, isOpen: true);
        return DealCards(club, desk, pack);
    }

    static object DealCards(Club club, Desk desk, PackRule pack)
    {
        var rules = Rules(club);
        if (desk.Bought >= rules.Most) throw new Refusal("EXCEED_DRAFT_BUY_MAX_COUNT");
        if (desk.FreeUsed < rules.FreeDeals) desk.FreeUsed++;
        else if (club.Count(rules.DealItem) == 0) throw new Refusal("EXCEED_DRAFT_REFRESH_MAX_COUNT");
        else club.Charge(new Good(rules.DealItem));
        (desk.Pack, desk.FirstPick, desk.Cards) = (pack.PackCode, 0, Draw(club, pack));
        return View(club);
    }

    internal static List<int> Draw(Club club, PackRule pack)
    {
        var rules = Rules(club);
        var draw = new CardDraw { odds = rules.Odds, option = "DIVISION_CODE" };
        var cards = new List<int>();
        while (cards.Count < rules.Deal) cards.Add(club.DrawFor(cards, draw, club.Luck.Pick(pack.Divisions)).Id);
        return cards;
    }

    /// <summary>Some of the dealt cards join, the first pick among them. Then the deal is over, and the next deals are free again.</summary>
    [Post("/drafts/{draftId}/{packCode}/buy")]
    public static object Recruit(Club club, int draftId, string packCode)
    {
        var (desk, _) = Find(club, draftId, packCode, isOpen: true);
        var rules = Rules(club);
        Scouting.NeedRoom(club, rules.Recruits);
        club.Charge(rules.Price);
        var recruits = club.Luck.Deal(desk.Cards.Where(c => c != desk.FirstPick), rules.Recruits);
        if (desk.FirstPick > 0) recruits[0] = desk.FirstPick;
        var draftPlayerGets = recruits.Select(c => new { playerId = c, playerGet = club.Receive(club.World.Find(c)!) }).ToList();
        (desk.Bought, desk.FreeUsed, desk.FirstPick, desk.Pack, desk.Cards) = (desk.Bought + 1, 0, 0, "", []);
        if (desk.Draft == newcomers) desk.IsSettled = true;
        club.Did("SCOUT", recruits.Count);
        return new { draftPlayerGets, account = Scouting.Account(club) };
    }

    [Post("/drafts/{draftId}/{packCode}/{playerId}")]
    public static object PickFirst(Club club, int draftId, string packCode, int playerId, string itemAttrCode = "")
    {
        var (desk, _) = Find(club, draftId, packCode, isOpen: true);
        if (desk.FirstPick > 0) throw new Refusal("ALREADY_EXIST_TARGET_PLAYER");
        if (!desk.Cards.Contains(playerId) || itemAttrCode is not ("" or firstPickItem)) throw new Refusal("INVALID_PARAMS");
        club.NeedGrowth(playerId);
        club.Charge(itemAttrCode == "" ? new Good(Good.Cash, Rules(club).FirstPick.Cash) : new Good(firstPickItem));
        desk.FirstPick = playerId;
        return new { account = Scouting.Account(club), draftItemCnt = Items(club) };
    }

    static object View(Club club)
    {
        var desk = club.Part<Desk>();
        return new
        {
            draft = ViewDraft(club), teamDraft = ViewDesk(club, desk), draftItemCnt = Items(club), draftPlayers = desk.Cards.Select(c => new { player = Scouting.View(club, club.World.Find(c)!) }),
            targetPlayer = desk.FirstPick == 0 ? null : new { playerId = desk.FirstPick, player = Scouting.View(club, club.World.Find(desk.FirstPick)!) },
        };
    }

    static object ViewDraft(Club club)
    {
        var (rules, draft) = (Rules(club), Now(club)!.Value);
        return new
        {
            draftId = draft.Id, systemDraft = draft.Id == newcomers, startDate = draft.Start, endDate = draft.End, paymentType = "CASH", price = rules.Price[0].Count, maxBuyCnt = rules.Most, maxFreeRefreshCnt = rules.FreeDeals,
            clientVideoPath = "film/DraftFilm", targetCash = rules.FirstPick.Cash,
        };
    }

    static object? ViewDesk(Club club, Desk desk) => desk.Pack == "" ? null : new { buyCnt = desk.Bought, draftId = desk.Draft, recentPackCode = desk.Pack, freeRefreshCnt = desk.FreeUsed, firstPick = desk.FirstPick > 0, teamId = club.Id };
    static object Items(Club club) => new { refreshItemCnt = club.Count(Rules(club).DealItem), targetItemCnt = club.Count(firstPickItem) };
}
