namespace Game;

/// <summary>A poster on the wheel: the offer, whether it is free or on sale, or when it will be free.</summary>
public sealed class ScoutSlotTotal : Component
{
    [Node] KivSpriteChanger _spriteChangerBG = null!;
    [Node] KivSwitch _switchAll = null!, _switchFree = null!;
    [Node] KivRemainTimer _remainTimer = null!;
    [Node] Node _goSaleEvent = null!;
    [Node] Label _labelsSale = null!, _lbFree = null!, _lbWait = null!;
    ScoutSlotInfo _slotInfo = null!;
    ScoutMainMenuLayer menu = null!;

    public void SetInfo(ScoutSlotInfo offer, ScoutMainMenuLayer menu)
    {
        (_slotInfo, this.menu) = (offer, menu);
        _spriteChangerBG.SetSprite(offer.type);
        _switchAll.SetCase(offer.isSystem ? offer.type + "NP" : offer.type);
        _lbFree.Id = offer.type == ScoutSlotInfo.Draft ? "Scout_FreeDeal" : "Scout_Free";
        _lbWait.Id = offer.isDealt ? "Draft_Ends" : "Scout_Wait";
        _goSaleEvent.Active = offer.isSale;
        _labelsSale.Fill(offer.ratio);
        // Only a time ahead is waited for: a past one would ask the server again and again.
        bool waits = !offer.isFree && (long)offer.date > GameData.Instance.ServerTime;
        _switchFree.SetCase(waits ? "false" : offer.isFree || offer.type == ScoutSlotInfo.Draft ? "true" : null);
        if (waits) _remainTimer.SetInfo(offer.date, menu.Fetch);
    }

    void OnClickSlot() => menu.OnClickOffer(_slotInfo);
}
