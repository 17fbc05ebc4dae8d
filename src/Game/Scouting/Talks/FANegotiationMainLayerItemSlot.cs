namespace Game;

/// <summary>A ticket to take along to the next attempt.</summary>
public sealed class FANegotiationMainLayerItemSlot : Component
{
    [Node("textureItem")] Node _textureItem = null!;
    [Node] Label _lbName = null!, _lbDescr = null!;
    string itemName = "", imgPath = "";
    int count;

    public string ItemAttrCode { get; private set; } = "";
    KivToggleButton Toggle => Node.Get<KivToggleButton>()!;
    public bool IsSelected
    {
        get => Toggle.IsSelected;
        internal set => Toggle.SetState(value);
    }

    public void SetInfo(FaProbInfo ticket, int count, bool isEnabled, string whyNot)
    {
        (ItemAttrCode, itemName, imgPath, this.count) = (ticket.itemAttrCode, ticket.name, ticket.imgPath, count);
        RewardPicture.Show(_textureItem, imgPath);
        _lbName.Fill(ticket.name, count);
        _lbDescr.Text = ticket.descr;
        bool isTaken = IsSelected && count > 0;
        Toggle.WhyNot = whyNot;
        Toggle.SetDisabled(!isEnabled);
        if (isEnabled) Toggle.SetState(isTaken);        // it looks as it will be used
    }

    /// <summary>After an attempt that took it along.</summary>
    public void Spend()
    {
        if (!IsSelected) return;
        IsSelected = false;
        _lbName.Fill(itemName, --count);
    }

    void OnPressTicket()
    {
        if (count == 0 && IsSelected)
        {
            IsSelected = false;
            NotEnoughItemPopup.create(ItemAttrCode, itemName, imgPath, false);
        }
        else Node.GetAbove<FANegotiationMainLayer>()!.OnClickedItemSlot();
    }
}
