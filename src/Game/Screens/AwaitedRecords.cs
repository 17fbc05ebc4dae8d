// The members of answers by which the ways between screens decide. Whoever writes a record in a file of its own deletes it here.
namespace Game;

public sealed class DailyPickLobbyDateInfo(JsonNode? data)
{
    public readonly JsonNode? data = data;
}

public sealed class DailyPickWTeamSelectInfo(JsonNode? data)
{
    public readonly List<JsonNode?> schedules = JsonUtils.GetList(data, "schedules", s => s);
    public readonly string scheduleStatus = JsonUtils.GetString(data, "scheduleStatus");
    public readonly DailyPickLobbyDateInfo date = new(JsonUtils.GetNode(data, "date"));
}

public sealed class DailyPickPTeamSelectInfo(JsonNode? data)
{
    public readonly List<JsonNode?> schedules = JsonUtils.GetList(data, "schedules", s => s);
    public readonly DailyPickLobbyDateInfo date = new(JsonUtils.GetNode(data, "date"));
}

public sealed class DailyPickPResult(JsonNode? data)
{
    public readonly JsonNode? data = data;
}

public sealed class TotalrankMainInfo(JsonNode? data)
{
    public readonly List<JsonNode?> teams = JsonUtils.GetList(data, "teams", t => t);
}

public sealed class DailyPickPredictStatusInfo(JsonNode? data)
{
    public readonly string status = JsonUtils.GetString(data, "status");
    public readonly ulong time = JsonUtils.GetULong(data, "time");
}
