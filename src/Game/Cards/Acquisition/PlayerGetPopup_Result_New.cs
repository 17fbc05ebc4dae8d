namespace Game;

/// <summary>A card that the club didn't have.</summary>
public sealed class PlayerGetPopup_Result_New : PlayerGetPopup_Result_Single
{
    public static void create(OkHandler okHandler, LockHandler? lockHandler, Player player, TraitUtils.RecordActiveType recordActiveType, bool isAvailableLock, bool isAccumulate) =>
        Open<PlayerGetPopup_Result_New>("playerGetPopup_result_new", okHandler, lockHandler, isAccumulate).SetInfo(player, isAvailableLock, recordActiveType);

    public void SetInfo(Player player, bool isAvailableLock, TraitUtils.RecordActiveType recordActiveType)
    {
        m_goLock!.Active = isAvailableLock;
        ShowCard(player, isEffectVisible: true);
        ShowExtras(player, player, recordActiveType, isNew: true);
    }

    public void ShowSample(JsonNode data) => SetInfo(new Player(data), true, TraitUtils.RecordActiveType.NoShow);
}
