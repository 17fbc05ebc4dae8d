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
    int currentCnt, maxCnt;

    /// <summary>The prizes' pictures in order of the matches, empty where there is none.</summary>
    public void SetInfo(int won, List<string> prizes)
    {
        (currentCnt, maxCnt) = (won, prizes.Count);
        float gap = sprGauge.Width / Math.Max(1, maxCnt);
        for (int i = 1; i < maxCnt; i++) Put(goLine, i * gap);
        Put(goPoint, 0).GetBelow<KivColorChanger>()!.SetColor((int)PointColor.YELLOW);
        for (int i = 0; i < maxCnt; i++)
        {
            if (prizes[i] == "") continue;
            points[i] = Put(goPoint, (i + 1) * gap).GetBelow<KivColorChanger>()!;
            items[i] = Put(goItem.Node, (i + 1) * gap).Get<SpecialChallengeStageGaugeItem>()!;
            items[i].SetInfo(i < won, prizes[i]);
        }
        foreach (var template in new[] { goLine, goPoint, goItem.Node }) template.Active = false;
        sprGauge.Fill = KivUtils.GetGaugeAmount(currentCnt, maxCnt);
        ShowCount();
    }

    static Node Put(Node template, float x)
    {
        var copy = Rows.Add(template);
        copy.LocalPosition = copy.LocalPosition with { X = x };
        return copy;
    }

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

/// <summary>A prize on the way.</summary>
public sealed class SpecialChallengeStageGaugeItem : Component
{
    const float EffectTime = .7f;

    [Node] KivSwitch switchRewarded = null!;
    [Node] TextureWidget texItem = null!;
    [Node] Node goEffect = null!;

    public void SetInfo(bool isRewarded, string imgPath)
    {
        switchRewarded.SetCase(isRewarded ? "TRUE" : "FALSE");
        KivUtils.SetTexture(imgPath, texItem);
    }

    public async Task StartEffectAnimation()
    {
        goEffect.Active = true;
        await Seconds(EffectTime);
        switchRewarded.SetCase("TRUE");
        goEffect.Active = false;
    }
}
