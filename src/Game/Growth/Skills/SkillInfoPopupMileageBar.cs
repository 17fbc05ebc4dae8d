namespace Game;

/// <summary>How far the club's changed skills have come, with a gift at each of two marks.</summary>
public sealed class SkillInfoPopupMileageBar : Component
{
    [Node] Sprite gaugeSprite = null!;
    [Node] List<Label> rewardMileage50Points = [], rewardMileage100Points = [];
    [Node] KivSwitch switchRecvReward50 = null!, switchRecvReward100 = null!;
    [Node] Label nowFormatter = null!;

    public void SetInfo(TokenInventory tokens)
    {
        int low = GameConstant.skillChangeRewardMileages.Min(), high = GameConstant.skillChangeRewardMileages.Max();
        KivUtils.SetTextUILabelList(rewardMileage50Points, $"{low}");
        KivUtils.SetTextUILabelList(rewardMileage100Points, $"{high}");
        Explain(switchRecvReward50.Node, low);
        Explain(switchRecvReward100.Node, high);
        SetGauge(tokens.GetToken(TokenInventory.TOKEN_SKILL_MILEAGE));
        switchRecvReward50.SetCase(tokens.IsContainTokenCode(TokenInventory.TOKEN_SKILL_MILEAGE_50_REWARD) ? "false" : "true");
        switchRecvReward100.SetCase(tokens.IsContainTokenCode(TokenInventory.TOKEN_SKILL_MILEAGE_100_REWARD) ? "false" : "true");
    }

    static void Explain(Node gift, int mark)
    {
        if (GameConstant.SkillGift(mark) is { } good) TooltipToggle.Tell(gift, [new(good)]);
    }

    public void SetGauge(Token? mileage)
    {
        int now = mileage?.cnt ?? 0;
        gaugeSprite.Fill = Math.Min(1, (float)now / GameConstant.skillChangeRewardMileages.Max());
        nowFormatter.Text = $"{now}";
    }
}
