namespace Game;

/// <summary>Leads through the ways to pay an instructor, up to the request.</summary>
public sealed class UpgradeByInstructorPopup : UIPopup
{
    public enum IDX_INSTRUCT_ITEM { CASH, TRY_UP_TICKET, SPC_UP_TICKET, HIGH_UP_TICKET, FRANCHISE_TICKET }

    int m_playerId;
    InstructorPrice m_pPrice = null!;
    KivNetAPI.SuccessCallback m_callback = null!;

    public static void create(int playerId, InstructorPrice price, KivNetAPI.SuccessCallback callback, bool isAccumulate)
    {
        var popup = Open<UpgradeByInstructorPopup>("upgradeByInstructorPopup", isAccumulate);
        (popup.m_playerId, popup.m_pPrice, popup.m_callback) = (playerId, price, callback);
        if (popup.HasItems) popup.ShowItems();
        else popup.ShowPaidConfirm();
    }

    bool HasItems => m_pPrice.ticketCnt > 0 || m_pPrice.tryTicketCnt > 0;

    void ShowItems() => PlayerUpgradeConfirmUseItem.create(m_pPrice, Popup.Instance.HideAll, ShowPaidConfirm, Upgrade, ShowOdds, true);

    void ShowPaidConfirm() => PlayerUpgradeConfirmPaid.create(m_pPrice.cash, Chance, () => Upgrade(IDX_INSTRUCT_ITEM.CASH), m_pPrice.ticketCnt > 0 ? ShowItems : Popup.Instance.HideAll, ShowOdds, true);

    TeamPlayer? Player => GameContext.Instance.GetRoster().GetPlayer(m_playerId);
    int Chance => GameConstant.upgradeProbs.ElementAtOrDefault(Player?.upgradeCnt ?? 0);

    void Upgrade(IDX_INSTRUCT_ITEM ticket)
    {
        Popup.Instance.HideAll();               // a refusal leads back to the profile
        KivNetAPI.UpgradePlayer(null, m_playerId, ticket != IDX_INSTRUCT_ITEM.CASH, (int)ticket, m_callback);
    }

    void ShowOdds() =>
        OddsPopup.create("Coach_Title", "Odds_Upgrade", "Odds_Step", GameConstant.upgradeProbs.Take(Player?.InstructorLimit ?? GameConstant.maxPayUpgradeCnt).Select((prob, step) => new DrawOdds(step + 1, prob)));

    /// <summary>The sale that runs now; none in ordinary times.</summary>
    internal static SaleEvent? Sale => RosterEvents.Current?.upgradeSale is { } sale && sale.IsSaleTime() ? sale : null;
}
