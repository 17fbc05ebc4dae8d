namespace Game;

/// <summary>Tonight's games with the clubs that the player has picked, and what right picks are worth.</summary>
public class DailyPickWTeamSelectInfo(JsonNode? data)
{
    public readonly DailyPickWPointInfo pointInfo = new(JsonUtils.GetNode(data, "pointInfo"));
    public readonly List<DailyPickSchedule> schedules = JsonUtils.GetList(data, "schedules", s => new DailyPickSchedule(s));
    /// <summary>The evening is over, and its result waits to be seen.</summary>
    public readonly bool existResult = JsonUtils.GetBool(data, "existResult");
    /// <summary>When the results come, or the next day's games.</summary>
    public readonly ulong refreshDate = JsonUtils.GetULong(data, "refreshDate");
    public readonly string scheduleStatus = JsonUtils.GetString(data, "scheduleStatus");
    public readonly DailyPickLobbyDateInfo date = new(JsonUtils.GetNode(data, "date"));
    public readonly DailyPickEventInfo events = new(data);
    readonly int defaultLp = JsonUtils.GetInt(data, "defaultLp");
    readonly List<int> lpMultiflyTable = JsonUtils.GetList(data, "lpMultiflyTable", m => int.TryParse(m?.ToString(), out int times) ? times : 0);

    /// <summary>What a wrong evening is worth.</summary>
    public readonly int failureLp = JsonUtils.GetInt(data, "failureLp");

    public int DefaultLp => defaultLp;
    public bool IsContainsBettingTeam => schedules.Exists(s => s.IsBetted);
    /// <summary>No picked game ended otherwise.</summary>
    public bool IsPredictSuccess => schedules.TrueForAll(s => !s.IsBettedResultAfter || s.IsPredictSuccess);

    /// <summary>How the evening stands after a pick. An answer that doesn't tell has taken what was sent: clubs by the numbers of their games.</summary>
    public DailyPickWTeamSelectInfo After(JsonNode? answer, Dictionary<int, string> sent)
    {
        if (JsonUtils.GetNode(answer, "info") is { } picked) return new(picked);
        foreach (var game in schedules)
            foreach (var team in new[] { game.away, game.home }) team.bet = sent.GetValueOrDefault(game.no) == team.teamCode;
        return this;
    }

    /// <summary>How many defaults so many right picks are worth.</summary>
    public int MultiplierOf(int picks) => lpMultiflyTable.Count == 0 ? 0 : lpMultiflyTable[Math.Min(picks, lpMultiflyTable.Count - 1)];

    /// <summary>With what a day's event adds.</summary>
    public int WithEvent(int points) => events.ClubRatio == 0 ? points : (int)(points * events.ClubRatio / 100);

    /// <summary>The points for so many picks, if all are right.</summary>
    public int PointsOf(int picks) => WithEvent(picks == 1 ? pointInfo.PredictDp : DefaultLp * MultiplierOf(picks));
}

/// <summary>The player pick's games: the same, without picked clubs.</summary>
public sealed class DailyPickPTeamSelectInfo(JsonNode? data) : DailyPickWTeamSelectInfo(data);

/// <summary>Right evenings in a row: now, and after a right or a wrong one.</summary>
public sealed class DailyPickWPointInfo(JsonNode? data)
{
    const int Least = 100, PerStreak = 20;

    public readonly int point = JsonUtils.GetInt(data, "point"), successPoint = JsonUtils.GetInt(data, "successPoint"), failurePoint = JsonUtils.GetInt(data, "failurePoint"), newPoint = JsonUtils.GetInt(data, "newPoint");

    /// <summary>What the right winner of one game is worth.</summary>
    public int PredictDp => point * PerStreak + Least;
}
