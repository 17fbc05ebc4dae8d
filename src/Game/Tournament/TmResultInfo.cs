namespace Game;

/// <summary>How a tournament ended, for the champion and for the own club.</summary>
public sealed class TmResultInfo(JsonNode? data)
{
    public readonly Tournament tm = new(JsonUtils.GetNode(data, "tm"));
    public readonly bool isWinnerExist = JsonUtils.GetBool(data, "winnerExist"), isApplied = JsonUtils.GetBool(data, "applied"),
        isPollRewardReceivable = JsonUtils.GetBool(data, "pollRewardReceivable"), isRewardReceivable = JsonUtils.GetBool(data, "rewardReceivable");
    public readonly string winnerTeamName = JsonUtils.GetText(data, "winnerTeamName"), winnerBadgeCode = JsonUtils.GetText(data, "winnerBadgeCode"),
        myTeamName = JsonUtils.GetText(data, "myTeamName"), myBadgeCode = JsonUtils.GetText(data, "myBadgeCode");
    /// <summary>One more than there are rounds for the champion.</summary>
    public readonly int myLastRoundNo = JsonUtils.GetInt(data, "myLastRoundNo");
    public readonly int winnerTeamId = JsonUtils.GetInt(data, "winnerTeamId");
}
