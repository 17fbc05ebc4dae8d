namespace Game;

/// <summary>A player under the hammer.</summary>
public sealed class PsPlayer(JsonNode? data)
{
    public readonly int psId = JsonUtils.GetInt(data, "psId"), slotNo = JsonUtils.GetInt(data, "slotNo"), bidCnt = JsonUtils.GetInt(data, "bidCnt");
    public readonly string psCat = JsonUtils.GetString(data, "psCat"), myStatus = JsonUtils.GetString(data, "myStatus");
    public readonly Player player = new(JsonUtils.GetNode(data, "player"));
    public readonly int myBidAp = JsonUtils.GetInt(data, "myBidAp"), winnerBidAp = JsonUtils.GetInt(data, "winnerBidAp");
    /// <summary>The best so far; 0 for none.</summary>
    public readonly int topWinnerBidAp = JsonUtils.GetInt(data, "topWinnerBidAp");
    /// <summary>The own bid is the best so far; of equal bids the first is.</summary>
    public readonly bool isLeading = JsonUtils.IsNotNull(data, "leading") ? JsonUtils.GetBool(data, "leading") : JsonUtils.GetInt(data, "myBidAp") >= JsonUtils.GetInt(data, "topWinnerBidAp");
    public readonly bool isSuccess = JsonUtils.GetBool(data, "success"), existWinner = JsonUtils.GetBool(data, "existWinner"), isOwned = JsonUtils.GetBool(data, "owned"), isWish = JsonUtils.GetBool(data, "wish");
    public readonly string winnerTeamName = JsonUtils.GetString(data, "winnerTeamName"), winnerBadgeCode = JsonUtils.GetString(data, "winnerBadgeCode");
}
