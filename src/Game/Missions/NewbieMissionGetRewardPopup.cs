namespace Game;

/// <summary>A finished mission gets its stamp, then its gift lies in the light.</summary>
public sealed class NewbieMissionGetRewardPopup : UIPopup
{
    /// <summary>The reward for all missions comes without a stamp. Numbers below the last have one of their own.</summary>
    public enum TYPE_MISSION { FINAL, TOTAL = 12 }

    [Node] KivAnimationSpeed m_animSpeedSucc = null!;
    [Node] KivAnimationReceiver animReceiver = null!;
    [Node] KivSwitch m_switchStamp = null!;
    [Node] Label m_lbStamp = null!;
    [Node] NewbieRewardPopup m_newbieRewardPopup = null!;

    public static void create(int slotNum, NEOKAZ.Reward reward, Team? team, TeamRoster? roster, string imgPath, Action? selector, bool isAccumulate, string text = "") =>
        Open<NewbieMissionGetRewardPopup>("newbieMissionGetRewardPopup", isAccumulate).SetInfo(slotNum, reward, team, roster, imgPath, selector, text);

    public void SetInfo(int slotNum, NEOKAZ.Reward reward, Team? team, TeamRoster? roster, string imgPath, Action? selector, string text = "")
    {
        m_newbieRewardPopup.SetInfo(reward, team, roster, imgPath, () =>
        {
            Popup.Instance.Hide(Node);
            selector?.Invoke();
        }, text);
        animReceiver.SetCallback(ShowNewbieRewardAnimation, true);
        if (slotNum <= (int)TYPE_MISSION.FINAL)
        {
            ShowNewbieRewardAnimation();
            return;
        }
        m_newbieRewardPopup.Node.Active = false;
        m_switchStamp.SetCase(slotNum < (int)TYPE_MISSION.TOTAL ? "number" : "total");
        m_lbStamp.Text = $"{slotNum}";
        m_animSpeedSucc.Play($"mission_{Math.Min(slotNum, (int)TYPE_MISSION.TOTAL):00}");
    }

    /// <summary>For previews: a reward.</summary>
    public void ShowSample(JsonNode data) =>
        SetInfo(JsonUtils.GetInt(data, "stamp"), new(JsonUtils.GetNode(data, "reward")), null, null, JsonUtils.GetString(data, "imgPath"), null);

    void ShowNewbieRewardAnimation()
    {
        m_animSpeedSucc.Node.Active = false;
        m_newbieRewardPopup.Show("getReward");
    }

    public override void onBackBtnClick() => m_newbieRewardPopup.OnClickConfirm();
}
