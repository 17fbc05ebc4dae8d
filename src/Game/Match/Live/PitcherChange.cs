namespace Game;

/// <summary>Shows who leaves the mound and who comes.</summary>
public sealed class PitcherChange : Component
{
    [Node] Label m_lbHold = null!, m_lbSave = null!, m_lbEra = null!;
    [Node] KivRefPrefab m_refCardPrev = null!, m_refCardNew = null!;
    PlayerCardSmall? m_cardPrev, m_cardNew;
    LiveLayer liveLayer = null!;

    protected override void OnCreate()
    {
        m_refCardPrev.OnCreate += onCreateSmallPlayerCardPrev;
        m_refCardNew.OnCreate += onCreateSmallPlayerCardNew;
    }

    void onCreateSmallPlayerCardPrev(Node card) => m_cardPrev = card.Get<PlayerCardSmall>();
    void onCreateSmallPlayerCardNew(Node card) => m_cardNew = card.Get<PlayerCardSmall>();

    public void SetInfo(Player oldPitcher, Player newPitcher, PlayerSeasonRecord record, LiveLayer view)
    {
        liveLayer = view;
        if (m_cardPrev != null) m_cardPrev.SetInfo(new(oldPitcher, PlayerCardSmall.SMALL_PLAYER_CARD_MODE_LIVE));
        if (m_cardNew != null) m_cardNew.SetInfo(new(newPitcher, PlayerCardSmall.SMALL_PLAYER_CARD_MODE_LIVE));
        (m_lbHold.Text, m_lbSave.Text, m_lbEra.Text) = ($"{record.pitH}", $"{record.pitS}", record.Era);
    }

    public void PlayerAnimation()
    {
        var player = Node.Get<ClipPlayer>()!;
        KivUtils.setAnimationSpeed(player);
        player.Play("pitcher_change");
    }

    [FromClip] public void OnAnimationFinished() => liveLayer.EndChangePitcher();
}
