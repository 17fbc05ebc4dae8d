namespace Tests;

/// <summary>The way of a game from the loading screen to its result and back.</summary>
public sealed class GameRoadTests : SceneTest
{
    readonly TestTransport server = new();
    readonly UILobby lobby;

    public GameRoadTests()
    {
        GameContent.SignIn();
        GameContent.LoadScripts();
        KivNet.Transport = server;
        lobby = UILobby.Instance;
    }

    static JsonNode Sample(Action<JsonNode>? change = null)
    {
        var game = JsonNode.Parse(File.ReadAllText(GameContent.Folder + "/samples/game.json"))!;
        change?.Invoke(game);
        return game;
    }

    static string Answer(JsonNode data) => new JsonObject { ["resultCode"] = "SUCCESS", ["data"] = data }.ToJsonString();

    void Load(GameData.MATCH_TYPE type, JsonNode? data)
    {
        GameData.Instance.CurrentMatchType = type;
        lobby.SetLayerType(LAYER_TYPE.GAME_LOADING, data);
    }

    // ---- loading

    [Theory]
    [InlineData(LAYER_TYPE.GAME_LOADING)]
    [InlineData(LAYER_TYPE.TOURNAMENT_GAME_LOADING)]
    public void With_a_result_the_bar_fills_for_a_second_and_the_line_ups_follow(LAYER_TYPE road)
    {
        GameData.Instance.CurrentMatchType = GameData.MATCH_TYPE.LEAGUE;
        lobby.SetLayerType(road, new JsonObject { ["gameTip"] = "null", ["checkDelay"] = 0, ["gameResult"] = Sample() });
        var screen = lobby.GameLoadingLayer!;
        screen.OnClickBack();
        Assert.Equal(("", 10), (screen.Node.Find("lbTip")!.Get<Label>()!.Text, screen.Node.Find("tableHome")!.Children.Count));
        screen.SetInfo(new JsonObject { ["gameResult"] = Sample() });
        Assert.Equal(10, screen.Node.Find("tableHome")!.Children.Count);
        Run(.95f);
        Assert.Equal(road, KivUtils.GetCurrLayerType());
        Run(.15f);
        Assert.Equal(LAYER_TYPE.LIVE_TOTAL, KivUtils.GetCurrLayerType());
        Run(7);
        Assert.True(lobby.LiveTotalLayer!.Node.Find("ment")!.ActiveInTree);
    }

    [Fact]
    public void A_game_that_was_left_goes_on_without_the_bar_above_it()
    {
        Templates.Current.Create("statusBar");
        lobby.processCvC(new JsonObject { ["type"] = "PLAYING", ["gameState"] = new JsonObject { ["state"] = "FINISHED", ["gameResult"] = Sample() } });
        Run(1);
        Assert.Equal(LAYER_TYPE.LIVE_TOTAL, KivUtils.GetCurrLayerType());
        Assert.True(StatusBar.Instance.Node.LocalPosition.Y > 0);
    }

    [Fact]
    public void Line_ups_of_an_automatic_game_are_skipped_with_the_game()
    {
        GameData.Instance.SetGameResultHeader(new(Sample()));
        lobby.SetLayerType(LAYER_TYPE.LIVE_TOTAL);
        lobby.LiveTotalLayer!.SetInfo(LiveTotalLayer.LAYER_TYPE.LIVE_ENTER);
        Run(1);
        AutoLeagueManager.Instance.OnClickSkipAtLiveLayer();
        Run(1);
        Assert.Equal(LAYER_TYPE.LIVE_RESULT, KivUtils.GetCurrLayerType());
    }

    [Fact]
    public void A_press_that_outlasts_the_line_ups_still_skips_the_game()
    {
        GameData.Instance.SetGameResultHeader(new(Sample()));
        lobby.SetLayerType(LAYER_TYPE.LIVE_TOTAL);
        lobby.LiveTotalLayer!.SetInfo(LiveTotalLayer.LAYER_TYPE.LIVE_ENTER);
        Run(6.4f);
        var skip = PlaceOf(lobby.LiveTotalLayer.Node.Find("btnStart")!);
        stage.Touch.Down(skip.X, skip.Y);
        Run(.3f);
        stage.Touch.Up();
        Run(1);
        Assert.Equal(LAYER_TYPE.LIVE_RESULT, KivUtils.GetCurrLayerType());
    }

    [Fact]
    public void A_game_that_nobody_touches_plays_to_its_end()
    {
        var game = new GameResultHeader(Sample());
        GameData.Instance.SetGameResultHeader(game);
        lobby.SetLayerType(LAYER_TYPE.LIVE_TOTAL);
        lobby.LiveTotalLayer!.SetInfo(LiveTotalLayer.LAYER_TYPE.LIVE);
        for (int frames = 0; KivUtils.GetCurrLayerType() == LAYER_TYPE.LIVE_TOTAL && frames < 10_000; frames++) stage.Step(1 / 20f);
        var board = GameData.Instance.GetScoreBoard()!;
        Assert.Equal([game.awayScore, game.away.gameRecords.Values.Sum(r => r.batHit)], board.upRecords[..2]);
        Assert.Equal([game.homeScore, game.home.gameRecords.Values.Sum(r => r.batHit)], board.downRecords[..2]);
    }

    [Theory]
    [InlineData(GameData.MATCH_TYPE.LEAGUE, "/leagues/@current", """{"resultCode":"ALREADY_PLAYING_LEAGUE","errorParams":{"checkDelay":1}}""")]
    [InlineData(GameData.MATCH_TYPE.CLASSIC, "/classic", """{"resultCode":"SUCCESS","data":{"type":"PLAYING"}}""")]
    [InlineData(GameData.MATCH_TYPE.LADDER, "/ladders/@current/result", """{"resultCode":"SUCCESS","data":{"state":"PLAYING"}}""")]
    [InlineData(GameData.MATCH_TYPE.CLAN_CVC, "/cvc/result", """{"resultCode":"SUCCESS","data":{"state":"PLAYING"}}""")]
    [InlineData(GameData.MATCH_TYPE.ARENA, "/arena/0/result", """{"resultCode":"SUCCESS","data":{"checkDelay":1}}""")]
    [InlineData(GameData.MATCH_TYPE.ARENA, "/arena/0/result", """{"resultCode":"SUCCESS","data":{}}""")]
    public void Without_a_result_the_mode_is_asked_until_there_is_one(GameData.MATCH_TYPE type, string command, string notYet)
    {
        server.Answer = _ => notYet;
        Load(type, new JsonObject { ["checkDelay"] = 1 });
        Run(.9f);
        Assert.Empty(server.Commands);
        Run(1.3f);
        Assert.Equal([command, command], server.Commands);
        server.Answer = _ => Answer(new JsonObject { ["state"] = "FINISHED", ["team"] = new JsonObject { ["teamId"] = 1, ["ap"] = 7 }, ["gameResult"] = Sample() });
        Run(2.3f);
        Assert.Equal(LAYER_TYPE.LIVE_TOTAL, KivUtils.GetCurrLayerType());
        Assert.NotEqual(7, GameContext.getAp());                            // the club is paid when the game has been shown
    }

    [Fact]
    public void A_result_that_cannot_be_shown_leads_back_with_what_it_brought()
    {
        GameContext.Instance.updateTeam(new() { ap = 7 }, true);
        Load(GameData.MATCH_TYPE.LEAGUE, new JsonObject { ["gameResult"] = Sample(g => g.AsObject().Remove("homeStartings")) });
        Run(3);
        Assert.NotEqual(LAYER_TYPE.LIVE_TOTAL, KivUtils.GetCurrLayerType());
        Assert.Equal("/leagues/@current", server.Commands[0]);
        Assert.Equal(7, GameContext.getAp());
    }

    // ---- the end

    static GameResultHeader End(Action<JsonNode>? change = null)
    {
        var game = new GameResultHeader(Sample(change));
        GameData.Instance.SetGameResultHeader(game);
        var board = new ScoreBoard(game);
        board.finish(9, true);
        GameData.Instance.SetScoreBoard(board);
        Game.AppContext.Instance.setAniSpeed(1);
        return game;
    }

    [Theory]
    [InlineData(0, 9)]
    [InlineData(1, 5)]
    public void What_the_game_brought_is_shown_once(int playCnt, float most)
    {
        End(g => g["playCnt"] = playCnt);
        lobby.SetLayerType(LAYER_TYPE.LIVE_RESULT);
        var screen = lobby.currentLayer!.Node;
        int steps = 0;
        var seen = new HashSet<string>();
        for (; KivUtils.GetCurrLayerType() == LAYER_TYPE.LIVE_RESULT && steps < 600; steps++)
        {
            stage.Step(1 / 60f);
            foreach (var name in new[] { "lbAp", "lbItem", "aniWin" }) if (screen != null && screen.Find(name) is var part && part != null && part.ActiveInTree && part.LocalScale != default) seen.Add(name);
        }
        Assert.InRange(steps / 60f, 2, most);
        Assert.Equal(playCnt == 0 ? ["aniWin", "lbAp", "lbItem"] : ["aniWin"], seen.Order());
        Assert.Equal(LAYER_TYPE.RESULT, KivUtils.GetCurrLayerType());
    }

    [Fact]
    public void After_a_hurried_end_an_achievement_can_be_read()
    {
        End(g =>
        {
            g["rewardForHome"] = g["rewardForAway"] = null;
            g["completeAchvs"] = new JsonArray(new JsonObject { ["title"] = "Winning habit", ["descr"] = "Win 10 games.", ["lv"] = 1, ["maxLv"] = 5 });
        });
        lobby.SetLayerType(LAYER_TYPE.LIVE_RESULT);
        lobby.currentLayer!.Node.Send("OnClickFaster");
        for (int steps = 0; !Popup.Instance.Contains("completeAchvPopup") && steps < 600; steps++) stage.Step(1 / 60f);
        Run(2);
        Assert.True(Popup.Instance.Contains("completeAchvPopup"));
    }

    [Fact]
    public void Innings_pitched_count_outs()
    {
        string Of(int outs) => GameFinishMvp.InningsOf(new(new JsonObject { ["pitIp"] = outs }));
        Assert.Equal(["0.2", "2.1", "3"], [Of(2), Of(7), Of(9)]);
    }

    // ---- the result

    string Caption(string name) => lobby.currentLayer!.Node.Find(name)!.Get<Label>()!.Text;

    [Theory]
    [InlineData(5, 3, true)]
    [InlineData(5, 3, false)]
    [InlineData(3, 3, false)]
    public void The_pitchers_who_decided_it_are_named(int home, int away, bool season)
    {
        var game = End(g =>
        {
            (g["homeScore"], g["awayScore"], g["showSeasonRecord"]) = (home, away, season);
            foreach (var side in new[] { "home", "away" })
                foreach (var (i, id) in g[side + "PitcherIds"]!.AsArray().Index())
                {
                    var record = g[side + "GameRecords"]!.AsArray().First(r => (int)r!["playerId"]! == (int)id!)!;
                    foreach (var credit in new[] { "pitW", "pitL", "pitS", "pitH" }) record[credit] = 0;
                    if (side == "home") record[i == 0 ? "pitW" : "pitS"] = 1; else record[i == 0 ? "pitL" : "pitH"] = 1;
                    g[side + "SeasonRecords"]!.AsArray().First(r => (int)r!["playerId"]! == (int)id!)!["pitW"] = 4;
                }
        });
        lobby.SetLayerType(LAYER_TYPE.RESULT);
        string Name(GameResultTeamSet side, int i) => PlayerUtils.GetFullName(side.players[side.pitcherIds[i]], -1, true, false);
        Assert.Equal(home == away ? "" : Name(game.home, 0) + (season ? " (5–0)" : ""), Caption("labelChangerPitW").Replace($"–{game.home.seasonRecords[game.home.pitcherIds[0]].pitL})", "–0)"));
        Assert.Equal(home == away ? "" : season ? $"{Name(game.away, 0)} (4–{game.away.seasonRecords[game.away.pitcherIds[0]].pitL + 1})" : Name(game.away, 0), Caption("labelChangerPitL"));
        Assert.StartsWith("[FFFFFF]" + Name(game.away, 1), Caption("labelChangerPitH"));
    }

    [Theory]
    [InlineData("LADDER", "/ladders/@current")]
    [InlineData("FRIEND", "/friends")]
    [InlineData("TOURNAMENT", "/tournament/@current")]
    [InlineData("CLASSIC", "/classic")]
    [InlineData("CLAN", "/clanWar/proceed")]
    [InlineData("FRIEND_LEAGUE", "/friendLeagues")]
    [InlineData("CVC", "/cvc/proceed")]
    public void The_way_back_asks_the_mode_once(string gameType, string command)
    {
        End(g => g["gameType"] = gameType);
        lobby.SetLayerType(LAYER_TYPE.RESULT);
        lobby.currentLayer!.OnClickBack();
        lobby.currentLayer.OnClickBack();
        Assert.Equal([command], server.Commands);
    }

    [Fact]
    public void A_club_match_shows_how_it_ended_when_the_first_answer_was_lost()
    {
        End(g => g["gameType"] = "CLAN");
        lobby.SetLayerType(LAYER_TYPE.RESULT);
        var match = JsonNode.Parse(Content.Templates.Sample("ClubMatchResultLayer")!)!;
        (match["type"], match["finished"]) = ("PLAY", true);
        server.Answer = _ => server.Commands.Length == 1 ? null : Answer(match);
        lobby.currentLayer!.OnClickBack();
        Run(.5f);
        stage.Root.GetBelow<ServerErrorPopup>()!.onOkBtnClick();
        Run(.5f);
        Assert.Equal(["/clanWar/proceed", "/clanWar/proceed"], server.Commands);
        Assert.IsType<ClubMatchResultLayer>(lobby.GetCurrentLayer());
    }

    [Fact]
    public void Ladder_points_count_to_their_new_number()
    {
        End(g => (g["gameType"], g["homePoint"], g["homePointDelta"], g["awayPoint"], g["awayPointDelta"]) = ("LADDER", 1200, 15, 900, -12));
        lobby.SetLayerType(LAYER_TYPE.RESULT);
        string Of(string side, string label) => lobby.currentLayer!.Node.Find("ladderPoint" + side)!.Find(label)!.Get<Label>()!.Text;
        Assert.Equal(("1,200", "(+15)", "(-12)"), (Of("Home", "lbLadderPoint"), Of("Home", "lbPlus"), Of("Away", "lbMinus")));
        Run(2.5f);
        Assert.Equal(("888", "1,215"), (Of("Away", "lbLadderPoint"), Of("Home", "lbLadderPoint")));
    }

    // ---- the tactic

    [Theory]
    [InlineData(KeyPlayerLayer.MATCH_TYPE.LADDER, "/ladders/@current/tactics/")]
    [InlineData(KeyPlayerLayer.MATCH_TYPE.CLUB_MATCH, "/clanWar/tactics/")]
    public void A_tactic_is_sent_once_also_when_the_time_is_up(KeyPlayerLayer.MATCH_TYPE type, string command)
    {
        var player = Sample()["homePlayers"]![0]!.DeepClone();
        var info = new ClanKeyPlayerInfo(new JsonObject
        {
            ["teamName"] = "Lanterns", ["badgeCode"] = "BAL", ["tacticTimeout"] = 2,
            ["keyPlayers"] = new JsonArray(new JsonObject { ["first"] = player, ["second"] = new JsonObject { ["title"] = "Wait", ["descr"] = "One\\nTwo" } }),
        });
        KeyPlayerLayer Open()
        {
            lobby.SetLayerType(LAYER_TYPE.KEY_PLAYER);
            lobby.KeyPlayerLayer!.SetInfo(type, info);
            return lobby.KeyPlayerLayer;
        }
        server.Answer = _ => throw new ComponentEndedException();           // stays without an answer
        var screen = Open();
        Assert.Equal("One\nTwo", Caption("lbDesc"));
        screen.Node.GetBelow<KeyPlayerSlot>()!.OnClickSlot();
        screen.onKeyPlayerClick(2);
        Assert.Equal([command + 1], server.Commands);
        Open();
        Assert.Equal("2", Caption("lbCnt"));
        Run(1.5f);
        Assert.Equal("0", Caption("lbCnt"));
        Run(.6f);
        Assert.Equal([command + 1, command + 0], server.Commands);
    }
}
