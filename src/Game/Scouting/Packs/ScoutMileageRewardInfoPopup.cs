namespace Game;

/// <summary>What waits at each level of the mileage.</summary>
public sealed class ScoutMileageRewardInfoPopup : UIAlertPopup
{
    // The template has room for four rows.
    const int WrittenRows = 4;
    const float RowHeight = 83;

    [Node] Node m_goRow = null!, m_frame = null!;
    [Node] Label m_lbText = null!, popupTitle = null!;

    /// <summary>The bar has a name, and the text tells what fills it.</summary>
    public static void create(MileageInfo info, string titleId = "Packs_MileageTitle", string textId = "Packs_MileageText")
    {
        var popup = Open<ScoutMileageRewardInfoPopup>("ScoutMileageRewardInfoPopup", false);
        (popup.popupTitle.Id, popup.m_lbText.Id) = (titleId, textId);
        popup.SetInfo(info);
    }

    public void ShowSample(JsonNode data) => SetInfo(new MileageInfo(JsonUtils.GetNode(data, "mileageInfo")));

    public void SetInfo(MileageInfo info)
    {
        SetInfo(null, "DEFAULT");
        foreach (var level in info.rewardInfos)
        {
            Rows.Add<ScoutMileageRewardInfoSlot>(m_goRow).SetInfo(level, info.goalMileage == level.mileage);
        }
        m_frame.SetSize(m_frame.Width, m_frame.Height + (info.rewardInfos.Count - WrittenRows) * RowHeight);
    }
}
