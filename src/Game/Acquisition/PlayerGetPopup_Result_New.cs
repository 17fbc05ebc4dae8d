namespace Game;

/// <summary>A card that the club didn't have.</summary>
public sealed class PlayerGetPopup_Result_New : PlayerGetPopup_Result_Single
{
    [Node] Label lbUse = null!;

    public static void create(OkHandler okHandler, LockHandler? lockHandler, Player player, TraitUtils.RecordActiveType recordActiveType, bool isAvailableLock, bool isAccumulate) =>
        Open<PlayerGetPopup_Result_New>("playerGetPopup_result_new", okHandler, lockHandler, isAccumulate).SetInfo(player, isAvailableLock, recordActiveType);

    public void SetInfo(Player player, bool isAvailableLock, TraitUtils.RecordActiveType recordActiveType)
    {
        m_goLock!.Active = isAvailableLock;
        ShowCard(player, isEffectVisible: true);
        ShowExtras(player, player, recordActiveType, isNew: true);
        lbUse.Id = IsForTeam(player) ? "Get_ForTeam" : "Get_ForTrade";
    }

    // Better than somebody who plays now. The first players come before there is a team.
    static bool IsForTeam(Player player)
    {
        if (GameContext.Instance.GetRoster() is not { } roster) return true;
        var rivals = roster.GetFirstPlayers().FindAll(p => p.playerCategory == player.playerCategory && p.playerId != player.playerId);
        return rivals.Count == 0 || player.GetOverall(StatType.STAT_TYPE_NORMAL) > rivals.Min(p => p.GetOverall(StatType.STAT_TYPE_NORMAL));
    }

    public void ShowSample(JsonNode data) => SetInfo(new Player(data), true, TraitUtils.RecordActiveType.NoShow);
}
