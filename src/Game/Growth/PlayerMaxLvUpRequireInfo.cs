namespace Game;

/// <summary>The tokens that a higher level limit takes.</summary>
public sealed class PlayerMaxLvUpRequireInfo
{
    public int GetRequireAmount_BallToken(PlayerType playerType, int playerCost) => Amount(playerType, playerCost);
    public int GetRequireAmount_BatToken(PlayerType playerType, int playerCost) => Amount(playerType, playerCost);
    public int GetRequireAmount_GloveToken(PlayerType playerType, int playerCost) => Amount(playerType, playerCost);
    public int GetRequireAmount_TorphyToken(PlayerType playerType, int playerCost) => Amount(playerType, playerCost);

    static int Amount(PlayerType playerType, int playerCost)
    {
        LegacyLog.Log($"tokens for {playerType} {playerCost}");
        return 0;
    }
}
