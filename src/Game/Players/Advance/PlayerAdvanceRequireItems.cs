namespace Game;

/// <summary>The tokens that advancing a card of one kind takes.</summary>
public class PlayerAdvanceRequireItems
{
    public readonly string srcPlayerType = "";
    public PlayerAdvanceRequireItemData Require_Ball_Token = new(), Require_Bat_Token = new(), Require_Glove_Token = new(), Require_Trophy_Token = new(), Require_Ultimate_Token = new();

    public PlayerAdvanceRequireItems() { }

    public PlayerAdvanceRequireItems(JsonNode? data)
    {
        srcPlayerType = JsonUtils.GetString(data, "srcPlayerType");
        foreach (var rule in JsonUtils.GetList(data, "items", i => new PlayerAdvanceRequireItemData(i)))
            switch (rule.itemAttrCode)
            {
                case "ADV_BAT_TOKEN": Require_Bat_Token = rule; break;
                case "ADV_BALL_TOKEN": Require_Ball_Token = rule; break;
                case "ADV_GLOVE_TOKEN": Require_Glove_Token = rule; break;
                case "ADV_TROPHY_TOKEN": Require_Trophy_Token = rule; break;
                case "ADV_ULTIMATE_TOKEN": Require_Ultimate_Token = rule; break;
                default: LegacyLog.LogWarning("an unknown token: " + rule.itemAttrCode); break;
            }
    }

    public int GetRequireAmount_BallToken(int playerCostOrLevel) => Require_Ball_Token.AmountFor(playerCostOrLevel);
    public int GetRequireAmount_BatToken(int playerCostOrLevel) => Require_Bat_Token.AmountFor(playerCostOrLevel);
    public int GetRequireAmount_GloveToken(int playerCostOrLevel) => Require_Glove_Token.AmountFor(playerCostOrLevel);
    public int GetRequireAmount_TorphyToken(int playerCostOrLevel) => Require_Trophy_Token.AmountFor(playerCostOrLevel);
    public int GetRequireAmount_UltimateToken(int playerCostOrLevel) => Require_Ultimate_Token.AmountFor(playerCostOrLevel);
}
