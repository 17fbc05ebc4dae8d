namespace Game;

/// <summary>What the next tier takes: points, or a place.</summary>
public sealed class TotalRankingMainNextTier : Component
{
    [Node] KivSwitch _switchType = null!;
    [Node] List<KivTierChanger> _listTierChangerTier = [];
    [Node] Label _lbGaugeCurrnetPoint = null!, _lbGaugeNextPoint = null!;
    [Node] Sprite _sprGauge = null!;
    [Node] KivLabelParser _lbGoalRankingTypeRank = null!;

    public void SetInfo(TotalrankMainInfo info)
    {
        var (now, next, point) = (info.currTierInfo, info.nextTierInfo, info.Now.point);
        // Above the highest one there is none.
        _switchType.SetCase(next.tier > 0 && next.tier == now.tier ? "HIGHEST" : next.isAbsoluteRank ? "GOALRANKING" : "GAUGE");
        foreach (var tier in _listTierChangerTier) tier.SetInfo(next.tier);
        (_lbGaugeCurrnetPoint.Text, _lbGaugeNextPoint.Text) = (KivUtils.ConvertComma(point), KivUtils.ConvertComma(next.tierPoint));
        _sprGauge.Fill = Math.Min(1, KivUtils.GetGaugeAmount(point - now.tierPoint, next.tierPoint - now.tierPoint));
        _lbGoalRankingTypeRank.SetString(KivUtils.ConvertComma(next.tierRank));
    }
}
