namespace Game;

/// <summary>The clubhouse: what the clan is doing, and the ways on.</summary>
public sealed class ClanMainLayer : CommonLayer
{
    const string REWARD_STATE_GET = "getReward", REWARD_STATE_NONE = "none";
    const int closedShop = 4;

    [Node] Label labelClanName = null!, labelClanCreatedDay = null!, labelClanMemberCount = null!, m_lbNotifyReceive = null!, m_lbRemainTime = null!, labelClubMatchRank = null!, lbChampion = null!;
    [Node] KivLabelParser labelParserRank = null!, labelParserMatchCount = null!, labelParserClubMatch = null!;
    [Node] Node m_goNotify = null!, m_goProgress = null!, gameObjectClubMatch = null!;
    [Node] KivSwitch m_switchClanActivityReward = null!, m_switchCVCActivityReward = null!, switchIsMatching = null!, switchEnableClubMatchReward = null!;
    [Node] KivLabelChangerParser m_lbChangerParserRemainTime = null!, m_lbChangerParserStatus = null!;
    [Node] KivColorChanger m_colorChangerRemaintime = null!, m_colorChangerSprRemainTime = null!;
    [Node] KivLogoChanger logoChangerCVCBadge = null!;
    [Node] TextureWidget textureStadium = null!;
    [Node] ClanChatController chatController = null!;
    [Node] KivRefPrefab refClanTierMark = null!;
    ClanNewLobbyInfo m_clanLobbyInfo = new(null);
    JsonNode? record;
    bool m_isShopFinished;

    public override void SetInfo(JsonNode data)
    {
        GuideMissionManager.Instance.AddCountMission(new MissionCounterCommon(ActionCode.CLAN_JOIN));
        (m_clanLobbyInfo, record) = (new(data), JsonUtils.GetNode(data, "cvcRecord"));
        var info = m_clanLobbyInfo;
        labelClanName.Text = info.cvcRecord.clanName;
        labelParserRank.SetString(info.cvcRecord.rank == 0 ? "-" : KivUtils.ConvertComma(info.cvcRecord.rank));
        labelParserMatchCount.SetString($"{info.cvcHeader.seasonNo}", $"{info.cvcHeader.weekNo}", $"{info.cvcHeader.matchNo}");
        labelClanCreatedDay.Fill(info.crtDate);
        labelClanMemberCount.Fill(info.teamCount, info.maxTeamCount);
        m_goNotify.Active = info.applicantCnt > 0;
        m_lbNotifyReceive.Text = info.applicantCnt.ToString();
        m_switchClanActivityReward.SetCase(info.clanRewardExist ? REWARD_STATE_GET : REWARD_STATE_NONE);
        m_switchCVCActivityReward.SetCase(info.cvcRewardExist ? REWARD_STATE_GET : REWARD_STATE_NONE);
        m_isShopFinished = false;
        m_colorChangerRemaintime.SetColor(0);
        if (info.isShopAvailable) SetRemainTime(); else SetEndRemainTime();
        int? status = info.cvcStatus switch { "READY" or "WAITING" => 0, "PLAYING" => 1, "FINISHED" => 2, "REST" => info.cvcRewardExist ? 3 : 4, _ => null };
        m_goProgress.Active = status is not null;
        m_lbChangerParserStatus.SetLabel(status ?? 0);
        ShowClubMatch();
        logoChangerCVCBadge.SetInfo(info.cvcChampBadgeCode);
        lbChampion.Text = info.cvcChampClanName;
        chatController.SetInfo(info.clanID, info.lastChatTime, info.clanName);
        ClanTier.Show(refClanTierMark, info.cvcRecord.tier);
        FollowOthers(Refresh, info.cvcHeader.endDate);
        if (info is { joined: true, isFirstJoinRewardAvailable: true }) TakePresent(this);
        else CheckTierChange();
    }

    // The next day has another battle, the next week other goods.
    void Refresh() => KivNetAPI.GetClanLobby(this, data =>
    {
        if (new ClanNewLobbyInfo(data).joined) SetInfo(data); else UILobby.Instance.processClanLobby(data);
    }, UILobby.Instance.ProcessClanError);

    void ShowClubMatch()
    {
        var info = m_clanLobbyInfo;
        KivUtils.SetTexture($"stadium/{info.stadiumBadgeCode.ToLowerInvariant()}.png", textureStadium);
        labelParserClubMatch.SetString($"{info.cvcSeason.year}", $"{info.cvcSeason.no}");
        labelClubMatchRank.Fill(info.clanRank.rank);
        gameObjectClubMatch.Active = info.cwStatus != "CLOSED";
        var (state, reward) = info.cwStatus switch { "PREV_SEASON" => ("off", REWARD_STATE_GET), "REWARD" => ("reward", REWARD_STATE_GET), _ => ("on", REWARD_STATE_NONE) };
        switchIsMatching.SetCase(state);
        switchEnableClubMatchReward.SetCase(reward);
    }

    // ---- the shop's time

    protected override void OnUpdate()
    {
        if (!m_isShopFinished) SetRemainTime();
    }

    void SetRemainTime()
    {
        if (KivUtils.IsEndRemainTime(m_clanLobbyInfo.shopEndDate, m_lbRemainTime, null, false, m_colorChangerSprRemainTime)) SetEndRemainTime();
    }

    void SetEndRemainTime()
    {
        m_isShopFinished = true;
        m_lbChangerParserRemainTime.SetLabel(closedShop);
        m_colorChangerRemaintime.SetColor(1);
        m_colorChangerSprRemainTime.SetColor(1);
    }

    // ---- the first present, and a new tier

    /// <summary>Whoever has just joined or founded his first clan needn't look for its present.</summary>
    internal static void Welcome()
    {
        if (GameContext.Instance.getMainInfo() is { isFirstJoinRewardAvailable: true }) TakePresent(null);
    }

    static void TakePresent(Component? asker)
    {
        if (GameContext.Instance.getMainInfo() is { } info) info.isFirstJoinRewardAvailable = false;
        KivNetAPI.ReceiveFirstJoinReward(asker, data => CommonRecvRewardPopup.create("CLAN_PRESENT", data, Popup.Instance.HideAll, true));
    }

    static string RecordKey => GameContext.Instance.GetTeam().teamId + "_CVCRecordData";

    // Shown once, on whichever visit comes first after it.
    void CheckTierChange()
    {
        var now = m_clanLobbyInfo.cvcRecord;
        // What was kept of a former clan says nothing about this one.
        if (ReadRecord() is { } seen && seen.clanId == now.clanId && seen.tier != now.tier && now.prevTier != now.tier)
        {
            ClanTier.Show(refClanTierMark, now.prevTier);
            ClanTierChangePopup.create(now, seen, seen.season > 0 && seen.season != m_clanLobbyInfo.cvcHeader.seasonNo, SaveCurrentRecord);
            return;
        }
        SaveCurrentRecord();
        FloatingManager.create([FloatingManager.FLOATING_TYPE.CLAN], null);
    }

    static CVCRecord? ReadRecord() => JsonUtils.Parse(KivUserDefault.Instance.GetStringForKey(RecordKey)) is { } kept ? new(kept) : null;

    void SaveCurrentRecord()
    {
        if (record is not null) record["season"] = m_clanLobbyInfo.cvcHeader.seasonNo;
        KivUserDefault.Instance.SetStringForKey(RecordKey, record?.ToJsonString() ?? "");
        ClanTier.Show(refClanTierMark, m_clanLobbyInfo.cvcRecord.tier);
    }

    // ---- ways on

    public override void OnClickBack()
    {
        if (!chatController.Close()) base.OnClickBack();
    }

    void OnClickInfo() => KivNetAPI.GetClan(this, UILobby.Instance.processClan, UILobby.Instance.ProcessClanError);

    void OnClickRanking() => KivNetAPI.GetCvCLeaderboard(this, UILobby.Instance.processCvCLeaderboard, UILobby.Instance.ProcessClanError);

    void OnClickCvC() => KivNetAPI.GetCvC(this, UILobby.Instance.processCvC, UILobby.Instance.ProcessClanError);

    void OnClickClubMatch() => KivNetAPI.GetClanWar(null, UILobby.Instance.ChangeClubMatchView, UILobby.Instance.ProcessClanError);

    void OnClickClanZone() => LayerChangeHelper.Create<NewClanShopLayerChangeHelper>().ChangeLayer(null);

    void OnClickHelp() => HelpPopup.create("CL_HelpClan_001", false);
}
