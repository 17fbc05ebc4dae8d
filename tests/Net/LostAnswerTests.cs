namespace Tests;

/// <summary>Nothing stays shut when the server doesn't answer a screen.</summary>
public sealed class LostAnswerTests : SceneTest
{
    readonly TestTransport server = new() { Answer = _ => null };

    public LostAnswerTests()
    {
        GameContent.SignIn();
        KivNet.Transport = server;
    }

    void Acknowledge()
    {
        Run(.4f);
        stage.Root.GetBelow<ServerErrorPopup>()!.onOkBtnClick();
        Run(.4f);
    }

    [Fact]
    public void A_tab_of_the_clan_can_be_asked_for_again()
    {
        var screen = GameContent.Show("ClanManagementLayer");
        Run(.4f);
        for (int i = 0; i < 2; i++)
        {
            Tap(screen.Find("tabMember")!);
            Acknowledge();
            Assert.Equal("info", screen.GetBelow<KivRadio>()!.PressedButtonKey);
        }
        Assert.Equal(2, server.Requests.Count);
    }

    [Theory]
    [InlineData("MissionTotalLayer", "radioMain", "achievement")]
    [InlineData("TeamInfoLayer", "radioType", "trait")]
    [InlineData("TotalRankingSeasonLayer", "radioPage", "2")]
    [InlineData("LadderLeaderboardLayer", "radioKind", "1")]
    [InlineData("LadderLeaderboardLayer", "radioGroup", "A_1_1")]
    public void A_tab_whose_page_does_not_come_goes_out_and_the_open_one_asks_for_nothing(string screen, string tabs, string key)
    {
        var radio = GameContent.Show(screen).Find(tabs)!.Get<KivRadio>()!;
        Run(.4f);
        server.Requests.Clear();
        var open = radio.GetCurrentToggle()!;
        Tap(radio.toggleButtons.Find(b => b.Key == key)!.Node);
        Acknowledge();
        Assert.Equal((open, 1), (radio.GetCurrentToggle(), server.Requests.Count));
        Tap(open.Node);
        Run(.1f);
        Assert.Single(server.Requests);
    }

    [Fact]
    public void What_was_typed_in_a_popup_is_still_there()
    {
        ChangeGreetingPopup.create(ChangeGreetingPopup.GreetingType.GREETING_TYPE_TEAM, "Hello", _ => { }, false);
        Run(.4f);
        var popup = Popup.Instance.GetTopMost()!;
        popup.Find("lbGreeting")!.Get<Label>()!.Text = "Any time!";
        popup.Get<ChangeGreetingPopup>()!.Node.Send("OnChangeTextField");
        Tap(popup.Find("btnOK")!);
        Acknowledge();
        Assert.Equal((true, "Any time!", 2), (Popup.Opened.Contains(popup), popup.Find("lbGreeting")!.Get<Label>()!.Text, server.Requests.Count));
    }

    [Fact]
    public void The_search_for_an_opponent_goes_on()
    {
        LadderMatchPopup.create(1000, 0, 1, false);
        Acknowledge();
        Assert.Equal((true, 2), (Popup.Instance.Contains("ladderMatchPopup"), server.Requests.Count));
    }

    [Theory]
    [InlineData("OnClickChangeSkill", "/skills/1")]
    [InlineData("ShowSelectSkillPopup", "/skills/1/select")]
    public void What_a_skill_costs_can_be_asked_for_again_in_its_popup(string ask, string command)
    {
        var profile = GameContent.Show("PlayerProfileLayer");
        Run(.4f);
        profile.GetBelow<PlayerSkillController>()!.CreatePopupSkillInfo();
        var popup = Popup.Instance.GetTopMost()!;
        popup.Get<SkillInfoPopupMainLayer>()!.Node.Send(ask);
        Acknowledge();
        Assert.Equal((true, 2), (popup != null, server.Commands.Count(c => c.EndsWith(command))));
    }

    [Fact]
    public void The_session_can_be_renewed_after_a_ladder_game_that_did_not_begin()
    {
        GameContent.Show("LadderMainLayer").GetBelow<LadderMainCommonLayer>()!.OnClickStart();
        Assert.True(GameContext.Instance.m_bPreventAuthRefresh);
        Run(.1f);
        Assert.Contains(server.Commands, c => c.EndsWith("/play"));
        Assert.False(GameContext.Instance.m_bPreventAuthRefresh);
    }

    [Fact]
    public void The_reward_of_an_arena_round_is_asked_for_until_it_is_there()
    {
        var screen = GameContent.Show("ArenaMainLayer");
        screen.GetBelow<ArenaMainLayerReward>()!.PlayGetAnimRewardSlot();
        Until(() => server.Requests.Count == 1);
        Acknowledge();
        Assert.Equal(2, server.Commands.Count(c => c.EndsWith("/reward")));
    }

    [Fact]
    public void Who_stays_in_his_arena_because_the_list_of_all_did_not_come_can_still_use_it()
    {
        GameContent.Show("ArenaMainLayer");
        ArenaManager.Instance.CurrentArenaId = 5;
        LayerChangeHelper.Create<ArenaLobbyLayerChangeHelper>().ChangeLayer(null);
        Acknowledge();
        Assert.Equal(5, ArenaManager.Instance.CurrentArenaId);
    }

    [Fact]
    public void A_mission_that_has_paid_is_asked_for_until_it_says_so()
    {
        server.Answer = url => url.Contains("Reward") ? """{"resultCode":"SUCCESS","data":{"reward":{"ap":1000}}}""" : null;
        GameContent.Show("MissionTotalLayer").All<MissionTicket>(false).Last().Node.Send("OnClickReceiveReward");
        Until(() => stage.Root.GetBelow<CommonRecvRewardPopup>() != null);
        stage.Root.GetBelow<CommonRecvRewardPopup>()!.OnOkBtnClick();
        Acknowledge();
        Assert.Equal(["/missions", "/missions"], server.Commands.Skip(1));
    }

    [Theory]
    [InlineData("PlayerAlbumLayer", "OnRecvPlayerAlbumRewardClick")]
    [InlineData("DailyPickRankLayer", "OnClickGetReward")]
    [InlineData("ClubMatchInfoMainLayer", "OnClickGetRankingReward")]
    [InlineData("ClanInfoMainLayer", "OnClickReceiveConReward")]
    public void A_screen_whose_reward_was_taken_is_asked_for_until_it_says_so(string screen, string take)
    {
        server.Answer = url => url.EndsWith("/reward") ? """{"resultCode":"SUCCESS","data":{"reward":{"ap":1000}}}""" : null;
        GameContent.Show(screen).Send(take);
        Until(() => stage.Root.GetBelow<CommonRecvRewardPopup>() != null);
        server.Requests.Clear();
        stage.Root.GetBelow<CommonRecvRewardPopup>()!.OnOkBtnClick();
        Acknowledge();
        Assert.Equal(2, server.Requests.Count);
    }

    [Theory]
    [InlineData(LAYER_TYPE.MISSION_TOTAL, "MissionTotalLayer", "/missions")]
    [InlineData(LAYER_TYPE.MISSION_ACHIEVEMENT, "MissionAchievementLayer", "/achievements")]
    [InlineData(LAYER_TYPE.SHOP_PACKAGE, "ShopPackageProductLayer", "/products/@special")]
    [InlineData(LAYER_TYPE.LADDER_MAIN_VER2, "LadderMainLayer_ver2", "/ladder")]
    [InlineData(LAYER_TYPE.FRIEND_MAIN, "FriendMainLayer", "/friends")]
    [InlineData(LAYER_TYPE.CLAN_INFO_MAIN, "ClanInfoMainLayer", "/clan")]
    [InlineData(LAYER_TYPE.DAILY_PICK_RANK, "DailyPickRankLayer", "/live/leaderboards")]
    [InlineData(LAYER_TYPE.TOURNAMENT_RESULT, "TournamentResultLayer", "/tournament")]
    public void A_screen_whose_reward_was_taken_before_is_asked_for_anew(LAYER_TYPE screen, string template, string command)
    {
        server.Answer = url => url.Contains("eward") ? """{"resultCode":"ALREADY_RECV_REWARD"}""" : null;
        GameContent.Show("MainLayer");
        UILobby.Instance.SetLayerType(screen, Sample(template));
        Run(.4f);
        KivNetAPI.GetMissionAchievementReward(null, _ => { }, 1, 1);
        Until(() => stage.Root.GetBelow<CommonOKPopup>() != null);
        server.Requests.Clear();
        stage.Root.GetBelow<CommonOKPopup>()!.onClickedOK();
        Run(.1f);
        Assert.Contains(command, string.Join(' ', server.Commands));
    }

    [Theory]
    [InlineData("PostingLayer", "/postings")]
    [InlineData("FriendLeagueMainLayer", "/friendLeagues")]
    [InlineData("TournamentApplyLayer", "/tournament")]
    public void What_a_clock_asked_for_can_be_asked_for_again(string screen, string command)
    {
        GameContent.Show(screen);
        GameData.Instance.ServerTime = DateTimeOffset.Parse("2100-01-01Z").ToUnixTimeMilliseconds();
        Run(.1f);
        Acknowledge();
        Assert.Equal([command, command], server.Commands);
    }

    [Fact]
    public void A_lost_look_at_the_bids_disturbs_nobody_and_is_followed_by_the_next()
    {
        GameContent.Show("PostingLayer");
        long end = 1798034400000;           // the sample's
        foreach (int left in new[] { 100, 80, 50 })
        {
            GameData.Instance.ServerTime = end - left * 1000;
            Run(.4f);
        }
        Assert.Equal(["/postings", "/postings"], server.Commands);
        Assert.False(Popup.Instance.IsPopupActivating());
    }

    [Theory]
    [InlineData("FriendLeagueMainLayer")]
    [InlineData("TournamentApplyLayer")]
    public void A_clock_replaces_no_screen_under_an_open_popup(string screen)
    {
        GameContent.Show(screen);
        CommonOKPopup.create("Read me", null, false);
        GameData.Instance.ServerTime = DateTimeOffset.Parse("2100-01-01Z").ToUnixTimeMilliseconds();
        Run(.5f);
        Assert.Empty(server.Commands);
        Popup.Instance.HideAll();
        Run(.1f);
        Assert.Single(server.Commands);
    }

    [Fact]
    public void A_message_to_the_clan_that_did_not_arrive_is_still_there()
    {
        var chat = GameContent.Show("ClanMainLayer").GetBelow<ClanChatController>()!;
        chat.SetInfo(1, 0, "Night Owls");
        var message = chat.Node.GetBelow<InputField>()!;
        message.Text = "Who plays tonight?";
        chat.Node.Send("OnClanChatRegister");
        Assert.Equal("", message.Text);
        Run(.1f);
        Assert.Equal("Who plays tonight?", message.Text);
    }

    [Fact]
    public void Who_stays_because_the_way_out_failed_still_has_his_changes_saved()
    {
        var screen = GameContent.Show("LeaguePlayerChangeLayer").Get<LeaguePlayerChangeLayer>()!;
        Run(.1f);
        GameContext.Instance.pushJob(() => false, true);
        var roster = GameContext.Instance.GetRoster();
        foreach (int no in (int[])[0, 0, 1])
            screen.Node.All<PlayerChangeSlot>(false).First(s => s.GetTeamPlayer()?.playerId == roster.GetStartingIds()[no]).Node.Send("OnClickSlot");
        screen.Node.GetBelow<NewPlayerChangeLayerPlayerChange>()!.OnClickChange();
        screen.SetCurrLayer();
        screen.OnClickBack();
        Run(.1f);
        Assert.Contains("/roster/@all", server.Commands);
    }
}
