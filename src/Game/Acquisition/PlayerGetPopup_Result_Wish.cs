namespace Game;

/// <summary>A card that stood on the club's wish list. It comes locked.</summary>
public sealed class PlayerGetPopup_Result_Wish : PlayerGetPopup_Result_Single
{
    protected override bool CanLeave => m_toggleLock!.Node.ActiveInTree;

    public static void create(OkHandler okHandler, LockHandler? lockHandler, Player player, TeamPlayer? own, bool isAccumulate) =>
        Open<PlayerGetPopup_Result_Wish>("playerGetPopup_result_wish", okHandler, lockHandler, isAccumulate).SetInfo(player, own);

    void SetInfo(Player player, TeamPlayer? own)
    {
        m_toggleLock!.SetState(true);
        SoundPlayer.Instance.Play(SoundPlayer.SOUND_WISHED_CARD);
        ShowCard(player, own: own);
        ShowExtras(player, player, TraitUtils.RecordActiveType.NoShow, isNew: true);
    }

    public void ShowSample(JsonNode data) => SetInfo(new Player(data), new(data));
}
