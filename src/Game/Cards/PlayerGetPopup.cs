namespace Game;

/// <summary>Presents new cards, one after the other.</summary>
public static class PlayerGetPopup
{
    public delegate void Selector();
    public delegate void PlayerLockChanged(int playerId, bool isLock);

    public static void create(PlayerGetAppear appear, List<PlayerGet> playerGets, Selector? selector, PlayerGetUpdateMode updateMode,
        PlayerLockChanged? popupDelegate, bool isAccumulate, object? packagePlayer)
    {
        Stage.Log($"closed: PlayerGetPopup ({playerGets.Count} cards)");
        selector?.Invoke();
    }
}
