using Server;

namespace Tests;

/// <summary>The server has done what was asked, but its answer is lost: the shown screen follows all the same.</summary>
public sealed class LostDeedTests : SceneTest
{
    sealed class LossyTransport(ITransport server) : ITransport
    {
        public bool Loses, IsDown, MayRefuse;
        public string? LostPath;

        public async Task<string> Send(string url, Form? form, string token)
        {
            bool isLost = IsDown || Loses && form is not null || LostPath is not null && form is null && url.Contains(LostPath);
            if (isLost) (Loses, LostPath) = (false, null);
            var answer = await server.Send(url, form, token);
            Assert.True(MayRefuse || answer.Contains("SUCCESS"), answer);
            return isLost ? throw new HttpRequestException("no answer") : answer;
        }
    }

    const string Guest = "4711471147114711";
    readonly ServerHost host;
    readonly LossyTransport transport = new(new HttpTransport(TimeSpan.FromMinutes(5)));

    public LostDeedTests()
    {
        host = Finish(Task.Run(() => ServerHost.WithClub()));
        host.PlayLike(600);
        host.Server.With(host.Club, club =>
        {
            (club.Lineup.HighOverall, club.Purse.Energy.Count) = (1700, 1000);
            return club.Pay(new Good(Good.Ap, 1_000_000));
        });
    }

    public override void Dispose()
    {
        Finish(Task.Run(() => host.DisposeAsync().AsTask()));
        base.Dispose();
    }

    static UILobby Lobby => UILobby.Instance;
    static T Screen<T>() where T : CommonLayer => (T)Lobby.GetCurrentLayer()!;
    static string? Case(string name) => Lobby.GetCurrentLayer()!.Node.Find(name)!.Get<KivSwitch>()!.Case;
    static string Text(string name) => Lobby.GetCurrentLayer()!.Node.Find(name)!.Get<Label>()!.Text;
    static TeamPlayer Star => GameContext.Instance.GetRoster().players.First(p => p.playerType == PlayerType.MONSTER);

    void Enter()
    {
        KivNet.API_SERVER = host.Server.ApiAddress;
        KivNet.Transport = transport;
        GameContent.LoadScripts();
        GameContent.SignIn(Finish(Task.Run(() => host.LogIn(Guest))));
        Templates.Current.Create("statusBar").Get<StatusBar>()!.setScale(true);
        Rest();
    }

    void Rest()
    {
        Run(.4f);
        Until(() => !Indicator.Instance.isVisible());
    }

    void Open<T>(Action open) where T : CommonLayer
    {
        open();
        Until(() => Lobby.GetCurrentLayer() is T);
        Rest();
    }

    void Lose(Action deed)
    {
        transport.Loses = true;
        deed();
        Until(() => stage.Root.GetBelow<ServerErrorPopup>() != null);
        stage.Root.GetBelow<ServerErrorPopup>()!.onOkBtnClick();
    }

    // Closes what comes on the way.
    void See(Func<bool> condition) => Until(() =>
    {
        if (condition()) return true;
        if (!Indicator.Instance.isVisible()) Popup.Instance.GetTopMost()?.Send("onBackBtnClick");
        return false;
    });

    void OpenPacks()
    {
        Enter();
        Open<ScoutCardPackMainLayer>(() => LayerChangeHelper.Create<ScoutCardPackMainLayerChangeHelper>().ChangeLayer(null));
    }

    void ChooseForHigherLevel()
    {
        host.Server.With(host.Club, club =>
        {
            foreach (var own in club.Lineup.Cards) own.UpgradeCnt = 3;
            return club.Pay(new[] { "BALL", "BAT", "GLOVE", "TROPHY" }.Select(t => new Good($"ADV_{t}_TOKEN", 500)));
        });
        Enter();
        Open<PlayerMaxLvUpgradeLayer>(() => LayerChangeHelper.Create<PlayerMaxLvUpUpgradeLayerChangeHelper>().ChangeLayer(null));
        Screen<PlayerMaxLvUpgradeLayer>().Node.All<PlayerAdvanceSlot>(false).First().Node.Send("OnClick");
        Assert.Equal("on", Case("switch_selectPlayer"));
    }

    void RaiseLevel()
    {
        Screen<PlayerMaxLvUpgradeLayer>().Node.Send("OnClickPlayerMaxLvUpAttempt");
        Run(.5f);
        TapOn("btnYes");
    }

    [Theory]
    [InlineData("training")]
    [InlineData("training result")]
    [InlineData("training reset")]
    [InlineData("lucky machine")]
    [InlineData("points' shop")]
    [InlineData("team pick")]
    [InlineData("first skill")]
    [InlineData("higher level")]
    [InlineData("free pack")]
    [InlineData("scout mileage")]
    [InlineData("rookie draft")]
    [InlineData("free agent talks")]
    [InlineData("trade")]
    [InlineData("clan shop")]
    [InlineData("club match")]
    public void The_shown_screen_is_as_the_server_has_it(string what)
    {
        switch (what)
        {
            case "training":
                Enter();
                Open<TrainingLayer>(() => Lobby.moveBackScene(LAYER_TYPE.TRAINING, null));
                Lose(() => KivNetAPI.startInstruct(null, 1, Star.playerId, false, null));
                Until(() => Screen<TrainingLayer>().Node.GetBelow<TrainingMainSlot>()!.Node.GetBelow<KivSwitch>()!.Case == "DOING");
                break;
            case "training result":
                int trained = host.Server.With(host.Club, club => club.Lineup.Cards[0].Id);
                Finish(Task.Run(() => host.Post("/instruct/slots/1/start", ("playerId", $"{trained}"))));
                host.Clock.Advance(TimeSpan.FromDays(1));
                Finish(Task.Run(() => host.Post("/instruct/slots/1/result")));
                Enter();
                Open<TrainingLayer>(() => Lobby.moveBackScene(LAYER_TYPE.TRAINING, null));
                TapOn("btnResult");
                Until(() => stage.Root.Tree(false).Any(n => n.IsCalled("btnConfirm")));
                Lose(() => TapOn("btnConfirm"));
                Until(() => stage.Root.Tree(false).Any(n => n.IsCalled("btnReset")));           // the player's page follows
                break;
            case "training reset":
                host.Server.With(host.Club, club =>
                {
                    foreach (var own in club.Lineup.Cards) own.Instructed = [3, 0, 0, 0, 0];
                    return 0;
                });
                Enter();
                Open<TrainingLayer>(() => Lobby.moveBackScene(LAYER_TYPE.TRAINING, null));
                Screen<TrainingLayer>().SetActiveListLayer(Star);
                Assert.Equal("3", Case("switchTrainingState"));
                Lose(() => KivNetAPI.resetInstruct(null, Star.playerId, false, null));
                Until(() => Case("switchTrainingState") == "0");
                break;
            case "lucky machine":
                Enter();
                Open<ShopExcitingZoneLayer>(() => Lobby.moveBackScene(LAYER_TYPE.SHOP_EZONE, null));
                Lose(() => Tap(Screen<ShopExcitingZoneLayer>().Node.Find("btnPlay")!));
                Until(() => Text("lbCurrCnt") == "1" && stage.Root.GetBelow<CommonRecvRewardPopup>() != null);          // the prize isn't kept secret
                break;
            case "points' shop":
                host.Server.With(host.Club, club => club.Part<PickBook>().Points = 5000);
                Enter();
                Open<DailyPickDPShopLayer>(() => KivNetAPI.GetDailyPickDPShop(null, Lobby.ProcessDailyPickShopLayer));
                Lose(() =>
                {
                    Tap(Screen<DailyPickDPShopLayer>().Node.All<DailyPickShopItem>(false).First(s => s.Item.liveShopItemId == 1).Node.Find("btnItem")!);
                    Run(.5f);
                    TapOn("btnYes");
                });
                Until(() => stage.Root.GetBelow<CommonRecvRewardPopup>() != null);
                See(() => Text("lbDPValue") == KivUtils.ConvertComma(host.Server.With(host.Club, club => club.Part<PickBook>().Points)) && Text("lbDPValue") != "5,000");
                break;
            case "team pick":
                var game = Finish(Task.Run(() => host.Get("/live/wtp")))["schedules"]![0]!;
                Finish(Task.Run(() => host.Get($"/live/wtp/bettings/{game["no"]}/{game["home"]!["teamCode"]}")));
                host.Clock.Advance(TimeSpan.FromDays(1));
                Enter();
                Open<DailyPickWTeamChoiceLayer>(Lobby.GetDailyPickWMain);
                Assert.Equal("RESULT", Case("switchBtn"));
                Lose(() => TapOn("btnResult"));
                Until(() => stage.Root.GetBelow<DailyPickWResultPopup>() != null);
                break;
            case "first skill":
                host.Server.With(host.Club, club =>
                {
                    foreach (var own in club.Lineup.Cards) (own.Lv, own.Skills) = (20, [null, null, null, null]);
                    return 0;
                });
                Enter();
                StackContext2.Instance.PushParam(LAYER_TYPE.PLAYER_PROFILE, Star);
                Open<PlayerProfileLayer>(() => Lobby.moveBackScene(LAYER_TYPE.PLAYER_PROFILE, null));
                Assert.Equal("available", Case("switchSkill1"));
                Lose(() =>
                {
                    Screen<PlayerProfileLayer>().Node.GetBelow<PlayerSkillController>()!.onSkillActivateBtnClick(0);
                    Run(.5f);
                    TapOn("btnYes");
                });
                See(() => Case("switchSkill1") == "have");
                break;
            case "higher level":
                ChooseForHigherLevel();
                Lose(RaiseLevel);
                See(() => Case("switch_selectPlayer") == "off");
                break;
            case "free pack":
                OpenPacks();
                Open<ScoutCardPackPlayerListLayer>(() => Screen<ScoutCardPackMainLayer>().Node.All<ScoutCardPackSlot>(false)[0].Node.Send("OnClick"));
                Lose(() =>
                {
                    TapOn("leftBuy");
                    TapOn("btnYes");
                });
                Until(() => stage.Root.GetBelow<CardPackGetPopup>() != null || stage.Root.GetBelow<PlayerGetPopup>() != null);
                See(() => Lobby.GetCurrentLayer()!.Node.Find("leftBuy")!.All<Label>(false).Any(l => l.Text == "2,500"));
                break;
            case "scout mileage":
                host.Server.With(host.Club, club => club.Part<CardPacks.Book>().Points = 600);
                OpenPacks();
                Screen<ScoutCardPackMainLayer>().Node.All<KivTabButton>(false).First(t => t.tabKey == "CARDPACK_CLASSIC").Node.Send("OnClick");
                Run(.5f);
                Lose(() => TapOn("btnMileage"));
                See(() => Lobby.GetCurrentLayer()!.Node.All<Label>(false).Any(l => l.Text == "1,200"));
                Assert.Equal("CARDPACK_CLASSIC", Screen<ScoutCardPackMainLayer>().Node.GetBelow<ScoutCardPackMainUI>()!.Category);
                break;
            case "rookie draft":
                host.Server.With(host.Club, club => club.Pay(new Good(Good.Cash, 1000)));
                Finish(Task.Run(() => host.Post("/drafts/1/EAST/open")));
                Enter();
                Open<PremiumDraftCardSelectLayer>(Lobby.GotoPremiumDraftLobby);
                Lose(() =>
                {
                    TapOn("btnBuy");
                    TapOn("btnYes");
                });
                See(() => stage.Root.All<Label>(false).Any(l => l.Text == Texts.Of("Draft_Over")));
                break;
            case "free agent talks":
                Enter();
                int star = Star.playerId;
                host.Server.With(host.Club, club =>
                {
                    club.Tables.Read<FreeAgents.Table>("free-agents").Phases[^1] = new(5, 0, 100, 0, 0);
                    return (club.Part<FreeAgents.Talks>().Card, club.Part<FreeAgents.Talks>().Phase) = (star, 5);
                });
                Open<FANegotiationMainLayer>(() => LayerChangeHelper.Create<FANegotiationMainLayerChangeHelper>().ChangeLayer(null));
                Lose(() => TapOn("btnNegotiation"));
                Until(() => stage.Root.All<Label>(false).Any(l => l.Text == Texts.Of("Talks_SignedText")));
                See(() => Case("switchInfoState") == "none");
                break;
            case "trade":
                host.Server.With(host.Club, club => club.World.Cards(CardKind.Normal).Where(c => club.Lineup.Find(c.Id) is null).Take(2).Select(club.Receive).Count());
                Enter();
                KivUserDefault.Instance.SetBoolForKey("unitTutorialTrade", true);
                Open<TradeLayer>(() => Lobby.moveBackScene(LAYER_TYPE.SCOUT_REPORT_TRADE, null));
                var offer = Screen<TradeLayer>().Node.GetBelow<TradeLayerRightPanel>()!;
                for (int i = 0; i < 2; i++) Screen<TradeLayer>().Node.All<TradePlayerSlot>(false)[0].Node.Send("OnClick");
                Assert.Equal(2, offer.Offer.Players.Count);
                Lose(() => Screen<TradeLayer>().Node.Send("OnClickTrade"));
                Until(() => offer.Offer.Players.Count == 0);
                break;
            case "clan shop":
                JoinClan();
                host.Server.With(host.Club, club => club.Pay(new Good(Good.ClanPoint, 500)));
                Enter();
                Open<ClanShopLayer>(() => LayerChangeHelper.Create<NewClanShopLayerChangeHelper>().ChangeLayer(null));
                Lose(() =>
                {
                    TapOn("btnScout");
                    TapOn("btnYes");
                });
                Until(() => stage.Root.GetBelow<PlayerGetPopup>() != null);
                break;
            case "club match":
                JoinClan();
                host.Server.With(host.Club, club => Clans.Of(club)!.Matches.Point = 1300);
                Enter();
                Lose(() => KivNetAPI.GetClanWar(null, Lobby.ChangeClubMatchView));
                Until(() => stage.Root.GetBelow<CommonRecvRewardPopup>() != null);
                break;
        }
    }

    [Fact]
    public void After_a_longer_silence_the_screen_follows_as_soon_as_it_is_refused_something()
    {
        Enter();
        Open<TrainingLayer>(() => Lobby.moveBackScene(LAYER_TYPE.TRAINING, null));
        void Train() => KivNetAPI.startInstruct(null, 1, Star.playerId, false, null);
        transport.IsDown = true;
        Lose(Train);
        Rest();
        (transport.IsDown, transport.MayRefuse) = (false, true);
        Train();
        Until(() => Screen<TrainingLayer>().Node.GetBelow<TrainingMainSlot>()!.Node.GetBelow<KivSwitch>()!.Case == "DOING");
    }

    // The deed's own answer arrives, the next one doesn't.
    void LoseNext(string path, Action deed)
    {
        transport.LostPath = path;
        deed();
        Until(() => stage.Root.GetBelow<PlayerGetPopup>() != null && transport.LostPath is null);
        Run(1);
        Assert.Null(stage.Root.GetBelow<ServerErrorPopup>());
        See(() => stage.Root.GetBelow<ServerErrorPopup>() != null);
        stage.Root.GetBelow<ServerErrorPopup>()!.onOkBtnClick();
    }

    [Fact]
    public void A_free_pack_shows_its_card_and_is_free_no_longer_though_the_next_answer_is_lost()
    {
        OpenPacks();
        Open<ScoutCardPackPlayerListLayer>(() => Screen<ScoutCardPackMainLayer>().Node.All<ScoutCardPackSlot>(false)[0].Node.Send("OnClick"));
        LoseNext("/tokenInventory", () =>
        {
            TapOn("leftBuy");
            TapOn("btnYes");
        });
        See(() => Lobby.GetCurrentLayer()!.Node.Find("leftBuy")!.All<Label>(false).Any(l => l.Text == "2,500"));
    }

    [Fact]
    public void Nobody_is_led_to_pay_for_a_higher_level_twice()
    {
        ChooseForHigherLevel();
        LoseNext("/advance/bonusLv", RaiseLevel);
        See(() => Case("switch_selectPlayer") == "off");
    }

    [Fact]
    public void The_missions_have_counted_it()
    {
        Enter();
        int Trainings() => NuMissionManager.Instance.Missions.Find(m => m.link == "TRAINING")?.currCnt ?? -1;
        NuMissionManager.Instance.RequestMissionInfo().Forget();
        Until(() => Trainings() == 0);
        Lose(() => KivNetAPI.startInstruct(null, 1, Star.playerId, false, null));
        Until(() => Trainings() == 1);
    }

    int OpenArena(bool hasWon = false)
    {
        const long length = 96 * 3_600_000L;
        int arena = (int)(host.Clock.Now / length / 4 * 4 + 4);                 // one without rules
        host.Clock.Set(DateTimeOffset.FromUnixTimeMilliseconds(arena * length) + TimeSpan.FromHours(25));
        Finish(Task.Run(() => ArenaTests.SetTeam(host, arena)));
        if (hasWon)
        {
            Finish(Task.Run(() => host.Post($"/arena/{arena}/join")));
            host.Server.With(host.Club, club => club.Part<ArenaRun>().Games = [new(0, 1, 0, true)]);
        }
        Enter();
        Open<ArenaMainLayer>(() => LayerChangeHelper.Create<ArenaMainLayerChangeHelper>().ChangeLayer(new() { ["arenaId"] = arena }));
        return arena;
    }

    [Fact]
    public void The_arena_knows_who_has_entered_and_played()
    {
        int arena = OpenArena();
        Assert.Equal("before", Case("switchButton"));
        Lose(() => KivNetAPI.ArenaJoin(null, $"{arena}", null));
        Until(() => Case("switchButton") == "after" && Screen<ArenaMainLayer>().CanClickButtons());

        Rest();
        Open<ArenaMatchLayer>(() => Screen<ArenaMainLayer>().Node.Send("OnClickPlayerCheck"));
        Lose(() => KivNetAPI.ArenaPlay(null, $"{arena}", "", "E", null));
        Until(() => Lobby.GetCurrentLayer() is LiveTotalLayer);
    }

    [Fact]
    public void The_arena_goes_on_once_a_round_has_paid()
    {
        transport.MayRefuse = true;                                             // it is asked for again
        Lose(() => OpenArena(hasWon: true));
        Until(() => Screen<ArenaMainLayer>().CanClickButtons());
        Assert.False(Popup.Instance.IsPopupActivating());
    }

    void JoinClan()
    {
        var clan = Finish(Task.Run(() => host.Get("/clans/recommends/IMD_JOIN")))["recommends"]![0]!["clanId"];
        Finish(Task.Run(() => host.Post($"/clans/{clan}/join")));
    }

    [Fact]
    public void An_attack_on_another_clan_goes_on()
    {
        JoinClan();
        int team = (int)Finish(Task.Run(() => host.Get("/cvc")))["otherMatchTeams"]!.AsArray().First(t => (int)t!["starCnt"]! == 0)!["teamId"]!;
        Enter();
        Open<ClanMatchAttackLayer>(() => KivNetAPI.GetCvCMatch(null, team, Lobby.ProcessCvCMatch));
        Lose(() => KivNetAPI.MatchCvC(null, team, 1, 1, 0, 0, Lobby.processCvCMatch));
        Until(() => Lobby.GetCurrentLayer() is KeyPlayerLayer);
    }

    [Fact]
    public void The_next_free_reward_has_to_wait()
    {
        Enter();
        var day = Finish(Task.Run(() => host.Get("/advertise/daily/rewards")));
        Lose(() => KivNetAPI.FreeReward(null, 1, (int)day["dateId"]!, null));
        Rest();
        host.Clock.Advance(TimeSpan.FromMinutes(1));
        KivNetAPI.GetFreeRewards(null, data => FreeRewardPopup.create(new(data), false));
        Until(() => Popup.Instance.Contains("FreeRewardPopup"));
        Assert.True(stage.Root.All<FreeRewardPopupSlot>(false).ElementAt(1).Node.Find("goTimer")!.Active);
    }

    [Fact]
    public void A_screen_with_unsaved_changes_stays()
    {
        Enter();
        Open<TeamStrategyLayer>(() => Lobby.moveBackScene(LAYER_TYPE.TEAM_STRATEGY, null));
        var screen = Screen<TeamStrategyLayer>();
        GameContext.Instance.pushJob(() => true, false);
        Lose(() => KivNetAPI.UseExcitingZone(null, null));
        Until(() => GameContext.getAp() == host.Server.With(host.Club, club => club.Purse.Ap));
        Rest();
        Assert.Same(screen, Lobby.GetCurrentLayer());
    }
}
