using NEOKAZ;

namespace Tests;

public class RewardTests : SceneTest
{
    [Theory]
    [InlineData(1234567, 5, "1,234,567 points")] [InlineData(0, 50, "50 cash")] [InlineData(0, 0, "A pennant")]
    public void A_reward_names_its_money_first(int ap, int cash, string text) =>
        Assert.Equal(text, new Reward(new JsonObject { ["ap"] = ap, ["cash"] = cash, ["content"] = "A pennant" }).GetRewardContent());

    [Fact]
    public void A_reward_holds_boxes_with_rewards()
    {
        var reward = new Reward(Json("""
            {"traitBoxes": {}, "playerGets": [], "badgeCodes": ["BAL"], "rewardItems": [{"itemAttrCode": "E_PLAYER_DIV_M_G"}],
             "giftBoxes": [{"imgPath": "box"}, {"reward": {"cash": 3, "giftBoxes": [{"reward": {"ap": 9}}]}}]}
            """));
        Assert.Equal(("", 0, 0, "BAL", true), (reward.content, reward.traitBoxes.Count, reward.playerGets.Count, reward.badgeCodes[0], reward.ExistPostBoxItem()));
        Assert.Equal((0, 3, 9), (reward.giftBoxes[0].reward.cash, reward.giftBoxes[1].reward.cash, reward.giftBoxes[1].reward.giftBoxes[0].reward.ap));
        Assert.Contains("[GiftBox]", reward.ToString());
    }

    [Fact]
    public void An_item_is_named_by_its_amount_or_the_table()
    {
        var item = new RewardItem(Json("""{"itemAttrCode": "CASH_300"}"""));
        Assert.Equal("300 cash", item.GetName(new() { cash = 300 }));
        Assert.Equal("", item.GetName(new()));                                          // no table yet
        PutTable("ITEM", """[{"itemAttrCode": "CASH_300", "name": "Cash purse"}, {"name": "nobody"}]""");
        Assert.Equal("Cash purse", item.GetName(new()));
        Assert.Equal("Cash purse", item.itemName);
    }

    [Theory]
    [InlineData("UPGRADE", true, true, true)] [InlineData("REFUND", false, false, true)] [InlineData("NEW", false, true, false)]
    public void A_card_comes_with_those_before_and_after(string type, bool old, bool @new, bool owned)
    {
        var got = new PlayerGet(new JsonObject
        {
            ["type"] = type, ["imgPath"] = "null", ["oldPlayer"] = Json("""{"classicSkillBufStat": 3}"""), ["newPlayer"] = Json("""{"classicSkillBufStat": 5}""")
        });
        Assert.Equal((old, @new, owned, ""), (got.oldPlayer is not null, got.newPlayer is not null, got.IsOwned(), got.imgPath));
        if (old) Assert.Equal(5, got.oldPlayer!.classicSkillBufStat);
        Assert.Equal(0, got.player!.playerId);
    }

    [Fact]
    public void Options_keep_their_empty_lines()
    {
        var options = new RewardOptions(Json("""[{"content": "Bat\n\nBall"}, {"content": null}]""")).options;
        Assert.Equal(["Bat", "", "Ball"], options[0].content);
        Assert.Empty(options[1].content);
        Assert.Empty(new RewardOptions(new JsonObject()).options);
    }

    [Fact]
    public void Mileage_from_an_answer_replaces_one_balance_of_each_code()
    {
        var tokens = new TokenInventory(Json("""{"tokens": [{"tokenCode": "PACK_1", "cnt": 2}, {"tokenCode": "SKILL_MILEAGE", "cnt": 3}, {"tokenCode": "SKILL_MILEAGE", "cnt": 4}]}"""));
        tokens.SetSkillMileageTokens(Json("{}"));
        Assert.Equal([2, 3, 4], tokens.tokens.Select(t => t.cnt));
        tokens.SetSkillMileageTokens(Json("""{"tokens": [{"tokenCode": "SKILL_MILEAGE", "cnt": 9, "expireTokens": [{"cnt": 1, "date": 77}]}]}"""));
        Assert.Equal([2, 4, 9], tokens.tokens.Select(t => t.cnt));
        Assert.Equal((0ul, 77ul, 2), (tokens.tokens[0].GetTokenEndTime(), tokens.tokens[2].GetTokenEndTime(), tokens.GetTokenContainTokenCode("PACK")!.cnt));
    }

    [Fact]
    public void Tokens_that_advance_cards_are_told_apart()
    {
        var tokens = new TokenItems(Json("""{"teamItems": [{"itemAttrCode": "ADV_BALL_TOKEN", "amount": 4}, {"itemAttrCode": "ELSE", "amount": 9}]}"""));
        Assert.Equal((4, 0, ""), (tokens.BallToken.amount, tokens.BatToken.amount, tokens.BatToken.itemAttrCode));
    }

    [Fact]
    public void Stock_takes_names_from_the_table_of_items()
    {
        var data = Json("""{"playItems": [{"itemAttrCode": "BAT", "cnt": 3}], "specialTicketItems": [{"itemAttrCode": "TICKET", "cnt": 2}]}""");
        Assert.Equal("", new TeamInventory(data).playItems[0].name);
        Assert.Equal("Old bat", new TeamItem(Json("""{"itemAttrCode": "BAT", "name": "Old bat"}""")).name);
        PutTable("ITEM", """[{"itemAttrCode": "BAT", "name": "Bat"}]""");
        var stock = new TeamInventory(data);
        Assert.Equal(("Bat", ""), (stock.playItems[0].name, stock.specialTicketItems[0].name));
        Assert.Equal("Bat", new TeamItem(Json("""{"itemAttrCode": "BAT", "name": "Old bat"}""")).name);
        Assert.Equal((0, 2), (stock.HasItemCount(new(Json("""{"itemAttrCode": "BAT"}"""))), stock.HasItemCount(new(Json("""{"itemAttrCode": "TICKET"}""")))));
    }
}
