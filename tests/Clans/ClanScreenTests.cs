namespace Tests;

public sealed class ClanScreenTests : SceneTest
{
    readonly TestTransport server = new();

    public ClanScreenTests()
    {
        KivNet.Transport = server;
        GameContent.SignIn();
        GameData.Instance.ServerTime = 1_900_000_000_000;
    }

    static string Success(JsonNode data) => $$"""{"resultCode":"SUCCESS","data":{{data.ToJsonString()}}}""";

    [Fact]
    public void An_expired_application_that_the_server_keeps_is_asked_for_once()
    {
        var list = JsonNode.Parse("""{"applicants":[{"teamId":7,"expireDate":1899999999000}]}""")!;
        server.Answer = _ => Success(list);
        var screen = GameContent.Show("ClanManagementLayer").Get<ClanManagementLayer>()!;
        screen.NextFrame(() => screen.SetInfo(list));
        Run(1);
        Assert.Equal(["/clan/applicants"], server.Commands);
    }

    [Fact]
    public void The_longest_message_is_read_to_its_end()
    {
        const string Said = "今日の試合はとても良かったです。次もこの調子で頑張りましょう、そして明日のクラン戦では全員が先発投手を登録してください。攻撃はそのあとで始めましょう、よろしく";
        server.Answer = _ => Success(new JsonArray(new JsonObject { ["msg"] = Said }));
        var chat = GameContent.Show("ClanMainLayer").GetBelow<ClanChatController>()!;
        chat.SetInfo(1, 0, "Night Owls");
        chat.Node.Send("OnChatBtnClick");
        Run(.5f);
        Assert.False(chat.Node.All<ClanChatSlot>(false).Single().Node.Find("lbMsg")!.Get<Label>()!.Fitted.IsCut);
    }

    [Fact]
    public void An_offer_whose_time_ends_stays_as_long_as_the_question_about_it()
    {
        var shop = Sample("NewClanShopLayer");
        (shop["available"], shop["endDate"]) = (true, GameData.Instance.ServerTime + 1000);
        server.Answer = _ => Success(shop);
        var screen = GameContent.Show("NewClanShopLayer").Get<ClanShopLayer>()!;
        screen.NextFrame(() =>
        {
            screen.SetInfo(shop);
            CommonOKPopup.create("", null, false);
        });
        Run(.5f);
        GameData.Instance.ServerTime += 2000;
        Run(.5f);
        Assert.Empty(server.Commands);
        Popup.Instance.HideAll();
        Run(.5f);
        Assert.Equal(["/clan/shop"], server.Commands);
    }

    [Fact]
    public void A_battle_that_is_left_open_shows_what_the_others_have_won_meanwhile()
    {
        var battle = Sample("ClanMatchLayer");
        battle["type"] = "MAIN";
        battle["header"]!["endDate"] = GameData.Instance.ServerTime + 3_600_000;
        server.Answer = _ => Success(battle);
        var screen = GameContent.Show("ClanMatchLayer").Get<ClanMatchLayer>()!;
        screen.NextFrame(() => screen.SetInfo(battle));
        Run(.5f);
        battle["matchInfo"]!["starCnt"] = 41;
        GameData.Instance.ServerTime += 900_000;
        Run(.5f);
        Assert.Equal(["/cvc"], server.Commands);
        Assert.Equal("41", screen.Node.Find("lbClanScoreMy")!.Get<Label>()!.Text);
    }

    [Fact]
    public void A_new_clan_has_no_place_in_the_club_match_yet()
    {
        var clan = Sample("ClanInfoMainLayer");
        (clan["cwTopRank"], clan["cwRank"]!["rank"]) = (0, 0);
        server.Answer = _ => Success(clan);
        var screen = GameContent.Show("ClanInfoMainLayer").Get<ClanInfoMainLayer>()!;
        screen.NextFrame(() => screen.SetInfo(clan));
        Run(.5f);
        Assert.Equal(("No. -", "Best past finish: -"), (screen.Node.Find("labelClubMatchCurrentRanking")!.Get<Label>()!.Text, screen.Node.Find("labelClubMatchBestRanking")!.Get<Label>()!.Text));
    }

    [Fact]
    public void A_stage_that_was_paid_in_another_clan_promises_no_gift()
    {
        var clan = Sample("ClanInfoMainLayer");
        clan["activityInfo"] = JsonNode.Parse("""{"lv": 1, "totalPoint": 200, "pointRewardInfos": [{"lv": 1, "point": 200, "status": "RECEIVED"}]}""");
        var screen = GameContent.Show("ClanInfoMainLayer").Get<ClanInfoMainLayer>()!;
        screen.NextFrame(() => screen.SetInfo(clan));
        Run(.5f);
        Assert.Equal((false, true), (screen.Node.Find("goGift")!.Active, screen.Node.Find("goTaken")!.Active));
    }

    [Theory]
    [InlineData(6, "Stage 6")] [InlineData(7, "Bonus stage 1|Bonus stage 2")]
    public void The_list_of_stages_names_them_as_the_clubhouse_does(int at, string names)
    {
        ClanContributionRewardPopup.create(new(JsonNode.Parse($$"""{"version": 3, "activityInfo": {"lv": {{at}}, "pointRewardInfos": [{"lv": 6, "point": 10}, {"lv": 7, "point": 20}, {"lv": 8, "point": 30}] } }""")));
        Assert.Equal(names, string.Join('|', stage.Root.All<ClanContributionRewardPopupSlot>(false).Select(s => s.Node.Find("labelStage")!.Get<Label>()!.Text)));
    }

    [Fact]
    public void Who_has_read_the_help_is_back_in_the_list_of_stages()
    {
        ClanContributionRewardPopup.create(new(JsonNode.Parse("""{"version": 3, "activityInfo": {"lv": 6, "pointRewardInfos": [{"lv": 6, "point": 10}]} }""")));
        stage.Root.GetBelow<ClanContributionRewardPopup>()!.Node.Find("btnHelp")!.Send("OnClick");
        Assert.True(Popup.Instance.Contains("helpPopup"));
        Popup.Instance.Hide();
        Assert.True(Popup.Instance.Contains("clanContributionRewardPopup_ver2"));
    }

    [Fact]
    public void An_offer_that_is_sold_out_makes_no_sound()
    {
        var shop = Sample("NewClanShopLayer");
        shop["items"]![0]!["buyable"] = false;
        DataParameter.PushParam("FromCvcMatch", true);
        var screen = GameContent.Show("NewClanShopLayer").Get<ClanShopLayer>()!;
        screen.NextFrame(() => screen.SetInfo(shop));
        Run(.5f);
        var offers = screen.Node.All<ClanShopItemSlot>(false).ToList();
        bool Sounds() => SoundPlayer.Instance.IsPlayingSameEff(SoundPlayer.SOUND_TAP);
        Tap(offers[0].Node);
        Assert.False(Sounds());
        Tap(offers[1].Node);
        Assert.True(Sounds());
    }

    [Fact]
    public void Who_comes_back_to_the_club_match_sees_his_club_as_it_is()
    {
        var match = Sample("ClubMatchInfoMainLayer");
        match["type"] = "GAME_MAIN";
        match["deckInfo"] = new JsonObject { ["overall"] = 900 };
        GameContent.Show("MainLayer");
        UILobby.Instance.ChangeClubMatchView(match.DeepClone());
        Run(.1f);
        UILobby.Instance.SetLayerType(LAYER_TYPE.CLAN_MATCH_LEADERBOARD, Sample("ClanMatchLeaderboardLayer"));
        Run(.1f);
        match["deckInfo"]!["overall"] = 950;
        server.Answer = _ => Success(match);
        UILobby.Instance.gotoBack();
        Run(.5f);
        Assert.Equal("950", UILobby.Instance.GetCurrentLayer()!.Node.Find("labelTeamOverall")!.Get<Label>()!.Text);
    }

    [Fact]
    public void A_reward_of_the_club_match_is_seen_before_the_rest_that_does_not_fit()
    {
        var match = Sample("ClubMatchInfoMainLayer");
        (match["type"], match["exceedMaxCp"]) = ("GAME_MAIN", true);
        var first = match.DeepClone();
        first["pointReward"] = new JsonObject { ["reward"] = new JsonObject { ["clanPoint"] = 40 } };
        GameContent.Show("MainLayer");
        UILobby.Instance.ChangeClubMatchView(first);
        Run(.1f);
        server.Answer = _ => Success(match);
        stage.Root.GetBelow<CommonRecvRewardPopup>()!.OnOkBtnClick();
        Run(1);
        Assert.True(Popup.Instance.Contains("maximumCpOverPopup"));
    }

    [Fact]
    public void A_visit_that_fails_leaves_nothing_for_the_next_time()
    {
        server.Answer = _ => """{"resultCode":"NOT_EXIST_CLAN"}""";
        var screen = GameContent.Show("ClanjoinLayer");
        Run(.1f);
        screen.All<ClanListSlot>(false).First().Node.Send("OnClickOtherClan");
        Assert.NotEqual(0, StackContext2.Instance.GetCountParam());
        Run(.5f);
        Assert.Equal(0, StackContext2.Instance.GetCountParam());
    }

    [Theory]
    [InlineData(41, true)]
    [InlineData(7, false)]
    public void A_new_tier_is_told_by_what_was_seen_of_the_same_clan(int seenClan, bool isTold)
    {
        var lobby = Sample("ClanMainLayer");
        (lobby["cvcRecord"]!["tier"], lobby["cvcRecord"]!["prevTier"]) = (20, 10);
        var screen = GameContent.Show("ClanMainLayer").Get<ClanMainLayer>()!;
        Run(.1f);
        KivUserDefault.Instance.SetStringForKey(GameContext.Instance.GetTeam().teamId + "_CVCRecordData", $$"""{"clanId":{{seenClan}},"tier":10,"rank":3}""");
        screen.SetInfo(lobby);
        Run(.5f);
        Assert.Equal(isTold, Popup.Instance.Contains("ClanTierChangePopup"));
    }
}
