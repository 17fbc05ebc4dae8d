namespace Game;

/// <summary>One level of the mileage with its reward.</summary>
public sealed class ScoutMileageRewardInfoSlot : Component
{
    [Node] Label m_lbLv = null!, m_lbMaxMileage = null!, m_lbName = null!;
    [Node] Node m_texReward = null!, m_goNext = null!;

    public void SetInfo(RewardInfo level, bool isNext)
    {
        m_lbLv.Fill(level.lv);
        m_lbMaxMileage.Text = KivUtils.ConvertComma(level.mileage);
        m_lbName.Text = level.itemName;
        m_goNext.Active = isNext;
        RewardPicture.Show(m_texReward, level.imgPath);
    }
}
