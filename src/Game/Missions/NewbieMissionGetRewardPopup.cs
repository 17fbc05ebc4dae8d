namespace Game;

/// <summary>A finished mission gets its stamp, then its gift lies in the light.</summary>
public sealed class NewbieMissionGetRewardPopup : UIPopup
{
    /// <summary>The reward for all missions comes without a stamp.</summary>
    public enum TYPE_MISSION { FINAL, TOTAL = 12 }

    [Node] KivAnimationSpeed m_animSpeedSucc = null!;
    [Node] KivAnimationReceiver animReceiver = null!;
    [Node] NewbieRewardPopup m_newbieRewardPopup = null!;

    public static void create(TYPE_MISSION slotNum, NEOKAZ.Reward reward, Team? team, TeamRoster? roster, string imgPath, Action? selector, bool isAccumulate) =>
        Open<NewbieMissionGetRewardPopup>("newbieMissionGetRewardPopup", isAccumulate).SetInfo(slotNum, reward, team, roster, imgPath, selector);

    public void SetInfo(TYPE_MISSION slotNum, NEOKAZ.Reward reward, Team? team, TeamRoster? roster, string imgPath, Action? selector)
    {
        m_newbieRewardPopup.SetInfo(reward, team, roster, imgPath, selector);
        animReceiver.SetCallback(ShowNewbieRewardAnimation, true);
        if (slotNum == TYPE_MISSION.FINAL)
        {
            ShowNewbieRewardAnimation();
            return;
        }
        m_newbieRewardPopup.Node.Active = false;
        m_animSpeedSucc.Play($"mission_{(int)slotNum:00}");
    }

    /// <summary>For previews: a reward.</summary>
    public void ShowSample(JsonNode data) =>
        SetInfo(JsonUtils.GetBool(data, "stamp") ? TYPE_MISSION.TOTAL : TYPE_MISSION.FINAL, new(JsonUtils.GetNode(data, "reward")), null, null, JsonUtils.GetString(data, "imgPath"), null);

    void ShowNewbieRewardAnimation()
    {
        m_animSpeedSucc.Node.Active = false;
        m_newbieRewardPopup.Node.Active = true;
        m_newbieRewardPopup.Show();
    }

    public override void onBackBtnClick() => m_newbieRewardPopup.OnClickConfirm();
}
