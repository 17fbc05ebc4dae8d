namespace Tests;

public class PostBoxServerTests
{
    [Fact]
    public async Task A_gift_with_a_choice_asks_for_it_and_pays_the_chosen_clubs_player()
    {
        await using var host = await ServerHost.WithClub();
        var gifts = (await host.Get("/mailBox"))["gifts"]!.AsArray();
        int star = (int)gifts.First(g => (string)g!["coreRewardCode"]! == "E_PLAYER_TEAM_M_G")!["teamGiftId"]!;

        var (code, asked) = await host.Refused($"/gifts/{star}", ("teamGiftId", $"{star}"), ("option", ""));
        Assert.Equal(("OPTION_REQUIRE", "ACTIVE_TEAM_CODE"), (code, (string?)asked!["optionType"]));
        var answer = await host.Post($"/gifts/{star}", ("teamGiftId", $"{star}"), ("option", "SEA"));
        var got = answer["reward"]!["playerGets"]![0]!;
        Assert.Equal(("NEW", "SEA", "M"), ((string)got["type"]!, (string)got["player"]!["teamCode"]!, (string)got["player"]!["playerType"]!));
        Assert.Contains(answer["roster"]!["players"]!.AsArray(), p => (int)p!["playerId"]! == (int)got["player"]!["playerId"]!);
        Assert.Equal(gifts.Count - 1, answer["gifts"]!.AsArray().Count);
        Assert.Equal("ALREADY_RECV_GIFT", (await host.Refused($"/gifts/{star}", ("teamGiftId", $"{star}"), ("option", "SEA"))).Code);
    }

    [Fact]
    public async Task All_gifts_without_a_choice_are_received_at_once_unless_they_expired()
    {
        await using var host = await ServerHost.WithClub();
        int ap = host.Server.With(host.Club, club => club.Purse.Ap);
        host.Clock.Advance(TimeSpan.FromDays(31));
        var answer = await host.Post("/gifts/@all");
        Assert.Equal(ap + 3000, (int)answer["team"]!["ap"]!);
        Assert.DoesNotContain(answer["reward"]!["rewardItems"]!.AsArray(), i => (string)i!["itemAttrCode"]! == "ENERGY_10");
        Assert.Single(answer["gifts"]!.AsArray());

        var mails = await host.Post("/mailBox/@all");
        Assert.Equal(30, (int)mails["reward"]!["cash"]!);
        Assert.Null((await host.Post("/mailBox/@all"))["reward"]);
    }
}
