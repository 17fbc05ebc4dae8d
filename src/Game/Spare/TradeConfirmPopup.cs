namespace Game;

/// <summary>Asks before a trade, one question after the other: for the item that keeps a monster, the one that keeps a franchise player, and for cash.</summary>
public sealed class TradeConfirmPopup : UIPopup
{
    public delegate void Callback(bool usePreserveItem, bool useFranchisePreserveItem);

    const string Monster = "tradeUsePreserveItemConfirm", NoItem = "tradeNotExistPerserveItemConfirm", Franchise = "FranchisePreserveTicketConfirmPopup";

    [Node(Optional = true)] Label? m_lbCount;
    TradeOption m_pOption = new();
    bool isFranchiseAvailable;
    int franchiseItemCount;
    Callback? m_callback;

    public static void create(bool hasMonster, bool isFranchiseAvailable, TradeOption option, int preserveItemCount, int franchiseItemCount, bool usePreserveItem, Callback callback, bool isAccumulate)
    {
        if (hasMonster && preserveItemCount > 0) Ask(Monster, preserveItemCount);
        else if (hasMonster && usePreserveItem) Ask(NoItem, 0);
        else if (isFranchiseAvailable) Ask(Franchise, franchiseItemCount);
        else AskForCash(option, callback);

        void Ask(string name, int count)
        {
            var popup = Open<TradeConfirmPopup>(name, isAccumulate);
            (popup.m_pOption, popup.isFranchiseAvailable, popup.franchiseItemCount, popup.m_callback) = (option, isFranchiseAvailable, franchiseItemCount, callback);
            popup.ShowCount(count);
        }
    }

    static void AskForCash(TradeOption option, Callback? callback) => TradeUseCashConfirmPopup.create(option, _ => Answer(callback, false, false));

    static void Answer(Callback? callback, bool usePreserveItem, bool useFranchisePreserveItem)
    {
        Popup.Instance.HideAll();
        callback?.Invoke(usePreserveItem, useFranchisePreserveItem);
    }

    public void ShowSample(JsonNode data) => ShowCount(JsonUtils.GetInt(data, "count"));

    void ShowCount(int count)
    {
        if (m_lbCount != null) m_lbCount.Fill(count);
    }

    void OnClickUseItem() => Answer(m_callback, true, false);
    void OnClickUseFranchiseItem() => Answer(m_callback, false, true);

    // Without the item for the monster, the other questions follow.
    void OnClickWithoutItem()
    {
        if (isFranchiseAvailable && franchiseItemCount > 0) create(false, true, m_pOption, 0, franchiseItemCount, false, m_callback!, false);
        else if (m_pOption.useCash) AskForCash(m_pOption, m_callback);
        else Answer(m_callback, false, false);
    }

    public override void onBackBtnClick()
    {
        if (Node.Name == Monster) OnClickWithoutItem(); else base.onBackBtnClick();
    }
}
