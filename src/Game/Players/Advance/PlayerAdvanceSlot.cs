namespace Game;

/// <summary>A card that could become greater.</summary>
public sealed class PlayerAdvanceSlot : UIReuseScrollViewCell
{
    const float Unfit = .35f;

    [Node] Node m_goDisable = null!, m_go_selectEffect = null!;
    [Node] KivRefPrefab m_refPlayerCard = null!;
    PlayerCardLarge card = null!;
    PlayerAdvancePlayerListItem item = null!;

    public override int Index { get; set; }
    public TeamPlayer Player => item.Player;

    protected override void OnCreate() => m_refPlayerCard.OnCreate += made => card = made.Get<PlayerCardLarge>()!;

    public override void UpdateData(IReuseCellData CellData)
    {
        if (CellData is not PlayerAdvancePlayerListItem entry) return;
        item = entry;
        Index = item.Index;
        card.SetInfo(new(item.Player, PlayerCardLarge.LARGE_PLAYER_CARD_MODE_ALL, 0, false, false));
        m_go_selectEffect.Active = item.IsSelected;
        m_goDisable.Active = item.Player.playerStatusType != PlayerStatusType.NOPROBLEM;
        card.Node.Get<Flat>()!.Alpha = m_goDisable.Active ? Unfit : 1;
    }

    void OnClickSlot() => item.Chosen(item);
}

public sealed class PlayerAdvancePlayerListItem(TeamPlayer player, Action<PlayerAdvancePlayerListItem> chosen) : IReuseCellData
{
    public int Index { get; set; }
    public readonly TeamPlayer Player = player;
    public readonly Action<PlayerAdvancePlayerListItem> Chosen = chosen;
    public bool IsSelected;
}
