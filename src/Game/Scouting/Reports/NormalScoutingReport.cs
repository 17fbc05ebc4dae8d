namespace Game;

/// <summary>The report that comes by itself every few hours, and the tickets for another one.</summary>
public sealed class NormalScoutingReport(JsonNode? data) : CommonScoutingReport(data)
{
    public readonly ulong nextRefreshTime = JsonUtils.GetULong(data, "nextRefreshTime");
    /// <summary>By ticket number: normal, special, 70 and better, 75 and better.</summary>
    public readonly int[] tickets =
    [
        0, JsonUtils.GetInt(data, "refreshTicketCnt"), JsonUtils.GetInt(data, "specialRefreshTicketCnt"), JsonUtils.GetInt(data, "special678RefreshTicketCnt"), JsonUtils.GetInt(data, "special78RefreshTicketCnt"),
    ];

    public bool isExistReport() => Array.Exists(tickets, t => t > 0);
}
