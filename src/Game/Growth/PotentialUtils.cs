namespace Game;

/// <summary>What a card's potential is worth.</summary>
public static class PotentialUtils
{
    public static string GetPotentialGrade(TeamPlayer player, int selectNo)
    {
        LegacyLog.Log($"potential {selectNo} of {player.playerId}");
        return nameof(GameConstant.PotentialGrade.un);
    }
}
