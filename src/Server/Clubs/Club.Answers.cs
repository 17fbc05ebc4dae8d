namespace Server;

// The parts that nearly every answer repeats.
public sealed partial class Club
{
    /// <summary>In all languages. Only clubs that nobody runs have several names.</summary>
    public LocalText Name => IsComputer ? store.NameOf(Id) : LocalText.Same(Profile.Name);

    /// <summary>The name on a card, in all languages.</summary>
    internal LocalText NameOf(int card) => World.Find(card) is { } found ? LocalText.Each(language => World.NameOf(found.Season.Person, language)) : LocalText.Same("");

    /// <summary>The answer member "team".</summary>
    public object Team
    {
        get
        {
            var (purse, overall) = (Purse, Overall);
            return new
            {
                teamId = Id, teamName = Profile.Name, teamCode = Profile.Team, badgeCode = Profile.Badge, grade = Profile.Grade, highGrade = Profile.HighGrade,
                energy = purse.Energy.Count, maxEnergy = purse.Energy.Max, energyRefillPeriod = purse.Energy.Period, energyRefillTime = purse.Energy.Time, energyExtendTime = purse.Energy.ExtendTime,
                ticketCnt = purse.Ticket.Count, maxTicketCnt = purse.Ticket.Max, ticketCntRefillPeriod = purse.Ticket.Period, ticketCntRefillTime = purse.Ticket.Time,
                ap = Count(Good.Ap), cash = purse.FreeCash + purse.PaidCash, overall, highOverall = Math.Max(overall, Lineup.HighOverall), purchaseYN = purse.Purchased ? "Y" : "N",
            };
        }
    }

    object TeamForOthers(int grade) => new
    {
        teamId = Id, teamName = Profile.Name, teamCode = Profile.Team, badgeCode = Profile.Badge, grade, highGrade = Math.Max(grade, Profile.HighGrade), overall = Overall, highOverall = HighOverall,
    };

    /// <summary>Where only its name and crest are shown, as beside a score; its tier in modes that have them.</summary>
    public object Simple(int tier = 0) => new { teamId = Id, teamName = Profile.Name, badgeCode = Profile.Badge, tier };

    /// <summary>The answer to who takes a reward, where it may also tell of achievements.</summary>
    public object Took(Reward reward, bool tellsDeeds = false) => new { reward, team = Team, roster = Roster, completeAchvs = tellsDeeds ? CompleteAchvs : null };

    // Others look at the club too, each in his own language.
    internal string Reader => store.Language;

    /// <summary>For whoever looks at it: only the club itself sees what it owns.</summary>
    public object TeamFor(Club viewer) => viewer == this ? Team : TeamForOthers(GradeFor(viewer));

    /// <summary>A club that nobody runs plays in the league where one meets it.</summary>
    public int GradeFor(Club viewer)
    {
        var season = viewer.Part<LeagueSeason>();
        return IsComputer && season.Clubs.Exists(c => c.Id == Id) ? season.Grade : Profile.Grade;
    }

    /// <summary>The answer member "roster".</summary>
    public object Roster => new RosterView(this, store.Server);

    /// <summary>The same of another line-up.</summary>
    public object RosterOf(Lineup lineup, bool isOver = false) => new RosterView(this, store.Server, lineup) { IsOver = isOver };

    /// <summary>One of its cards.</summary>
    public object? View(int card) => Lineup.Find(card) is { } own ? new CardView(World.Find(card)!, own, store.Server, Reader) { PlaysIn = Lineup } : null;

    /// <summary>A card as it is, or as a copy was.</summary>
    public object View(OwnCard own) => new CardView(World.Find(own.Id)!, own, store.Server, Reader);

    /// <summary>The same in the short form.</summary>
    public object? ViewShort(int card) => Lineup.Find(card) is { } own ? new CardView(World.Find(card)!, own, store.Server, Reader, true) { PlaysIn = Lineup } : null;

    /// <summary>The answer member "tokenInventory".</summary>
    public object Tokens
    {
        get
        {
            SkillMileage.Prepare(this);
            return new
            {
                teamId = Id, inventoryName = "TEAM",
                tokens = Purse.Tokens.Where(t => t.Value.Expires == 0 || t.Value.Expires > Now).Select(t => new
                {
                    tokenCode = t.Key, cnt = t.Value.Count, lastDepositDate = t.Value.Deposited, expireTokens = t.Value.Expires == 0 ? [] : new[] { new { cnt = t.Value.Count, date = t.Value.Expires } },
                }),
            };
        }
    }

    /// <summary>A word of advice while a game loads, each time another one.</summary>
    public string GameTip
    {
        get
        {
            var tips = Tables.Read<LocalText[]>("tips");
            return tips[Now / 1000 % tips.Length].In(Profile.Language);
        }
    }

    /// <summary>The answer member "inventory".</summary>
    public object Inventory
    {
        get
        {
            object[] Of(params string[] categories) =>
                [.. Purse.Items.Select(i => (Item: Tables.Item[i.Key], Count: i.Value)).Where(i => categories.Contains(i.Item.Category)).OrderBy(i => i.Item.Order).Select(i => new
                {
                    itemAttrCode = i.Item.Code, name = i.Item.Name.In(Profile.Language), cnt = i.Count, category = i.Item.Category, itemCategory = i.Item.Category, descr = i.Item.Descr.In(Profile.Language), useDescr = ItemPlaces.Of(this, i.Item.Code),
                })];
            return new { playItems = Of("PLAY", "PLAY_USE"), specialTicketItems = Of("SPECIAL_TICKET") };
        }
    }

    /// <summary>What can refill energy or tickets: shown when asked for, and when there isn't enough.</summary>
    public object RefillOffer(string shop)
    {
        return new
        {
            team = Team, items = Shop.Offers(this, shop), extendItems = Shop.Offers(this, shop + "_EXTEND"),
            ownItems = Purse.Items.Where(i => i.Key.StartsWith(shop, StringComparison.Ordinal) || shop == "ENERGY" && Tables.Item[i.Key].Days > 0).ToDictionary(),
        };
    }
}
