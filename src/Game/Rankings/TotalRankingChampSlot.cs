namespace Game;

/// <summary>The winner of a season.</summary>
public sealed class TotalRankingChampSlot : TotalRankingBoardCommonSlot
{
    [Node] Label _lbYear = null!, _lbSeasonNum = null!;
    [Node] Node goOwn = null!;

    public override void SetInfo(TotalRankBoardteam team)
    {
        base.SetInfo(team);
        _lbYear.Fill(team.year);
        _lbSeasonNum.Text = $"{team.seasonNo}";
        goOwn.Active = GameContext.Instance.IsMyTeam(team.teamId);
    }
}
