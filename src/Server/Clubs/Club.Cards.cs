namespace Server;

// Cards: how they come and go, and who plays.
public sealed partial class Club
{
    /// <summary>One of its cards, or the refusal that takes a card off the client's list.</summary>
    public OwnCard Own(int card) => Lineup.Find(card) ?? throw new Refusal("NOT_EXIST_TEAM_PLAYER");

    /// <summary>Takes a card in: a second copy makes the first one better, a later one becomes points or an item.</summary>
    public CardGet Receive(Card card)
    {
        var own = Lineup.Find(card.Id);
        bool first = Collect(card.Id), wished = Wishes.Fulfil(this, card.Id);
        DidGet(card);
        CardGet Got(string type, OwnCard? before, OwnCard? after, int refund = 0, string picture = "", int items = 0) =>
            new() { Type = type, Card = card, Language = Profile.Language, Server = store.Server, Old = before, New = after?.Copy(), RefundAp = refund, Picture = picture, ItemCnt = items, FirstTime = first, Wished = wished };

        if (own is null)
        {
            if (Lineup.Cards.Count >= Lineup.Limit) throw new Refusal("EXCEED_ROSTER_LIMIT");
            own = new() { Id = card.Id, Came = Now, Locked = wished, Skills = card.Kind == CardKind.Normal ? [] : [null, null, null] };
            Lineup.Cards.Add(own);
            FillBench();
            return Got("NEW", null, own);
        }
        var old = own.Copy();
        if (own.UpgradeCnt < Growth.MaxUpgrades)
        {
            own.UpgradeCnt++;
            DidToCore(card.Id, "UPGRADE");          // after enough copies the instructor can't do it any more
            return Got("UPGRADE", old, own);
        }
        if (own.BonusMaxLv < Growth.MaxBonusLv)
        {
            own.BonusMaxLv++;
            return Got("MAX_LV_UP", old, own);
        }
        if (Tables.Read<CardRules>("cards").Refund.GetValueOrDefault($"{Card.LetterOf(card.Kind)}") is { } goods)
        {
            Pay(goods);
            return Got("REFUND", null, null, picture: Tables.Item[goods[0].Code].Picture, items: goods[0].Count);
        }
        int refund = Growth.ReleaseAp(Tables, card, new() { Id = card.Id });          // the copy has learned nothing yet
        Pay(new Good(Good.Ap, refund));
        return Got("REFUND", null, null, refund);
    }

    /// <summary>Nobody pays for another copy of a card when it could do nothing for the one that the club has.</summary>
    internal void NeedGrowth(int card)
    {
        if (Lineup.Find(card) is { UpgradeCnt: >= Growth.MaxUpgrades, BonusMaxLv: >= Growth.MaxBonusLv }) throw new Refusal("EXCEED_UPGRADE_LIMIT");
    }

    /// <summary>Whether games can still bring him to a higher level.</summary>
    internal bool Learns(OwnCard own) => own.Lv < World.Find(own.Id)!.MaxLv + own.BonusMaxLv;

    /// <summary>Counts great cards, which come out of packs or grow out of others.</summary>
    internal void DidGet(Card card)
    {
        if (card.Kind == CardKind.Monster) Did("MONSTER_GET");
        if (card.IsUltimate) Did("ULTIMATE_GET");
    }

    /// <summary>Enters a card in the albums. True when the club never had it.</summary>
    internal bool Collect(int card)
    {
        if (!Lineup.Collected.TryAdd(card, Now)) return false;
        Did("CARD_GET");
        Albums.Collected(this);
        return true;
    }

    /// <summary>Who plays here or in the arena, is locked, trains or talks about a new contract must stay.</summary>
    internal bool IsProtected(OwnCard own) => IsBusy(own) || Lineup.Core.Contains(own.Id);

    /// <summary>The same without the core players, who may still become a greater card.</summary>
    internal bool IsBusy(OwnCard own) => own.Locked || own.Instructing || Lineup.First.Contains(own.Id) || Arenas.Protects(this, own.Id) || FreeAgents.Invited(this) == own;

    /// <summary>A card has become another one of the same player, which takes over his places and what he has done this season.</summary>
    internal void Become(OwnCard own, int card)
    {
        int old = own.Id;
        Part<ArenaRun>().Keep(own);
        Lineup.Replace(old, card);
        Lineups.Regrade(this, Lineup);
        Wishes.Fulfil(this, card);
        foreach (var stored in Part<RosterLockers>().All.Select(l => l.Content).OfType<Lineup>())
        {
            stored.Replace(old, card);
            Lineups.Regrade(this, stored);
        }
        foreach (var team in new[] { Part<LadderDefence>().Team, Part<ClanTies>().Next, Part<ClanTies>().Current, Part<ClubMatchGames>().Registered })
            if (team is not null && KindLimit.Of(this).All(l => l.Count([World.Find(card)!]) == 0 || l.Count(team.First.Where(id => id != old).Select(id => World.Find(id)!)) < l.Most))
            {
                team.Become(old, Lineup.Find(card) ?? own, card);
                Lineups.Regrade(this, team);
            }
        Battles.Replace(this, old, card);
        Part<RecentPlayers>().Replace(old, card);
        Part<NewsFeed>().Replace(old, card);
        Part<NewsMemory>().Replace(old, card);
        Part<Cup>().Replace(old, card);
        var (league, ladder) = (Part<LeagueLines>(), Part<LadderLines>());
        foreach (var lines in new[] { league.Clubs.GetValueOrDefault(Id), league.Before, ladder.Players, ladder.Before })
            if (lines is not null && lines.Remove(old, out var line)) lines[card] = line;
    }

    /// <summary>Lets cards go, if none of them is protected.</summary>
    public void Release(params ReadOnlySpan<int> cards)
    {
        foreach (var id in cards)
            if (IsProtected(Own(id))) throw new Refusal("PROTECTED_TEAM_PLAYER");
        foreach (var id in cards)
        {
            Part<ArenaRun>().Keep(Own(id));
            Lineup.Cards.RemoveAll(c => c.Id == id);
        }
        FillBench();
    }

    /// <summary>The sum of all who play.</summary>
    public int Overall => Lineup.Overall(Server);

    /// <summary>The most that it ever was, today included. Saving the club remembers it.</summary>
    public int HighOverall => Math.Max(Overall, Lineup.HighOverall);

    /// <summary>A card out of a pack: its kind by the odds, then one of all that the pack may hold, but for those who are out already.</summary>
    public Card Draw(CardDraw draw, string choice = "", Func<Card, bool>? isOut = null)
    {
        if (draw.option != "" && choice == "")
        {
            Scouting.NeedRoom(this, 1);                 // else the player would choose in vain
            throw new Refusal("OPTION_REQUIRE", draw.option is "ACTIVE_TEAM_CODE" or "DIVISION_CODE" ? new { optionType = draw.option } : new { optionTypes = draw.option.Split(',') });
        }
        var cards = CardsIn(draw, Luck.Draw(draw.odds, o => o.Value).Key[0], choice);
        if (cards.Length == 0) throw new Refusal("INVALID_REQUEST");
        if (isOut is not null && Array.TrueForAll(cards, c => isOut(c))) throw new Refusal("NOT_ENOUGH_PLAYER_POOL");
        if (Wishes.Draw(this, cards) is { } wished && isOut?.Invoke(wished) != true) return wished;
        while (true)
        {
            // The better one of two stays in the pack: strong cards are rare.
            var (one, other) = (Luck.Pick(cards), Luck.Pick(cards));
            var card = one.Overall <= other.Overall ? one : other;
            if (isOut?.Invoke(card) != true) return card;
        }
    }

    /// <summary>A card for those who lie there already: nobody is among them twice, whatever his cards.</summary>
    public Card DrawFor(IEnumerable<int> cards, CardDraw draw, string choice = "")
    {
        var people = cards.Select(c => World.Find(c)!.Season.Person).ToHashSet();
        return Draw(draw, choice, c => people.Contains(c.Season.Person));
    }

    /// <summary>All cards of a letter that a pack may hold today.</summary>
    internal Card[] CardsIn(CardDraw draw, char letter, string choice = "")
    {
        var today = ServerClock.InKorea(Now);
        return Tables.Pool((letter, draw.least, draw.league, draw.team, draw.allStarYear, draw.players, draw.option, choice, today.Year, today.Month),
            () => [.. Enum.GetValues<CardKind>().Where(k => Card.LetterOf(k) == letter && k != CardKind.Live).SelectMany(World.Cards).Where(c => c.Overall >= draw.least && c.IsOutIn(today)
                && (draw.league == "" || c.Season.Club.League == draw.league) && (draw.team == "" || c.Season.Club.Today == draw.team)
                && (draw.allStarYear == "" || $"{c.Season.Year}" == draw.allStarYear && c.Season.IsAllStar) && Fits(c, draw.players)
                && (draw.option == "" || IsChosen(c, draw.option.Split(','), choice.Split(','))))]);
    }

    static bool IsChosen(Card card, string[] options, string[] choices) => options.Length == choices.Length && options.Zip(choices).All(o => o.First switch
    {
        "ACTIVE_TEAM_CODE" => card.Season.Club.Today == o.Second,
        "DIVISION_CODE" => card.Season.Club.Division == o.Second,
        var positions => positions.Split('_').Contains(o.Second) && Fits(card, o.Second),
    });

    static bool Fits(Card card, string players) => players switch
    {
        "" => true,
        "FIELDER" => !card.IsPitcher,
        "PITCHER" => card.IsPitcher,
        "IF" => card.Season.Position < Position.OF,
        "RP" => card.Season.Position > Position.SP,
        _ => players == $"{card.Season.Position}",
    };
}
