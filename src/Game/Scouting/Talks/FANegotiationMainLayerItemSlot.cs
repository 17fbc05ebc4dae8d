namespace Game;

/// <summary>A ticket to take along to the next attempt.</summary>
public sealed class FANegotiationMainLayerItemSlot : Component
{
    [Node("textureItem")] Node _textureItem = null!;
    [Node] Label _lbName = null!, _lbDescr = null!;
    int count;

    public string ItemAttrCode { get; private set; } = "";
    KivToggleButton Toggle => Node.Get<KivToggleButton>()!;
    public bool IsSelected => Toggle.IsSelected;

    public void SetInfo(FaProbInfo ticket, int count, bool isEnabled)
    {
        (ItemAttrCode, this.count) = (ticket.itemAttrCode, count);
        RewardPicture.Show(_textureItem, ticket.imgPath);
        _lbName.Fill(ticket.name, count);
        _lbDescr.Text = ticket.descr;
        Toggle.SetDisabled(!isEnabled);
    }

    public void Deselect() => Toggle.SetState(false);

    void OnPressTicket()
    {
        SoundPlayer.Instance.Play("EF_009");
        if (count == 0 && IsSelected)
        {
            Deselect();
            CommonOKPopup.create(DataParser.Instance.getStringById("Talks_NoTicket"), null, false);
        }
        Node.GetAbove<FANegotiationMainLayer>()!.ShowOdds();
    }
}
