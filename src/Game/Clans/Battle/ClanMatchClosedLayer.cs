namespace Game;

/// <summary>The week day by day: after it, before the next battle, or as it stands.</summary>
public sealed class ClanMatchClosedLayer : ClanMatchCommonLayer
{
    public enum LAYER_TYPE { CVC_MATCH_CLOSED, CVC_MATCH_READY, CVC_RESULT_SUMMARY }

    [Node] KivLabelChangerParser _labelChangerParserHeader = null!;
    [Node] Label m_lbRemainTime = null!, m_lbRankEN = null!, m_lbRankDefault = null!, m_lbAttackPercentage = null!, m_lbWinCntAttack = null!, m_lbAttackCnt = null!, m_lbDefensePercentage = null!, m_lbWinCntDefense = null!,
        m_lbDefenseCnt = null!, m_lbWinningValue = null!, m_lbTeamName = null!;
    [Node] KivSwitch m_switchRankLocal = null!;
    [Node] Node m_goTrophy01 = null!, m_goTrophy02 = null!, m_goTrophy03 = null!, goDaySlot = null!, gridDayListRoot = null!, goWays = null!, goHelpAlone = null!,
        m_lbAttackPercentageUnit = null!, m_lbDefensePercentageUnit = null!;
    [Node] KivLogoChanger m_logoChangerTeamBadge = null!;
    [Node] KivButton m_btnSubmit = null!, m_btnGetReward = null!;
    const string Day = "day";
    readonly List<ClanMatchClosedDaySlot> m_listMatchClosedDaySlot = [];
    CvCMatchClosedInfo m_info = new(null);

    public override void SetInfo(JsonNode data)
    {
        base.SetInfo(data);
        m_info = new(data);
        SetLayerType(JsonUtils.GetString(data, "type") == "READY" ? LAYER_TYPE.CVC_MATCH_READY : LAYER_TYPE.CVC_MATCH_CLOSED);
    }

    public void SetLayerType(LAYER_TYPE mode)
    {
        var header = m_info.header;
        _labelChangerParserHeader.SetLabel((int)mode, $"{header.seasonNo}", $"{header.weekNo}");
        Rows.Fill(m_listMatchClosedDaySlot, goDaySlot, gridDayListRoot, m_info.histories.Index(), (slot, day) => slot.SetInfo(day.Index, day.Item, StateOf(day.Item, mode), mode, this));
        ShowRank();
        int shown = mode == LAYER_TYPE.CVC_MATCH_CLOSED ? m_info.histories.Count - 1 : Math.Max(0, m_info.histories.FindIndex(h => h.header.matchNo == header.matchNo));
        // Back from another screen on the same day, the one that was looked at.
        if (GetPreObj(Day, false) is (int week, int today, int seen) && (week, today) == (header.weekNo, header.matchNo) && seen < m_info.histories.Count) shown = seen;
        if (m_info.histories.Count > 0) OnClickDaySlot(m_info.histories[shown]);
        SetUpdateJob();
        bool isSummary = mode == LAYER_TYPE.CVC_RESULT_SUMMARY, isRewardDue = m_info.reward || m_info.hasSeasonReward;
        m_btnSubmit.Node.Active = !isRewardDue && !isSummary;
        m_btnSubmit.SetEnable(submittable);
        m_btnGetReward.Node.Active = isRewardDue && !isSummary;
        (goWays.Active, goHelpAlone.Active) = (!isSummary, isSummary);
        m_chatController!.SetInfo(m_info.clanId, m_info.lastChatTime, m_info.clanName);
        Begin(header);
    }

    ClanMatchClosedDaySlot.STATE StateOf(CvCHistoryInfo day, LAYER_TYPE mode)
    {
        int today = m_info.header.matchNo;
        if (mode == LAYER_TYPE.CVC_MATCH_CLOSED) return day.matched ? ClanMatchClosedDaySlot.STATE.MATCHED : ClanMatchClosedDaySlot.STATE.NO_MATCH;
        if (day.header.matchNo == today) return ClanMatchClosedDaySlot.STATE.TODAY;
        return day.header.matchNo > today ? ClanMatchClosedDaySlot.STATE.NEXT_DAY : day.matched ? ClanMatchClosedDaySlot.STATE.LAST_DAY : ClanMatchClosedDaySlot.STATE.NO_MATCH;
    }

    protected override void ShowTime(ulong end) => KivUtils.IsEndRemainTime(end, m_lbRemainTime);

    void ShowRank()
    {
        foreach (var label in new[] { m_lbRankEN, m_lbRankDefault }) label.Fill(m_info.rank == 0 ? "-" : KivUtils.ConvertComma(m_info.rank));
        m_switchRankLocal.SetCase(KivUserDefault.Instance.GetStringForKey("lang") is "EN" or "ES" ? "EN" : "default");
        (m_goTrophy01.Active, m_goTrophy02.Active, m_goTrophy03.Active) = (m_info.rank == 1, m_info.rank == 2, m_info.rank == 3);
    }

    /// <summary>Shows a day's record.</summary>
    public void OnClickDaySlot(CvCHistoryInfo history)
    {
        SetObjForParam(Day, (m_info.header.weekNo, m_info.header.matchNo, m_info.histories.IndexOf(history)));
        foreach (var slot in m_listMatchClosedDaySlot) slot.SetMarking(slot.GetCvCHistoryInfo() == history);
        var games = history.gameHistory;
        m_lbAttackPercentage.Text = CvCGameHistoryInfo.Share(games.atkWinCnt, games.totalAtkCnt);
        m_lbWinCntAttack.Text = games.atkWinCnt.ToString();
        m_lbAttackCnt.Text = games.totalAtkCnt.ToString();
        m_lbDefensePercentage.Text = CvCGameHistoryInfo.Share(games.defWinCnt, games.totalDefCnt);
        m_lbWinCntDefense.Text = games.defWinCnt.ToString();
        m_lbDefenseCnt.Text = games.totalDefCnt.ToString();
        m_lbWinningValue.Text = games.mostDefCnt == 0 ? "-" : games.mostDefCnt.ToString();
        (m_lbAttackPercentageUnit.Active, m_lbDefensePercentageUnit.Active) = (games.totalAtkCnt > 0, games.totalDefCnt > 0);
        m_lbTeamName.Text = games.mostDefTeamName;
        m_logoChangerTeamBadge.SetInfo(games.mostDefTeamBadgeCode);
        m_logoChangerTeamBadge.Node.Active = m_lbTeamName.Node.Active = games.mostDefCnt > 0;
    }

    // ---- one press takes every reward that waits

    void OnClickGetReward() => TakeNext();

    void TakeNext()
    {
        if (m_info.reward) KivNetAPI.ReceiveCvCReward(this, data => ShowReward("CLAN_RANKING_REWARD", data, () => m_info.reward = false), UILobby.Instance.ProcessClanError);
        else if (m_info.hasSeasonReward) KivNetAPI.ReceiveCvCSeasonReward(this, data => ShowReward("CLAN_SEASON_REWARD", data, () => m_info.hasSeasonReward = false), UILobby.Instance.ProcessClanError);
        else OpenAnew();
    }

    void ShowReward(string title, JsonNode data, Action taken)
    {
        taken();
        CommonRecvRewardPopup.create(title, data, TakeNext);
    }
}
