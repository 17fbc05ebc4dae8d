namespace Game;

/// <summary>A card that the club didn't have.</summary>
public sealed class PlayerGetPopup_Result_New : PlayerGetPopup_Result_Single
{
    [Node] Label lbTitle = null!, lbUse = null!;

    /// <summary>The card as it is printed, and as the club has it now. It may come back to an album that has known it.</summary>
    public static void create(OkHandler okHandler, LockHandler? lockHandler, Player player, TeamPlayer? own, TraitUtils.RecordActiveType recordActiveType, bool isAvailableLock, bool isAccumulate, IEnumerable<TeamPlayer>? others = null, bool isFirstTime = true) =>
        Open<PlayerGetPopup_Result_New>("playerGetPopup_result_new", okHandler, lockHandler, isAccumulate).SetInfo(player, own, isAvailableLock, recordActiveType, others, isFirstTime);

    void SetInfo(Player player, TeamPlayer? own, bool isAvailableLock, TraitUtils.RecordActiveType recordActiveType, IEnumerable<TeamPlayer>? others = null, bool isFirstTime = true)
    {
        m_goLock!.Active = isAvailableLock;
        m_toggleLock!.SetState(own is { isLock: true });
        bool hasSigned = own is not null && own == player;                        // no new card, but one won over in talks
        // There his old card showed all that he was worth to the team.
        if (hasSigned) ShowCard(InTeam(own!), isEffectVisible: true); else ShowCard(player, isEffectVisible: true, own);
        ShowExtras(player, player, recordActiveType, isNew: true);
        if (hasSigned) lbTitle.Id = "Get_Signed";
        else if (!isFirstTime) lbTitle.Id = "Get_Back";
        // The first players come before there is a team.
        lbUse.Id = own is null || GameContext.Instance.GetRoster() is not { } roster ? "Get_ForTeam" : roster.GetUseOf(own, others) switch
        {
            TeamRoster.CardUse.TEAM => "Get_ForTeam",
            TeamRoster.CardUse.SECOND_CARD => "Get_SecondCard",
            TeamRoster.CardUse.PERHAPS => "Get_Perhaps",
            TeamRoster.CardUse.FILLS_IN => "Get_FillsIn",
            _ => player.playerType is PlayerType.FA or PlayerType.ULTIMATE_FA ? "Get_ForBench" : isFirstTime ? "Get_ForTrade" : "Get_ForTradeOnly"
        };
    }

    public void ShowSample(JsonNode data) => SetInfo(new Player(data), new(data), true, TraitUtils.RecordActiveType.NoShow);
}
