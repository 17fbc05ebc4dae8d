namespace Game;

/// <summary>One club on the wheel. Only the one in front is in full colour.</summary>
public sealed class RealTeamLogo : Component
{
    [Node] KivSpriteChanger m_spriteChangerTeamLogo = null!;
    [Node] Sprite m_sprTeamLogo = null!;
    [Node] Node m_goSelectedTeam = null!;
    [Node] AlphaTween m_taSelect = null!;
    public Colour m_colorNotCenter = new(.5f, .5f, .5f);
    RealTeam? m_pRealTeam;
    bool bSelected;

    public RealTeam? GetSelectedRealTeam() => m_pRealTeam;
    public bool IsSelected() => bSelected;
    public string getTeamCode() => m_pRealTeam?.teamCode ?? "";

    public void SetInfo(RealTeam team)
    {
        m_pRealTeam = team;
        m_spriteChangerTeamLogo.SetSprite(team.teamCode);
        setIsSelected(false);
    }

    public void setIsSelected(bool selected)
    {
        bSelected = m_goSelectedTeam.Active = selected;
        m_sprTeamLogo.Colour = selected ? new(1, 1, 1) : m_colorNotCenter;
        if (!selected) return;
        m_taSelect.ResetToBeginning();
        m_taSelect.PlayForward();
    }
}
