namespace Game;

/// <summary>One of the two clubs of the next league game, as the main screen shows it.</summary>
public sealed class NextGameClub : Component
{
    [Node] KivLogoChanger m_logoClub = null!;
    [Node] KivSpriteChanger m_sprGrade = null!;
    [Node] Label m_lbOverall = null!;

    public void SetInfo(string badgeCode, int overall)
    {
        m_logoClub.SetInfo(badgeCode);
        m_sprGrade.SetSprite(TeamRoster.GetOverallGrade(overall));
        m_lbOverall.Text = KivUtils.ConvertComma(overall);
    }
}
