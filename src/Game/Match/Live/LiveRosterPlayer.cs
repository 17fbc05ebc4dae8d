namespace Game;

/// <summary>A place in the line-up before a game.</summary>
public sealed class LiveRosterPlayer : Component
{
    [Node] Node m_goKeyPlayer = null!;
    [Node] KivRefPrefab m_refCard = null!;
    PlayerCardSmall? m_playerCardSmall;
    bool _isKeyPlayer;

    protected override void OnCreate()
    {
        m_refCard.OnCreate += OnCreatePlayerCard;
        m_goKeyPlayer.Active = false;
    }

    protected override void OnEnable() => m_goKeyPlayer.Active = _isKeyPlayer;

    public void OnCreatePlayerCard(Node card) => m_playerCardSmall = card.Get<PlayerCardSmall>();

    public void SetInfo(Player player, bool isKeyPlayer, bool isCanceled)
    {
        if (m_playerCardSmall != null) m_playerCardSmall.SetInfo(new(player, PlayerCardSmall.SMALL_PLAYER_CARD_MODE_LIVE));
        _isKeyPlayer = isKeyPlayer;
    }
}
