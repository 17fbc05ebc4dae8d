namespace Game;

/// <summary>A club's row in the standings of the main screen.</summary>
public sealed class LeagueMainListslot : StandingRow
{
    [Node] Label lbRank = null!, lbTeamName = null!, lbWin = null!, lbLose = null!, lbDiff = null!;
    [Node] KivLogoChanger logoChangerBadge = null!;
    [Node] Node goPostSeason = null!, goMyTeam = null!;

    protected override void Show(LeagueTeam team)
    {
        lbRank.Text = team.prevRank.ToString();
        lbTeamName.Text = team.teamName;
        logoChangerBadge.SetInfo(team.badgeCode);
        lbWin.Text = team.winCnt.ToString();
        lbLose.Text = team.loseCnt.ToString();
        lbDiff.Text = team.winScoreDiff.ToString("G7");
        SetColor(team.ownTeam ? 0 : 1);
        goPostSeason.Active = IsInPostSeason;
        goMyTeam.Active = GameContext.Instance.IsMyTeam(team.teamId);
    }

    public void SetColor(int index)
    {
        foreach (var changer in Node.All<KivColorChanger>()) changer.SetColor(index);
    }
}
