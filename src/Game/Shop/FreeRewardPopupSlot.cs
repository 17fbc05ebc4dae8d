namespace Game;

/// <summary>A free reward: claimed, next, or still to wait for.</summary>
public sealed class FreeRewardPopupSlot : Component
{
    public enum STATUS { GET, CURRENT, NORMAL }

    public const string ItemAttrCode_AP = "EVT_AP_N", ItemAttrCode_CASH = "EVT_CASH_N", ItemAttrCode_PLAYER = "EVT_PLAYER_S";

    [Node] TextureWidget m_texReward = null!;
    [Node] Label m_lbName = null!;
    [Node] Node m_goArrow = null!, m_goTimer = null!;
    [Node] KivSwitch m_switchStatus = null!;
    [Node] KivRemainTimer m_timer = null!;
    FreeRewardPopup m_popup = null!;
    FreeReward m_reward = null!;
    int m_dateId;

    static string LastClaim => $"{GameContext.Instance.GetTeam().teamId}_LASTFREEREWARDTIME";

    public void SetInfo(FreeRewardPopup popup, FreeReward reward, int dateId, STATUS status, bool hasArrow, int delayTime, int position)
    {
        (m_popup, m_reward, m_dateId) = (popup, reward, dateId);
        if (reward.rewardItemAttr is { } item) KivUtils.SetTexture(item.imgPath, m_texReward);
        m_lbName.Text = TextOf(reward);
        m_lbName.Node.Get<KivColorChanger>()!.SetColor((int)status);
        m_goArrow.Active = hasArrow;
        long last = (long)KivUserDefault.Instance.GetULongForKey(LastClaim), end = last + delayTime * 1000L;
        bool waits = status == STATUS.CURRENT && position > 0 && last > 0 && last < GameData.Instance.ServerTime && end > GameData.Instance.ServerTime;
        m_goTimer.Active = waits;
        m_switchStatus.SetCase($"{(waits ? STATUS.NORMAL : status)}");
        if (waits) m_timer.SetInfo((ulong)end, () =>
        {
            m_goTimer.Active = false;
            m_switchStatus.SetCase(nameof(STATUS.CURRENT));
        });
    }

    static string TextOf(FreeReward reward) => reward.rewardItemAttr?.itemAttrCode switch
    {
        ItemAttrCode_AP => KivUtils.Points(reward.amount),
        ItemAttrCode_CASH => KivUtils.Cash(reward.amount),
        ItemAttrCode_PLAYER => reward.rewardItemAttr.name,
        _ => "",
    };

    /// <summary>The next one has to wait from then on.</summary>
    internal static void NoteClaim(ulong date) => KivUserDefault.Instance.SetULongForKey(LastClaim, date);

    void OnClickReward()
    {
        bool isWatched = false;
        m_popup._isShowingAd = true;
        AdManager.ShowAd(() =>
        {
            isWatched = true;
            KivNetAPI.Watch(Rest, () => KivNetAPI.FreeReward(this, m_reward.rewardId, m_dateId, ProcessFreeReward, ProcessError));
        }, () =>
        {
            if (!isWatched) Rest();             // else the next day is asked for once this one has paid
        }, () =>
        {
            Rest();
            KivUtils.CreateCommonOkPopup(LOCALIZINGID.FreeRewardPopup_001);
        });

        void Rest() => m_popup._isShowingAd = false;
    }

    void ProcessFreeReward(JsonNode data)
    {
        GuideMissionManager.Instance.AddCountMission(new MissionCounterCommon(ActionCode.ADVERTISE_REWARD));
        GameContext.Instance.TakeRoster(data);
        NoteClaim((ulong)GameData.Instance.ServerTime);
        if (JsonUtils.GetNode(data, "reward") is not null) CommonRecvRewardPopup.create("DEFAULT", data, m_popup.Refresh, true);
        else m_popup.Refresh();
    }

    // Paid already, with an answer that was lost.
    bool ProcessError(string errorCode, JsonNode? errorParams)
    {
        if (errorCode != "ALREADY_RECV_REWARD") return false;
        CommonOKPopup.create(Texts.Of(LOCALIZINGID.Pop_Reward_Common_001), m_popup.Refresh, true);
        return true;
    }
}
