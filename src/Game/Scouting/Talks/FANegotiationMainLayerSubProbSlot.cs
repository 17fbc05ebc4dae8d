namespace Game;

/// <summary>One of the four ways an attempt can end.</summary>
public sealed class FANegotiationMainLayerSubProbSlot : Component
{
    /// <summary>Which of the odds it shows, and the ticket that changes it.</summary>
    public string _SUB_SLOT_KEY = "", _itemAttrCode = "";
    [Node] KivExtNumberLabel _extNumberLabelProb = null!;
    [Node] KivSwitch _switchPercent = null!;
    int shown = -1;

    /// <summary>Tells whether its number moves. What can't happen has none, whatever a ticket says.</summary>
    public bool SetInfo(FaNegotiation talks, string[] tickets)
    {
        int usual = talks.faProbInfo.GetProb(_SUB_SLOT_KEY), total = usual == 0 ? 0 : talks.GetTotalProb(_SUB_SLOT_KEY, tickets);
        bool isMoving = shown >= 0 && total != shown;
        _switchPercent.SetCase(usual == 0 ? "none" : "have");
        Node.Get<ClipPlayer>()!.Play(total == usual ? "ef_arrowNotiInit" : "ef_arrowNoti");
        if (isMoving) _extNumberLabelProb.SetNewNumber(total); else _extNumberLabelProb.value = total;
        shown = total;
        return isMoving;
    }
}
