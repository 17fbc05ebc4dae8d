namespace Game;

/// <summary>A clan as lists show it.</summary>
public sealed class Clan(JsonNode? data)
{
    public readonly int clanId = JsonUtils.GetInt(data, "clanId"), teamCnt = JsonUtils.GetInt(data, "teamCnt"), maxTeamCnt = JsonUtils.GetInt(data, "maxTeamCnt"), stadiumId = JsonUtils.GetInt(data, "stadiumId");
    public readonly string clanName = JsonUtils.GetString(data, "clanName"), stadiumImgPath = JsonUtils.GetString(data, "stadiumImgPath"), stadiumName = JsonUtils.GetString(data, "stadiumName"),
        stadiumBadgeCode = JsonUtils.GetString(data, "stadiumBadgeCode");
    public readonly bool isRecruitable = JsonUtils.GetBool(data, "recruitable"), isImmediatelyJoinable = JsonUtils.GetBool(data, "immediatelyJoinable"), apply = JsonUtils.GetBool(data, "apply");
    public readonly string greeting = JsonUtils.GetText(data, "greeting");
    public bool IsFull => teamCnt >= maxTeamCnt && maxTeamCnt > 0;
    public int rank = JsonUtils.GetInt(data, "rank"), point = JsonUtils.GetInt(data, "point");

    /// <summary>The greeting that every clan begins with greets each reader in his own language.</summary>
    public string GetGreeting() => DataParser.Instance.GetStringData(nameof(LOCALIZINGID.CL_ClanCreateLayer_new_003)) is { } first && new[] { first.KO, first.TW, first.JA, first.ES, first.EN }.Contains(greeting)
        ? Texts.Of(LOCALIZINGID.CL_Common_ClanLayer_022) : greeting;

    /// <summary>"03" for "stadium/stadium_3.png"; none for a path of another form.</summary>
    public static string? GetClanStadiumImgName(string path) => path.Split('_') is [_, var number, ..] ? "0" + number.Replace(".png", "") : null;
}
