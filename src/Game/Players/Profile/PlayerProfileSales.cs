namespace Game;

/// <summary>Marks the pages on which something is cheaper for the card today.</summary>
public sealed class PlayerProfileSales : Component
{
    [Node] Node m_goSaleInfo = null!, m_goSaleTraining = null!, m_goSaleUpgrade = null!;
    TeamPlayer? card;

    public void SetInfo(TeamPlayer card)
    {
        this.card = card;
        Show(card);
        if (RosterEvents.Current is not { IsOfToday: true }) KivNetAPI.GetRosterEvents(this, UILobby.KeepRosterEvents);
    }

    // A sale may become known, or end, while the player looks on.
    protected override void OnUpdate()
    {
        if (card is not null) Show(card);
    }

    void Show(TeamPlayer card)
    {
        var sales = RosterEvents.Current;
        bool Runs(SaleEvent? sale) => sale is not null && sale.IsSaleTime() && sale.IsAvailablePlayerType(card.playerType);
        bool Has(int skill) => card.skills.ElementAtOrDefault(skill) is { isEmpty: false };
        m_goSaleInfo.Active = Has(0) && Runs(sales?.skillChangeSale) || Has(1) && Runs(sales?.skillChangeAtSale);
        // Live players have no instructor, so nothing is cheaper for them.
        m_goSaleTraining.Active = m_goSaleUpgrade.Active = Runs(sales?.upgradeSale) && card.IsUpgradeEnabled() && card.playerType != PlayerType.PREVIEW;
    }
}
