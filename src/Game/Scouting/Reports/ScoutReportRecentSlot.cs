namespace Game;

/// <summary>A player who signed lately, with his lock.</summary>
public sealed class ScoutReportRecentSlot : Component
{
    [Node] PlayerCardSmall m_card = null!;
    [Node] Label m_lbName = null!, m_lbKind = null!;
    [Node] Node m_goFirst = null!;
    [Node] KivToggleButton m_toggleLock = null!;

    public TeamPlayer Player { get; private set; } = null!;
    public bool IsLocked => m_toggleLock.IsSelected;
    public bool IsChanged => IsLocked != Player.isLock;

    public void SetInfo(TeamPlayer player, bool isFirst)
    {
        Player = player;
        m_card.SetInfo(new(player));
        (m_lbName.Text, m_lbKind.Text) = (player.name, CardTexts.Kind(player));
        m_goFirst.Active = isFirst;
        m_toggleLock.SetState(player.isLock);
    }
}
