using Server;

namespace Tests;

public sealed class TradeTests
{
    [Fact]
    public async Task A_trade_takes_only_what_may_go_and_charges_for_boosts_clubs_and_items()
    {
        await using var host = await ServerHost.WithClub();
        int[] Give(params CardKind[] kinds) => host.Server.With(host.Club, club => kinds.Select(k => club.Receive(club.World.Cards(k).First(c => club.Lineup.Find(c.Id) is null)).Card.Id).ToArray());
        string all = string.Join(", ", host.Server.World.Clubs.Values.Where(c => c.Code == c.Today).Select(c => c.Code)), five = string.Join(", ", all.Split(", ").Take(5));
        (string, string)[] Form(int[] ids, string clubs, params string[] on) =>
        [
            .. Enumerable.Range(0, 4).Select(i => ($"playerId{i + 1}", $"{ids.ElementAtOrDefault(i)}")), ("teamOption", clubs),
            .. new[] { "useAp", "useCash", "usePreserveItem", "usePreserveAceItem", "usePreserveClassicItem", "usePreserveUltimateItem" }.Select(f => (f, on.Contains(f) ? "true" : "false")),
        ];
        (int Ap, int Cash) Money() => host.Server.With(host.Club, club => (club.Count(Good.Ap), club.Count(Good.Cash)));
        host.Server.With(host.Club, club => club.Pay(new Good(Good.Ap, 500_000), new Good(Good.Cash, 500)));

        var money = Money();
        await host.Post("/trade", Form(Give(CardKind.Normal, CardKind.Normal), all, "useAp", "useCash"));
        Assert.Equal((money.Ap - 4000, money.Cash - 25), Money());

        // With cash a special is certain, so that more points would change nothing.
        money = Money();
        int[] two = Give(CardKind.Special, CardKind.Normal);
        var answer = await host.Post("/trade", Form(two, five, "useAp", "useCash"));
        Assert.Equal((money.Ap - 12_000, money.Cash - 25), Money());
        Assert.All(two, id => Assert.Null(host.Server.With(host.Club, club => club.Lineup.Find(id))));
        Assert.Contains((string)answer["playerGet"]!["player"]!["teamCode"]!, five);

        int playing = host.Server.With(host.Club, club => club.Lineup.Startings[0].Card), one = Give(CardKind.Normal)[0], monster = Give(CardKind.Monster)[0], classic = Give(CardKind.Classic)[0];
        Assert.Equal("PROTECTED_TEAM_PLAYER", (await host.Refused("/trade", Form([one, playing], all))).Code);
        Assert.Equal("NOT_EXIST_TEAM_PLAYER", (await host.Refused("/trade", Form([one, 5], all))).Code);
        foreach (var form in new[] { Form([one], all), Form([one, one], all), Form([one, classic], all), Form([one, monster], "BAL, BOS"), Form([one, monster], all, "usePreserveAceItem"), Form([one, monster], all + ", XXX") })
            Assert.Equal("INVALID_REQUEST", (await host.Refused("/trade", form)).Code);
        Assert.Equal("NOT_EXIST_TEAM_ITEM", (await host.Refused("/trade", Form([one, classic], all, "usePreserveClassicItem"))).Code);

        host.Server.With(host.Club, club => club.Pay(new Good("PRESERVE_CLASSIC")));
        money = Money();
        answer = await host.Post("/trade", Form([one, classic], all, "usePreserveClassicItem", "useCash"));
        Assert.Equal("C", (string?)answer["playerGet"]!["player"]!["playerType"]);
        Assert.Equal(money, Money());
    }
}
