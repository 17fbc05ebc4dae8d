namespace Game;

// Prices that know the older kinds of cards alone; later ones cost nothing. What training costs is CostOf.
public sealed partial class InstructInfo
{
    public int getPrice(Player player) => IsOlder(player) ? CostOf(player).Ap : 0;
    public int getTime(Player player) => IsOlder(player) ? CostOf(player).Seconds : 0;

    static bool IsOlder(Player player) =>
        player.playerType is PlayerType.NORMAL or PlayerType.SPECIAL or PlayerType.PREVIEW or PlayerType.MONSTER or PlayerType.FRANCHISE or PlayerType.ACE or PlayerType.ULTIMATE;
}
