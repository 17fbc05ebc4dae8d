namespace Game;

/// <summary>Shows a new card when it has been revealed.</summary>
public static class PlayerGetPopup_Result_New
{
    public static void create(Action okHandler, Action? lockHandler, Player player, TraitUtils.RecordActiveType recordActiveType, bool isAvailableLock, bool isAccumulate) => okHandler();
}
