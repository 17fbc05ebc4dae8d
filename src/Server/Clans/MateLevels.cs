namespace Server;

/// <summary>How strong computer clubs have become at the side of a player, or against him: the average overall of a card, by club.</summary>
public sealed class MateLevels
{
    public Dictionary<int, int> Cards = [];
}
