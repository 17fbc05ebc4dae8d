namespace Game;

/// <summary>How far the packs of a category stand apart.</summary>
[Authored]
public sealed class CardPackSlotsPadding
{
    public ScoutCardPackUtils.CATEGORY_TYPE category;
    public int paddingValue;
}
