namespace Tests;

public sealed class GrowthCostTests
{
    [Theory]
    [InlineData("ADV_BALL_TOKEN", "ADD", 2, 2, 5)]
    [InlineData("ADV_BALL_TOKEN", "ADD", 2, 6, 11)]
    [InlineData("ADV_BALL_TOKEN", null, 2, 6, 11)]
    [InlineData("ADV_BALL_TOKEN", "MULTIPLE", 2, 6, 40)]
    [InlineData("ADV_BALL_TOKEN", "MULTIPLE", 0, 3, 5)]
    [InlineData("ADV_BALL_TOKEN", "MULTIPLE", 0, 4, 0)]
    [InlineData("ADV_BALL_TOKEN", "NONE", 2, 6, 0)]
    [InlineData("ADV_ULTIMATE_TOKEN", "NONE", 2, 6, 5)]
    public void Tokens_for_a_greater_card_grow_above_a_cost(string token, string? calcType, int costMultiplier, int cost, int amount)
    {
        var rule = new JsonObject { ["itemAttrCode"] = token, ["baseAmount"] = 5, ["baseCost"] = 3, ["costMultiplier"] = costMultiplier };
        if (calcType is not null) rule["calcType"] = calcType;
        Assert.Equal(amount, new PlayerAdvanceRequireItemData(rule).AmountFor(cost));
    }

    [Fact]
    public void Items_for_potential_that_an_answer_leaves_out_are_used_up()
    {
        static JsonNode Answer(string items) => JsonNode.Parse($$"""{ "items": [{{items}}] }""")!;
        var items = new PotentialItems();
        items.Update(Answer("""{ "itemAttrCode": "POTENTIAL_TRAINING", "cnt": 1 }, { "itemAttrCode": "EXTEND_POTENTIAL", "cnt": 2 }"""));
        items.Update(new JsonObject());
        Assert.Equal((1, 2), (items.statUpItemCnt, items.extendItemCnt));
        items.Update(Answer("""{ "itemAttrCode": "EXTEND_POTENTIAL", "cnt": 2 }"""));
        Assert.Equal((0, 2), (items.statUpItemCnt, items.extendItemCnt));
    }
}
