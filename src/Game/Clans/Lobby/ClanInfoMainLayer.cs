namespace Game;

/// <summary>The own clan: its members, and what they have gathered this week.</summary>
public sealed class ClanInfoMainLayer : CommonLayer
{
    [Node] Label m_lbClanName = null!, m_lbRemainTime = null!, m_lbProgressCurr = null!, m_lbProgressMax = null!, m_lbMasterName = null!, m_lbCrtDate = null!, _lbMemeberCnt = null!, m_lbConStage = null!,
        labelCvcPoint = null!, labelBestRanking = null!, labelClubMatchPoint = null!, labelClubMatchBestRanking = null!, labelClubMatchCurrentRanking = null!, m_lbNotifyReceive = null!;
    [Node] KivLabelParser parserTotalRanking = null!;
    [Node] KivLabelChangerParser m_labelChangerParserStage = null!;
    [Node] KivColorChanger m_colorChangerRemainTime = null!;
    [Node] KivLogoChanger m_logoChangerMasterBadge = null!;
    [Node] KivSpriteChanger spriteChangerStadium = null!;
    [Node] KivSwitch switchContributionType = null!;
    [Node] Sprite m_sprConGauge = null!;
    [Node] ScrollView m_scrollView = null!;
    [Node] Node m_grid = null!, m_goMemberSlot = null!, m_goBtnManagement = null!, m_goBtnActivityInfo = null!, m_goNotify = null!, goGift = null!, goTaken = null!;
    [Node("refClanTierMark")] KivRefPrefab clanTierMark = null!;
    [Node("chatController")] ClanChatController m_chatController = null!;
    readonly List<ClanInfoMemberSlot> slots = [];
    ClanMainInfo m_info = new(null);
    bool m_isEndSeason;

    public override void SetInfo(JsonNode data)
    {
        GuideMissionManager.Instance.AddCountMission(new MissionCounterCommon(ActionCode.CLAN_JOIN));
        m_info = new(data);
        var clan = m_info.clan;
        m_lbClanName.Text = clan.clanName;
        parserTotalRanking.SetString(Rank(m_info.cvcRank.rank));
        m_logoChangerMasterBadge.SetInfo(m_info.masterBadgeCode);
        m_lbMasterName.Text = m_info.masterTeamName;
        m_lbCrtDate.Text = m_info.crtDate;
        m_goBtnManagement.Active = m_info.isClanMaster || m_info.isClanSubMaster;
        m_goNotify.Active = m_info.applicantCnt > 0;
        m_lbNotifyReceive.Text = m_info.applicantCnt.ToString();
        ClanTier.Show(clanTierMark, m_info.cvcRank.tier);
        labelCvcPoint.Fill(m_info.cvcRank.point);
        ShowBest(labelBestRanking, m_info.cvcTopRank);
        spriteChangerStadium.SetSprite(Clan.GetClanStadiumImgName(clan.stadiumImgPath));
        Rows.Fill(slots, m_goMemberSlot, m_grid, m_info.clanTeams, (slot, team) => slot.SetInfo(team));
        m_scrollView.ResetPosition();
        KeepPlace(m_scrollView);
        ShowStage();
        m_isEndSeason = false;
        OnUpdate();
        if (m_isEndSeason) m_lbRemainTime.Text = "-";
        if (m_info.isMyClan) FollowOthers(Ask, m_info.season.endDate);
        m_chatController.Node.Active = m_info.isMyClan;
        if (m_info.isMyClan) m_chatController.SetInfo(clan.clanId, m_info.lastChatTime, clan.clanName);
        _lbMemeberCnt.Fill(clan.teamCnt, clan.maxTeamCnt);
        labelClubMatchPoint.Fill(KivUtils.ConvertComma(m_info.cwRank.point));
        ShowBest(labelClubMatchBestRanking, m_info.cwTopRank);
        labelClubMatchCurrentRanking.Fill(Rank(m_info.cwRank.rank));
    }

    static string Rank(int rank) => rank == 0 ? "-" : KivUtils.ConvertComma(rank);

    static void ShowBest(Label label, int rank)
    {
        label.Id = rank == 0 ? "Clan_NoBest" : "Clan_Best";
        label.Fill(KivUtils.ConvertComma(rank));
    }

    // A reached stage stands full until its reward was taken. Who had it this week in another clan sees that it won't come again.
    void ShowStage()
    {
        var activity = m_info.activityInfo;
        bool waits = activity.isRewardEnabled;
        int stage = waits ? activity.lvForReward : activity.lv;
        bool isBonus = stage >= ClanMainInfo._lvBonus && (waits || m_info.version >= ClanMainInfo._verBonus);
        var (now, most) = waits ? (activity.pointForReward, activity.pointForReward) : (activity.currPoint, activity.totalPoint);
        m_labelChangerParserStage.SetLabel(isBonus ? 1 : 0, $"{(isBonus ? stage - ClanMainInfo._lvBonus + 1 : stage)}");
        m_lbProgressCurr.Text = KivUtils.ConvertComma(now);
        m_lbProgressMax.Text = KivUtils.ConvertComma(most);
        m_sprConGauge.Fill = KivUtils.GetGaugeAmount(now, most);
        var shown = activity.pointRewardInfos.Find(s => s.lv == stage);
        var state = waits ? "reward" : activity.isCompleted ? "complete" : shown?.status == ClanPointRewardInfo.STATUS_RECEIVED ? "taken" : "normal";
        switchContributionType.SetCase(state);
        m_goBtnActivityInfo.Active = !waits;
        goTaken.Active = state is "complete" or "taken";
        goGift.Active = !goTaken.Active;
        TooltipToggle.Tell(goGift, shown?.goods ?? []);
    }

    protected override void OnUpdate()
    {
        if (m_info.isMyClan && !m_isEndSeason) m_isEndSeason = KivUtils.IsEndRemainTime(m_info.season.endDate, m_lbRemainTime, null, false, m_colorChangerRemainTime);
    }

    public override void OnClickBack()
    {
        if (!m_chatController.Close()) base.OnClickBack();
    }

    void OnClickManagement()
    {
        var lobby = UILobby.Instance;
        if (m_info.isClanMaster) KivNetAPI.GetClanManageInfo(this, Leaving(lobby.processClanManage), lobby.ProcessClanError);
        else KivNetAPI.GetClanTeams(this, Leaving(lobby.processClanTeamsSub), lobby.ProcessClanError);
    }

    void OnClickDetailInfo() => KivNetAPI.GetClanHistory(this, Leaving(UILobby.Instance.processHistory));

    void OnClickDetailContribution() => ClanContributionRewardPopup.create(m_info);

    void OnClickReceiveConReward() => KivNetAPI.ReceiveClanActivityReward(this, processReward);

    void processReward(JsonNode data) =>
        CommonRecvRewardPopup.create("CLAN_ACTIVITY", data, onRecvRewardClose);

    void onRecvRewardClose()
    {
        Popup.Instance.Hide();
        OnRefused();
    }

    internal override void OnRefused() => KivNetAPI.Repeat(this, Ask);

    void Ask() => KivNetAPI.GetClan(this, Leaving(SetInfo), UILobby.Instance.ProcessClanError);

    void OnClickHelp() => HelpPopup.create("CL_HelpClan_001", false);
}
