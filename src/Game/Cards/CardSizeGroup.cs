namespace Game;

/// <summary>The elements of all cards of one size.</summary>
public sealed class CardSizeGroup
{
    public string sizeType = "";
    public List<CardPlayerTypeGroup> listPlayerType = [];
    public int selectedIndexPlayerType;
    public string addPlayerType = CardPlayerTypeGroup.PLAYER_TYPE_DEFAULT;
    public Vector2 scrollPos;

    public CardPlayerTypeGroup? GetCardPlayerTypeGroup(string playerType) => listPlayerType.Find(g => g.playerType == playerType.ToUpperInvariant());
    public bool Contains(string playerType) => GetCardPlayerTypeGroup(playerType) is not null;

    /// <summary>As the layout file has it.</summary>
    public override string ToString() => string.Concat(listPlayerType.Select(g => $"@_{sizeType}_{g.playerType}\n{g}"));
}
