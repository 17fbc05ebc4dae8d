namespace Game;

/// <summary>The leaders of one category: the first with his card, the others in rows.</summary>
public sealed class PlayerRankSlot : Component
{
    const float SecondsBetween = .09f;

    [Node] Label m_lbTitle = null!, m_lbRecord = null!, m_lbTeamName = null!;
    [Node] KivLogoChanger m_logoChangerTeamLogo = null!;
    [Node("lbTeamName")] KivColorChanger m_colorChangerTeamName = null!;
    [Node] KivRefPrefab m_refCard = null!;
    /// <summary>Without it only the first is shown.</summary>
    [Node(Optional = true)] Node? m_grid, m_goPlayerRankListItem;
    [Node] Node m_goFirstPlayer = null!;
    /// <summary>The frame also says when nobody leads here yet.</summary>
    [Node(Optional = true)] Node? m_goFrame, m_goNobody;
    PlayerCardLarge? m_playerCard;
    TeamPlayer? m_Player;

    protected override void OnCreate() => m_refCard.OnCreate += OnCreateLargePlayerCard;

    // On a page that is still hidden the card comes after its player.
    void OnCreateLargePlayerCard(Node card)
    {
        m_playerCard = card.Get<PlayerCardLarge>();
        ShowCard();
    }

    void ShowCard()
    {
        if (m_playerCard != null && m_Player is not null) m_playerCard.SetInfo(new(m_Player, CardMode.Native));
    }

    public Node GetFirstPlayer() => m_goFirstPlayer;

    /// <summary>Without its frame only the title is left.</summary>
    public void ShowFrame(bool isShown)
    {
        if (m_goFrame != null) m_goFrame.Active = isShown;
    }

    /// <summary>Lets the first pop in, each place a little after the one before.</summary>
    public void PopIn(int place)
    {
        var clips = m_goFirstPlayer.Get<ClipPlayer>()!;
        clips.Play();
        clips.Time = -SecondsBetween * place;
    }

    public void SetTitle(string recordType) => m_lbTitle.Text = KivUtils.GetRecordsTitleLocalMapping(recordType);

    public void SetInfo(List<PlayerRecordRank> leaders, bool bDeleteZero)
    {
        clearGrid();
        Node.Active = true;
        m_goFirstPlayer.Active = leaders.Count > 0;
        if (m_goNobody != null) m_goNobody.Active = leaders.Count == 0;
        if (leaders is not [var first, .. var others]) return;
        m_Player = first.player;
        ShowCard();
        m_lbRecord.Text = bDeleteZero ? KivUtils.GetStringRecordDeleteZero(first.recordStr) : first.recordStr;
        m_lbTeamName.Text = first.teamName;
        m_logoChangerTeamLogo.SetInfo(first.badgeCode);
        m_colorChangerTeamName.SetColor(first.myPlayer ? 1 : 0);
        if (m_grid == null || m_goPlayerRankListItem == null) return;
        foreach (var leader in others)
        {
            Rows.Add<PlayerRankListItem>(m_goPlayerRankListItem, m_grid).SetInfo(leader, bDeleteZero);
        }
    }

    void clearGrid()
    {
        if (m_grid != null) foreach (var row in m_grid.Children.ToArray()) row.DestroyNow();
    }

    void OnClickPlayer()
    {
        if (m_Player is not null) PopupRecieveBigCard.create(new(m_Player, CardMode.All, -136, true, true), null, null, true, false);
    }
}
