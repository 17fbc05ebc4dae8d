namespace Game;

/// <summary>The titles of fielders, or those of pitchers.</summary>
public sealed class TitleHolderSlot : Component
{
    [Node] KivLabelChangerParser lbTitle = null!;
    [Node] KivRadio radio = null!;

    public KivRadio Radio => radio;

    internal void SetInfo(int title, List<TraitItem> items)
    {
        lbTitle.SetLabel(title);
        TeamInfoTraitItemSlot.Fill(radio, items);
    }
}
