namespace Game;

/// <summary>The tokens that a higher level limit takes, by the card's kind and cost.</summary>
public sealed class PlayerMaxLvUpRequireInfo
{
    readonly Dictionary<(PlayerType, int), Dictionary<string, int>> prices = [];

    public PlayerMaxLvUpRequireInfo() { }

    public PlayerMaxLvUpRequireInfo(JsonNode? data)
    {
        foreach (var row in JsonUtils.GetArray(data, "requireItems") ?? [])
        {
            var kind = JsonUtils.GetString(row, "playerType");
            if (kind is not (Player.PLAYER_TYPE_STR_NORMAL or Player.PLAYER_TYPE_STR_SPECIAL or Player.PLAYER_TYPE_STR_MONSTER or Player.PLAYER_TYPE_STR_ULTIMATE))
            {
                LegacyLog.LogWarning("tokens for an unknown kind: " + kind);
                continue;
            }
            var price = new Dictionary<string, int>();
            foreach (var item in JsonUtils.GetArray(row, "itemAttrCnts") ?? []) price[JsonUtils.GetString(item, "itemAttrCode")] = JsonUtils.GetInt(item, "cnt");
            prices.TryAdd((KivUtils.GetPlayerType(kind), JsonUtils.GetInt(row, "cost")), price);
        }
    }

    public int GetRequireAmount_BallToken(PlayerType playerType, int playerCost) => Amount(playerType, playerCost, "ADV_BALL_TOKEN");
    public int GetRequireAmount_BatToken(PlayerType playerType, int playerCost) => Amount(playerType, playerCost, "ADV_BAT_TOKEN");
    public int GetRequireAmount_GloveToken(PlayerType playerType, int playerCost) => Amount(playerType, playerCost, "ADV_GLOVE_TOKEN");
    public int GetRequireAmount_TorphyToken(PlayerType playerType, int playerCost) => Amount(playerType, playerCost, "ADV_TROPHY_TOKEN");

    int Amount(PlayerType playerType, int playerCost, string code) => prices.GetValueOrDefault((playerType, playerCost))?.GetValueOrDefault(code) ?? 0;
}
