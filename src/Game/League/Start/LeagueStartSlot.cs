namespace Game;

/// <summary>One club of the coming league.</summary>
public sealed class LeagueStartSlot : Component
{
    const string CASE_LEAGUE_GRADE_MAX = "max", CASE_LEAGUE_GRADE_OTHER = "other";

    [Node] Label lbRank = null!, lbTeamName = null!, lbRemainCnt = null!, lbOverallRemain = null!;
    [Node] KivColorChanger colorChangerRank = null!, colorChangerTeamName = null!, colorChangerOverallRemain = null!;
    [Node] KivLogoChanger logoChangerBadge = null!;
    [Node] Node goMy = null!;
    [Node] KivSwitch switchLeagueGrade = null!;
    [Node] KivSpriteChanger sprChangerOverall = null!;
    [Node] KivTierChanger tierChanger = null!;
    LeagueTeam pTeam = new();

    public int getTeamId() => pTeam.teamId;
    public void setTeam(LeagueTeam team) => pTeam = team;

    public void SetInfo(LeagueTeam team, bool isChampion)
    {
        setTeam(team);
        bool isOwn = GameContext.Instance.IsMyTeam(team.teamId);
        foreach (var changer in new[] { colorChangerRank, colorChangerTeamName, colorChangerOverallRemain }) changer.SetColor(isOwn ? 1 : 0);
        goMy.Active = isOwn;
        lbTeamName.Text = team.teamName;
        lbRank.Text = team.rank.ToString();
        logoChangerBadge.SetInfo(team.badgeCode);
        tierChanger.SetInfo(team.tier);
        switchLeagueGrade.SetCase(isChampion ? CASE_LEAGUE_GRADE_MAX : CASE_LEAGUE_GRADE_OTHER);
        if (isChampion)
        {
            lbRemainCnt.Text = team.contChampCnt.ToString();
            return;
        }
        lbOverallRemain.Text = KivUtils.ConvertComma(team.overall);
        sprChangerOverall.SetSprite(GameConstant.GetOverallGrade(team.overall));
    }

    void OnClickSlot()
    {
        if (GameContext.Instance.IsMyTeam(pTeam.teamId)) return;
        UILobby.Instance.VisitClub(pTeam.no, LAYER_TYPE.OTHER_TEAMINFO_LEAGUE);
    }
}
