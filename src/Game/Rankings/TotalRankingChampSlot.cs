namespace Game;

/// <summary>The winner of a season.</summary>
public sealed class TotalRankingChampSlot : TotalRankingBoardCommonSlot
{
    [Node] Label _lbSeasonNum = null!;

    public override void SetInfo(TotalRankBoardteam team)
    {
        base.SetInfo(team);
        _lbSeasonNum.Text = $"{team.seasonNo}";
    }
}
