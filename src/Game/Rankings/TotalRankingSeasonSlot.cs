namespace Game;

/// <summary>A club on the season's board, with how it has moved since this morning.</summary>
public sealed class TotalRankingSeasonSlot : TotalRankingBoardCommonSlot
{
    const int Medals = 3;

    [Node] KivSwitch _switchRanker = null!;
    [Node] KivSpriteChanger _spriteChangerMedal = null!, _sprChangerRankFallcon = null!;
    [Node] KivColorChanger _colorChangerFallcon = null!;
    [Node] Label _lbRankMdeal = null!, _lbRankDefault = null!, _lbRiseNum = null!;
    [Node] KivTierChanger _tierChanger = null!;
    [Node] Node goOwn = null!;
    [Node(Optional = true)] KivLabelParser? _lbParserTopRank;

    public override void SetInfo(TotalRankBoardteam team)
    {
        base.SetInfo(team);
        _tierChanger.SetInfo(team.tier);
        bool hasMedal = team.rank is > 0 and <= Medals;
        _switchRanker.SetCase(hasMedal ? "rank" : "default");
        if (hasMedal) _spriteChangerMedal.SetSprite($"{team.rank}");
        _lbRankMdeal.Text = _lbRankDefault.Text = team.rank == 0 ? "-" : $"{team.rank}";
        // Only the own club's fixed row has it, which looks like that anyway.
        goOwn.Active = _lbParserTopRank == null && GameContext.Instance.IsMyTeam(team.teamId);
        if (_lbParserTopRank != null)
        {
            if (team.rank == 0) _lbParserTopRank.Node.Get<Label>()!.Text = "-"; else _lbParserTopRank.SetString($"{team.rankPer}");
        }
        int risen = team.prevRank == 0 ? 0 : team.prevRank - team.rank;
        _sprChangerRankFallcon.SetSprite(risen == 0 ? null : risen > 0 ? "up" : "down");
        if (risen != 0) _colorChangerFallcon.SetColor(risen > 0 ? 0 : 1);
        _lbRiseNum.Text = risen == 0 ? "-" : $"{Math.Abs(risen)}";
    }
}
