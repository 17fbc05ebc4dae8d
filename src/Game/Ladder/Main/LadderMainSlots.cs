namespace Game;

/// <summary>A club of the first ten.</summary>
public sealed class LadderMainTop10Slot : LadderRow
{
    const int Metals = 3;

    [Node] KivSwitch _switchRank = null!;
    [Node] KivSpriteChanger _sprChangerRank = null!;
    [Node] Label _lbRankHigh = null!, _lbRankDefault = null!, _lbTeamName = null!, _lbPoint = null!;
    [Node] Node goOwn = null!;
    [Node] KivLogoChanger _logoChangerBadge = null!;

    public void SetInfo(LadderTeam team)
    {
        TeamId = team.teamId;
        bool isHigh = team.rank <= Metals;
        _switchRank.SetCase(isHigh ? "high" : "default");
        if (isHigh) _sprChangerRank.SetSprite($"{team.rank}");
        _lbRankHigh.Text = _lbRankDefault.Text = $"{team.rank}";
        _lbTeamName.Text = team.teamName;
        goOwn.Active = GameContext.Instance.IsMyTeam(team.teamId);
        _lbTeamName.Node.Get<KivColorChanger>()!.SetColor(goOwn.Active ? 0 : 1);
        _logoChangerBadge.SetInfo(team.badgeCode);
        _lbPoint.Text = KivUtils.ConvertComma(team.point);
    }
}

/// <summary>A game of the ladder, and what it brought.</summary>
public abstract class LadderGameSlot : LadderRow
{
    [Node] Label _lbDate = null!, _lbTeamName = null!, _lbScoreLeft = null!, _lbScoreRight = null!, _lbPoint = null!;
    [Node] KivLogoChanger _logoChangerBadge = null!;
    [Node] KivSwitch _switchResult = null!;

    protected void Show(LadderGameLog game, int left, int right)
    {
        TeamId = game.otherTeamId;
        _lbDate.Text = game.dateStr;
        _lbTeamName.Text = game.otherTeamName;
        _logoChangerBadge.SetInfo(game.otherBadgeCode);
        Score(_lbScoreLeft, left, right);
        Score(_lbScoreRight, right, left);
        _switchResult.SetCase(game.myScore > game.otherScore ? "win" : game.myScore == game.otherScore ? "draw" : "lose");
        _lbPoint.Text = game.point > 0 ? $"+{game.point}" : $"{game.point}";
        _lbPoint.Node.Get<KivColorChanger>()!.SetColor(game.point > 0 ? 0 : game.point < 0 ? 1 : 2);
    }

    static void Score(Label label, int runs, int others)
    {
        label.Text = $"{runs}";
        label.Node.Get<KivColorChanger>()!.SetColor(runs > others ? 1 : 0);
    }

    void OnClickSlot() => OnClickVisit();
}

/// <summary>A game that the club has looked for: the visitors first.</summary>
public sealed class LadderMainRecentSlot : LadderGameSlot
{
    public void SetInfo(LadderGameLog game) => Show(game, game.otherScore, game.myScore);
}

/// <summary>A game against the club's defence, which visits.</summary>
public sealed class LadderMainDefenseSlot : LadderGameSlot
{
    public void SetInfo(LadderGameLog game) => Show(game, game.myScore, game.otherScore);
}
