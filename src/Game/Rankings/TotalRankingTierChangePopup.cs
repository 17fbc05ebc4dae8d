namespace Game;

/// <summary>The badge of the old tier gives way to that of the new one.</summary>
public sealed class TotalRankingTierChangePopup : UIPopup
{
    const string ANIMATION_NAME_TIER_UP = "Total_Ranking_up", ANIMATION_NAME_TIER_DOWN = "Total_Ranking_down";

    [Node] KivTierChanger _tierChangerPrevTier = null!, _tierChangerCurrentTier = null!;
    Action? _callback;

    public static void create(int prevTier, int currentTier, Action? callback, bool isAccumulate) =>
        Open<TotalRankingTierChangePopup>("TotalRankingTierChangePopup", isAccumulate).SetInfo(prevTier, currentTier, callback);

    void SetInfo(int prevTier, int currentTier, Action? callback)
    {
        _callback = callback;
        _tierChangerPrevTier.SetInfo(prevTier);
        _tierChangerCurrentTier.SetInfo(currentTier);
        Node.Get<ClipPlayer>()!.Play(IsRise(prevTier, currentTier) ? ANIMATION_NAME_TIER_UP : ANIMATION_NAME_TIER_DOWN);
    }

    public void ShowSample(JsonNode data) => SetInfo(JsonUtils.GetInt(data, "prevTier"), JsonUtils.GetInt(data, "tier"), null);

    /// <summary>The first digit counts upwards, the steps below it downwards.</summary>
    public static bool IsRise(int prevTier, int currentTier)
    {
        for (int place = (int)Math.Pow(10, Math.Max(KivUtils.GetIntLength(prevTier), KivUtils.GetIntLength(currentTier)) - 1), first = place; place > 0; place /= 10)
            if (prevTier / place % 10 is var before && currentTier / place % 10 is var now && before != now) return place == first ? now > before : now < before;
        return false;
    }

    [FromClip] void OnAnimationFinished()
    {
        Hide();
        _callback?.Invoke();
    }

    public override void onBackBtnClick() { }
}
