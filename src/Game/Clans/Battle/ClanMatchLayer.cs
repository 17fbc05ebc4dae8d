namespace Game;

/// <summary>Today's battle: the score of stars, whom to attack, and how the own clubs hold out.</summary>
public sealed class ClanMatchLayer : ClanMatchCommonLayer
{
    public enum MEMBER_TYPE { MY, OTHER }
    enum OffenseType { NONE, REWARD, PROGRESS, FINISHED }
    /// <summary>Whether today's battle was over when it was last seen.</summary>
    sealed class Seen
    {
        public bool isFinished;
    }

    [Node] KivSwitch _switchMemberList = null!, m_switchMatchStateHeader = null!, m_switchMatchStateBtn = null!, switchOffenseType = null!, switchClanHeaderIsMy = null!;
    [Node] Node _gridMyClan = null!, _gridOtherClan = null!, m_goClanMatchMemberMyClanSlot = null!, m_goClanMatchMemberOtherClanSlot = null!, tabOtherTeam = null!, goGift = null!;
    [Node] KivLabelParser _listYear = null!;
    [Node] KivRadio m_radioClan = null!;
    [Node] ScrollView _scrollViewMyClan = null!, _scrollViewOtherClan = null!;
    [Node] Label m_lbClanNameMy = null!, m_lbRankingMy = null!, m_lbPointMy = null!, m_lbClanScoreMy = null!, m_lbClanNameOther = null!, m_lbRankingOther = null!, m_lbPointOther = null!, m_lbClanScoreOther = null!,
        m_lbRemainTimeHeader = null!, labelOffenseCurrent = null!, labelOffenseMax = null!, lbOffenseHint = null!, lbChampion = null!;
    [Node] KivButton _btnSubmit = null!, btnOffenseReward = null!;
    [Node] ClanMatchOffenseCount myClanMatchOffenseCount = null!, otherClanMatchOffenseCount = null!;
    [Node] Sprite spriteOffenseGauge = null!;
    [Node] KivLogoChanger logoChangerCVCBadge = null!;
    [Node] KivRefPrefab refMyClanTierMark = null!, refOtherClanTierMark = null!;
    readonly List<ClanMatchMemberSlot> own = [], others = [];
    CvCMatchMainInfo m_info = new(null);
    MEMBER_TYPE m_tabType = MEMBER_TYPE.OTHER;

    public static bool WasFinished => Stage.Current.One<Seen>().isFinished;

    public override void SetInfo(JsonNode data)
    {
        base.SetInfo(data);
        Show(data);
    }

    void Show(JsonNode data)
    {
        m_info = new(data);
        ShowGrown(data);
        if (GetPreTabType(false) is >= 0 and var tab) m_tabType = (MEMBER_TYPE)tab;
        _switchMemberList.SetCase("my");
        Rows.Fill(own, m_goClanMatchMemberMyClanSlot, _gridMyClan, m_info.myMatchTeams.Index(), (slot, team) => slot.SetInfo(this, team.Item, team.Index + 1, true));
        _switchMemberList.SetCase("other");
        Rows.Fill(others, m_goClanMatchMemberOtherClanSlot, _gridOtherClan, m_info.otherMatchTeams.Index(), (slot, team) => slot.SetInfo(this, team.Item, team.Index + 1, false));
        m_radioClan.SetToggle(m_tabType == MEMBER_TYPE.MY ? "myTeam" : "otherTeam");
        ShowTab();
        GetPreScPos(List, true);
        _listYear.SetString($"{m_info.header.seasonNo}", $"{m_info.header.weekNo}", $"{m_info.header.matchNo}");
        ShowClan(m_info.matchInfo, m_lbClanNameMy, m_lbRankingMy, m_lbPointMy, m_lbClanScoreMy, refMyClanTierMark);
        ShowClan(m_info.otherMatchInfo, m_lbClanNameOther, m_lbRankingOther, m_lbPointOther, m_lbClanScoreOther, refOtherClanTierMark);
        myClanMatchOffenseCount.SetInfo(m_info.myMatchTeamUsedAttackCount, m_info.myMatchTeamTotalAttackCount);
        otherClanMatchOffenseCount.SetInfo(m_info.otherMatchTeamUsedAttackCount, m_info.otherMatchTeamTotalAttackCount);
        var state = IsMatchFinish() ? "closed" : "inProgress";
        m_switchMatchStateHeader.SetCase(state);
        m_switchMatchStateBtn.SetCase(state);
        foreach (var label in tabOtherTeam.All<Label>()) label.Id = IsMatchFinish() || m_info.myMatchTeam is not { remainAtkCnt: > 0 } ? "Clan_Opponents" : "Clan_Theirs";
        ShowReward(m_info.myMatchTeam is not { receivedAtkReward: false } ? OffenseType.FINISHED : m_info.myMatchTeamUsedAttackCount < m_info.atkRewardGoalCnt ? OffenseType.PROGRESS : OffenseType.REWARD);
        Stage.Current.One<Seen>().isFinished = IsMatchFinish();
        _btnSubmit.SetEnable(submittable);
        m_chatController!.SetInfo(m_info.clanId, m_info.lastChatTime, m_info.matchInfo.clanName);
        logoChangerCVCBadge.SetInfo(m_info.cvcChampBadgeCode);
        lbChampion.Text = m_info.cvcChampClanName;
        SetTabTypeForParam(() => (int)m_tabType);
        SetUpdateJob();
        Begin(m_info.header);
        FollowOthers(Renew);
    }

    // The battle goes on, is over, or is another one: the player keeps his place.
    protected override void Renew() => KivNetAPI.GetCvC(this, Leaving(data =>
    {
        if (JsonUtils.GetString(data, "type") == "MAIN") Show(data); else OpenAnew();
    }), UILobby.Instance.ProcessClanError);

    public bool IsMatchFinish() => !m_info.header.isplayAvailableTime;
    /// <summary>Not for who joined after it had begun.</summary>
    public bool IsInMatch => m_info.myMatchTeam is not null;

    static void ShowClan(CvCMatchInfo clan, Label name, Label rank, Label point, Label score, KivRefPrefab mark)
    {
        name.Text = clan.clanName;
        rank.Fill(clan.rank == 0 ? "-" : KivUtils.ConvertComma(clan.rank));
        point.Fill(KivUtils.ConvertComma(clan.point));
        score.Text = clan.starCnt.ToString();
        ClanTier.Show(mark, clan.tier);
    }

    protected override void ShowTime(ulong end) => KivUtils.IsEndRemainTime(end, m_lbRemainTimeHeader);

    // ---- the two lists

    ScrollView List => m_tabType == MEMBER_TYPE.MY ? _scrollViewMyClan : _scrollViewOtherClan;

    void OnPressRadio()
    {
        var pressed = m_radioClan.PressedButtonKey == "myTeam" ? MEMBER_TYPE.MY : MEMBER_TYPE.OTHER;
        if (pressed == m_tabType) return;
        m_tabType = pressed;
        ShowTab();
        List.ResetPosition();
    }

    void ShowTab()
    {
        _switchMemberList.SetCase(m_tabType == MEMBER_TYPE.MY ? "my" : "other");
        switchClanHeaderIsMy.SetCase(m_tabType == MEMBER_TYPE.MY ? "true" : "false");
        SetScrollForParam(List);
    }

    // ---- what the clan gets for its attacks

    void ShowReward(OffenseType type)
    {
        switchOffenseType.SetCase(type == OffenseType.PROGRESS ? "PROGRESS" : "REWARD");
        if (type != OffenseType.PROGRESS)
        {
            btnOffenseReward.SetEnable(type == OffenseType.REWARD, IsInMatch ? "Pop_Reward_Common_001" : "Clan_NotInMatch");
            btnOffenseReward.Node.GetBelow<Label>()!.Id = type == OffenseType.FINISHED && IsInMatch ? "Clan_RewardTaken" : "Clan_TakeReward";
        }
        lbOffenseHint.Id = IsMatchFinish() ? "Clan_AttackMissed" : "Clan_AttackHint";
        labelOffenseCurrent.Text = m_info.myMatchTeamUsedAttackCount.ToString();
        labelOffenseMax.Text = m_info.atkRewardGoalCnt.ToString();
        TooltipToggle.Tell(goGift, m_info.atkReward);
        spriteOffenseGauge.Fill = KivUtils.GetGaugeAmount(m_info.myMatchTeamUsedAttackCount, m_info.atkRewardGoalCnt);
    }

    void OnClickOffenseReward()
    {
        KivNetAPI.ReceiveCvCOffenseReward(this, data =>
        {
            ShowReward(OffenseType.FINISHED);
            CommonRecvRewardPopup.create("DEFAULT", data, null);
        }, UILobby.Instance.ProcessClanError);
    }

    // ---- games and result

    void OnClickInfo() => KivNetAPI.GetCvCMatchSummary(this, ClanMatchInfoPopup.create, UILobby.Instance.ProcessClanError);

    void OnClickResult() => KivNetAPI.GetCvCMatchResult(this, data => ClanMatchResultPopup.create(data, m_info.header), UILobby.Instance.ProcessClanError);
}
