/*
 * Pairs a count of tokens with the one date they share, either left at zero or read from an
 * answer's "cnt" and "date".
 */
namespace Game;

/// <summary>Tokens that expire together.</summary>
public sealed class ExpireToken
{
    public int cnt;
    public ulong date;

    public ExpireToken() { }

    public ExpireToken(JsonNode? data) => (cnt, date) = (JsonUtils.GetInt(data, "cnt"), JsonUtils.GetULong(data, "date"));

    public override string ToString() => $"  [ExpireToken] :  / cnt : [{cnt}] / date : [{date}]";
}
