namespace Game;

/// <summary>A club's row in the standings of the main screen.</summary>
public sealed class LeagueMainListslot : Component, IStandingRow
{
    public delegate void CallFunc(LeagueTeam team);

    const float MoveSeconds = .3f;
    const int PostSeasonRanks = 4;

    [Node] Label lbRank = null!, lbTeamName = null!, lbWin = null!, lbLose = null!, lbDiff = null!;
    [Node] KivLogoChanger logoChangerBadge = null!;
    [Node] Node goPostSeason = null!, goMyTeam = null!;
    LeagueTeam pTeam = new();
    CallFunc? callFunc;
    int numNo;
    bool bPostVisible;
    float gridCellHeight;

    public int getTeamId() => pTeam.teamId;

    public void SetInfo(LeagueTeam team, bool isPostVisible, CallFunc moved, float cellHeight)
    {
        (bPostVisible, callFunc, gridCellHeight) = (isPostVisible, moved, cellHeight);
        refresh(team, false);
    }

    /// <summary>Shows the club with the place that it had before the last round, until the race changes that.</summary>
    public void refresh(LeagueTeam team, bool keepPosition)
    {
        (pTeam, numNo) = (team, team.no);
        lbRank.Text = team.prevRank.ToString();
        lbTeamName.Text = team.teamName;
        logoChangerBadge.SetInfo(team.badgeCode);
        lbWin.Text = team.winCnt.ToString();
        lbLose.Text = team.loseCnt.ToString();
        lbDiff.Text = team.winScoreDiff.ToString("G7");
        SetColor(team.ownTeam ? 0 : 1);
        goPostSeason.Active = bPostVisible && team.prevRank <= PostSeasonRanks;
        goMyTeam.Active = GameContext.Instance.IsMyTeam(team.teamId);
    }

    public void SetColor(int index)
    {
        foreach (var changer in Node.All<KivColorChanger>()) changer.SetColor(index);
    }

    public void EnableTweenPosition(int rank)
    {
        var tween = Tween.Begin<PositionTween>(Node, MoveSeconds);
        tween.To = Node.LocalPosition with { Y = -gridCellHeight * (rank - 1) };
    }

    void onSlotMoveFinished() => callFunc?.Invoke(pTeam);

    void OnClickOtherTeamInfo()
    {
        SoundPlayer.Instance.Play("EF_009");
        if (pTeam.teamName == GameContext.Instance.GetTeam().teamName) return;
        UILobby.Instance.VisitClub(numNo, LAYER_TYPE.OTHER_TEAMINFO_LEAGUE);
    }
}
