namespace Game;

/// <summary>The pitcher's panel: his season until he throws, then his pitches in this game.</summary>
public sealed class PitcherPlayerAppear : Component
{
    [Node] KivRefPrefab m_refCard = null!;
    [Node] Label m_lbName = null!, m_lbEra = null!, m_lbPitches = null!;
    [Node] KivSwitch m_switchFigure = null!;
    PlayerCardSmall? m_playerCardBatter;

    protected override void OnCreate() => m_refCard.OnCreate += onCreateSmallPlayerCard;

    void onCreateSmallPlayerCard(Node card) => m_playerCardBatter = card.Get<PlayerCardSmall>();

    public void SetInfo(Player player, string era, int pitches)
    {
        if (m_playerCardBatter != null) m_playerCardBatter.SetInfo(new(player, PlayerCardSmall.SMALL_PLAYER_CARD_MODE_LIVE));
        m_lbName.Text = PlayerUtils.getLastName(player.name);
        m_lbEra.Text = era;
        ShowPitches(pitches);
    }

    public void ShowPitches(int pitches)
    {
        m_switchFigure.SetCase(pitches == 0 ? "season" : "game");
        m_lbPitches.Fill(pitches);
    }

    public void playAnimation()
    {
        var player = Node.Get<ClipPlayer>()!;
        KivUtils.setAnimationSpeed(player);
        player.Play("pitcherPlayer_x1");
    }
}
