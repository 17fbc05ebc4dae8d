/*
 * Keeps one season's real batting and pitching figures, read once from an answer and fixed
 * afterwards. Both groups are filled for any player, whether he bats or pitches, and Innings turns
 * the stored outs into the usual notation.
 */
namespace Game;

/// <summary>A player's season in real life.</summary>
public sealed class PlayerRealRecord
{
    public readonly int playerId, batG;
    public readonly float batAvg;
    public readonly int batAb, batHit, batHr, batRbi, batSb, pitG;
    public readonly float pitEra;
    /// <summary>
    /// Since pitIp counts outs, sums over seasons must add it and not the shown innings: 20 and 1
    /// make 21, shown as "7".
    /// </summary>
    public readonly int pitIp, pitW, pitL, pitH, pitS, pitK, pitBb;
    public readonly float pitWhip;

    /// <summary>As they are shown: pitIp counts outs, and 20 of them are 6.2 innings.</summary>
    public string Innings => pitIp % 3 == 0 ? $"{pitIp / 3}" : $"{pitIp / 3}.{pitIp % 3}";

    /// <summary>
    /// Leaves the numbers at 0, so Innings reads "0".
    /// </summary>
    public PlayerRealRecord() { }

    public PlayerRealRecord(JsonNode? data)
    {
        int Int(string key) => JsonUtils.GetInt(data, key);
        float Float(string key) => JsonUtils.GetFloat(data, key);
        (playerId, batG, batAvg, batAb, batHit) = (Int("playerId"), Int("batG"), Float("batAvg"), Int("batAb"), Int("batHit"));
        (batHr, batRbi, batSb) = (Int("batHr"), Int("batRbi"), Int("batSb"));
        (pitG, pitEra, pitIp, pitW, pitL) = (Int("pitG"), Float("pitEra"), Int("pitIp"), Int("pitW"), Int("pitL"));
        (pitH, pitS, pitK, pitBb, pitWhip) = (Int("pitH"), Int("pitS"), Int("pitK"), Int("pitBb"), Float("pitWhip"));
    }
}
