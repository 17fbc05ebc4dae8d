namespace Game;

/// <summary>One of the four ways an attempt can end.</summary>
public sealed class FANegotiationMainLayerSubProbSlot : Component
{
    /// <summary>Which of the odds it shows, and the ticket that changes it.</summary>
    public string _SUB_SLOT_KEY = "", _itemAttrCode = "";
    [Node] KivExtNumberLabel _extNumberLabelProb = null!;
    [Node] KivSwitch _switchPercent = null!;
    int shown = -1;

    public void SetInfo(FaNegotiation talks, string[] tickets)
    {
        int total = talks.GetTotalProb(_SUB_SLOT_KEY, tickets);
        bool isChanged = total != talks.faProbInfo.GetProb(_SUB_SLOT_KEY);
        _switchPercent.SetCase(total > 0 || isChanged ? "have" : "none");
        Node.Get<ClipPlayer>()!.Play(isChanged ? "ef_arrowNoti" : "ef_arrowNotiInit");
        if (total == shown) return;
        if (shown < 0) _extNumberLabelProb.value = total; else _extNumberLabelProb.SetNewNumber(total);
        shown = total;
    }
}
