namespace Game;

/// <summary>A club on one of the boards, with the way to its page.</summary>
public abstract class TotalRankingBoardCommonSlot : Component
{
    [Node] KivLogoChanger _logoChangerBadge = null!;
    [Node] Label _lbTeamName = null!, _lbClanName = null!, _lbHighOverall = null!, _lbTotalPoint = null!;
    [Node] KivSpriteChanger _sprChangerGradeOverall = null!;
    TotalRankBoardteam _pInfo = null!;

    public virtual void SetInfo(TotalRankBoardteam team)
    {
        _pInfo = team;
        _logoChangerBadge.SetInfo(team.badgeCode);
        (_lbTeamName.Text, _lbClanName.Text) = (team.teamName, team.clanName == "" ? "-" : team.clanName);
        _lbHighOverall.Text = KivUtils.ConvertComma(team.overall);
        _sprChangerGradeOverall.SetSprite(TeamRoster.GetOverallGrade(team.overall));
        _lbTotalPoint.Text = team.point < 1 ? "-" : KivUtils.ConvertComma(team.point);
    }

    void OnClickTeam()
    {
        if (GameContext.Instance.IsMyTeam(_pInfo.teamId)) return;
        CommonLayer.LeaveFrom(this, () => UILobby.Instance.VisitClub(_pInfo.teamId));
    }
}
