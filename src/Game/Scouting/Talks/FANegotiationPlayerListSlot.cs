namespace Game;

/// <summary>His row in the list.</summary>
public sealed class FANegotiationPlayerListSlot : UIReuseScrollViewCell
{
    [Node] PlayerCardSmall m_card = null!;
    [Node] KivLogoChanger _logoChanger = null!;
    [Node] Label _lbName = null!, _lbKind = null!;
    [Node] Node _goSelect = null!;
    FANegotiationPlayerListItem item = null!;

    public override int Index { get; set; }

    public override void UpdateData(IReuseCellData CellData)
    {
        if (CellData is not FANegotiationPlayerListItem entry) return;
        item = entry;
        Index = item.Index;
        m_card.SetInfo(new(item.Player));
        _logoChanger.SetInfo(item.Player.teamCode);
        (_lbName.Text, _lbKind.Text) = (item.Player.name, CardTexts.Kind(item.Player));
        _goSelect.Active = item.Popup.IsSelected(item);
    }

    void OnClickSlot() => item.Popup.Select(item);
}
