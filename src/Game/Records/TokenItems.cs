namespace Game;

/// <summary>The five kinds of tokens that advance cards.</summary>
public sealed class TokenItems
{
    public TokenItemData BatToken = new(), BallToken = new(), GloveToken = new(), TrophyToken = new(), UltimateToken = new();

    public TokenItems(JsonNode? data)
    {
        if (!JsonUtils.IsArray(data, "teamItems")) LegacyLog.LogWarning("Can not find teamItems at TokenItems");
        foreach (var item in JsonUtils.GetArray(data, "teamItems") ?? [])
        {
            var code = JsonUtils.GetString(item, "itemAttrCode");
            switch (code)
            {
                case "ADV_BAT_TOKEN": BatToken = new(item); break;
                case "ADV_BALL_TOKEN": BallToken = new(item); break;
                case "ADV_GLOVE_TOKEN": GloveToken = new(item); break;
                case "ADV_TROPHY_TOKEN": TrophyToken = new(item); break;
                case "ADV_ULTIMATE_TOKEN": UltimateToken = new(item); break;
                default: LegacyLog.LogWarning("Can not figure out token itemattrCode : " + code); break;
            }
        }
    }
}
