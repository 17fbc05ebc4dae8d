/*
 * Keeps the element names of cards by size and kind of player, and tells which of them a card
 * needs. GetComponents first looks among its earlier answers; failing that, it asks the size's
 * group for the kind, then for DEFAULT, and remembers what it found.
 */
namespace Game;

/// <summary>The elements of all cards, as the layout files list them.</summary>
public sealed class CardTotalGroup : Component
{
    public readonly Dictionary<CARD_SIZE_TYPE, CardSizeGroup> dict = Enum.GetValues<CARD_SIZE_TYPE>().ToDictionary(s => s, s => new CardSizeGroup { sizeType = s.ToString() });
    public readonly List<CardComponentStringData> listComponentStringData = [];

    /// <summary>Those of the kind, else the common ones of the size.</summary>
    public List<string> GetComponents(CARD_SIZE_TYPE cardSizeType, string playerType)
    {
        if (ContainsComponentStringData(cardSizeType, playerType) is { } known) return known.listComponent;
        var size = dict.GetValueOrDefault(cardSizeType);
        var found = (size?.GetCardPlayerTypeGroup(playerType) ?? size?.GetCardPlayerTypeGroup(CardPlayerTypeGroup.PLAYER_TYPE_DEFAULT))?.listComponent ?? [];
        // Stores the group's own list, not a copy, and an empty one if nothing was found. The
        // layouts must therefore be complete before the first question: a list that a group gets
        // later is not seen through this entry.
        listComponentStringData.Add(new() { cardSizeType = cardSizeType, playerType = playerType, listComponent = found });
        return found;
    }

    public CardComponentStringData? ContainsComponentStringData(CARD_SIZE_TYPE cardSizeType, string playerType)
    {
        foreach (var known in listComponentStringData) if (known.cardSizeType == cardSizeType && known.playerType == playerType) return known;
        return null;
    }
}
