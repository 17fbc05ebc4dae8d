namespace Game;

/// <summary>A card in the list of those that may go.</summary>
public sealed class TradePlayerSlot : UIReuseScrollViewCell
{
    [Node] KivSpriteChanger m_sprChangerBG = null!, m_sprOverall = null!, m_sprPos = null!;
    [Node] KivColorChanger m_colorChangerOverall = null!;
    [Node] KivLogoChanger m_logoChangerTeamBadge = null!;
    [Node] Label m_playerNameChanger = null!, m_lbOverall = null!, m_lbKind = null!, m_lbPos = null!;
    [Node] Node m_switchCondition = null!, m_goSelect = null!;
    TeamPlayer m_player = null!;

    public override int Index { get; set; }

    protected override void OnCreate() => m_goSelect.Active = false;

    public override void UpdateData(IReuseCellData CellData)
    {
        if (CellData is not TradeListItem item) return;
        m_player = item.m_Player;
        int overall = m_player.GetOverall(StatType.STAT_TYPE_NATIVE), tier = Player.GetCost(overall);
        var position = m_player.GetPosStr();
        m_sprChangerBG.SetSprite(m_player.playerType.ToString());
        m_sprOverall.SetSprite($"{tier}");
        m_colorChangerOverall.SetColor(Math.Max(0, tier - 5));
        (m_lbOverall.Text, m_playerNameChanger.Text) = ($"{overall}", PlayerUtils.getLastName(m_player.name));
        (m_lbKind.Text, m_lbPos.Text) = (CardTexts.Kind(m_player), CardTexts.Position(position));
        m_sprPos.SetSprite(CardTexts.Area(position));
        m_logoChangerTeamBadge.SetInfo(m_player.teamCode);
        m_switchCondition.Active = m_player.IsNew();
    }

    void OnPress(bool isPressed) => m_goSelect.Active = isPressed;

    void OnClick() => Node.GetAbove<TradeLayer>()!.OnSelectSlot(m_player);
}
