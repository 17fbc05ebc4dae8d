namespace Game;

/// <summary>A player who may train, with the points that he has gained.</summary>
public sealed class TrainingListPlayerSlot : UIReuseScrollViewCell
{
    [Node] PlayerNameChanger _playerNameChanger = null!;
    [Node] KivSpriteChanger m_sprChangerBG = null!, m_changerTotalValue = null!;
    [Node] Label m_lbOverall = null!, m_lbOverall100more = null!, m_lbOverallClassic = null!, m_lbOverallUltimate = null!;
    [Node] KivColorChanger m_colorChangerOverall = null!, m_changerColorTotalValue = null!;
    [Node] KivLogoChanger _logoChangerTeamLogo = null!;
    [Node] Node m_goSelect = null!;
    [Node] KivSwitch m_switchIsCompleteTraining = null!, m_switchIsOverall100 = null!, m_switchIsClassicOverall = null!;
    TrainingListItem m_item = null!;

    public override int Index { get; set; }
    public TeamPlayer TeamPlayer => m_item.m_player;

    public override void UpdateData(IReuseCellData CellData)
    {
        if (CellData is not TrainingListItem entry) return;
        m_item = entry;
        Index = m_item.Index;
        var player = TeamPlayer;
        m_sprChangerBG.SetSprite(player.playerType.ToString());
        _logoChangerTeamLogo.SetInfo(player.teamCode.ToUpperInvariant());
        _playerNameChanger.SetInfo(player, PLAYER_NAME_TYPE.FULL);
        OverallPlate.Show(player, player.GetOverall(StatType.STAT_TYPE_NATIVE), m_switchIsClassicOverall, m_switchIsOverall100, m_colorChangerOverall, m_lbOverall, m_lbOverall100more, m_lbOverallClassic, m_lbOverallUltimate);
        m_switchIsCompleteTraining.SetCase(player.totalInstructStat > 0 ? "complete" : "none");
        m_changerTotalValue.SetSprite($"{player.totalInstructStat}");
        m_changerColorTotalValue.SetColor(player.instructState == InstructInfo.STATE.SPECIAL_RESET ? 1 : 0);
        m_goSelect.Active = player.playerId == m_item.m_trainingListPlayerList.SelectedId;
    }

    void OnReleaseSlot() => m_item.m_trainingListPlayerList.Select(m_item);
}
