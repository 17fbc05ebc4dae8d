using System.Text;
using Portraits;

namespace Tests;

/// <summary>The live view, commanded by a script that says one line after the other and by the test itself.</summary>
public sealed class LiveLayerTests : SceneTest
{
    const string Script = """
        local line, arrived = 0, ''
        function init() line = 0 end
        function proceed()
            line = line + 1
            live_call('showMent', 'line ' .. line .. arrived, 2, '(255,255,255)', '(41,x,41)', false)
        end
        function setRunnerFinished(base, id) arrived = arrived .. ' ' .. base end
        function setPause(on) arrived = arrived .. (on and ' pause' or ' play') end
        function stop() live_call('setGameover', 9, true) end
        """;

    readonly GameResultHeader game;
    readonly LiveLayer live;

    public LiveLayerTests()
    {
        GameContent.SignIn();
        FileIOManager.BytesConvertToFile(Encoding.UTF8.GetBytes(Script), Game.AppContext.Instance.ResPath + "script/live.lua");
        FileIOManager.BytesConvertToFile("\n"u8.ToArray(), Game.AppContext.Instance.ResPath + "script/ment.lua");
        Assert.True(new Node("scripts").Add<LiveMentEngine>().loadFiles(["live.lua", "ment.lua"]));
        game = Sample();
        live = Show(game);
    }

    static GameResultHeader Sample(Action<JsonNode>? change = null)
    {
        var data = JsonNode.Parse(File.ReadAllText(GameContent.Folder + "/samples/game.json"))!;
        change?.Invoke(data);
        return new(data);
    }

    LiveLayer Show(GameResultHeader shown)
    {
        GameData.Instance.SetGameResultHeader(shown);
        var lobby = UILobby.Instance;
        lobby.SetLayerType(LAYER_TYPE.LIVE_TOTAL);
        lobby.LiveTotalLayer!.SetInfo(LiveTotalLayer.LAYER_TYPE.LIVE);
        Run(.1f);
        return lobby.LiveTotalLayer.Node.GetBelow<LiveLayer>()!;
    }

    string Text(string name) => live.Node.Find(name)!.Get<Label>()!.Text;
    int Lit(string lamps) => live.Node.Tree(false).Count(n => n.IsCalled(lamps));
    Node[] Runners => [.. live.Node.Find("objRunnerStartPoint")!.Children];
    string[] Chips(string side, int place) => [.. live.Node.Tree().Where(n => n.IsCalled("listBatterRecord_" + side)).ElementAt(place).All<Label>().Select(l => l.Text)];
    LineupSlot[] Lineup(string side) => [.. live.Node.Find($"table{side}PlayerName")!.All<LineupSlot>()];

    [Fact]
    public void The_script_goes_on_when_a_line_has_been_read_at_the_chosen_speed()
    {
        Assert.Equal((2, 2), (LiveLayer.m_aniSpeed, KivUserDefault.Instance.GetIntForKey(LiveLayer.LIVE_ANI_SPEED)));
        Assert.Equal("line 1", Text("lbMent"));
        Run(.6f);
        Assert.Equal("line 1", Text("lbMent"));
        Run(.15f);
        Assert.Equal("line 2", Text("lbMent"));             // two seconds at two and a half times the speed
        live.onSpeedBtnClick();
        Run(.8f);
        Assert.Equal("line 3", Text("lbMent"));             // the old line keeps its time
        Run(1.9f);
        Assert.Equal("line 3", Text("lbMent"));
        Run(.2f);
        Assert.Equal("line 4", Text("lbMent"));
        live.onSpeedBtnClick();
        Assert.Equal(2, KivUserDefault.Instance.GetIntForKey(LiveLayer.LIVE_ANI_SPEED));
    }

    [Fact]
    public void Runs_come_onto_the_board_and_only_changed_digits_turn()
    {
        for (int i = 0; i < 9; i++) live.addScore(3, true, false);
        Run(1);
        var digits = live.Node.Find("scoreRunPanel")!.All<ScoreRunNumber>();
        string[] Shown() => [.. digits.Select(d => d.Node.Find("spriteChangerScore1")!.Get<Sprite>()!.SpriteName[^1..])];
        bool[] Turning() => [.. digits.Select(d => d.Node.Get<ClipPlayer>()!.IsPlaying)];
        Assert.Equal(["0", "9", "0", "0"], Shown());
        live.addScore(4, true, false);
        Run(.08f);
        Assert.Equal([true, true, false, false], Turning());
        Run(1);
        Assert.Equal(["1", "0", "0", "0"], Shown());
        live.addScore(4, true, true);
        Run(.08f);
        Assert.Equal([false, true, false, false], Turning());
        Run(2);
        Assert.False(live.Node.Find("scoreRunPanel")!.Active);              // the last run takes it away
        live.addScore(13, true, true);                                      // no such inning
        Assert.Equal("11", Text("lbAwayScore"));
    }

    [Fact]
    public void At_the_end_the_board_is_left_for_the_result_unless_the_game_was_shown_before()
    {
        live.addScore(2, false, true);
        foreach (var kind in new[] { "H", "B", "E", "SCORE" }) live.updateScoreboard(2, false, kind, 1);
        live.OnClickSkip();
        var board = GameData.Instance.GetScoreBoard()!;
        Assert.Equal([0, 1, 0, 0, 0, 0, 0, 0, -1, -1, -1, -1], board.downInnings);
        Assert.Equal([0, 0, 0, 0, 0, 0, 0, 0, 0, -1, -1, -1], board.upInnings);
        Assert.Equal([1, 1, 1, 1], board.downRecords);
        Assert.Equal((LAYER_TYPE.LIVE_RESULT, true), (KivUtils.GetCurrLayerType(), GameData.Instance.bToastLog_liveSkip));
        game.playCnt++;
        Run(.1f);
        Show(game).OnClickSkip();
        Assert.Same(board, GameData.Instance.GetScoreBoard());
    }

    [Fact]
    public void A_switch_hitter_changes_sides_with_the_pitcher()
    {
        int batter = game.away.fielderIds[0];
        var (righty, lefty) = (new Player { throwHand = ThrowHand.THROW_HAND_R }, new Player { throwHand = ThrowHand.THROW_HAND_L });
        game.away.players[batter].battingHand = BattingHand.BATTING_HAND_S;
        Assert.Equal([1, 0], [live.getBattingHand(game.away.players[batter], righty), live.getBattingHand(game.away.players[batter], lefty)]);
        game.home.players[game.home.pitcherIds[0]].throwHand = ThrowHand.THROW_HAND_L;
        game.home.players[game.home.pitcherIds[1]].throwHand = ThrowHand.THROW_HAND_R;
        live.showInning(1, true, "");
        live.showBatter(true, batter, ["HIT", "SO", "BB", "HR", "GO"]);
        Run(.05f);
        var mound = live.Node.Find("mound")!;
        Assert.Equal(-1, mound.LocalScale.X);
        var panel = live.Node.Find("appearBatterRight")!;
        Assert.Equal(LiveLayer.showPos, panel.LocalPosition);
        Assert.Equal(["BB", "·", "HR", "·", "G"], panel.Find("tableTarget")!.All<Label>().Select(l => l.Text));
        live.changePitcher(true, game.home.pitcherIds[1]);
        Assert.Equal(1, mound.LocalScale.X);
        Assert.Equal("batterPlayer_RL", panel.Get<ClipPlayer>()!.Now!.Name);
        Assert.Equal(game.home.pitcherIds[1], Lineup("Home")[^1].getPlayerId());
        Run(1);
        Assert.False(live.Node.Find("pitcherChange")!.Active);
    }

    [Fact]
    public void Who_has_had_his_turn_leaves_the_plate_when_the_pitcher_changes()
    {
        int batter = game.away.fielderIds[0];
        live.showInning(1, true, "");
        live.showBatter(true, batter, []);
        live.addHistory(true, batter, "SO");
        live.changePitcher(true, game.home.pitcherIds[1]);
        Run(.05f);
        Assert.False(live.Node.Find("batterPlace")!.Active);
    }

    [Fact]
    public void Who_comes_in_for_a_batter_takes_his_place()
    {
        live.showInning(1, true, "");
        for (int i = 0; i < 2; i++) live.showBatter(true, game.away.fielderIds[i], []);
        int instead = game.away.pitcherIds[0];                              // anybody of the side who isn't in its order
        live.showBatter(true, instead, []);
        live.addHistory(true, instead, "BB");
        Assert.Equal(instead, Lineup("Away")[2].getPlayerId());
        Assert.Equal(["BB"], Chips("away", 2));
        live.showBatter(true, game.away.fielderIds[3], []);
        live.addHistory(true, game.away.fielderIds[3], "HIT");
        Assert.Equal(["H"], Chips("away", 3));
        live.showBatter(true, 4711, []);                                    // nobody: the view goes on
        Assert.Contains(log, l => l.Contains("4711"));
        live.showInning(1, false, "");
        Assert.Empty(Chips("away", 2));
    }

    [Fact]
    public void The_same_card_takes_a_place_of_its_own_on_each_side()
    {
        int both = game.away.pitcherIds[0];
        game.home.players[both] = game.away.players[both];
        game.home.seasonRecords[both] = game.away.seasonRecords[both];
        live.showInning(7, true, "");
        live.showBatter(true, both, []);
        live.showInning(7, false, "");
        for (int i = 0; i < 2; i++) live.showBatter(false, game.home.fielderIds[i], []);
        live.showBatter(false, both, []);
        live.addHistory(false, both, "BB");
        Assert.Equal(both, Lineup("Home")[2].getPlayerId());
        Assert.Equal(["BB"], Chips("home", 2));
    }

    [Fact]
    public void Earlier_results_come_back_without_a_ball_and_the_latest_find_room()
    {
        var ball = live.Node.Find("ball")!.Get<ClipPlayer>()!;
        int batter = game.away.fielderIds[0];
        live.showInning(1, true, "");
        foreach (var code in new[] { "HR", "2B", "BB", "HBP", "SO" }) live.addHistory(true, batter, code);
        Assert.Equal(["BB", "HP", "K"], Chips("away", 0));
        Assert.False(ball.IsPlaying);
        live.showBatter(true, batter, []);
        live.addHistory(true, batter, "HIT", "RF");
        Assert.Equal("HIT_RF", ball.Now!.Name);
    }

    [Theory]
    [InlineData("BB", null)]
    [InlineData("SO", "C")]
    [InlineData(null, "B")]
    public void Who_takes_a_pitch_after_a_foul_no_longer_swings(string? result, string? pitch)
    {
        live.showBatter(true, game.away.fielderIds[0], []);
        live.showScoreboard(1, true, 0, 0, 3, 2, 0, "F");
        Run(.2f);
        var stance = live.Node.Find("stance")!;
        Assert.False(stance.Active);
        if (result is null) live.showScoreboard(1, true, 0, 0, 3, 2, 0, pitch);
        else live.addHistory(true, game.away.fielderIds[0], result, pitch);
        Run(.05f);
        Assert.True(stance.Active);
    }

    [Theory]
    [InlineData(3, .83f)]
    [InlineData(2, .35f)]
    public void The_batter_has_the_skin_of_his_portrait(int person, float red)
    {
        var batter = game.away.players[game.away.fielderIds[0]];
        batter.imgPath = $"person/{person}/BAL_1.png";
        FileIOManager.BytesConvertToFile(new PortraitArtist(GameContent.Folder + "/world").Draw(batter.imgPath)!, Game.AppContext.Instance.GetResourcePath($"{Game.AppContext.Instance.ResDirName}/{batter.imgPath}"));
        live.showBatter(true, batter.playerId, []);
        Assert.Equal(red, live.Node.Find("stance")!.Find("sprSkin")!.Get<Sprite>()!.Colour.Red, .1f);
    }

    [Theory]
    [InlineData("C", "strike", false)]
    [InlineData("S", "strike", true)]
    [InlineData("F", "foul", true)]
    public void The_batter_swings_when_the_pitch_says_so(string pitch, string ball, bool swings)
    {
        live.showBatter(true, game.away.fielderIds[0], []);
        live.showScoreboard(1, true, 0, 0, 0, 1, 0, pitch);
        var batter = live.Node.Find("swing")!.Get<ClipPlayer>()!;
        Assert.Equal((ball, swings), (live.Node.Find("ball")!.Get<ClipPlayer>()!.Now!.Name.Split('_')[0], batter.IsPlaying));
        live.showBatter(true, game.away.fielderIds[1], []);
        live.addHistory(true, game.away.fielderIds[1], "SO", pitch);
        Assert.Equal(pitch != "C", batter.IsPlaying);
    }

    [Fact]
    public void Runners_walk_from_base_to_base_and_report_once()
    {
        live.showBatter(true, game.away.fielderIds[0], []);
        live.moveRunner(0, 1);
        live.moveRunner(2, 3);                                              // nobody there
        Run(.5f);
        live.moveRunner(1, 3);
        Run(1);
        Assert.Equal(3, Runners.Single().Get<RunnerPlayerCard>()!.getBase());
        Assert.EndsWith(" 1 3", Text("lbMent"));
        live.removeRunner(3);
        Run(.05f);
        Assert.Empty(Runners);
    }

    [Fact]
    public void Lamps_follow_the_count()
    {
        live.showScoreboard(3, false, 0, 0, 2, 1, 2);
        Assert.Equal((2, 1, 2, "3rd"), (Lit("listTexBall"), Lit("listTexStrike"), Lit("listTexOut"), Text("lbInning")));
        live.setOutCnt(3);
        Assert.Equal(2, Lit("listTexOut"));
    }

    [Fact]
    public void Losing_the_focus_stops_the_game_once_until_a_tap()
    {
        stage.Focus(false);
        stage.Focus(true);
        stage.Focus(false);
        Run(.3f);
        Assert.Equal((1, true), (Popup.Instance.GetCntPopupList(), SoundPlayer.Instance.isDisable));
        Tap(Popup.Instance.GetTopMost()!.Find("btnBg")!);
        Run(.3f);
        Assert.Equal((0, false), (Popup.Instance.GetCntPopupList(), SoundPlayer.Instance.isDisable));
        TutorialManager.GetOrCreateInstance().IsTutorial = true;
        stage.Focus(false);
        Assert.Equal(0, Popup.Instance.GetCntPopupList());
    }

    [Fact]
    public void A_game_that_begins_while_the_player_is_away_waits_for_him()
    {
        _ = NoticeBell.Instance;
        stage.Focus(false);
        Popup.Instance.HideAll();
        Show(game);
        Assert.Equal(1, Popup.Instance.GetCntPopupList());
    }

    [Fact]
    public void The_game_goes_on_when_another_popup_takes_the_place_of_the_pause()
    {
        stage.Focus(false);
        Run(.3f);
        KivUtils.CreateCommonOkPopup(LOCALIZINGID.Pop_Alert_Common_003, null, false);
        Run(1);
        Assert.EndsWith(" pause play", Text("lbMent"), StringComparison.Ordinal);
    }

    [Fact]
    public void Colours_that_cannot_be_read_are_white()
    {
        var colour = LiveLayer.GetRGB(new(0, 0, 0, .5f), "(51,x,102)");
        Assert.Equal(new Colour(.2f, 1, .4f, .5f), colour);
    }
}
