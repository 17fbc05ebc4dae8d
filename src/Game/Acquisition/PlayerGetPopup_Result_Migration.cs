namespace Game;

/// <summary>A card that has come over from another one.</summary>
public sealed class PlayerGetPopup_Result_Migration : PlayerGetPopup_Result_Single
{
    public static void create(OkHandler okHandler, LockHandler? lockHandler, TeamPlayer player, bool isAccumulate) =>
        Open<PlayerGetPopup_Result_Migration>("playerGetPopup_result_migration", okHandler, lockHandler, isAccumulate).SetInfo(player);

    public void SetInfo(TeamPlayer player)
    {
        m_toggleLock!.SetState(player.isLock);
        ShowExtras(player);
        ShowCard(player, own: player);
        HideLockOfCorePlayer(player);
    }

    public void ShowSample(JsonNode data) => SetInfo(new TeamPlayer(data));
}
