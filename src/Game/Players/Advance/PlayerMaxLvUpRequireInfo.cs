namespace Game;

/// <summary>The tokens that a higher level limit takes, by the card's kind and cost.</summary>
public sealed class PlayerMaxLvUpRequireInfo
{
    readonly Dictionary<(PlayerType, int, string), int> counts = [];

    public PlayerMaxLvUpRequireInfo() { }

    public PlayerMaxLvUpRequireInfo(JsonNode? data)
    {
        foreach (var row in JsonUtils.GetArray(data, "requireItems") ?? [])
            foreach (var item in JsonUtils.GetArray(row, "itemAttrCnts") ?? [])
                counts.TryAdd((KivUtils.GetPlayerType(JsonUtils.GetString(row, "playerType")), JsonUtils.GetInt(row, "cost"), JsonUtils.GetString(item, "itemAttrCode")), JsonUtils.GetInt(item, "cnt"));
    }

    public int GetRequireAmount_BallToken(PlayerType playerType, int playerCost) => Amount(playerType, playerCost, "ADV_BALL_TOKEN");
    public int GetRequireAmount_BatToken(PlayerType playerType, int playerCost) => Amount(playerType, playerCost, "ADV_BAT_TOKEN");
    public int GetRequireAmount_GloveToken(PlayerType playerType, int playerCost) => Amount(playerType, playerCost, "ADV_GLOVE_TOKEN");
    public int GetRequireAmount_TorphyToken(PlayerType playerType, int playerCost) => Amount(playerType, playerCost, "ADV_TROPHY_TOKEN");

    int Amount(PlayerType playerType, int playerCost, string code) => counts.GetValueOrDefault((playerType, playerCost, code));
}
