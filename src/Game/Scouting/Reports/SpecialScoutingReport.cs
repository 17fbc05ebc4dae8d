namespace Game;

/// <summary>The report for cash, with what it costs and its mileage.</summary>
public sealed class SpecialScoutingReport(JsonNode? data) : CommonScoutingReport(data)
{
    public readonly int baseCash = JsonUtils.GetInt(data, "baseCash"), optCostAddCash = JsonUtils.GetInt(data, "optCostAddCash"), optLeagueMultiple = JsonUtils.GetInt(data, "optLeagueMultiple");
    /// <summary>What narrower searches could cost, in percent; the price doesn't ask for them.</summary>
    public readonly int optTeamMultiple = JsonUtils.GetInt(data, "optTeamMultiple"), optCategoryMultiple = JsonUtils.GetInt(data, "optCategoryMultiple"),
        optYearMultiple = JsonUtils.GetInt(data, "optYearMultiple"), optTwoYearsMultiple = JsonUtils.GetInt(data, "optTwoYearsMultiple");
    public readonly bool isSale = JsonUtils.GetBool(data, "sale");
    public readonly int saleRatio = JsonUtils.GetInt(data, "saleRatio"), freeTicketCnt = JsonUtils.GetInt(data, "freeTicketCnt");
    public readonly ulong nextFreeRefillTime = JsonUtils.GetULong(data, "nextFreeRefillTime");
    /// <summary>Days with more mileage, and days with more franchise cards.</summary>
    public readonly bool isSpecialMileageEvent = JsonUtils.GetBool(data, "specialMileageEvent"), isFranchiseProbEvent = JsonUtils.GetBool(data, "aceProbEvent");
    public readonly int mileageEventRatio = JsonUtils.GetInt(data, "mileageEventRatio"), franchiseProbRatio = JsonUtils.GetInt(data, "aceProbRatio"), defaultFranchiseProb = JsonUtils.GetInt(data, "defaultAceProb");
    public readonly PlayerGet? bonusPlayerGet = JsonUtils.GetNode(data, "bonusPlayerGet") is { } bonus ? new(bonus) : null;
    public readonly MileageInfo mileageInfo = new(JsonUtils.GetNode(data, "mileageInfo"));

    /// <summary>Stronger players and a single league cost more. In single precision, as the server reckons.</summary>
    public int getRefreshCash(SpecialSrOption option, bool applySale)
    {
        float price = baseCash + (option.cost == SpecialSrOption.SR_OPTION_ON ? optCostAddCash : 0);
        if (option.al + option.nl < 2) price = price * optLeagueMultiple * .01f;
        if (isSale && applySale) price = price * (100 - saleRatio) * .01f;
        return (int)MathF.Floor(price + .5f);
    }
}
