namespace Tests;

public class LiveEventTests : SceneTest
{
    readonly TestTransport server = new();

    public LiveEventTests() => KivNet.Transport = server;

    // The road to a challenge: its matches are made, and its status is asked for.
    [Theory]
    [InlineData("/matches", "NO_MATCHES", "commonOKPopup")]
    [InlineData("/specialChallenges/3", "CREATING", "defaultErrorPopup")]
    public void A_challenge_that_cannot_be_prepared_keeps_nobody_waiting(string refused, string status, string told)
    {
        server.Answer = url => url.EndsWith(refused) ? """{"resultCode":"INVALID_SC_STATUS"}""" : $$$"""{"resultCode":"SUCCESS","data":{"scId":3,"status":"{{{status}}}","checkDelay":1}}""";
        GameContent.Show("MainLayer");
        Run(.3f);
        PopupLeagueCreate.create(new LiveEventCurrent(JsonNode.Parse($$"""{"scId":3,"status":"{{status}}","checkDelay":1}""")));
        Run(2.5f);
        Assert.Equal([told], Popup.Opened.Select(p => p!.Name));
    }

    [Theory]
    [InlineData(20260504, 0)]                   // the same matches
    [InlineData(20260511, 3)]                   // new ones begin with the first that is to be won
    public void A_challenge_stands_where_it_stood_until_it_has_new_matches(int matches, int shown)
    {
        const string screen = "LiveEventSpecialChallengeLayer";
        var first = GameContent.Show(screen);
        first.GetBelow<KivCoverPageScroll>()!.SetCenter(0);
        Run(.5f);
        first.DestroyNow();
        var data = JsonNode.Parse(Templates.Current.Sample(screen)!)!;
        data["matchDateId"] = matches;
        Assert.Equal(shown > 0, GameContent.Show(screen, data).Find("goArrowLeft")!.Active);
    }

    [Fact]
    public void A_challenge_that_ends_while_it_is_open_says_so()
    {
        const string screen = "LiveEventSpecialChallengeLayer";
        server.Answer = url => url.EndsWith("/matches") ? """{"resultCode":"INVALID_SC_STATUS"}"""
            : """{"resultCode":"SUCCESS","data":{"liveEvents":[{"typeCode":"SCOUT_REPORT","key":"3"}],"scId":3,"status":"NO_MATCHES"}}""";
        LiveEventManager.Instance.RequestLiveEvent();
        LiveEventManager.Instance.currentSpecialChallengeId = 3;
        Run(.3f);
        var data = JsonNode.Parse(Templates.Current.Sample(screen)!)!;
        data["matchRefreshDate"] = GameData.Instance.ServerTime + 1000;
        GameContent.Show(screen, data);
        Assert.True(LiveEventManager.Instance.IsReport);
        Run(4);
        Assert.Equal(["commonOKPopup"], Popup.Opened.Select(p => p!.Name));
    }

    // On another machine nobody remembers which wins were celebrated.
    [Theory]
    [InlineData(true, "2 / 7")]
    [InlineData(false, "3 / 7")]
    public void Only_a_first_win_moves_the_road_of_prizes(bool isFirst, string count)
    {
        const string screen = "LiveEventSpecialChallengeLayer";
        var data = JsonNode.Parse(Templates.Current.Sample(screen)!)!;
        (data["status"], data["lastPlayMatchNo"], data["firstWin"]) = ("REWARD", 1, isFirst);
        Assert.Equal(count, GameContent.Show(screen, data).Find("stageGauge")!.Find("lbCount")!.Get<Label>()!.Text);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void New_matches_that_wait_for_a_reward_come_after_it(bool isFirstWin)
    {
        const string screen = "LiveEventSpecialChallengeLayer";
        GameData.Instance.ServerTime = 1_900_000_000_000;
        var data = JsonNode.Parse(Templates.Current.Sample(screen)!)!;
        (data["scId"], data["status"], data["lastPlayMatchNo"], data["firstWin"], data["matchRefreshDate"]) = (3, "REWARD", 1, isFirstWin, 1_899_999_000_000);
        GameContent.Show(screen, data);
        Run(8);
        Assert.Contains("/specialChallenges/3", server.Commands);
    }

    [Fact]
    public void While_the_posters_turn_no_match_is_played()
    {
        var screen = GameContent.Show("LiveEventSpecialChallengeLayer");
        Run(.5f);
        screen.GetBelow<KivCoverPageScroll>()!.CurDown();
        foreach (float wait in (float[])[.1f, 1])
        {
            Run(wait);
            screen.Find("btnGameStart")!.Send("OnClick");
        }
        Assert.Equal(["/specialChallenges/3/matches/3"], server.Commands);
    }

    [Fact]
    public void A_challenge_costs_no_energy_while_the_energy_time_runs()
    {
        server.Answer = _ => """{"resultCode":"NOT_ENOUGH_ENERGY"}""";
        long now = GameData.Instance.ServerTime;
        StatusBar.GetPeriodItems = new(JsonNode.Parse($$"""{"items":[{"startDate":{{now}},"remainSecond":3,"expireDate":{{now + 86_400_000}},"active":true}]}"""));
        var screen = GameContent.Show("LiveEventSpecialChallengeLayer");
        Run(.5f);
        (bool IsFree, bool IsPaid, int Energy) Price()
        {
            screen.Find("btnGameStart")!.Send("OnClick");
            return (screen.Find("goCostFree")!.Active, screen.Find("goCostEnergy")!.Active, GameContext.Instance.GetTeam().energy.currCnt);
        }

        int energy = GameContext.Instance.GetTeam().energy.currCnt;
        Assert.Equal((true, false, energy), Price());
        Run(4);
        Assert.Equal((false, true, energy - 3), Price());
    }

    [Fact]
    public void The_money_of_a_prize_is_seen_when_the_prize_is_taken()
    {
        server.Answer = _ => """{"resultCode":"SUCCESS","data":{"team":{"ap":5100},"reward":{"ap":100},"completeReward":{"ap":4000}}}""";
        GameContext.Instance.SetTeam(new(JsonNode.Parse("""{"ap":1000}""")!));
        var events = LiveEventManager.Instance;
        int Take()
        {
            Run(.5f);
            Popup.Instance.GetTopMost()!.Get<CommonRecvRewardPopup>()!.OnOkBtnClick();
            Run(.5f);
            return GameContext.getAp();
        }

        events.RequestGetRewardSpcialChallenge(3, () => { });
        int first = Take();
        events.CreateCompleteReward(null);
        Assert.Equal((1100, 5100), (first, Take()));
    }
}
