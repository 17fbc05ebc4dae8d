namespace Game;

/// <summary>A candidate's row.</summary>
public sealed class CorePlayerListSlot : UIReuseScrollViewCell
{
    [Node] KivSpriteChanger m_sprChangerBG = null!, m_sprChangerPosition = null!;
    [Node] KivLogoChanger m_logoChangerTeamBadge = null!;
    [Node] Label m_lbName = null!, m_lbKind = null!, m_lbPosition = null!, m_lbOverall = null!;
    [Node] KivSpriteChanger m_sprChangerOverall = null!;
    [Node] KivColorChanger m_colorChangerOverall = null!;
    [Node] Node m_goSelect = null!;
    CorePlayerListItem m_item = null!;

    public TeamPlayer TeamPlayer => m_item.Player;
    public override int Index { get; set; }

    public override void UpdateData(IReuseCellData CellData)
    {
        if (CellData is not CorePlayerListItem item) return;
        (m_item, Index) = (item, item.Index);
        var player = item.Player;
        int overall = player.GetOverall(StatType.STAT_TYPE_NATIVE);
        m_sprChangerBG.SetSprite(player.playerType.ToString());
        m_logoChangerTeamBadge.SetInfo(player.teamCode);
        m_lbName.Text = PlayerUtils.getLastName(player.name);
        m_lbKind.Text = CardTexts.Kind(player);
        m_sprChangerPosition.SetSprite(CardTexts.Area(player.GetPosStr()));
        m_lbPosition.Text = CardTexts.Position(player.GetPosStr());
        m_lbOverall.Text = overall.ToString();
        m_lbOverall.Size = overall > 99 ? 22 : 28;
        m_colorChangerOverall.SetColor(overall > 99 ? 2 : overall >= 90 ? 1 : 0);
        m_sprChangerOverall.SetSprite($"{Player.GetCost(overall)}");
        m_goSelect.Active = item.IsSelected;
    }

    public void OnClickSlot() => m_item.CorePlayerListPopup.OnSelectSlot(m_item);
}
