using Server;

namespace Tests;

public class LineupTests
{
    static int[] Ids(JsonNode roster, string list) => [.. roster[list]!.AsArray().Select(i => (int)i!)];
    static (string, string)[] Form(JsonNode roster, string? startings = null) =>
    [
        ("startings", startings ?? string.Concat(roster["startings"]!.AsArray().Select(s => $"{s!["pos"]}:{s["playerId"]},"))), ("backupIds", ""), ("spIds", Join(roster, "spIds")),
        ("rpIds", Join(roster, "rpIds")), ("cpIds", Join(roster, "cpIds")),
    ];
    static string Join(JsonNode roster, string list) => string.Concat(Ids(roster, list).Select(i => $"{i},"));

    [Fact]
    public async Task Only_a_line_up_within_the_rules_replaces_the_present_one()
    {
        await using var host = await ServerHost.WithClub();
        var roster = await host.Get("/roster");
        var places = roster["startings"]!.AsArray().Select(s => ($"{s!["pos"]}", (int)s["playerId"]!)).ToList();
        string Nine(IEnumerable<(string, int)> nine) => string.Concat(nine.Select(p => $"{p.Item1}:{p.Item2},"));
        int pitcher = Ids(roster, "spIds")[0];
        foreach (var (fault, code) in new[]
        {
            (Nine(places.Skip(1)), "INVALID_ROSTER"), (Nine(places.Skip(1).Append((places[0].Item1, places[1].Item2))), "INVALID_ROSTER"), (Nine(places.Skip(1).Append((places[0].Item1, pitcher))), "INVALID_ROSTER"),
            (Nine(places.Skip(1).Append((places[0].Item1, 4711))), "NOT_EXIST_TEAM_PLAYER"), ("C:one,", "INVALID_ROSTER"), ("C", "INVALID_ROSTER"),
        })
            Assert.Equal(code, (await host.Refused("/roster/@all", Form(roster, fault))).Code);
        Assert.True(JsonNode.DeepEquals(roster["startings"], (await host.Get("/roster"))["startings"]));

        var turned = Nine(places.AsEnumerable().Reverse());
        await host.Post("/roster/@all", Form(roster, turned));
        await host.Crash();
        await host.LogIn("4711471147114711");
        Assert.Equal(turned, Form(await host.Get("/roster"))[0].Item2);
    }

    [Fact]
    public async Task Who_waits_to_bat_may_start_instead()
    {
        await using var host = await ServerHost.WithClub();
        var roster = await host.Get("/roster");
        Assert.Empty(Ids(roster, "backupIds"));
        int waits = host.Server.With(host.Club, club => club.Lineup.Backups[0]);
        await host.Post("/roster/@all", Form(roster, string.Concat(roster["startings"]!.AsArray().Select(s => $"{s!["pos"]}:{((string)s["pos"]! == "DH" ? waits : (int)s["playerId"]!)},"))));
        var lineup = host.Server.With(host.Club, club => club.Lineup.Standing());
        Assert.Contains(waits, lineup.First);
        Assert.NotEmpty(lineup.Backups);
        Assert.DoesNotContain(waits, lineup.Backups);

        // A star who joins the club is there for the next game, except while he talks about a new contract.
        int star = host.Server.With(host.Club, club =>
        {
            var people = club.Lineup.Cards.Select(c => club.World.Find(c.Id)!.Season.Person).ToHashSet();
            var star = club.World.Cards(CardKind.Monster).Where(c => !c.IsPitcher && !people.Contains(c.Season.Person)).MaxBy(c => c.Overall)!;
            club.Receive(star);
            return star.Id;
        });
        int Turn() => host.Server.With(host.Club, club => club.Lineup.Backups.IndexOf(star));
        Assert.Equal(0, Turn());
        await host.Post($"/fa/{star}");
        Assert.Equal(-1, Turn());
        await host.Post("/fa/giveup");
        Assert.Equal(0, Turn());
    }

    [Fact]
    public async Task The_core_fielder_plays_where_he_is_good()
    {
        await using var host = await ServerHost.WithClub();
        host.Server.With(host.Club, club =>
        {
            club.Receive(club.World.Cards(CardKind.Normal).Where(c => c.Season.Position == Position.B2 && c.Defence[(int)Position.SS] > 0).MaxBy(c => c.Overall)!);
            foreach (var card in club.Lineup.Cards.Select(c => club.World.Find(c.Id)!).Where(c => !c.IsPitcher))
            {
                club.Lineup.Core = [card.Id, club.Lineup.Core[1]];
                club.LineUp();
                var place = club.Lineup.Startings.Find(p => p.Card == card.Id)!.Pos;
                Assert.Equal($"{card.Season.Position}", place is "LF" or "CF" or "RF" ? "OF" : place);
            }
            return true;
        });
    }

    [Fact]
    public async Task Cards_of_a_kind_beyond_its_limit_stay_out()
    {
        await using var host = await ServerHost.WithClub();
        var jokers = host.Server.With(host.Club, club =>
        {
            var people = club.Lineup.Cards.Select(c => club.World.Find(c.Id)!.Season.Person).ToHashSet();
            var cards = club.World.Cards(CardKind.Season).Where(c => c.Season.Position == Position.SP && people.Add(c.Season.Person)).Take(3).ToList();
            cards.ForEach(c => club.Receive(c));
            return cards.ConvertAll(c => c.Id);
        });
        var roster = await host.Get("/roster");
        (string, string)[] With(int count) => [.. Form(roster).Select(f => f.Item1 == "spIds" ? (f.Item1, string.Join(',', jokers.Take(count).Concat(Ids(roster, "spIds").Skip(count)))) : f)];
        Assert.Equal("INVALID_ROSTER", (await host.Refused("/roster/@all", With(3))).Code);
        await host.Post("/roster/@all", With(2));
    }

    [Fact]
    public async Task A_deck_makes_the_club_stronger_while_its_players_play()
    {
        await using var host = await ServerHost.WithClub();
        int before = (int)host.Server.With(host.Club, c => c.Overall);
        Assert.Equal("INVALID_ROSTER", (await host.Refused("/roster/@deck", ("deckTeamCode", "BOS"), ("deckGrade", "S"))).Code);
        Assert.Equal("S", (string?)(await host.Post("/roster/@deck", ("deckTeamCode", "BAL"), ("deckGrade", "C")))["deckGrade"]);
        Assert.Equal(before + 19 * 12, host.Server.With(host.Club, c => c.Overall));
        Assert.All(host.Server.With(host.Club, c => new GameSide(c)).Batters, b => Assert.Equal(12, b.TeamAdds));
        // A tactic card, and what a tournament sells, stand on the cards as well.
        Assert.All(host.Server.With(host.Club, c => new GameSide(c, bonus: 2)).Batters, b => Assert.Equal(14, b.TeamAdds));
        Assert.Null((await host.Post("/roster/@deck", ("deckTeamCode", ""), ("deckGrade", "")))["deckGrade"]);
        Assert.Equal(before, host.Server.With(host.Club, c => c.Overall));
    }

    [Fact]
    public async Task Stored_line_ups_come_back_unless_a_card_has_gone()
    {
        await using var host = await ServerHost.WithClub();
        Assert.Equal("INVALID_REQUEST", (await host.Refused("/rosterStorages/1/extend")).Code);
        var roster = await host.Post("/roster/@deck", ("deckTeamCode", "BAL"), ("deckGrade", "S"));
        Assert.Equal("INVALID_ROSTER_STORAGE_MEMO_LENGTH", (await host.Refused("/rosterStorages/2/save", ("memo", new string('x', 21)))).Code);
        Assert.Equal("OK", (string?)(await host.Post("/rosterStorages/2/save", ("memo", "finals")))[1]!["status"]);
        await host.Post("/roster/@deck", ("deckTeamCode", ""), ("deckGrade", ""));
        await host.Post("/roster/@all", Form(roster, string.Concat(Form(roster)[0].Item2.Split(',').Reverse().Select(s => s + ","))));
        await host.Crash();
        await host.LogIn("4711471147114711");
        var stored = (await host.Get("/rosterStorages"))[1]!;
        int promised = (int)stored["overall"]!;
        Assert.False((bool)stored["isInUse"]!);
        Assert.NotEqual(promised, host.Server.With(host.Club, c => c.Overall));
        var loaded = (await host.Post("/rosterStorages/2/load"))["roster"]!;
        Assert.Equal(promised, host.Server.With(host.Club, c => c.Overall));
        Assert.True((bool)(await host.Get("/rosterStorages"))[1]!["isInUse"]!);
        Assert.Equal((Form(roster)[0].Item2, "BAL", "S"), (Form(loaded)[0].Item2, (string?)loaded["deckTeamCode"], (string?)loaded["deckGrade"]));

        Assert.Equal("INVALID_ROSTER", (await host.Refused("/rosterStorages/1/load")).Code);
        host.Server.With(host.Club, c => c.Part<RosterLockers>().All[1].Content!.Starters[0] = 4711);
        Assert.Equal("INVALID_ROSTER", (await host.Refused("/rosterStorages/2/load")).Code);
        Assert.Equal([false, true, false], (await host.Get("/rosterStorages")).AsArray().Take(3).Select(s => (bool)s!["isOver"]!));

        int cash = host.Server.With(host.Club, c => c.Purse.FreeCash + c.Purse.PaidCash);
        var bought = await host.Post("/rosterStorages/4/extend");
        Assert.Equal((cash - 20, "EMPTY", "EXTENDABLE"), ((int)bought["team"]!["cash"]!, (string?)bought["slots"]![3]!["status"], (string?)bought["slots"]![4]!["status"]));
        Assert.Equal("INVALID_REQUEST", (await host.Refused("/rosterStorages/4/extend")).Code);
    }

    [Fact]
    public async Task A_stored_line_up_waits_while_one_of_its_players_is_in_talks()
    {
        await using var host = await ServerHost.WithClub();
        int card = host.Server.With(host.Club, club =>
        {
            club.Pay(new Good("PACK_ALL_MONSTER"));
            return club.Lineup.Cards[^1].Id;
        });
        int Put(int id) => host.Server.With(host.Club, club =>
        {
            var lineup = club.Lineup;
            int place = lineup.Startings.FindIndex(s => s.Pos == "DH"), former = club.World.Find(id)!.IsPitcher ? lineup.Starters[0] : lineup.Startings[place].Card;
            if (former == lineup.Starters[0]) lineup.Starters[0] = id; else lineup.Startings[place] = new("DH", id);
            return former;
        });
        int other = Put(card);
        await host.Post("/rosterStorages/1/save");
        Put(other);
        await host.Post($"/fa/{card}");
        Assert.Equal("INVALID_ROSTER", (await host.Refused("/rosterStorages/1/load")).Code);
        await host.Post("/fa/giveup");
        await host.Post("/rosterStorages/1/load");
    }

    // Small enough to try everything: five places, some fourteen cards, limits that matter.
    [Fact]
    public void No_exhaustive_search_finds_a_better_line_up()
    {
        var random = new Random(7);
        var world = ServerHost.World.Value;
        var pool = Enum.GetValues<CardKind>().SelectMany(world.Cards).Where(c => !c.IsPitcher).ToList();
        Slot[] slots = [Slot.Field[0], Slot.Field[4], Slot.Field[5] with { Count = 2 }, Slot.Field[6]];
        KindLimit[] limits = [new([CardKind.Season, CardKind.Franchise, CardKind.Ace, CardKind.Classic], false, 1), new([CardKind.Fa, CardKind.UltimateFa], false, 1), new([CardKind.Preview], false, 0)];
        int filled = 0;
        for (int round = 0; round < 200; round++)
        {
            var people = Enumerable.Range(0, 12).Select(_ => pool[random.Next(pool.Count)].Season.Person).ToHashSet();
            var cards = pool.Where(c => people.Contains(c.Season.Person)).OrderBy(_ => random.Next()).Take(14).Select(c => (Card: c, Worth: random.Next(40, 60))).ToList();
            var found = PlaceFilling.Best(cards, slots, limits);
            Assert.Equal(Try(0, [], 0), found?.SelectMany(c => c).Sum(c => cards.First(o => o.Card == c).Worth) ?? -1);
            if (found is null) continue;
            filled++;

            int Try(int place, List<Card> chosen, int worth)
            {
                if (place == slots.Sum(s => s.Count)) return worth;
                var slot = slots.SelectMany(s => Enumerable.Repeat(s, s.Count)).ElementAt(place);
                int best = -1;
                foreach (var (card, more) in cards)
                {
                    if (!slot.Fits(card) || chosen.Exists(c => c.Season.Person == card.Season.Person)) continue;
                    chosen.Add(card);
                    if (limits.All(l => l.Count(chosen) <= l.Most)) best = Math.Max(best, Try(place + 1, chosen, worth + more));
                    chosen.RemoveAt(chosen.Count - 1);
                }
                return best;
            }
        }
        Assert.InRange(filled, 40, 200);
    }

    [Fact]
    public async Task A_proposal_keeps_the_rules_and_is_never_worse()
    {
        await using var host = await ServerHost.WithClub();
        var random = new Random(3);
        for (int round = 0; round < 8; round++)
        {
            host.Server.With(host.Club, club =>
            {
                club.Lineup.Limit = 200;
                var pool = club.World.Cards((CardKind)(round % 12)).ToList();
                for (int i = 0; i < 12 && pool.Count > 0; i++) club.Receive(pool[random.Next(pool.Count)]);
                return 0;
            });
            int before = host.Server.With(host.Club, c =>
            {
                c.Lineup.Equipment = [3, 0, 0, 0, 0, 0, 0, 0, 0, 0];
                return c.Overall;
            });
            var proposal = await host.Get("/roster/@auto");
            Assert.Equal(3, (int)proposal["itemBufStats"]!["contact"]!);              // both are compared as they would play
            await host.Post("/roster/@all", Form(proposal));
            await host.Post("/roster/@deck", ("deckYear", $"{proposal["deckYear"]}"), ("deckTeamCode", $"{proposal["deckTeamCode"]}"), ("deckGrade", $"{proposal["deckGrade"]}"));
            Assert.InRange(host.Server.With(host.Club, c => c.Overall), before, 5000);
        }
    }

    [Fact]
    public async Task A_proposed_deck_of_two_clubs_can_be_chosen()
    {
        await using var host = await ServerHost.WithClub();
        host.Server.With(host.Club, club =>
        {
            club.Lineup.Limit = 200;
            foreach (var team in new[] { "NYM", "SEA" })
                foreach (var card in club.World.Cards(CardKind.Special).Where(c => c.Season.Club.Code == team && club.Lineup.Find(c.Id) is null).OrderByDescending(c => c.Overall).Take(22).ToList()) club.Receive(card);
            foreach (var stranger in club.World.Cards(CardKind.Monster).Where(c => c.Season.Club.Code == "BOS").OrderByDescending(c => c.Overall).Take(10).ToList()) club.Receive(stranger);
            return 0;
        });
        var proposal = await host.Get("/roster/@auto");
        Assert.Equal("NYM+SEA", (string)proposal["deckTeamCode"]!);
        await host.Post("/roster/@all", Form(proposal));
        await host.Post("/roster/@deck", ("deckYear", $"{proposal["deckYear"]}"), ("deckTeamCode", $"{proposal["deckTeamCode"]}"), ("deckGrade", $"{proposal["deckGrade"]}"));
    }

    // A newcomer with all his men of one club, some strangers and some stars: the deck decides who is better.
    [Fact]
    public async Task No_swap_by_hand_beats_the_proposal()
    {
        await using var host = await ServerHost.WithClub();
        var random = new Random(11);
        for (int round = 0; round < 6; round++) host.Server.With(host.Club, club =>
        {
            club.Lineup.Limit = 200;
            var pool = club.World.Cards(round % 2 == 0 ? CardKind.Special : CardKind.Monster).Where(c => round < 3 || c.Season.Club.Today == "BAL").ToList();
            for (int i = 0; i < 4; i++) club.Receive(pool[random.Next(pool.Count)]);
            var (monsters, team) = (Lineups.MostMonsters(club), new TeamBonus(club.Lineup));
            int Worth(IReadOnlyList<Card> first) => first.Sum(c => LineupSearch.Worth(club, club.Lineup.Find(c.Id)!, team)) + (Server.Deck.Best(first, monsters)?.Bonus.Values.Sum() ?? 0);
            var proposal = LineupSearch.Propose(club);
            var first = Server.Deck.FirstOf(proposal, club.World);
            int best = Worth(first);
            foreach (var starter in proposal.Starters)
                foreach (var other in club.Lineup.Cards.Select(c => club.World.Find(c.Id)!).Where(c => c.Season.Position == Position.SP && !first.Exists(f => f.Season.Person == c.Season.Person)))
                    Assert.InRange(Worth([.. first.Select(c => c.Id == starter ? other : c)]), 0, best);
            return 0;
        });
    }

    [Fact]
    public async Task A_proposal_lets_everybody_defend_where_he_is_best()
    {
        await using var host = await ServerHost.WithClub();
        host.Server.With(host.Club, club =>
        {
            Lineups.TakeProposal(club);
            var startings = club.Lineup.Startings;
            int Defence(string who, string where) => club.World.Find(startings.Find(s => s.Pos == who).Card)!.Defence[(int)GameSide.PlaceOf(where)!];
            string[] infield = ["B1", "B2", "B3", "SS"];
            var (from, to) = infield.SelectMany(a => infield, (a, b) => (a, b)).Where(p => Defence(p.a, p.b) > 0 && Defence(p.b, p.a) > 0)
                .MaxBy(p => Defence(p.a, p.a) + Defence(p.b, p.b) - Defence(p.a, p.b) - Defence(p.b, p.a));
            club.Lineup.Startings = startings.ConvertAll(s => s with { Pos = s.Pos == from ? to : s.Pos == to ? from : s.Pos });
            Assert.Equal(startings, LineupSearch.Propose(club).Startings);
            return 0;
        });
    }

    [Fact]
    public async Task A_proposal_lets_a_new_slugger_bat_in_the_middle_and_keeps_the_others_order()
    {
        await using var host = await ServerHost.WithClub();
        host.Server.With(host.Club, club =>
        {
            var slugger = club.World.Cards(CardKind.Monster).Where(c => !c.IsPitcher && c.Season.Club.Today == "BAL").MaxBy(c => 2 * c.Ratings[1] + c.Ratings[0] - c.Ratings[3])!;
            var weakest = club.Lineup.Startings.MinBy(s => club.World.Find(s.Card)!.Overall);
            club.Lineup.Startings = [.. club.Lineup.Startings.Where(s => s != weakest), weakest];
            List<int> before = [.. club.Lineup.Startings.Select(s => s.Card)];
            club.Receive(slugger);
            List<int> after = [.. LineupSearch.Propose(club).Startings.Select(s => s.Card)];
            Assert.InRange(after.IndexOf(slugger.Id), 2, 4);
            Assert.InRange(before.Where((id, i) => after[i] != id).Count(), 1, 2);
            // Nobody else moves for him where he replaces one from the middle.
            int gone = before.Except(after).Single();
            foreach (int place in new[] { 2, 3, 4 })
            {
                var startings = club.Lineup.Startings;
                int now = startings.FindIndex(s => s.Card == gone);
                (startings[now], startings[place]) = (startings[place], startings[now]);
                Assert.Equal(startings.Select(s => s.Card == gone ? slugger.Id : s.Card), LineupSearch.Propose(club).Startings.Select(s => s.Card));
            }
            return 0;
        });
    }

    [Theory, InlineData(1, 3), InlineData(2, 1)]
    public async Task A_proposal_lets_new_aces_begin_the_rotation_and_keeps_the_others_order(int count, int next)
    {
        await using var host = await ServerHost.WithClub();
        int due = host.Server.With(host.Club, club =>
        {
            club.Lineup.Starters.Reverse();
            List<int> before = [.. club.Lineup.Starters];
            var aces = club.World.Cards(CardKind.Monster).Where(c => c.Season is { Position: Position.SP, Club.Today: "BAL" }).OrderByDescending(c => c.Overall).DistinctBy(c => c.Season.Person).Take(count).ToList();
            foreach (var ace in aces) club.Receive(ace);
            var after = LineupSearch.Propose(club).Starters;
            Assert.Equal(aces.Select(a => a.Id), after.Take(count));
            Assert.Equal(before.Where(after.Contains), after.Skip(count));
            club.Part<FreeAgents.Talks>().Card = aces[0].Id;
            Assert.DoesNotContain(aces[0].Id, LineupSearch.Propose(club).Starters);
            (club.Part<FreeAgents.Talks>().Card, club.Lineup.NextStarter) = (0, next);
            return before.Skip(next).First(after.Contains);
        });
        await host.Post("/roster/@auto");
        Assert.Equal(due, host.Server.Look(host.Club, club => club.Lineup.Starters[club.Lineup.NextStarter]));
    }

    // A club with more of them than it may use, which has taken the proposal.
    static async Task<ServerHost> WithMonsters()
    {
        var host = await ServerHost.WithClub();
        host.Server.With(host.Club, club =>
        {
            club.Lineup.Limit = 200;
            foreach (var card in club.World.Cards(CardKind.Monster).Where(c => c.Season.Club.Today == "BAL").OrderByDescending(c => c.Overall).DistinctBy(c => c.Season.Person).Take(40)) club.Receive(card);
            return 0;
        });
        await host.Post("/roster/@auto");
        return host;
    }

    // Its deck can be chosen with ten of them, and then bears more.
    [Fact]
    public async Task A_proposal_with_many_monsters_can_be_taken_and_is_the_last_one()
    {
        await using var host = await WithMonsters();
        await host.Post("/roster/@deck");
        var proposal = await host.Get("/roster/@auto");
        await host.Post("/roster/@all", Form(proposal));
        await host.Post("/roster/@deck", ("deckYear", $"{proposal["deckYear"]}"), ("deckTeamCode", $"{proposal["deckTeamCode"]}"), ("deckGrade", $"{proposal["deckGrade"]}"));
        Assert.Equal(("BAL", "S"), host.Server.Look(host.Club, c => (c.Lineup.DeckTeam, c.Lineup.DeckGrade)));
        Assert.Equal($"{proposal["startings"]}{proposal["spIds"]}", await host.Get("/roster/@auto") is var next ? $"{next["startings"]}{next["spIds"]}" : "");
    }

    // Whoever may take over a starter's place on the change screen, with the deck that then stays.
    [Fact]
    public async Task Once_the_proposal_is_no_better_no_exchange_is()
    {
        await using var host = await WithMonsters();
        var random = new Random(5);
        for (int round = 0; round < 6; round++)
        {
            if (round > 0) host.PlayLike(round);
            host.Server.With(host.Club, club =>
            {
                var (lineup, world) = (club.Lineup, club.World);
                lineup.Limit = 200;
                var pool = world.Cards(round % 2 == 0 ? CardKind.Special : CardKind.Monster).Where(c => c.Season.Club.Today == lineup.DeckTeam || random.Next(20) == 0).ToList();
                for (int i = 0; i < 20; i++) club.Receive(pool[random.Next(pool.Count)]);
                for (int before = 0; club.Overall > before;)
                {
                    before = club.Overall;
                    Lineups.TakeProposal(club);
                }

                int best = club.Overall;
                var limits = KindLimit.Of(club).ToList();
                var first = Server.Deck.FirstOf(lineup, world);
                foreach (var leaves in first)
                {
                    var slot = Slot.Field.Concat(Slot.Staff).First(s => s.Pos == PlaceOf(leaves));
                    foreach (var comes in lineup.Cards.Select(c => world.Find(c.Id)!).Where(c => slot.Fits(c) && !first.Exists(f => f != leaves && f.Season.Person == c.Season.Person)))
                    {
                        if (limits.Exists(l => l.Count([.. first.Where(c => c != leaves), comes]) > Math.Max(l.Most, l.Count(first)))) continue;
                        lineup.Replace(leaves.Id, comes.Id);
                        Assert.InRange(lineup.Overall(club.Server), 0, best);
                        lineup.Replace(comes.Id, leaves.Id);
                    }
                }
                return 0;

                string PlaceOf(Card card) => card.IsPitcher ? card.Season.Position == Position.SP ? "SP" : "RP" : lineup.Startings.Find(s => s.Card == card.Id).Pos is var pos && pos is "LF" or "CF" or "RF" ? "OF" : pos;
            });
        }
    }
}
