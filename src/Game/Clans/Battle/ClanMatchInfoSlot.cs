namespace Game;

/// <summary>A game of the battle.</summary>
public sealed class ClanMatchInfoSlot : Component
{
    [Node] Label m_lbTeamNameMy = null!, m_lbSpMy = null!, m_lbMatchScore = null!, m_lbTeamNameOther = null!, m_lbSpOther = null!, m_lbMatchPointMy = null!, m_lbMatchPointOther = null!;
    [Node] KivSpriteChanger m_sprChangerResult = null!;
    [Node] KivLogoChanger _logoChangerOther = null!, _logoChangerMy = null!;

    public void SetInfo(CvCMatchSummaryInfo info)
    {
        m_lbTeamNameMy.Text = info.myTeamInfo.teamName;
        m_lbTeamNameOther.Text = info.otherTeamInfo.teamName;
        m_lbSpMy.Text = info.myTeamInfo.Pitcher;
        m_lbSpOther.Text = info.otherTeamInfo.Pitcher;
        m_lbMatchScore.Fill(info.myClanTeamScore, info.otherClanTeamScore);
        m_lbMatchPointMy.Text = info.myClanStarCnt.ToString();
        m_lbMatchPointOther.Text = info.otherClanStarCnt.ToString();
        m_sprChangerResult.SetSprite(info.myClanTeamScore == info.otherClanTeamScore ? "draw" : info.win ? "win" : "lose");
        _logoChangerMy.SetInfo(info.myTeamInfo.badgeCode);
        _logoChangerOther.SetInfo(info.otherTeamInfo.badgeCode);
    }
}
