namespace Game;

/// <summary>The pitcher's panel.</summary>
public sealed class PitcherPlayerAppear : Component
{
    [Node] KivRefPrefab m_refCard = null!;
    [Node] Label m_lbName = null!, m_lbEra = null!, m_lbPitches = null!;
    PlayerCardSmall? m_playerCardBatter;

    protected override void OnCreate() => m_refCard.OnCreate += onCreateSmallPlayerCard;

    void onCreateSmallPlayerCard(Node card) => m_playerCardBatter = card.Get<PlayerCardSmall>();

    public void SetInfo(Player player, float era, int pitches)
    {
        if (m_playerCardBatter != null) m_playerCardBatter.SetInfo(new(player, PlayerCardSmall.SMALL_PLAYER_CARD_MODE_LIVE));
        m_lbName.Text = PlayerUtils.getLastName(player.name);
        m_lbEra.Text = $"{era:0.00}";
        ShowPitches(pitches);
    }

    public void ShowPitches(int pitches) => m_lbPitches.Fill(pitches);

    public void playAnimation()
    {
        var player = Node.Get<ClipPlayer>()!;
        KivUtils.setAnimationSpeed(player);
        player.Play("pitcherPlayer_x1");
    }
}
