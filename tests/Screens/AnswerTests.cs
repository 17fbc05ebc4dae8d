namespace Tests;

/// <summary>What screens make of the server's answers, and of those that are lost.</summary>
public class AnswerTests : SceneTest
{
    readonly TestTransport server = new();
    /// <summary>The data for each command; none is a lost answer.</summary>
    readonly Dictionary<string, string> answers = [];

    public AnswerTests()
    {
        GameContent.SignIn();
        KivNet.Transport = server;
        server.Answer = url => answers.TryGetValue(url[KivNet.API_SERVER.Length..], out var data) ? $$"""{"resultCode": "SUCCESS", "data": {{data}}}""" : null;
    }

    int Sent(string command) => server.Commands.Count(c => c.StartsWith(command));

    Node Show(string name)
    {
        var node = GameContent.Show(name);
        Run(.4f);
        return node;
    }

    [Fact]
    public void The_roster_screen_gets_the_roster_with_what_it_wears_now()
    {
        answers["/rosterInventory"] = "{}";
        TeamRoster? told = null;
        EquipItemPopupVer2.create(new(Sample("equipItemPopup_ver2")), roster => told = roster, false, false);
        Run(.4f);
        var popup = Popup.Instance.GetTopMost()!;
        popup.All<InventorySlotDummy>().First(s => s.Node.ActiveInTree).onClick();
        Run(.1f);
        popup.Send("OnClickConfirm");
        Run(.4f);
        Assert.Same(GameContext.Instance.GetRoster(), told);
    }

    [Fact]
    public void Picks_that_were_taken_are_in_when_the_answer_says_no_more()
    {
        answers["/live/wtp/bettings"] = "{}";
        var evening = Sample("DailyPickWTeamChoiceLayerMultiple");
        foreach (var game in evening["schedules"]!.AsArray()) game!["home"]!["bet"] = false;
        var screen = Show("DailyPickWTeamChoiceLayerMultiple");
        screen.Get<DailyPickWTeamChoiceLayerMultiple>()!.SetInfo(evening);
        Tap(screen.All<DailyPickTeamSelectSlot>()[1].Node);
        screen.Send("OnClickPredict");
        Popup.Instance.GetTopMost()!.Send("OnClickPredict");
        Run(.4f);
        Assert.Equal("PREDICTED", screen.Find("switchPredict")!.Get<KivSwitch>()!.Case);
    }

    [Theory]
    [InlineData("PlayerAlbumLayer", "rewardCnt", "Page reward")]
    [InlineData("ShopExcitingZoneLayer", "bonusEvery", "Turn the handle: one of these five is yours.")]
    [InlineData("DailyPickTeamChoicePredictPopup", "failureLp", "It wasn't right this time.")]
    public void A_number_that_the_server_does_not_tell_is_not_told_as_none(string name, string member, string expected)
    {
        var answer = Sample(name).AsObject();
        (answer["ezone"]?.AsObject() ?? answer).Remove(member);
        Assert.Contains(expected, GameContent.Show(name, answer).All<Label>().Select(l => l.Text));
    }

    [Fact]
    public void A_look_at_another_game_keeps_the_club_that_was_chosen()
    {
        var screen = Show("DailyPickWTeamChoiceLayer");
        Tap(screen.All<DailyPickTeamSelectSlot>()[1].Node);
        var chosen = screen.GetBelow<DailyPickTeamSelect>()!.Current;
        foreach (int game in (int[])[1, 0]) Tap(screen.All<DailyPickGameSelectSlot>(false)[game].Node);
        Assert.Same(chosen, screen.GetBelow<DailyPickTeamSelect>()!.Current);
    }

    [Fact]
    public void When_the_next_signing_is_refused_after_a_lost_answer_the_board_shows_who_has_signed()
    {
        var screen = Show("ScoutReportNormalLayer");
        var left = Sample("ScoutReportNormalLayer");
        left["players"]![0]!["owned"] = true;
        answers["/normalScoutingReport/slots/1"] = new JsonObject { ["playerGet"] = new JsonObject { ["type"] = "NEW", ["newPlayer"] = left["players"]![0]!["player"]!.DeepClone() }, ["report"] = left }.ToJsonString();
        screen.GetBelow<KivToggleButton>()!.SetState(true);
        screen.Send("OnClickScout");
        Run(1);
        server.Answer = _ => """{"resultCode": "NOT_ENOUGH_AP"}""";
        stage.Root.GetBelow<ServerErrorPopup>()!.onOkBtnClick();
        Run(1);
        Assert.Equal([true, false, false], screen.All<ScoutReportSlot>().Where(s => s.Node.ActiveInTree).Select(s => s.Node.Find("spriteHave")!.Active));
    }

    [Fact]
    public void Each_other_ticket_is_asked_for_once_before_it_brings_a_new_report()
    {
        var screen = Show("ScoutReportNormalLayer");
        GameConstant.isResetReportPopupCreate = false;              // a free special report was agreed to
        var asked = new[] { ("specialRefreshTicketCnt", 2, false), ("specialRefreshTicketCnt", 1, false), ("refreshTicketCnt", 1, false), ("refreshTicketCnt", 1, true), ("specialRefreshTicketCnt", 1, true) }.Select(ticket =>
        {
            var report = Sample("ScoutReportNormalLayer");
            report[ticket.Item1] = ticket.Item2;
            if (ticket.Item3) report["players"] = new JsonArray();
            answers["/normalScoutingReport/refresh"] = report.ToJsonString();
            screen.Get<ScoutReportNormalLayer>()!.SetInfo(report);
            Run(3);
            screen.Send("OnClickTicketNormal");
            Run(.4f);
            if (Popup.Instance.GetTopMost()?.GetBelow<CommonYesNoPopup>() is not { } question) return false;
            question.OnClickYes();
            Run(3);
            return true;
        });
        Assert.Equal([true, false, true, false, true], asked);
    }

    [Fact]
    public void The_ticket_for_the_next_report_is_seen_to_be_chosen()
    {
        var ticket = Show("normalSrOptionPopup").All<KivToggleButton>().Single(t => t.IsSelected);
        Assert.Equal(("3", Vector3.One), (ticket.Key, ticket.Select.LocalScale));
    }

    [Theory]
    [InlineData(true, 3)]
    [InlineData(false, 0)]
    public void The_best_ticket_is_kept_to_only_when_it_was_pressed(bool isPressed, int expected)
    {
        int chosen = 0;
        NormalSrOptionPopup.create(new(Sample("normalSrOptionPopup")), new(), ticket => chosen = ticket);
        Run(.4f);
        var popup = Popup.Instance.GetTopMost()!;
        if (isPressed) Tap(popup.All<KivToggleButton>().Single(t => t.IsSelected).Node);
        Tap(popup.Find("btnOk")!);
        Assert.Equal(expected, chosen);
    }

    [Theory]
    [InlineData("TH", "TH_HR", 1, "apply")]
    [InlineData("AD", "AD_GG", 11, "on")]
    public void A_record_lights_up_and_says_that_it_counts_also_when_the_roster_does_not_come(string type, string code, int place, string counts)
    {
        PutTable("TRAIT", $$"""[{"traitCode": "{{code}}", "lv": 2, "upgradeLv": 0, "type": "{{type}}"}]""");
        answers["/trait"] = "{}";
        var screen = Show("PlayerProfileLayer");
        var layer = screen.Get<PlayerProfileLayer>()!;
        layer.CurrentPlayer.traitFlag = 2ul << 60 - 4 * place;
        answers[$"/trait/players/{layer.CurrentPlayer.playerId}/equip"] = "{}";
        layer.SetPanelType(PlayerProfileLayer.PANEL_TYPE.RECORD);
        Run(.1f);
        var records = screen.All<PlayerProfileNormalTrait>(false).Single().Node;
        string? Offered() => records.Find("switchRecordSlotType")!.Get<KivSwitch>()!.Case;
        if (records.Find("subTabRadio") is var tabs && tabs != null) tabs.Get<KivRadio>()!.toggleButtons[1].Node.Send("OnClick");
        Assert.Equal("apply", Offered());
        records.Send("OnClickApplyTrait");
        Run(.4f);
        Tap(Popup.Instance.GetTopMost()!.Find("btnYes")!);
        var slot = records.All<TraitSlot>(false).Single();
        Until(() => slot.GetTraitState() == "active");
        Assert.True(slot.Node.Get<ClipPlayer>()!.IsPlaying);
        Assert.Equal(("False", counts), (records.Find("switchIsActiveTrait")!.Get<KivSwitch>()!.Case, Offered()));      // the card follows
        Until(() => stage.Root.GetBelow<ServerErrorPopup>() != null);
        Assert.Equal((counts, Texts.Of("Honour_On")), (Offered(), records.Find("btnApply")!.GetBelow<Label>()!.Text));
    }

    [Fact]
    public void A_gift_for_skill_mileage_that_was_given_before_does_not_close_the_skills()
    {
        const string claim = "/skillMileage/reward";
        var usual = server.Answer;
        server.Answer = url => url.EndsWith(claim) ? """{"resultCode": "INVALID_REQUEST"}""" : usual(url);
        answers["/tokenInventory"] = """{"tokens": [{"tokenCode": "SKILL_MILEAGE", "cnt": 60}]}""";
        GameContext.Instance.OnProcessTokenInventory(Json("""{"tokens": [{"tokenCode": "SKILL_MILEAGE", "cnt": 60}, {"tokenCode": "SKILL_MILEAGE_50_REWARD", "cnt": 1}]}"""));
        var skills = Show("PlayerProfileLayer").GetBelow<PlayerSkillController>()!;
        for (int i = 0; i < 2; i++)
        {
            skills.CreatePopupSkillInfo();
            Run(.4f);
            Assert.NotNull(Popup.Instance.GetTopMost()!.Get<SkillInfoPopupMainLayer>());
            Popup.Instance.HideAll();
            Run(.4f);
        }
        Assert.Equal(1, Sent(claim));
    }

    [Fact]
    public void A_ticket_taken_along_looks_so_when_the_talks_go_on()
    {
        var screen = Show("FANegotiationMainLayer");
        var talks = Sample("FANegotiationMainLayer");
        talks["ownFaItems"]!["S_FA_TICKET"] = 2;
        var ticket = screen.Find("itemSlot2_greatSuccessUp")!.Get<KivToggleButton>()!;
        ticket.SetState(true);
        screen.Get<FANegotiationMainLayer>()!.SetInfo(talks);
        Assert.Equal((true, Vector3.One), (ticket.IsSelected, ticket.Select.LocalScale));
    }

    [Fact]
    public void A_free_special_report_waits_until_what_is_open_has_closed()
    {
        var screen = Show("ScoutReportSpecialLayer");
        var report = Sample("ScoutReportSpecialLayer");
        (report["freeTicketCnt"], report["nextFreeRefillTime"]) = (0, GameData.Instance.ServerTime + 300);
        CommonOKPopup.create("", null, false);
        screen.Get<ScoutReportSpecialLayer>()!.SetInfo(report);
        Run(1);
        Assert.Equal(0, Sent("/specialScoutingReport"));
        Popup.Instance.HideAll();
        Run(.4f);
        Assert.Equal(1, Sent("/specialScoutingReport"));
    }

    [Fact]
    public void Buying_a_pack_again_knows_of_the_purchase_before()
    {
        var sample = Sample("ScoutCardPackPlayerListLayer");
        var offer = sample["shop"]!["cardPacks"]!["CARDPACK_SPECIAL"]![0]!;
        (offer["monsterProb"], offer["item"]!["limitCntType"], offer["item"]!["limitCnt"]) = (true, "DAILY", 1);
        var shop = new ScoutCardPackMainInfo(sample["shop"]);
        var pack = shop.cardPacks.Values.First()[0];
        var screen = Show("ScoutCardPackPlayerListLayer").Get<ScoutCardPackPlayerListLayer>()!;
        screen.SetInfo(sample, new() { ["scoutCardPackInfoPack"] = pack });
        var bought = offer["item"]!.DeepClone();
        bought["buyCnt"] = 1;
        var card = new JsonObject { ["type"] = "NEW", ["newPlayer"] = sample["players"]![0]!.DeepClone() };
        answers["/items/3101/buy"] = new JsonObject { ["item"] = bought, ["result"] = new JsonObject { ["playerGets"] = new JsonArray(card, card.DeepClone()) } }.ToJsonString();
        screen.CreateCardPackBuyConfirmPopup(pack.GetItems()[0], "");
        Run(.4f);
        Popup.Instance.GetTopMost()!.Get<UIConfirmPopup>()!.onOkClick();
        Until(() => Popup.Instance.Contains("CardPackGetPopup"));
        Popup.Instance.GetTopMost()!.Get<CardPackGetPopup>()!.OnClickRepurchase();
        Run(.1f);
        Assert.True(Popup.Instance.Contains("commonOKPopup"));
        Assert.NotNull(pack.GetMonsterEvent());
    }

    [Fact]
    public void Enter_asks_for_the_last_pack_again_while_nothing_is_open()
    {
        var screen = Show("ScoutCardPackPlayerListLayer");
        void Press()
        {
            stage.Keyboard.Press(Key.Enter);
            Run(.4f);
        }
        Press();
        Assert.Equal(0, Popup.Instance.GetCntPopupList());
        screen.Send("OnClickLeftBuy");
        Run(.4f);
        Press();
        Assert.Equal(1, Popup.Instance.GetCntPopupList());
        Popup.Instance.HideAll();
        Run(.4f);
        Press();
        Assert.True(Popup.Instance.Contains("cardpackbuyconfirmpopup"));
    }

    [Fact]
    public void The_price_of_one_skill_is_never_asked_for_another()
    {
        var skills = Show("PlayerProfileLayer").GetBelow<PlayerSkillController>()!;
        string prices = $"/roster/{skills.GetTeamPlayer().playerId}/skills/";
        answers[prices + 1] = "{}";
        foreach (int place in new[] { 0, 1, 1, 0 })
        {
            skills.SetSelectedSkillNo(place);
            skills.onSkillChangeBtnClick();
            Run(.4f);
        }
        Assert.Equal((1, 2), (Sent(prices + 1), Sent(prices + 2)));
    }

    [Fact]
    public void A_free_reward_counts_once_for_the_missions()
    {
        answers["/missions/nu/state"] = """{"eventCodes": ["ADVERTISE_REWARD"]}""";
        Finish(NuMissionManager.Instance.RequestMissionStateInfo());
        Show("FreeRewardPopup").All<FreeRewardPopupSlot>().First(s => s.Node.ActiveInTree).Node.Send("ProcessFreeReward", new JsonObject());
        Run(.1f);
        Assert.Equal(1, Sent("/missions/nu/events/ADVERTISE_REWARD"));
    }

    [Theory]
    [InlineData(GameData.MATCH_TYPE.LADDER, 1)]
    [InlineData(GameData.MATCH_TYPE.FRIEND, 0)]
    public void A_ladder_game_that_was_played_is_seen_in_the_missions_above(GameData.MATCH_TYPE game, int asked)
    {
        answers["/missions/nu/state"] = """{"eventCodes": ["LADDER_PLAY"]}""";
        Finish(NuMissionManager.Instance.RequestMissionStateInfo());
        GameData.Instance.CurrentMatchType = game;
        Show("LiveResultLayer");
        Assert.Equal(asked, server.Commands.Count(c => c == "/missions/nu"));
    }

    [Fact]
    public void A_new_skill_is_seen_in_the_missions_above()
    {
        PutTable("GUIDE_MISSION", """[{"actionCode": "PLAYER_SKILL", "goalCnt": 1, "guideMissionStep": 1, "no": 1, "rewardItems": []}]""");
        answers["/guideMission"] = "{}";
        Finish(GuideMissionManager.Instance.RefreshMissionInfo());
        var skills = Show("PlayerProfileLayer").GetBelow<PlayerSkillController>()!;
        answers["/guideMission"] = """{"actionCnts": [{"actionCode": "PLAYER_SKILL", "cnt": 1}]}""";
        answers[$"/roster/{skills.GetTeamPlayer().playerId}/skills/1/select"] = "{}";
        skills.SetSelectedSkillNo(0);
        skills.onSelectSkill("F_EYE");
        Run(.4f);
        Assert.True(GuideMissionManager.Instance.CheckMissionAllClear(ActionCode.PLAYER_SKILL));
    }

    [Fact]
    public void Packs_count_in_the_missions_above_wherever_they_are_opened()
    {
        PutTable("GUIDE_MISSION", """[{"actionCode": "CARDPACK_BUY", "goalCnt": 2, "guideMissionStep": 1, "no": 1, "rewardItems": []}]""");
        foreach (var path in new[] { "/guideMission", "/guideMission/increase", "/classicPacks/BH", "/previewScout/packs/3900", "/previewScout" }) answers[path] = "{}";
        answers["/roster"] = Sample("DefaultRosterLayer").ToJsonString();
        Finish(GuideMissionManager.Instance.RefreshMissionInfo());
        Send<ScoutPlayerPackageClassic>(Show("ScoutClassicMainLayer"), "OnPackClick");
        Send<ClassicPackUnit>(Popup.Instance.GetTopMost()!, "OnClickBuy");
        Send<CardPackBuyConfirmPopup>(Popup.Instance.GetTopMost()!, "onOkClick");
        Popup.Instance.HideAll();
        Assert.False(GuideMissionManager.Instance.CheckMissionAllClear(ActionCode.CARDPACK_BUY));
        Send<ScoutPlayerPackageLive>(Show("ScoutLiveMainLayer"), "OnClick");
        Send<CardPackBuyConfirmPopup>(Popup.Instance.GetTopMost()!, "onOkClick");
        Assert.True(GuideMissionManager.Instance.CheckMissionAllClear(ActionCode.CARDPACK_BUY));

        void Send<T>(Node above, string action) where T : Component
        {
            above.All<T>(false)[0].Node.Send(action);
            Run(.4f);
        }
    }

    [Fact]
    public void What_was_counted_here_stays_when_the_server_only_says_yes()
    {
        PutTable("GUIDE_MISSION", """[{"actionCode": "TRADE", "goalCnt": 9, "guideMissionStep": 1, "no": 1, "rewardItems": []}]""");
        (answers["/guideMission"], answers["/guideMission/increase"]) = ("""{"attendanceDay": 2, "actionCnts": [{"actionCode": "TRADE", "cnt": 3}]}""", "{}");
        var missions = GuideMissionManager.Instance;
        Finish(missions.RefreshMissionInfo());
        missions.AddCountMission(new MissionCounterCommon(ActionCode.TRADE));
        Run(.1f);
        Assert.Equal((1, 4, 2), (Sent("/guideMission/increase"), missions.GetMetaGuideMissionInfos()[0].currCnt, missions.AttendanceDay));
    }

    [Fact]
    public void Who_is_ahead_of_the_guide_is_sent_nowhere()
    {
        PutTable("GUIDE_MISSION", """[{"actionCode": "TRADE", "goalCnt": 1, "guideMissionStep": 2, "no": 1, "rewardItems": []}, {"goalCnt": 1, "guideMissionStep": 2, "no": 2, "rewardItems": []}, {"goalCnt": 1, "guideMissionStep": 100, "no": 1, "rewardItems": []}]""");
        answers["/guideMission"] = """{"attendanceDay": 1, "actionCnts": [{"actionCode": "TRADE", "cnt": 1}]}""";
        Finish(GuideMissionManager.Instance.RefreshMissionInfo());
        Assert.Null(GuideMissionManager.Instance.GetCurrentMission());
    }

    [Fact]
    public void A_gift_whose_answer_was_lost_can_be_asked_for_again()
    {
        var popup = Show("MissionSpecialAttendancePopup");
        for (int i = 1; i <= 2; i++)
        {
            popup.Send("OnClickConfirm");
            Run(.4f);
            Assert.Equal(i, server.Requests.Count);
        }
    }

    [Theory]
    [InlineData("LadderLeaderboardLayer", "1")]
    [InlineData("LadderLeaderboardLayer", "A_1_1")]
    [InlineData("TotalRankingSeasonLayer", "2")]
    [InlineData("DailyPickRankLayer", "P")]
    [InlineData("TeamInfoLayer", "trait")]
    public void A_tab_whose_page_was_lost_goes_out_and_can_be_pressed_again(string name, string key)
    {
        var screen = Show(name);
        var tabs = screen.All<KivToggleButton>(false);
        var lit = tabs.FindAll(t => t.IsSelected);
        for (int i = 1; i <= 2; i++)
        {
            Tap(tabs.First(t => t.Key == key).Node);
            Run(.4f);
            Popup.Instance.HideAll();
            Run(.1f);
            Assert.Equal(i, server.Requests.Count);
            Assert.Equal(lit, tabs.FindAll(t => t.IsSelected));
        }
    }

    [Fact]
    public void A_players_page_stays_when_what_the_next_one_needs_is_lost()
    {
        answers["/rosterEvents"] = "{}";
        var profile = GameContent.Show("PlayerProfileLayer", data: null).Get<PlayerProfileLayer>()!;
        profile.SetInfo(GameContext.Instance.GetRoster().players[4], true);
        Run(.4f);
        for (int i = 1; i <= 2; i++)
        {
            Tap(profile.m_radioTab.toggleButtons[(int)PlayerProfileLayer.PANEL_TYPE.POTENTIAL].Node);
            Run(.4f);
            Popup.Instance.HideAll();
            Run(.1f);
            Assert.Equal((i, "0"), (Sent("/potential"), profile.m_radioTab.PressedButtonKey));
        }
    }

    [Fact]
    public void After_a_refusal_another_key_player_can_be_chosen()
    {
        server.Answer = _ => """{"resultCode": "INVALID_REQUEST"}""";
        var slots = Show("KeyPlayerLayer").All<KeyPlayerSlot>(false);
        for (int i = 0; i < 2; i++)
        {
            Tap(slots[i].Node);
            Run(.4f);
            Popup.Instance.GetTopMost()!.GetBelow<CommonOKPopup>()!.onClickedOK();
            Run(.1f);
            Assert.Equal(i + 1, server.Requests.Count);
            Assert.DoesNotContain(slots, s => s.Node.Find("spriteSelect")!.Active);
        }
    }

    [Fact]
    public void A_new_report_is_seen_before_what_it_completed()
    {
        var screen = Show("ScoutReportNormalLayer");
        var report = Sample("ScoutReportNormalLayer");
        report["players"]!.AsArray().RemoveAt(0);
        report["completeAchvs"] = Json("""[{"title": "Good nose", "lv": 1, "maxLv": 3}]""");
        answers["/normalScoutingReport/refresh"] = report.ToJsonString();           // some servers wrap it in "report"
        screen.Send("Refresh", 0);
        Run(.4f);
        Assert.Equal(2, screen.All<ScoutReportSlot>().Count(s => s.Node.ActiveInTree));
        Assert.True(Popup.Instance.Contains("completeAchvPopup"));
    }

    [Fact]
    public void Wishes_may_be_told_beside_the_cards()
    {
        var page = Sample("LivePlayerAlbumLayer");
        foreach (var card in page["players"]!.AsArray()) card!.AsObject().Remove("wish");
        int wished = new PlayerAlbum(page).players[3].playerId;
        page["wishPlayerIds"] = new JsonArray($"{wished}");
        Assert.Equal([wished], new PlayerAlbum(page).players.Where(p => p.isWish).Select(p => p.playerId));
    }

    [Fact]
    public void A_club_without_a_place_in_the_ranking_has_a_dash()
    {
        var screen = Show("TotalRankingMainLayer");
        screen.Get<TotalRankingMainLayer>()!.SetInfo(Json("""{"teams": [{"weekNo": 3}]}"""));
        Run(.1f);
        Assert.Equal(["-", "-"], new[] { "listLabelRank", "lbRanking" }.Select(name => screen.All<Label>().First(l => l.Node.Name == name && l.Node.ActiveInTree).Text));
    }

    [Theory]
    [InlineData(100, 39, "100 2")]
    [InlineData(101, 39, "No. 101")]
    [InlineData(0, 3, "Top 3%")]
    [InlineData(0, 0, "-")]
    public void Only_the_best_hundred_pickers_see_how_far_they_have_moved(int rank, int percent, string expected)
    {
        var data = Sample("DailyPickRankLayer");
        (data["board"]!["rank"]!["rank"], data["board"]!["rank"]!["rankPer"], data["board"]!["rank"]!["rankDiff"]) = (rank, percent, 2);
        var screen = Show("DailyPickRankLayer");
        screen.Get<DailyPickRankLayer>()!.SetInfo(data);
        var row = screen.Find("slotGameMyTeam")!;
        Assert.Equal(expected, string.Join(' ', new[] { "switchRankType", "switchVar" }.SelectMany(name => row.Find(name)!.All<Label>(false)).Select(l => l.Text)));
    }

    [Theory]
    [InlineData(2026, 1, 9, "5")]
    [InlineData(2025, 1, 12, "5")]
    [InlineData(2017, 7, 12, "7")]
    public void Months_are_offered_from_the_first_album_to_the_newest(int year, int first, int last, string chosen)
    {
        var popup = Show("SeasonPlayerAlbum_searchPopup");          // newest is September 2026
        popup.All<KivToggleButton>().First(b => b.Key == $"{year}").OnClick();
        var months = popup.Find("radioMonth")!.Get<KivRadio>()!;
        Assert.Equal(Enumerable.Range(first, last - first + 1), months.toggleButtons.Where(b => b.Node.Active).Select(b => int.Parse(b.Key)));
        Assert.Equal(chosen, months.PressedButtonKey);
    }

    [Fact]
    public void Months_without_games_are_not_offered()
    {
        var screen = Show("SeasonPlayerAlbumLayer");
        var data = Sample("SeasonPlayerAlbumLayer");
        data["seasonMonths"] = Json("[4, 5, 9, 10]");
        data["knownCnts"] = Json("""{"4.2026": 2, "9.2026": 1}""");
        screen.Get<SeasonPlayerAlbumLayer>()!.SetInfo(data);
        screen.Send("onSearchBtnClick");
        Run(.4f);
        var popup = Popup.Instance.GetTopMost()!;
        IEnumerable<KivToggleButton> Offered(string radio) => popup.Find(radio)!.Get<KivRadio>()!.toggleButtons.Where(b => b.Node.Active);
        Assert.Equal(["4", "5", "9"], Offered("radioMonth").Select(b => b.Key));
        // and above them, how many of the cards the club knows
        Assert.Equal(["3", "2", "", "1"], Offered("radioYear").Take(1).Concat(Offered("radioMonth")).Select(b => b.Node.Find("lbCount")!.Get<Label>()!.Text));
    }

    [Fact]
    public void Only_another_month_of_the_season_album_is_remembered()
    {
        var screen = Show("SeasonPlayerAlbumLayer");
        var album = screen.Get<SeasonPlayerAlbumLayer>()!.Album;
        int month = album.month;
        answers[$"/seasonPlayerAlbum/{album.year}/{month - 1}"] = "{}";
        foreach (int chosen in new[] { month, month - 1 })
        {
            screen.Send("onSearchBtnClick");
            Run(.4f);
            var popup = Popup.Instance.GetTopMost()!;
            popup.Find("radioMonth")!.Get<KivRadio>()!.SetToggle($"{chosen}");
            popup.Send("OnOkBtnClick");
            Run(.1f);
            Assert.Equal(chosen == month ? 0 : chosen, KivUserDefault.Instance.GetIntForKey("season_paMonth"));
        }
    }

    [Fact]
    public void Other_kinds_of_cards_are_shown_at_once_and_leave_the_usual_page()
    {
        var screen = Show("PlayerAlbumLayer");
        int Shown() => screen.GetBelow<KivFastMultiGrid>()!.MaxCellData;
        int all = Shown();
        screen.Send("onSearchBtnClick");
        Run(.4f);
        var popup = Popup.Instance.GetTopMost()!;
        popup.All<KivToggleButton>().First(b => b.Key == nameof(PlayerType.NORMAL)).OnClick();
        popup.Send("OnOkBtnClick");
        Run(.1f);
        Assert.InRange(Shown(), 1, all - 1);
        Assert.Equal((0, false, false), (Sent("/playerAlbum"), KivUserDefault.Instance.HasKey("paYear"), KivUserDefault.Instance.GetBoolForKey("paTypeNormal")));
    }

    [Theory]
    [InlineData("RecordExchangeLayer", "OnClickBtnConfirm")] [InlineData("LeaguePlayerChangeLayer", "OnClickEraseButton")]
    public void A_list_to_choose_from_stays_where_it_is_after_the_deed(string name, string deed)
    {
        PutTable("TRAIT", $"[{string.Join(',', new[] { "HR_1", "HR_2", "ERA_3" }.Select(t => $$"""{"traitCode": "{{t}}", "itemAttrCode": "TRAIT_TH_{{t}}", "lv": {{t[^1]}}, "type": "TH"}"""))}]");
        var screen = Show(name);
        var list = screen.GetBelow<ScrollView>()!;
        list.Node.SetSize(list.Node.Width / 4, list.Node.Height / 4);
        list.ResetPosition();
        var start = list.panel.ClipOffset;
        list.SetDragAmount(1, 1, false);
        var place = list.panel.ClipOffset;
        Assert.NotEqual(start, place);
        foreach (var node in screen.Tree().ToList()) node.Send(deed);
        Run(.4f);
        Assert.Equal(place, list.panel.ClipOffset);
    }

    [Fact]
    public void The_list_of_members_stays_where_it_is_when_the_clan_is_renewed()
    {
        var screen = Show("ClanInfoMainLayer");
        var list = screen.Find("scrollView")!.Get<ScrollView>()!;
        list.SetDragAmount(0, 1, false);
        var place = list.panel.ClipOffset;
        answers["/clan"] = Sample("ClanInfoMainLayer").ToJsonString();
        screen.Send("onRecvRewardClose");
        Run(.4f);
        Assert.Equal((1, place), (Sent("/clan"), list.panel.ClipOffset));
    }

    [Fact]
    public void A_search_that_finds_no_clan_says_so()
    {
        answers["/clans"] = "[]";
        var screen = Show("ClanjoinLayer");
        Assert.False(screen.Find("goNobody")!.Active);
        screen.Send("OnClickSearch");
        Run(.1f);
        Assert.True(screen.Find("goNobody")!.Active);
    }
}
