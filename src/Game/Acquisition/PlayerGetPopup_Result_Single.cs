namespace Game;

/// <summary>A result that shows one large card.</summary>
public abstract class PlayerGetPopup_Result_Single : PlayerGetPopup_Result
{
    [Node] KivRefPrefab m_refCard = null!;
    PlayerCardBig? m_playerCardBig;

    protected override void OnCreate()
    {
        base.OnCreate();
        Take(m_refCard, card => m_playerCardBig = card);
    }

    /// <summary>The club's own card also tells what the team adds to it.</summary>
    protected void ShowCard(Player player, bool isEffectVisible = false, TeamPlayer? own = null)
    {
        if (m_show != null) m_show.SetInfo(player);
        m_playerCardBig!.SetInfo(own is null ? Info(player, PlayerCardBig.BIG_PLAYER_CARD_MODE_ALL, isEffectVisible, isTouchable: true)
            : Info(InTeam(own), PlayerCardBig.BIG_PLAYER_CARD_MODE_NATIVE, isEffectVisible, isTouchable: true));
        PlayInNextFrame();
    }
}
