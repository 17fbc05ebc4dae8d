namespace Game;

/// <summary>Reveals a new card.</summary>
public static class PlayerGetPopup_Appear
{
    public delegate void FinishedCall();

    public static void create(string resourceName, Player player, FinishedCall finishedCall, bool isAccumulate) => finishedCall();
}
