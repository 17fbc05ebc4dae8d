namespace Game;

/// <summary>A game in the log.</summary>
public sealed class ClanMatchDefenseSlot : Component
{
    [Node] Label m_lbTime = null!, m_lbMySp = null!, m_lbClanName = null!, m_lbTeamOverall = null!, m_lbOtherSp = null!, m_lbScore = null!;
    [Node] KivLogoChanger m_logoChangerBadge = null!;
    [Node] KivSpriteChanger m_sprChangerTeamGrade = null!, m_sprChangerResult = null!;

    public void SetInfo(MatchLogInfo log)
    {
        m_lbTime.Text = log.playDate;
        m_lbMySp.Text = PlayerUtils.getLastName(log.mySpName);             // as on the cards beside it
        m_lbOtherSp.Text = PlayerUtils.getLastName(log.spName);
        m_logoChangerBadge.SetInfo(log.badgeCode);
        m_lbClanName.Text = log.teamName;
        m_sprChangerTeamGrade.SetSprite(GameConstant.GetOverallGrade(log.overall));
        m_lbTeamOverall.Text = KivUtils.ConvertComma(log.overall);
        m_lbScore.Text = $"{log.myScore}:{log.otherScore}";
        m_sprChangerResult.SetSprite(log.myScore > log.otherScore ? "win" : log.myScore < log.otherScore ? "lose" : "draw");
    }
}
