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

    protected void ShowCard(Player player, bool isEffectVisible = false)
    {
        if (m_show != null) m_show.SetInfo(player);
        m_playerCardBig!.SetInfo(Info(player, PlayerCardBig.BIG_PLAYER_CARD_MODE_ALL, isEffectVisible, isTouchable: true));
        PlayInNextFrame();
    }
}
