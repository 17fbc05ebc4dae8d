namespace Game;

/// <summary>The players whom the scouts have found.</summary>
public class CommonScoutingReport(JsonNode? data)
{
    public readonly List<SrPlayer> players = JsonUtils.GetList(data, "players", p => new SrPlayer(p));
    public readonly int playerCnt = JsonUtils.GetInt(data, "playerCnt"), maxPlayerCnt = JsonUtils.GetInt(data, "maxPlayerCnt");
    public readonly int remainExtendedCnt = JsonUtils.GetInt(data, "remainExtendCnt"), extendCash = JsonUtils.GetInt(data, "extendCash");
    /// <summary>Drawn just now, so that it is worth a show.</summary>
    public readonly bool isNew = JsonUtils.GetBool(data, "new");
}
