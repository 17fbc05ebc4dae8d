namespace Game;

/// <summary>What a card is shown for; each element follows it in its own way and treats other texts as none of these.</summary>
static class CardMode
{
    public const string All = "ALL", AllWithUpgrade = "ALL_FUE", Native = "NATIVE", NativeOverall = "NATIVE_OVERALL", Deck = "DECK", Live = "LIVE", Core = "CORE",
        None = "NONE", BeforeArena = "BEFORE_ARENA", AfterArena = "AFTER_ARENA", Standard = "STANDARD";
}
