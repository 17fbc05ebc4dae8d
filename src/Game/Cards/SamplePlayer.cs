namespace Game;

/// <summary>The few facts of a player that the sample screens show.</summary>
public sealed class SamplePlayer(JsonNode data)
{
    public readonly string name = Text(data, "name"), first = Text(data, "first"), playerType = Text(data, "playerType"), position = Text(data, "position");
    public readonly string year = Text(data, "year"), teamCode = Text(data, "teamCode"), imgPath = Text(data, "imgPath"), avg = Text(data, "avg");
    public readonly int overall = Number(data, "overall"), upgradeCnt = Number(data, "upgradeCnt"), lv = Number(data, "lv"), exp = Number(data, "exp");
    public readonly int feeling = Number(data, "feeling"), tiredness = Number(data, "tiredness");
    public readonly bool isNew = Number(data, "isNew") > 0, isCore = Number(data, "isCore") > 0, isLock = Number(data, "isLock") > 0;
    public readonly int[] stats = [.. (data["stats"] as JsonArray ?? []).Select(s => (int)s!)];

    public string Kind => $"{year} {playerType.Replace('_', ' ')}".Trim();
    public string FullName => $"{first} {name}".Trim();
    /// <summary>0 to 6: the look of the number plate.</summary>
    public int Tier => overall < 50 ? 0 : Math.Min(6, overall / 10 - 4);
    public string Area => position switch { "C" => "C", "LF" or "CF" or "RF" => "OF", "DH" => "DH", "SP" or "RP" => "SP", "CP" => "CP", _ => "IF" };
    public bool IsPitcher => position is "SP" or "RP" or "CP";

    static string Text(JsonNode data, string key) => (string?)data[key] ?? "";
    static int Number(JsonNode data, string key) => (int?)data[key] ?? 0;
}
