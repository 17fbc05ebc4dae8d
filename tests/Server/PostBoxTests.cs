using Server;

namespace Tests;

public class PostBoxServerTests
{
    [Fact]
    public async Task A_gift_with_a_choice_asks_for_it_and_pays_the_chosen_clubs_player()
    {
        await using var host = await ServerHost.WithClub();
        var gifts = (await host.Get("/mailBox"))["gifts"]!.AsArray();
        int star = (int)gifts.First(g => (string)g!["coreRewardCode"]! == "E_PLAYER_TEAM_M_G")!["teamGiftId"]!;

        // nobody chooses for a roster that is full
        int limit = host.Server.With(host.Club, club => (club.Lineup.Limit, club.Lineup.Limit = club.Lineup.Cards.Count).Item1);
        Assert.Equal("EXCEED_ROSTER_LIMIT", (await host.Refused($"/gifts/{star}")).Code);
        host.Server.With(host.Club, club => club.Lineup.Limit = limit);
        var (code, asked) = await host.Refused($"/gifts/{star}", ("teamGiftId", $"{star}"), ("option", ""));
        Assert.Equal(("OPTION_REQUIRE", "ACTIVE_TEAM_CODE"), (code, (string?)asked!["optionType"]));
        var answer = await host.Post($"/gifts/{star}", ("teamGiftId", $"{star}"), ("option", "SEA"));
        var got = answer["reward"]!["playerGets"]![0]!;
        Assert.Equal(("NEW", "SEA", "M"), ((string)got["type"]!, (string)got["player"]!["teamCode"]!, (string)got["player"]!["playerType"]!));
        Assert.Contains(answer["roster"]!["players"]!.AsArray(), p => (int)p!["playerId"]! == (int)got["player"]!["playerId"]!);
        Assert.Equal(gifts.Count - 1, answer["gifts"]!.AsArray().Count);
        Assert.Equal("ALREADY_RECV_GIFT", (await host.Refused($"/gifts/{star}", ("teamGiftId", $"{star}"), ("option", "SEA"))).Code);
    }

    [Theory]
    [InlineData("E_PLAYER_DIV_M_G", """{"optionType":"DIVISION_CODE"}""", "AL_E", 'M')]
    [InlineData("E_PLAYER_TEAM_F_M_G", """{"optionTypes":["IF_OF","ACTIVE_TEAM_CODE"]}""", "OF,BOS", 'M')]
    [InlineData("E_PLAYER_DIV_P_S_G", """{"optionTypes":["SP_RP","DIVISION_CODE"]}""", "RP,NL_W", 'S')]
    [InlineData("E_PLAYER_POS_S_G", """{"optionTypes":["SP_RP_IF_OF"]}""", "SP", 'S')]
    public async Task Every_kind_of_choice_brings_what_was_chosen(string code, string asked, string option, char letter)
    {
        await using var host = await ServerHost.WithClub();
        int gift = host.Server.With(host.Club, club =>
        {
            PostBox.Send(club, new Gift { Goods = [new(code)] });
            return club.Part<Post>().LastId;
        });
        Assert.Equal(asked, (await host.Refused($"/gifts/{gift}")).Params!.ToJsonString());
        Assert.Equal("INVALID_REQUEST", (await host.Refused($"/gifts/{gift}", ("option", "C,XXX"))).Code);
        int card = (int)(await host.Post($"/gifts/{gift}", ("option", option)))["reward"]!["playerGets"]![0]!["player"]!["playerId"]!;
        var got = host.Server.With(host.Club, club => club.World.Find(card)!);
        Assert.Equal(letter, Card.LetterOf(got.Kind));
        Assert.All(option.Split(','), part => Assert.Contains(part, new[] { got.Season.Club.Today, got.Season.Club.Division, $"{got.Season.Position}" }));
    }

    [Fact]
    public async Task Players_without_room_in_the_roster_wait_in_the_post_box_and_hold_nothing_up()
    {
        await using var host = await ServerHost.WithClub();
        host.Server.With(host.Club, club =>
        {
            club.Lineup.Limit = club.Lineup.Cards.Count;
            club.Part<AttendanceBook>().Days["daily"] = 27;
            club.Part<Post>().Gifts.Clear();
            return 0;
        });
        var result = (await host.Post("/attendance/reward"))["result"]!;
        Assert.Equal(28, (int)result["day"]!);
        Assert.StartsWith("E_PLAYER_", (string?)result["reward"]!["rewardItems"]![0]!["itemAttrCode"]);
        Assert.Single((await host.Get("/mailBox"))["gifts"]!.AsArray());
        Assert.Equal("EXCEED_ROSTER_LIMIT", (await host.Refused("/gifts/@all")).Code);
        host.Server.With(host.Club, club =>
        {
            PostBox.Send(club, new Gift { Goods = [new(Good.Ap, 50)] });
            return 0;
        });
        var all = await host.Post("/gifts/@all");
        Assert.Equal((50, 1, "EXCEED_ROSTER_LIMIT"), ((int)all["reward"]!["ap"]!, all["gifts"]!.AsArray().Count, (string?)all["lack"]));
        host.Server.With(host.Club, club => club.Lineup.Limit++);
        Assert.Single((await host.Post("/gifts/@all"))["reward"]!["playerGets"]!.AsArray());
    }

    [Fact]
    public async Task Clan_points_that_the_purse_cannot_hold_wait_in_the_post_box()
    {
        await using var host = await ServerHost.WithClub();
        int gift = host.Server.With(host.Club, club =>
        {
            club.Pay(new Good(Good.ClanPoint, 2990));
            PostBox.Send(club, new Gift { Goods = [new(Good.ClanPoint, 20)] });
            return club.Part<Post>().LastId;
        });
        Assert.Equal("EXCEED_MAX_CP", (await host.Refused($"/gifts/{gift}")).Code);
        Assert.Contains((await host.Post("/gifts/@all"))["gifts"]!.AsArray(), g => (int)g!["teamGiftId"]! == gift);
        host.Server.With(host.Club, club =>
        {
            club.Charge(new Good(Good.ClanPoint, 100));
            return 0;
        });
        await host.Post($"/gifts/{gift}");
        Assert.Equal(2910, host.Server.With(host.Club, club => club.Count(Good.ClanPoint)));
    }

    [Fact]
    public async Task Old_notices_give_way_but_no_reward_that_waits()
    {
        await using var host = await ServerHost.WithClub();
        host.Server.With(host.Club, club =>
        {
            PostBox.Send(club, new Mail { Ap = 700 });
            for (int i = 0; i < 1000; i++) PostBox.Send(club, new Mail());
            return 0;
        });
        var mails = (await host.Get("/mailBox"))["mails"]!.AsArray();
        Assert.InRange(mails.Count, 50, 200);
        Assert.Equal(700, (int)(await host.Post($"/mailBox/{mails.Single(m => (string?)m!["buttonType"] == "AP")!["mailId"]}"))["reward"]!["ap"]!);
    }

    [Fact]
    public async Task All_gifts_without_a_choice_are_received_at_once_unless_they_expired()
    {
        await using var host = await ServerHost.WithClub();
        int ap = host.Server.With(host.Club, club => club.Purse.Ap);
        host.Clock.Advance(TimeSpan.FromDays(31));
        host.Server.With(host.Club, club =>
        {
            for (int i = 0; i < 2; i++) PostBox.Send(club, new Gift { Goods = [new("TICKET_3", 1), new("PACK_ALL", 1), new("EVT_PLAYER_S", 1)] });
            return 0;
        });
        var answer = await host.Post("/gifts/@all");
        Assert.Equal(3, ((string)answer["reward"]!["content"]!).Split('\n').Count(line => line.EndsWith(" ×2")));
        Assert.Equal(["PACK_ALL", "", "PACK_ALL", ""], answer["reward"]!["playerGets"]!.AsArray().TakeLast(4).Select(g => (string?)g!["pack"]));
        Assert.Equal(ap + 3000, (int)answer["team"]!["ap"]!);
        Assert.DoesNotContain(answer["reward"]!["rewardItems"]!.AsArray(), i => (string)i!["itemAttrCode"]! == "ENERGY_10");
        Assert.Equal(["E_PLAYER_TEAM_M_G", "E_PLAYER_TEAM_S_G"], answer["gifts"]!.AsArray().Select(g => (string?)g!["coreRewardCode"]).Order());

        var mails = await host.Post("/mailBox/@all");
        Assert.Equal(30, (int)mails["reward"]!["cash"]!);
        Assert.Null((await host.Post("/mailBox/@all"))["reward"]);
    }
}
