namespace Game;

/// <summary>What the player has agreed to about advertisements. Those of this machine know nothing of him, so nobody asks.</summary>
public static class AdConsent
{
    public static int State => 0;

    public static void Initialize(string adUnitId, int value) { }
}
