namespace Game;

/// <summary>A number of points that brings a reward, in the clubhouse and in the club match.</summary>
public sealed class ClanContributionRewardPopupSlot : Component
{
    [Node] Label _lbPoint = null!, labelStage = null!;
    [Node] KivSwitch switchStatus = null!;

    /// <summary>Bonus stages are counted by themselves.</summary>
    public void SetInfo(ClanPointRewardInfo info, bool isBonus)
    {
        _lbPoint.Text = KivUtils.ConvertComma(info.point);
        labelStage.Text = isBonus ? Texts.Of("Clan_BonusStage", info.lv - ClanMainInfo._lvBonus + 1) : Texts.Of("Clan_Stage", info.lv);
        switchStatus.SetCase(info.status);
        TooltipToggle.Tell(switchStatus.Node, info.goods);
    }
}
