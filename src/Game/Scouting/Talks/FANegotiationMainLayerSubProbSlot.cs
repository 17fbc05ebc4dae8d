namespace Game;

/// <summary>One of the four ways an attempt can end.</summary>
public sealed class FANegotiationMainLayerSubProbSlot : Component
{
    /// <summary>Which of the odds it shows, and the ticket whose help it marks: "item1" is the safe one, "item2" the bold one.</summary>
    public string _SUB_SLOT_KEY = "", _itemAttrCode = "";
    [Node] KivExtNumberLabel _extNumberLabelProb = null!;
    [Node] KivSwitch _switchPercent = null!;
    int shown;
    bool isMarked;

    protected override void OnCreate() => _extNumberLabelProb.Finished.Add(OnFinishedNumber);

    /// <summary>Tells whether its number moves. What can't happen has none, whatever a ticket says.</summary>
    public bool SetInfo(FaNegotiation talks, string[] tickets)
    {
        int usual = talks.faProbInfo.GetProb(_SUB_SLOT_KEY), total = usual == 0 ? 0 : talks.GetTotalProb(_SUB_SLOT_KEY, tickets);
        bool isMoving = total != shown;
        _switchPercent.SetCase(usual == 0 ? "none" : "have");
        Mark(total != usual && tickets.Contains(_itemAttrCode switch { "item1" => FaNegotiation.ITEM_S_DECLINE_TICKET, "item2" => FaNegotiation.ITEM_S_FA_TICKET, _ => "" }));
        if (isMoving) _extNumberLabelProb.SetNewNumber(total);
        shown = total;
        return isMoving;
    }

    void Mark(bool isHelped)
    {
        if (isHelped == isMarked) return;
        isMarked = isHelped;
        Node.Get<ClipPlayer>()!.Play(isHelped ? "ef_arrowNoti" : "ef_arrowNotiInit");
    }

    // What the ticket is for stands out.
    void OnFinishedNumber()
    {
        if (isMarked && (_itemAttrCode, _SUB_SLOT_KEY) is ("item1", "decline") or ("item2", "greatSuccess")) Node.Get<ClipPlayer>()!.Play("ef_rateScale");
    }
}
