using Script;

namespace Tests;

public class DeckRulesTests : SceneTest
{
    public DeckRulesTests() => GameConstant.Init(JsonNode.Parse("""{"maxRosterMonsterPlayer": 10}"""));

    /// <summary>Cards such as "7 BAL 2015 N": how many, club, season, and the letter of the kind; * marks an all-star.</summary>
    static List<Script.Player> Cards(string text)
    {
        var cards = new List<Script.Player>();
        foreach (var group in text.Split(", ", StringSplitOptions.RemoveEmptyEntries))
        {
            var part = group.Split(' ');
            var kind = part[3][0] switch
            {
                'J' => PlayerType.SEASON, 'S' => PlayerType.SPECIAL, 'M' => PlayerType.MONSTER, 'P' => PlayerType.PREVIEW, 'A' => PlayerType.ACE, 'R' => PlayerType.FRANCHISE, 'L' => PlayerType.LIVE,
                'F' => PlayerType.FA, 'C' => PlayerType.CLASSIC, 'U' => PlayerType.ULTIMATE, 'V' => PlayerType.ULTIMATE_FA, _ => PlayerType.NORMAL
            };
            for (int i = int.Parse(part[0]); i > 0; i--) cards.Add(new(cards.Count + 1, part[1], int.Parse(part[2]), kind, part[3].EndsWith('*') ? 0x10 : 0, 1 << 31));
        }
        return cards;
    }

    // grade, "-" when it can't be chosen, "no" when it isn't listed; then who gets how much
    [Theory]
    [InlineData("TEAM_YEAR BAL 2015", "1 BAL 2015 N", "no", "1x15")]
    [InlineData("TEAM_YEAR BAL 2015", "2 BAL 2015 N", "C-", "2x3")]
    [InlineData("TEAM_YEAR BAL 2015", "3 BAL 2015 N, 9 BAL 2014 N", "C", "3x3")]
    [InlineData("TEAM_YEAR BAL 2015", "4 BAL 2015 N, 15 BOS 2015 N", "C", "4x3")]
    [InlineData("TEAM_YEAR BAL 2015", "5 BAL 2015 N", "B", "5x6")]
    [InlineData("TEAM_YEAR BAL 2015", "4 BAL 2015 N, 1 NYY 1999 J, 1 BOS 1999 F, 1 BOS 1999 P, 1 BOS 1999 C, 1 BAL 1999 A", "B", "9x6")]
    [InlineData("TEAM_YEAR BAL 2015", "10 BAL 2015 U", "A", "10x9")]
    [InlineData("TEAM_YEAR BAL 2015", "18 BAL 2015 N, 1 BAL 2015 L", "A", "18x9")]
    [InlineData("TEAM_YEAR BAL 2015", "19 BAL 2015 N", "S", "19x15")]
    [InlineData("TEAM_YEAR BAL 2015", "8 BAL 2015 N, 11 BAL 2015 M", "S-", "19x15")]
    [InlineData("TEAM_YEAR BAL 2015", "3 BAL 2015 N, 2 ??? 2015 N", "C", "3x3")]
    [InlineData("TEAM LAA 0", "3 LAA 2001 R, 2 ANA 2001 A", "C", "5x1")]
    [InlineData("TEAM MIA 0", "6 FLA 1999 N, 4 MIA 2015 S", "A", "10x6")]
    [InlineData("YEAR kaz 2015", "5 BAL 2015 N, 5 NYY 2015 N, 9 NYY 1999 R", "S", "19x8")]
    [InlineData("DUAL_TEAM_YEAR BAL 11516", "12 BAL 2015 N, 7 BAL 2016 N", "S", "19x13")]
    [InlineData("DUAL_TEAM_YEAR BAL 11516", "12 BAL 2015 N, 5 BAL 2016 N", "S-", "17x13")]
    [InlineData("DUAL_TEAM_YEAR BAL 11516", "9 BAL 2015 N, 4 BAL 2016 N", "S-", "13x13")]
    [InlineData("DUAL_TEAM_YEAR BAL 11516", "5 BAL 2015 N, 5 BAL 2016 N", "no", "10x13")]
    [InlineData("DUAL_TEAM_YEAR BAL 11516", "10 BAL 2015 N, 3 BAL 2016 N", "no", "13x13")]
    [InlineData("DUAL_TEAM_ALLSTAR BAL+NYY 0", "10 BAL 2015 N, 9 NYY 2014 N", "S", "10x12 9x10")]
    [InlineData("DUAL_TEAM_ALLSTAR BAL+NYY 0", "9 BAL 2015 N, 9 NYY 2014 N", "S-", "9x12 9x10")]
    [InlineData("DUAL_TEAM_ALLSTAR BAL+NYY 0", "8 BAL 2015 N, 9 NYY 2014 N", "no", "8x12 9x10")]
    [InlineData("DUAL_TEAM_ALLSTAR BAL+NYY 0", "5 BAL 2015 N, 4 NYY 2014 N", "no", "5x12 4x10")]
    [InlineData("DUAL_TEAM_ALLSTAR BAL+NYY 0", "7 BAL 2015 N, 5 SEA 2000 J, 7 NYY 2014 N", "S", "12x12 7x10")]
    [InlineData("DIVISION_YEAR NL_W 2015", "14 SD 2015 N", "no", "14x12")]
    [InlineData("DIVISION_YEAR NL_W 2015", "9 SD 2015 N, 9 SF 2015 N, 1 NYM 2015 N", "S-", "18x12")]
    [InlineData("DIVISION_YEAR NL_W 2015", "9 SD 2015 N, 10 SF 2015 N", "S", "19x12")]
    [InlineData("DIVISION_ALLSTAR NLASG 2015", "10 SD 2015 N*, 8 NYM 2015 N*, 1 BAL 2015 N*, 1 SD 2015 N, 1 SD 1999 R", "S", "19x11")]
    [InlineData("CENTURY_DIVISION NL 20020", "18 SD 2000 N, 1 SD 2001 N", "no", "18x11")]
    [InlineData("CENTURY_DIVISION NL 20020", "18 SD 2000 N, 1 NYM 1901 N", "S", "19x11")]
    public void A_deck_counts_grades_and_gives(string deck, string cards, string grade, string given)
    {
        var name = deck.Split(' ');
        var rules = DeckSvc.Make(Enum.Parse<DeckType>(name[0]), name[1], int.Parse(name[2]))!;
        var players = Cards(cards);
        bool isListed = rules.Process(players);
        rules.PostProcess(players);
        Assert.Equal(grade, !isListed ? "no" : rules.grade + (rules.available ? "" : "-"));
        var bonus = new Dictionary<int, int>();
        foreach (var (id, stat) in rules.GetDeckApplicablePlayers()) bonus[id] = stat;
        Assert.Equal(given, string.Join(' ', bonus.Values.GroupBy(b => b).Select(b => $"{b.Count()}x{b.Key}")));
    }

    // "+" may be chosen, "-" is near; the present deck in brackets
    [Theory]
    [InlineData("", "19 NYY 2015 N", "+TEAM_YEAR NYY 2015 S +TEAM NYY 0 S +YEAR kaz 2015 S +DIVISION_YEAR AL_E 2015 S")]
    [InlineData("", "9 NYY 2015 J, 5 BAL 2014 F, 5 BAL 2014 C", "")]
    [InlineData("NYY 2015 B", "19 NYY 2015 N", "+TEAM_YEAR NYY 2015 S +TEAM NYY 0 S +YEAR kaz 2015 S +DIVISION_YEAR AL_E 2015 S +TEAM_YEAR NYY 2015 B")]
    [InlineData("", "3 NYY 2015 N, 2 BAL 2014 N", "+TEAM_YEAR NYY 2015 C +TEAM NYY 0 C +YEAR kaz 2015 C -TEAM_YEAR BAL 2014 C -TEAM BAL 0 C -YEAR kaz 2014 C -TEAM_YEAR NYY 2015 B -TEAM NYY 0 B -YEAR kaz 2015 B")]
    [InlineData("", "10 MON 1995 N, 9 WSH 2015 N", "+TEAM_YEAR WSH 1995 A +TEAM WSH 0 S +YEAR kaz 1995 A +TEAM_YEAR WSH 2015 B +YEAR kaz 2015 B +DUAL_TEAM_YEAR WSH 19515 S "
        + "-TEAM_YEAR WSH 1995 S -YEAR kaz 1995 S -TEAM_YEAR WSH 2015 A -YEAR kaz 2015 A")]
    public void The_list_has_all_decks_that_a_line_up_carries_or_comes_near(string present, string cards, string listed)
    {
        var deck = new Game.Deck();
        if (present.Split(' ') is [var code, var year, var grade]) (deck.teamCode, deck.year, deck.grade) = (code, int.Parse(year), grade);
        var (available, lacking) = List(cards, deck);
        Assert.Equal(listed, string.Join(' ', available.Concat(lacking).Select(d => $"{(d.isAvailable ? '+' : '-')}{d.deck.type} {d.deck.teamCode} {d.deck.year} {d.deck.grade}")));
    }

    static TeamRoster Roster(string cards)
    {
        var roster = new TeamRoster();
        foreach (var card in Cards(cards))
        {
            roster.rpIds.Add(card.playerId);
            roster.playerMap[card.playerId] = new() { playerId = card.playerId, teamCode = card.teamCode, year = card.year, playerType = card.playerType };
        }
        return roster;
    }

    static (List<DeckInfo> Available, List<DeckInfo> Lacking) List(string cards, Game.Deck present)
    {
        var (available, lacking) = (new List<DeckInfo>(), new List<DeckInfo>());
        DeckManager.Instance.getAvailableDecks(Roster(cards), present, available, lacking);
        return (available, lacking);
    }

    [Theory]
    [InlineData("15 BAL 2015 N, 4 BAL 2016 N", 14, 4, 0)]
    [InlineData("12 BAL 2015 N, 5 BAL 2016 N, 2 NYY 1999 N", 12, 5, 2)]
    [InlineData("9 BAL 2015 N, 8 NYY 2016 N, 2 SEA 1999 N", 9, 8, 2)]
    public void A_deck_of_two_shows_which_places_are_missing(string cards, int main, int sub, int missing)
    {
        var deck = List(cards, new()).Lacking.Single(d => d.deck.isDual());
        Assert.Equal((main, sub, missing), (deck.MainPlaces, deck.subPlayerCnt, deck.MainMissing));
    }

    [Theory]
    [InlineData("2 BAL 2015 N, 17 NYY 1999 N", 2 * 3)]
    [InlineData("1 BAL 2015 N, 18 NYY 1999 N", 0)]
    public void A_deck_that_only_one_player_carries_is_over(string cards, int given)
    {
        var roster = Roster(cards);
        roster.deck = new() { teamCode = "BAL", year = 2015, grade = "C" };
        roster.SetDeckStatToFirstPlayers();
        Assert.Equal(given, roster.GetFirstPlayers().Sum(p => p.deckBufStat));
    }

    [Theory]
    [InlineData("BAL 2005", "TEAM_YEAR", "'05 Lanterns", "2005 Lanterns: 5 players or more")]
    [InlineData("MIA 0", "TEAM", "Rainmakers All-Stars", "Rainmakers: 5 players or more")]
    [InlineData("kaz 2015", "YEAR", "'15 All-Stars", "2015: 5 players or more")]
    [InlineData(" 2015", "YEAR", "'15 All-Stars", "2015: 5 players or more")]
    [InlineData("NL_W 2015", "DIVISION_YEAR", "'15 Nocturne Westridge", "2015 Nocturne Westridge: 5 players or more")]
    [InlineData("NLASG 2019", "DIVISION_ALLSTAR", "'19 Nocturne ASG", "2019 Nocturne all-stars: 5 players")]
    [InlineData("NLASG 2020", "DIVISION_ALLSTAR", "'20 Nocturne AS", "2020 Nocturne all-stars: 5 players")]
    [InlineData("NL 20020", "CENTURY_DIVISION", "'20 Cent Nocturne", "Century 20, Nocturne: 5 players or more")]
    [InlineData("BAL 10516", "DUAL_TEAM_YEAR", "'05·16 Lanterns", "'05 Lanterns: 0 players")]
    [InlineData("BAL+NYY 0", "DUAL_TEAM_ALLSTAR", "Lanterns Ironhorns All-Stars", "Lanterns: 0 players")]
    [InlineData("NLASG 0", "NONE", "", "")]
    [InlineData(" 0", "NONE", "", "")]
    [InlineData("nl_w 2015", "TEAM_YEAR", "", "")]
    public void A_kept_deck_tells_its_kind_and_name(string kept, string kind, string name, string condition)
    {
        var deck = new Game.Deck { teamCode = kept.Split(' ')[0], year = int.Parse(kept.Split(' ')[1]), grade = "B" };
        DeckManager.Instance.SetDeckInfo(deck);
        Assert.Equal((kind, name), (deck.type.ToString(), deck.name));
        var info = new DeckInfo { deck = deck };
        DeckManager.Instance.SetDeckCond(new() { deck = deck }, info);
        Assert.Equal(condition, info.mainDescr);
    }

    [Fact]
    public void Where_a_season_is_called_a_year_its_deck_says_so()
    {
        LanguageManager.Instance.saveLanguage(DeviceLanguage.Japanese);
        Assert.Equal("2015年の選手 10人以上", new Script.YearDeck(2015) { grade = Script.DeckGrade.A }.GetDeckCond().mainDescr);
    }

    [Theory]
    [InlineData(2031, "A", "8 more for grade S: +15 each")]
    [InlineData(13129, "S", "")]                    // two seasons give as much to fewer players
    public void The_roster_promises_only_what_more_players_bring(int year, string grade, string promise)
    {
        var screen = GameContent.Show("DefaultRosterLayer").GetBelow<DefaultRosterLayer>()!;
        GameContext.Instance.GetRoster().deck = new() { teamCode = "BAL", year = year, grade = grade };
        screen.Refresh();
        Assert.Equal(promise, screen.Node.Find("lbNext")!.Get<Label>()!.Text);
    }

    [Fact]
    public void The_server_gives_each_card_what_the_screen_promises()
    {
        var random = new Random(1);
        var world = ServerHost.World.Value;
        var kinds = Enum.GetValues<Server.CardKind>();
        var seen = new HashSet<DeckType>();
        for (int round = 0; round < 300; round++)
        {
            // few clubs and seasons, so that decks come about
            int clubs = random.Next(1, 4), years = random.Next(1, 3);
            var codes = world.Clubs.Keys.OrderBy(_ => random.Next()).Take(clubs).ToList();
            int year = random.Next(Server.World.FirstYear, Server.World.LastYear - 1);
            var pool = kinds.SelectMany(world.Cards).Where(c => codes.Contains(c.Season.Club.Code) && c.Season.Year >= year && c.Season.Year < year + years).OrderBy(_ => random.Next()).Take(19).ToList();
            if (pool.Count < 19) continue;
            var roster = new TeamRoster();
            foreach (var card in pool)
            {
                roster.rpIds.Add(card.Id);
                roster.playerMap[card.Id] = new()
                {
                    playerId = card.Id, teamCode = card.Season.Club.Code, year = card.Season.Year, playerType = (PlayerType)card.Kind,
                    traitFlag1 = (int)(card.Season.Records >> 32), traitFlag2 = (int)card.Season.Records
                };
            }
            var decks = new List<DeckInfo>();
            DeckManager.Instance.getAvailableDecks(roster, new(), decks, decks);
            foreach (var info in decks)
            {
                seen.Add(info.deck.type);
                roster.deck = new() { year = info.deck.year, teamCode = info.deck.teamCode == "kaz" ? "" : info.deck.teamCode, grade = info.deck.grade };
                roster.SetDeckStatToFirstPlayers();
                var lineup = new Server.Lineup { Relievers = [.. pool.Select(c => c.Id)], DeckYear = roster.deck.year, DeckTeam = roster.deck.teamCode, DeckGrade = roster.deck.grade };
                var bonus = Server.Deck.BonusOf(lineup, world);
                Assert.Equal(pool.Select(c => roster.GetPlayer(c.Id)!.deckBufStat), pool.Select(c => bonus.GetValueOrDefault(c.Id)));
            }
            int best = decks.Where(d => d.isAvailable).Select(d => Worth(d.deck)).DefaultIfEmpty(0).Max();
            Assert.Equal(best, Server.Deck.Best(pool, 10)?.Bonus.Values.Sum() ?? 0);

            int Worth(Game.Deck deck)
            {
                roster.deck = deck;
                roster.SetDeckStatToFirstPlayers();
                return roster.GetFirstPlayers().Sum(p => p.deckBufStat);
            }
        }
        Assert.Superset(new HashSet<DeckType> { DeckType.TEAM_YEAR, DeckType.TEAM, DeckType.YEAR, DeckType.DUAL_TEAM_YEAR, DeckType.DUAL_TEAM_ALLSTAR, DeckType.DIVISION_YEAR }, seen);
    }
}
