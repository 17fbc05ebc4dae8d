namespace Game;

/// <summary>The club match: the season, the way to its rewards, and the search for an opponent.</summary>
public sealed class ClubMatchInfoMainLayer : CommonLayer
{
    /// <summary>The club match counts from here.</summary>
    public const int minCompletePoint = 1200;
    const int leastTeams = 3;

    [Node] Label labelClubName = null!, labelMemberCount = null!, labelClubPoint = null!, labelGaugeNumber = null!, labelTeamOverall = null!, lbDeckName = null!, lbPlayed = null!;
    [Node] KivLabelParser labelBestRank = null!, labelSeason = null!, labelRank = null!, labelRecord = null!;
    [Node] KivRemainTimer timerSeason = null!;
    [Node] Sprite spriteGauge = null!;
    [Node] KivSwitch switchGaugeType = null!, switchStartButton = null!, switchUseDeck = null!;
    [Node] ScrollView scrollMembers = null!;
    [Node] Node gridMembers = null!, goMemberSlot = null!, goGrown = null!, goPlayed = null!;
    [Node] KivButton btnClubMatchRosterRegistration = null!, btnStart = null!;
    [Node] ClanChatController chatController = null!;
    [Node] KivSpriteChanger spriteChangerStadium = null!, spriteChangerTeamGrade = null!;
    [Node] KivLogoChanger listTeamBadge = null!;
    [Node] KivRefPrefab refClanTierMark = null!;
    readonly List<ClubMatchInfoMemberSlot> slots = [];
    ClubMatchMainInfo mainInfo = new(null);

    public override void SetInfo(JsonNode data)
    {
        mainInfo = new(data);
        var (clan, rank) = (mainInfo.clan, mainInfo.rank);
        labelClubName.Text = clan.clanName;
        labelMemberCount.Fill(clan.teamCnt, clan.maxTeamCnt);
        labelBestRank.Id = mainInfo.cwTopRank == 0 ? "Clan_NoBest" : "Clan_Best";
        labelBestRank.SetString($"{mainInfo.cwTopRank}");
        labelSeason.SetString($"{mainInfo.season.year}", $"{mainInfo.season.no}");
        timerSeason.SetInfo(mainInfo.season.endDate, ShowStart);
        AskAfter(KivUtils.Tomorrow, Refresh);                   // other clans play on, and the season may have ended
        labelClubPoint.Fill(KivUtils.ConvertComma(rank.point));
        labelRank.SetString($"{rank.rank}");
        labelRecord.SetString($"{rank.winCnt}", $"{rank.loseCnt}");
        spriteGauge.Fill = KivUtils.GetGaugeAmount(rank.point - minCompletePoint, mainInfo.maxCompletePoint - minCompletePoint);
        labelGaugeNumber.Fill(KivUtils.ConvertComma(rank.point), mainInfo.maxCompletePoint);
        switchGaugeType.SetCase(mainInfo.pointReward is null ? "default" : "reward");
        Rows.Fill(slots, goMemberSlot, gridMembers, mainInfo.clanTeams, (slot, team) => slot.SetInfo(team));
        KeepPlace(scrollMembers);
        ShowOwnTeam();
        ShowStart();
        spriteChangerStadium.SetSprite(Clan.GetClanStadiumImgName(clan.stadiumImgPath));
        chatController.SetInfo(clan.clanId, mainInfo.lastChatTime, clan.clanName);
        ClanTier.Show(refClanTierMark, mainInfo.tier);
        if (mainInfo.pointReward is { } reward) CommonRecvRewardPopup.create("CLUBMATCH", reward.team, reward.roster, reward.reward, Node, Refresh, 1, false);
        else if (mainInfo.exceedMaxCp) UIAlertPopup.create("maximumCpOverPopup", null, false);
    }

    void ShowOwnTeam()
    {
        labelTeamOverall.Text = KivUtils.ConvertComma(mainInfo.overall);
        spriteChangerTeamGrade.SetSprite(TeamRoster.GetOverallGrade(mainInfo.overall));
        listTeamBadge.SetInfo(GameContext.Instance.GetTeam().badgeCode);
        switchUseDeck.SetCase(mainInfo.deck.exist() ? "Deck" : "Empty");
        mainInfo.deck.PrintDeck(null, lbDeckName);
        goGrown.Active = mainInfo.hasGrown;
    }

    // Also when the season ends while somebody looks.
    void ShowStart()
    {
        bool isOver = mainInfo.prevSeason || KivUtils.IsEndRemainTime(mainInfo.season.endDate);
        switchStartButton.SetCase(mainInfo.rankRewardEnabled ? "ranking" : isOver ? "end" : mainInfo.badgeEnabled ? "badge" : mainInfo.existPlayingGame ? "inProgress" : "start");
        btnStart.SetEnable(mainInfo.maxPlayCnt == 0 || mainInfo.playCnt < mainInfo.maxPlayCnt, "clanCommonErrorPopup_022");
        goPlayed.Active = mainInfo.maxPlayCnt > 0;
        lbPlayed.Fill(mainInfo.playCnt, mainInfo.maxPlayCnt);
        btnClubMatchRosterRegistration.SetEnable(!isOver, "Clan_SeasonRewardFirst");
        timerSeason.Node.Active = !isOver;
    }

    // Without a new answer the old one would offer its reward again.
    void Refresh() => KivNetAPI.GetClanWar(this, Keep, UILobby.Instance.ProcessClanError);

    void Keep(JsonNode data)
    {
        GameData.Instance.CurrentClubMatchData = data;
        SetInfo(data);
    }

    public override void OnClickBack()
    {
        if (chatController.Close() || !IsAvailableBack()) return;
        SoundPlayer.Instance.Play(SoundPlayer.SOUND_TAP);
        UILobby.Instance.RefreshClanLobby();
    }

    // ---- the match

    void OnClickClubMatchStart()
    {
        if (mainInfo.clan.teamCnt < leastTeams)
        {
            CommonOKPopup.create(Texts.Of("commonPopup_club_002", leastTeams), null, false);
            return;
        }
        KivNetAPI.PostClanWarPlay(this, data =>
        {
            SoundPlayer.Instance.Play(SoundPlayer.SOUND_EF_CLUBMATCH_1);
            UILobby.Instance.ChangeClubMatchView(data);
        }, UILobby.Instance.ProcessClanError);
    }

    void OnClickMatchProgress() => KivNetAPI.GetClanWarPlay(this, UILobby.Instance.ChangeClubMatchView, UILobby.Instance.ProcessClanError);

    // ---- rewards

    void OnClickGetRankingReward() => KivNetAPI.PostClanWarGetReward(this, GetReward, UILobby.Instance.ProcessClanError);

    void OnClickGetBadgeReward() => KivNetAPI.PostClanWarGetBadge(this, GetReward, UILobby.Instance.ProcessClanError);

    // The season may have nothing left to give: then the new one is shown.
    void OnClickSeasonOff()
    {
        KivNetAPI.PostClanWarGetReward(this, GetReward, (_, _) =>
        {
            Refresh();
            return true;
        });
    }

    void GetReward(JsonNode data)
    {
        if (JsonUtils.GetNode(data, "reward") is not null) CommonRecvRewardPopup.create("CLUBMATCH", data, Refresh);
    }

    internal override void OnRefused() => Refresh();

    void OnClickShowPointRewardPopup() => ClubMatchRewardPopup.create(mainInfo);

    // ---- line-ups and other ways on

    void OnClickClubMatchRosterRegistration()
    {
        ClanCommonConfirm.create("ClubMatchApplyRosterConfirmPopup", "", () => KivNetAPI.PostClanWarRegisterRoster(this,
            data => CommonOKPopup.create(Texts.Of("CL_clubApplyRosterConfirm_new_001"), () => Keep(data), false), UILobby.Instance.ProcessClanError));
    }

    void OnClickClubMatchRosterView() => KivNetAPI.GetClanWarRegisterRoster(this, Leaving(UILobby.Instance.MoveOtherRoster), UILobby.Instance.ProcessClanError);

    void OnClickRoster() => Leave(() => LayerChangeHelper.Create<DefaultRosterLayerChangeHelper>().ChangeLayer(null));

    void OnClickRanking() => Leave(() => LayerChangeHelper.Create<ClubStadiumLeaderboardLayerChangeHelper>().ChangeLayer(null));

    void OnClickHelp() => HelpPopup.create("CL_HelpClan_005", false);
}
