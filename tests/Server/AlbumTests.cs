using Server;

namespace Tests;

public sealed class AlbumTests
{
    static int[] Give(ServerHost host, int count, Func<Card, bool> wanted, CardKind kind = CardKind.Normal) =>
        host.Server.With(host.Club, club => club.World.Cards(kind).Where(c => wanted(c) && !club.Lineup.Collected.ContainsKey(c.Id)).Take(count).Select(c => club.Receive(c).Card.Id).ToArray());

    [Fact]
    public async Task A_page_pays_once_when_enough_of_its_cards_were_owned()
    {
        await using var host = await ServerHost.WithClub();
        Assert.Equal("CANNOT_RECV_REWARD", (await host.Refused("/playerAlbum/NYY/2020/reward")).Code);
        int[] cards = Give(host, 10, c => c.Season.Year == 2020 && c.Season.Club.Today == "NYY");
        // A card that has left still counts.
        host.Server.With(host.Club, club =>
        {
            club.Release(cards[0]);
            return true;
        });
        var page = await host.Get("/playerAlbum/NYY/2020?isSeason=false");
        var players = page["players"]!.AsArray();
        Assert.True((bool)page["rewardExist"]!);
        Assert.Equal("NYY2020", (string?)Assert.Single((await host.Get("/playerAlbum"))["rewardPages"]!.AsArray()));         // any page leads there
        Assert.Equal((10, 9), (players.Count(p => p!["firstOwnDate"] is not null), players.Count(p => (bool)p!["owned"]!)));
        int money = host.Server.With(host.Club, club => club.Purse.Ap);
        await host.Post("/playerAlbum/NYY/2020/reward");
        await host.Crash();
        Assert.Equal((money + 10_000, 1), host.Server.With(host.Club, club => (club.Purse.Ap, club.Count("ALBUM_SCOUT_S"))));
        Assert.Equal("CANNOT_RECV_REWARD", (await host.Refused("/playerAlbum/NYY/2020/reward")).Code);
        var allStars = await host.Get("/playerAlbum/allstar/AL/2020");
        Assert.False((bool)allStars["rewardExist"]!);
        Assert.Empty(allStars["rewardPages"]!.AsArray());
    }

    [Fact]
    public async Task Tickets_sign_a_player_or_bring_one_back()
    {
        await using var host = await ServerHost.WithClub();
        int card = host.Server.World.Cards(CardKind.Special)[5].Id;
        Assert.Equal("NOT_EXIST_TEAM_ITEM", (await host.Refused($"/playerAlbum/{card}/scout", ("wish", "false"))).Code);
        Assert.Equal("CANNOT_RESCOUT_PLAYER", (await host.Refused($"/playerAlbum/{card}/rescout", ("wish", "false"))).Code);
        host.Server.With(host.Club, club => club.Pay(new Good("ALBUM_SCOUT_S"), new Good("ALBUM_RESCOUT_S")));
        Assert.Equal("NEW", (string?)(await host.Post($"/playerAlbum/{card}/scout", ("wish", "false")))["type"]);
        Assert.Equal("CANNOT_RESCOUT_PLAYER", (await host.Refused($"/playerAlbum/{card}/rescout", ("wish", "false"))).Code);
        host.Server.With(host.Club, club =>
        {
            club.Release(card);
            return true;
        });
        // The wish that is told with the signing holds, not an older one.
        var back = await host.Post($"/playerAlbum/{card}/rescout", ("wish", "true"));
        Assert.Equal((card, true), ((int)back["player"]!["playerId"]!, (bool)back["wish"]!));
        Assert.Equal(0, host.Server.With(host.Club, club => club.Count("ALBUM_SCOUT_S") + club.Count("ALBUM_RESCOUT_S")));
    }

    [Fact]
    public async Task The_season_album_and_packs_end_at_the_last_month_that_is_over()
    {
        await using var host = await ServerHost.WithClub();
        var page = await host.Get("/seasonPlayerAlbum");
        Assert.Equal((2026, 4, 2026, 4), ((int)page["year"]!, (int)page["month"]!, (int)page["seasonYear"]!, (int)page["seasonMonth"]!));
        Assert.NotEmpty(page["seasonPlayers"]!.AsArray());
        Give(host, 2, c => (c.Season.Year, c.Month) == (2026, 4), CardKind.Season);
        Assert.Equal(2, (int)(await host.Get("/seasonPlayerAlbum"))["knownCnts"]!["4.2026"]!);
        Assert.Equal((2026, 4), host.Server.With(host.Club, club => club.CardsIn(new(), 'J').Max(c => (c.Season.Year, c.Month))));
    }

    [Fact]
    public async Task Fifty_wishes_are_the_limit_and_each_ends_when_its_card_comes()
    {
        await using var host = await ServerHost.WithClub();
        var cards = host.Server.World.Cards(CardKind.Monster).Take(51).Select(c => c.Id).ToList();
        foreach (var card in cards.Take(50)) await host.Post($"/playerAlbum/{card}/wish", ("wish", "true"));
        await host.Post($"/playerAlbum/{cards[0]}/wish", ("wish", "true"));
        var (code, values) = await host.Refused($"/playerAlbum/{cards[50]}/wish", ("wish", "true"));
        Assert.Equal(("EXCEED_WISH_PLAYER_LIMIT", 50), (code, (int)values!["limit"]!));
        var (page, classics) = (await host.Get("/playerAlbum"), await host.Get("/classicPlayerAlbum"));
        Assert.Equal((50, 50, 0), ((int)page["wishCnt"]!, (int)page["wishLimit"]!, (int)classics["wishCnt"]!));
        host.Server.With(host.Club, club => club.Receive(club.World.Find(cards[3])!));
        await host.Post($"/playerAlbum/{cards[4]}/wish", ("wish", "false"));
        var left = (await host.Get("/playerAlbum/wishPlayers"))["players"]!.AsArray().Select(p => (int)p!["playerId"]!);
        Assert.Equal(cards.Take(50).Except([cards[3], cards[4]]), left);
    }

    [Fact]
    public async Task A_pack_gives_wished_cards_more_often_but_no_other_kinds()
    {
        const int draws = 20_000;
        await using var host = await ServerHost.WithClub();
        host.Server.With(host.Club, club =>
        {
            var draw = club.Tables.Item["PACK_ALL"].Draw!;
            int wished = club.World.Cards(CardKind.Normal)[100].Id;
            Wishes.Set(club, wished, true);
            var drawn = Enumerable.Range(0, draws).Select(_ => club.Draw(draw)).ToList();
            int normals = drawn.Count(c => c.Letter == 'N');
            double all = draw.odds.Values.Sum();
            foreach (var (letter, chance) in draw.odds) ScoutingTests.Agree(letter, 100 * chance / all, drawn.Count(c => $"{c.Letter}" == letter), draws);
            Assert.InRange(drawn.Count(c => c.Id == wished), normals * .09, normals * .11);
            return true;
        });
    }

    [Fact]
    public async Task A_live_badge_needs_its_cards_and_is_taken_once()
    {
        await using var host = await ServerHost.WithClub();
        async Task<JsonArray> Complete() => (await host.Get("/previewScout/album/2026/collectingStatus"))["completedTeamCodes"]!.AsArray();
        Assert.Empty(await Complete());
        Give(host, 8, c => c.Season.Club.Today == "SEA", CardKind.Preview);
        Assert.Equal("SEA", (string?)Assert.Single(await Complete()));
        Assert.Equal("SEA2026", (string?)Assert.Single((await host.Get("/previewScout/album"))["rewardPages"]!.AsArray()));          // another club's page leads there
        Assert.StartsWith("Claim", (string)(await host.Get("/badgeAlbum"))["badges"]!.AsArray().Single(b => (string)b!["badgeCode"]! == "SEA")!["badgeDescr"]!);
        var reward = (await host.Post("/previewScout/album/2026/SEA/reward"))["reward"]!;
        Assert.Equal((20, "SEA"), ((int)reward["cash"]!, (string?)reward["badgeCodes"]![0]));
        Assert.Equal("CANNOT_RECV_REWARD", (await host.Refused("/previewScout/album/2026/SEA/reward")).Code);
        Assert.Empty(await Complete());
    }

    [Fact]
    public async Task The_ranking_has_all_clubs_of_ladder_and_league_and_keeps_weeks_and_champions()
    {
        await using var host = await ServerHost.WithClub();
        var main = await host.Get("/totalRank");
        Assert.Single(main["teams"]!.AsArray());
        var first = await host.Get("/totalRank/seasons/@current?page=1");
        var known = host.Server.With(host.Club, club => LadderPlay.Of(club).Groups.SelectMany(g => g.Clubs).Select(c => (c.Id, c.Point))
            .Concat(LeaguePlay.Of(club).Clubs.Select(c => (c.Id, Point: LadderPlay.Table(club).Start))).ToLookup(c => c.Id, c => c.Point));
        var rows = first["teams"]!.AsArray();
        Assert.Equal(Enumerable.Range(1, 50), rows.Select(r => (int)r!["rank"]!));
        // The overall that is shown and the points on the ladder make the points of the ranking.
        Assert.All(rows, r => Assert.Contains((int)r!["point"]! - (int)r["overall"]!, known[(int)r["teamId"]!]));
        Assert.InRange(rows.Take(10).Count(r => (string?)r!["clanName"] != ""), 5, 10);            // most of the best clubs have a clan
        Assert.Equal((host.Club, 0), ((int)first["team"]!["teamId"]!, (int)first["team"]!["prevRank"]!));         // founded today, it hasn't lost a place yet

        int season = (int)first["seasonNo"]!;
        async Task<IEnumerable<int>> Won() => (await host.Get("/totalRank/winners"))["teams"]!.AsArray().Select(t => (int)t!["seasonNo"]!);
        // Who looks for the first time after a season's end finds earlier champions as good as its one.
        host.Server.With(host.Club, club => { club.Part<RankBook>().Champions.Add(new() { Week = ServerClock.Season(club.Now) * 4 - 1, Club = (int)first["teams"]![0]!["teamId"]!, Point = 9000 }); return 0; });
        Assert.All((await host.Get("/totalRank/winners"))["teams"]!.AsArray(), t => Assert.InRange((int)t!["point"]!, 8900, 9000));
        Assert.Equal(Enumerable.Range(1, season - 1).Reverse(), await Won());
        for (int week = 0; week < 5; week++)
        {
            host.Clock.Advance(TimeSpan.FromDays(7));
            main = await host.Get("/totalRank");
        }
        Assert.Equal(6, main["teams"]!.AsArray().Count);
        Assert.Equal(Enumerable.Range(1, season).Reverse(), await Won());

        // Who has grown since the morning has climbed.
        host.Server.With(host.Club, club => club.Lineup.Equipment = [.. Enumerable.Repeat(9, 10)]);
        var grown = (await host.Get("/totalRank/seasons/@current"))["team"]!;
        Assert.True((int)grown["rank"]! < (int)grown["prevRank"]!);

        // What the last season on the ladder has left counts before the next one is joined.
        host.Server.With(host.Club, club => club.Part<LadderSeason>().Carried = 1300);
        Assert.Equal(host.Server.With(host.Club, club => club.Overall) + 1300, (int)(await host.Get("/totalRank"))["teams"]![0]!["point"]!);

        host.Clock.Set(new(2027, 1, 20, 12, 0, 0, TimeSpan.Zero));              // each year has its own seasons
        Assert.Equal([1, 13, 12], (await Won()).Prepend((int)(await host.Get("/totalRank/seasons/@current"))["seasonNo"]!).Take(3));
        Assert.Equal(2026, (int)(await host.Get("/totalRank/winners"))["teams"]![0]!["year"]!);

        // Who was first in a season's last week is its champion, also after a long time away.
        host.Server.With(host.Club, club => { LadderPlay.Of(club).Groups[0].Clubs.Add(new() { Id = club.Id, Point = 9000 }); return 0; });
        host.Clock.Advance(TimeSpan.FromDays(80));
        var champions = (await host.Get("/totalRank/winners"))["teams"]!.AsArray().ToDictionary(t => ((int)t!["year"]!, (int)t["seasonNo"]!));
        foreach (var own in (await host.Get("/totalRank"))["teams"]!.AsArray().Skip(1).Where(t => (int)t!["weekNo"]! == 4))
        {
            var champion = champions[((int)own!["year"]!, (int)own["seasonNo"]!)]!;
            Assert.Equal((int)own["rank"]! == 1, (int)champion["teamId"]! == host.Club);
            Assert.True((int)champion["point"]! >= (int)own["point"]!);
        }
    }
}
