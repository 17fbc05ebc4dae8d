namespace Game;

/// <summary>Works out what the decks of a roster add.</summary>
public sealed class DeckManager : SingletonBehaviour<DeckManager>
{
    public void Init() => LegacyLog.Log("the deck rules begin anew");
    public void applyDeckStat(TeamRoster pRoster) => LegacyLog.Log("deck of " + pRoster.teamName);
    public void SetDeckInfo(Deck deck) => LegacyLog.Log("deck " + deck);
}
