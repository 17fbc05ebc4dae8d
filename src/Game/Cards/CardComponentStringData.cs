namespace Game;

/// <summary>An answer that the layout has given, kept for the next card of that size and kind.</summary>
public sealed class CardComponentStringData
{
    public CARD_SIZE_TYPE cardSizeType;
    public string playerType = "";
    public List<string> listComponent = [];
}
