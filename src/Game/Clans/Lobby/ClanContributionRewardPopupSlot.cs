namespace Game;

/// <summary>A number of points that brings a reward, in the clubhouse and in the club match.</summary>
public sealed class ClanContributionRewardPopupSlot : Component
{
    [Node] Label _lbPoint = null!, labelStage = null!;
    [Node] KivSwitch switchStatus = null!;

    public void SetInfo(ClanPointRewardInfo info)
    {
        _lbPoint.Text = KivUtils.ConvertComma(info.point);
        labelStage.Fill(info.lv);
        switchStatus.SetCase(info.status);
    }
}
