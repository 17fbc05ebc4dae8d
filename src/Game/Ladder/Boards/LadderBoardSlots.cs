namespace Game;

/// <summary>A club in a ranking; the first three stand on metal.</summary>
public abstract class LadderBoardSlot : LadderRow
{
    const int Metals = 3;

    [Node] KivSpriteChanger _sprRank = null!;
    [Node] Label _lbRank = null!, _lbTeamName = null!;
    [Node] KivLogoChanger _logoChangerBadge = null!;
    [Node] Node goOwn = null!;

    protected void Show(int teamId, int rank, string name, string badge, bool hasMetal = true)
    {
        TeamId = teamId;
        goOwn.Active = GameContext.Instance.IsMyTeam(teamId);
        _sprRank.SetSprite(hasMetal && rank <= Metals ? $"{rank}" : null);
        _lbRank.Text = $"{rank}";
        _lbTeamName.Text = name;
        _logoChangerBadge.SetInfo(badge);
    }
}

/// <summary>A club in the season's ranking.</summary>
public sealed class LadderLeaderBoardNormalSlot : LadderBoardSlot
{
    [Node] Label _lbWin = null!, _lbLose = null!, _lbPoint = null!;

    public void SetInfo(LadderTeam team)
    {
        Show(team.teamId, team.rank, team.teamName, team.badgeCode);
        (_lbWin.Text, _lbLose.Text, _lbPoint.Text) = ($"{team.winCnt}", $"{team.loseCnt}", KivUtils.ConvertComma(team.point));
    }
}

/// <summary>A climber of the day.</summary>
public sealed class LadderLeaderboardJumpSlot : LadderBoardSlot
{
    [Node] Label _lbGameCnt = null!, _lbPoint = null!, _lbDelta = null!;

    public void SetInfo(LadderJumpUp team)
    {
        Show(team.teamId, team.rank, team.teamName, team.badgeCode);
        (_lbGameCnt.Text, _lbPoint.Text, _lbDelta.Text) = ($"{team.gameCnt}", KivUtils.ConvertComma(team.point), $"{team.delta}");
    }
}

/// <summary>A champion, with the number of the season in the place of a rank.</summary>
public sealed class LadderLeaderboardHistorySlot : LadderBoardSlot
{
    [Node] Label _lbWin = null!, _lbLose = null!, _lbPoint = null!;

    public void SetInfo(LadderWinner winner)
    {
        Show(winner.teamId, winner.seasonNo, winner.teamName, winner.badgeCode, hasMetal: false);
        (_lbWin.Text, _lbLose.Text, _lbPoint.Text) = ($"{winner.winCnt}", $"{winner.loseCnt}", KivUtils.ConvertComma(winner.point));
    }
}
