namespace Game;

/// <summary>A card that has come over from another one.</summary>
public sealed class PlayerGetPopup_Result_Migration : PlayerGetPopup_Result
{
    [Node] KivRefPrefab m_refCard = null!;
    PlayerCardBig? m_playerCardBig;

    public static void create(OkHandler okHandler, LockHandler? lockHandler, Player player, bool isAccumulate) =>
        Open<PlayerGetPopup_Result_Migration>("playerGetPopup_result_migration", okHandler, lockHandler, isAccumulate).SetInfo(player);

    protected override void OnCreate()
    {
        base.OnCreate();
        Take(m_refCard, card => m_playerCardBig = card);
    }

    public void SetInfo(Player player)
    {
        if (m_show != null) m_show.SetInfo(player);
        ShowExtras(player);
        m_playerCardBig!.SetInfo(Info(player, PlayerCardBig.BIG_PLAYER_CARD_MODE_ALL, isEffectVisible: false, isTouchable: true));
        PlayInNextFrame();
        HideLockOfCorePlayer(player);
    }

    /// <summary>For previews.</summary>
    public void SetInfo(JsonNode data) => SetInfo(new Player(data));
}
