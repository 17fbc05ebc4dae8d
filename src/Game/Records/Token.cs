namespace Game;

/// <summary>How many tokens of a code the club has.</summary>
public sealed class Token
{
    public int cnt;
    public string tokenCode = "";
    public List<ExpireToken> expireTokens = [];
    public ulong lastDepositDate;

    public Token() { }

    public Token(JsonNode? data)
    {
        (cnt, tokenCode, lastDepositDate) = (JsonUtils.GetInt(data, "cnt"), JsonUtils.GetString(data, "tokenCode"), JsonUtils.GetULong(data, "lastDepositDate"));
        expireTokens = JsonUtils.GetList(data, "expireTokens", t => new ExpireToken(t));
    }

    /// <summary>When the first of them expire; 0 if none do.</summary>
    public ulong GetTokenEndTime() => expireTokens.Count == 0 ? 0 : expireTokens[0].date;

    public override string ToString() =>
        $"  [Token] :  / cnt : [{cnt}] / tokenCode : [{tokenCode}] / lastDepositDate : [{lastDepositDate}]{string.Concat(expireTokens)}";
}
