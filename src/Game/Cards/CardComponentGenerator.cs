namespace Game;

/// <summary>Makes the parts of cards.</summary>
public static class CardComponentGenerator
{
    public static void LoadObjectPool() => LegacyLog.Log("parts of cards: prepare");
}
