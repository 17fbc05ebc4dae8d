namespace Game;

/// <summary>A card that the club didn't have.</summary>
public sealed class PlayerGetPopup_Result_New : PlayerGetPopup_Result
{
    [Node] KivRefPrefab m_refCard = null!;
    PlayerCardBig? m_playerCardBig;

    public static void create(OkHandler okHandler, LockHandler? lockHandler, Player player, TraitUtils.RecordActiveType recordActiveType, bool isAvailableLock, bool isAccumulate) =>
        Open<PlayerGetPopup_Result_New>("playerGetPopup_result_new", okHandler, lockHandler, isAccumulate).SetInfo(player, isAvailableLock, recordActiveType);

    protected override void OnCreate()
    {
        base.OnCreate();
        Take(m_refCard, card => m_playerCardBig = card);
    }

    public void SetInfo(Player player, bool isAvailableLock, TraitUtils.RecordActiveType recordActiveType)
    {
        m_goLock!.Active = isAvailableLock;
        if (m_show != null) m_show.SetInfo(player);
        m_playerCardBig!.SetInfo(Info(player, PlayerCardBig.BIG_PLAYER_CARD_MODE_ALL, isEffectVisible: true, isTouchable: true));
        PlayInNextFrame();
        ShowExtras(player, player, recordActiveType, isNew: true);
    }

    /// <summary>For previews.</summary>
    public void SetInfo(JsonNode data) => SetInfo(new Player(data), true, TraitUtils.RecordActiveType.NoShow);
}
