namespace Game;

/// <summary>A screen where the club spends tokens on one of its cards.</summary>
public abstract class PlayerTokenLayer : CommonLayer
{
    const string Before = "chosenBefore";

    [Node] KivFastGrid m_gridPlayers = null!;
    [Node] KivRefPrefab m_ref_selectBigPlayerCard = null!;
    [Node] PlayerAdvanceToolTip m_AdvanceToolTip = null!;
    [Node] protected PlayerAdvanceToken m_Trophy = null!, m_Ball = null!, m_Glove = null!, m_Bat = null!;
    PlayerCardBig selectCard = null!;

    protected TeamPlayer? Chosen { get; private set; }

    protected override void OnCreate()
    {
        base.OnCreate();
        m_ref_selectBigPlayerCard.OnCreate += card => selectCard = card.Get<PlayerCardBig>()!;
    }

    /// <summary>Asks for the tokens that there are now.</summary>
    protected abstract void Fetch(KivNetAPI.SuccessCallback answer);
    protected abstract void Keep(JsonNode data);
    /// <summary>Marks what the player still lacks.</summary>
    protected abstract void Check(TeamPlayer player);
    /// <summary>Whether the list tells who lacks something.</summary>
    protected virtual bool IsMarked => true;
    /// <summary>Whether the chosen card shines.</summary>
    protected virtual bool HasEffects => false;

    // More tokens may do for some; who is chosen stays so.
    internal override void OnRewarded() => Fetch(data =>
    {
        Keep(data);
        if (IsMarked) foreach (PlayerAdvancePlayerListItem item in m_gridPlayers.m_listData) Check(item.Player);
        m_gridPlayers.UpdateAllCellData();
        Choose(Chosen);
    });

    // A rise whose answer was lost has happened all the same, so nobody pays for it again.
    internal override void OnRefused()
    {
        if (Chosen is null || GameContext.Instance.GetRoster().GetPlayer(Chosen.playerId)?.bonusMaxLv == Chosen.bonusMaxLv) OnRewarded();
        else Fetch(SetInfo);
    }

    /// <summary>The card that was chosen, or 0, when the player went on from the list.</summary>
    protected int? ChosenBefore => GetPreObj(Before, false) as int?;

    public override bool CommonUpdateJob()
    {
        SetObjForParam(Before, Chosen is not null ? Chosen.playerId : m_gridPlayers.Node.ActiveInTree ? 0 : null);
        return base.CommonUpdateJob();
    }

    /// <summary>Those who can be chosen first, the strongest, as the cards tell, in front. The list stays where it is.</summary>
    protected void ShowList(IEnumerable<TeamPlayer> players)
    {
        int? before = ChosenBefore;
        m_gridPlayers.SetItems(players.OrderBy(p => p.playerStatusType != PlayerStatusType.NOPROBLEM).ThenByDescending(p => p.GetOverall(StatType.STAT_TYPE_NORMAL))
            .Select(p => new PlayerAdvancePlayerListItem(p, OnSelectSlot)));
        KeepPlace(m_gridPlayers.scrollView!);
        if (m_gridPlayers.m_listData.OfType<PlayerAdvancePlayerListItem>().FirstOrDefault(item => item.Player.playerId == before) is { } chosen) OnSelectSlot(chosen);
    }

    void OnSelectSlot(PlayerAdvancePlayerListItem chosen)
    {
        foreach (PlayerAdvancePlayerListItem item in m_gridPlayers.m_listData) item.IsSelected = item == chosen;
        m_gridPlayers.UpdateAllCellData();
        Choose(chosen.Player);
    }

    protected virtual void Choose(TeamPlayer? player)
    {
        Chosen = player;
        m_AdvanceToolTip.Hide();
        m_ref_selectBigPlayerCard.Node.Active = player is not null;
        if (player is not null) selectCard.SetInfo(new(player, PlayerCardBig.BIG_PLAYER_CARD_MODE_ALL, -128, HasEffects, true));
    }

    void OnClickToken(Node token) => m_AdvanceToolTip.Toggle(token);
}
