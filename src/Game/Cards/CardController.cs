namespace Game;

/// <summary>What the elements of cards share.</summary>
public static class CardController
{
    public static void ClearPlayerTextureCash() => LegacyLog.Log("photos of players: forgotten");
}
