namespace Game;

/// <summary>The club's tokens.</summary>
public sealed class TokenInventory
{
    public const string TOKEN_SKILL_MILEAGE = "SKILL_MILEAGE", TOKEN_SKILL_MILEAGE_50_REWARD = "SKILL_MILEAGE_50_REWARD",
        TOKEN_SKILL_MILEAGE_100_REWARD = "SKILL_MILEAGE_100_REWARD";

    public List<Token> tokens = [];
    public int teamId;
    public string inventoryName = "";

    public TokenInventory() { }

    public TokenInventory(JsonNode? data)
    {
        LegacyLog.Log("[TokenInventory] Constructor Start");
        tokens = JsonUtils.GetList(data, "tokens", t => new Token(t));
        (teamId, inventoryName) = (JsonUtils.GetInt(data, "teamId"), JsonUtils.GetString(data, "inventoryName"));
        LegacyLog.Log($"[TokenInventory] teamId : {teamId}");
        LegacyLog.Log($"[TokenInventory] inventoryName : {inventoryName}");
        LegacyLog.Log("[TokenInventory] Constructor End");
    }

    public Token? GetToken(string tokenCode) => tokens.Find(t => t.tokenCode == tokenCode);
    public bool IsContainTokenCode(string tokenCode) => GetToken(tokenCode) is not null;
    public Token? GetTokenContainTokenCode(string text) => tokens.Find(t => t.tokenCode.Contains(text));

    public void RemoveToken(string tokenCode)
    {
        if (GetToken(tokenCode) is { } token) tokens.Remove(token);
    }

    /// <summary>Takes the mileage of skills from an answer that carries it.</summary>
    public void SetSkillMileageTokens(JsonNode? data)
    {
        if (JsonUtils.GetNode(data, "tokens") is not { } list) return;
        foreach (var code in new[] { TOKEN_SKILL_MILEAGE, TOKEN_SKILL_MILEAGE_50_REWARD, TOKEN_SKILL_MILEAGE_100_REWARD }) RemoveToken(code);
        tokens.AddRange(JsonUtils.GetList(list, t => new Token(t)));
    }

    public override string ToString() => $"  [TokenInventory] :  / teamId : [{teamId}] / inventoryName : [{inventoryName}]{string.Concat(tokens)}";
}
