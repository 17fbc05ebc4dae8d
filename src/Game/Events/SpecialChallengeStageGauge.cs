namespace Game;

/// <summary>The way through a challenge: a segment for each match, with prizes at some of their ends.</summary>
public sealed class SpecialChallengeStageGauge : Component
{
    enum PointColor { BLACK, YELLOW }

    const float FillTime = .6f;

    [Node] Label lbCount = null!;
    [Node] Sprite sprGauge = null!;
    [Node] Node goLine = null!, goPoint = null!;
    [Node] SpecialChallengeStageGaugeItem goItem = null!;
    readonly Dictionary<int, SpecialChallengeStageGaugeItem> items = [];
    readonly Dictionary<int, KivColorChanger> points = [];
    readonly List<(Node Node, int Segments)> placed = [];
    int currentCnt, maxCnt;

    /// <summary>The prizes in order of the matches.</summary>
    public void SetInfo(int won, List<LiveEventCompleteReward?> prizes)
    {
        (currentCnt, maxCnt) = (won, prizes.Count);
        for (int i = 0; i <= maxCnt; i++) Put(goLine, i);
        Put(goPoint, 0).GetBelow<KivColorChanger>()!.SetColor((int)PointColor.YELLOW);
        for (int i = 0; i < maxCnt; i++)
        {
            if (prizes[i] is not { listRewardItem.Count: > 0 } prize) continue;
            points[i] = Put(goPoint, i + 1).GetBelow<KivColorChanger>()!;
            items[i] = Put(goItem.Node, i + 1).Get<SpecialChallengeStageGaugeItem>()!;
            items[i].SetInfo(i < won, prize.listRewardItem);
        }
        foreach (var template in new[] { goLine, goPoint, goItem.Node }) template.Active = false;
        sprGauge.Fill = KivUtils.GetGaugeAmount(currentCnt, maxCnt);
        ShowCount();
    }

    Node Put(Node template, int segments)
    {
        var copy = Rows.Add(template);
        placed.Add((copy, segments));
        Place(copy, segments);
        return copy;
    }

    void Place(Node node, int segments) => node.LocalPosition = node.LocalPosition with { X = segments * sprGauge.Width / Math.Max(1, maxCnt) };

    protected override void OnReshape() => placed.ForEach(p => Place(p.Node, p.Segments));

    void ShowCount()
    {
        lbCount.Fill(currentCnt, maxCnt);
        foreach (var (i, point) in points) point.SetColor((int)(i < currentCnt ? PointColor.YELLOW : PointColor.BLACK));
    }

    /// <summary>One segment more; a prize at its end lights up.</summary>
    public async Task StartGaugeFillAnimation()
    {
        currentCnt = Math.Min(currentCnt + 1, maxCnt);
        Tween.Begin<FillTween>(sprGauge.Node, FillTime).To = KivUtils.GetGaugeAmount(currentCnt, maxCnt);
        await Seconds(FillTime);
        ShowCount();
        if (items.TryGetValue(currentCnt - 1, out var item)) await item.StartEffectAnimation();
    }
}

/// <summary>A prize on the way: its first item is seen, all are told when it is touched.</summary>
public sealed class SpecialChallengeStageGaugeItem : Component
{
    const float EffectTime = .7f;

    [Node] KivSwitch switchRewarded = null!;
    [Node] TextureWidget texItem = null!;
    [Node] Node goPrize = null!, goEffect = null!;

    public void SetInfo(bool isRewarded, List<LiveEventRewardItem> prize)
    {
        switchRewarded.SetCase(isRewarded ? "TRUE" : "FALSE");
        KivUtils.SetTexture(prize[0].imgPath, texItem);
        TooltipToggle.TellNamed(goPrize, prize.ConvertAll(i => (i.itemAttrCode, i.name, i.amount)));
    }

    public async Task StartEffectAnimation()
    {
        goEffect.Active = true;
        await Seconds(EffectTime);
        switchRewarded.SetCase("TRUE");
        goEffect.Active = false;
    }
}
