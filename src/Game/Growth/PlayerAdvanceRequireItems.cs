namespace Game;

/// <summary>The tokens that advancing a card of one kind takes.</summary>
public class PlayerAdvanceRequireItems
{
    public PlayerAdvanceRequireItemData Require_Trophy_Token = new();

    public int GetRequireAmount_BallToken(int playerCostOrLevel) => Amount(playerCostOrLevel);
    public int GetRequireAmount_BatToken(int playerCostOrLevel) => Amount(playerCostOrLevel);
    public int GetRequireAmount_GloveToken(int playerCostOrLevel) => Amount(playerCostOrLevel);
    public int GetRequireAmount_TorphyToken(int playerCostOrLevel) => Amount(playerCostOrLevel);
    public int GetRequireAmount_UltimateToken(int playerCostOrLevel) => Amount(playerCostOrLevel);

    static int Amount(int playerCostOrLevel)
    {
        LegacyLog.Log($"tokens for {playerCostOrLevel}");
        return 0;
    }
}
