namespace Tests;

/// <summary>Games of the real server, told by the real scripts.</summary>
public sealed class BroadcastTests(ServerGames games) : SceneTest, IClassFixture<ServerGames>
{
    // Follows the commands as the board does, and reads at once.
    sealed class Board : Component, ILiveView
    {
        public readonly int[,] Runs = new int[13, 2];
        public readonly int[] Hits = new int[2], Errors = new int[2], Walks = new int[2];
        public readonly List<string> Lines = [];
        /// <summary>New pitchers, with the line that began the inning when they come at once.</summary>
        public readonly List<(bool IsUp, int Pitcher, string? Inning)> Changes = [];
        /// <summary>The lines that tell who comes to bat.</summary>
        public readonly List<int> Greetings = [];
        /// <summary>The lines that tell who comes to pitch, and whether his side leads.</summary>
        public readonly List<(int Line, bool IsAhead)> Relief = [];
        readonly HashSet<int> bases = [];
        int inningLine, atBat;
        bool isThrown;
        public int Outs, Last, RunHome;
        public bool? IsOver;

        public int Total(int side) => Enumerable.Range(0, 13).Sum(i => Runs[i, side]);

        public void showMent(string text, float delay, string fgColor, string bgColor, bool isBlink)
        {
            Assert.InRange(delay, .3f, 4);
            Assert.DoesNotContain("{", text);
            Assert.DoesNotMatch(@"\d to \d+\D.*\d", text);          // the score twice
            Lines.Add(text);
            isThrown = false;
        }

        public void showInning(int inning, bool isUp, string stillCutName)
        {
            bases.Clear();
            (Outs, inningLine, atBat) = (0, Lines.Count, 0);
        }

        public void moveRunner(int fromBase, int toBase)
        {
            Assert.False(isThrown, "somebody runs before the pitch has come to the plate");
            if (fromBase > 0) Assert.True(bases.Remove(fromBase), $"nobody on {fromBase}");
            if (toBase < 4) Assert.True(bases.Add(toBase), $"two on {toBase}");
            else RunHome++;
        }

        public void removeRunner(int @base)
        {
            if (@base < 4) Assert.True(bases.Remove(@base));
        }

        public void addScore(int inning, bool isUp, bool isLast) => Runs[inning, isUp ? 0 : 1]++;
        public void setScore(int inning, bool isUp, int value) => Runs[inning, isUp ? 0 : 1] = value;
        public void setOutCnt(int outCnt) => Outs = outCnt;

        public void updateScoreboard(int inning, bool isUp, string type, int value)
        {
            if (type == "H") Hits[isUp ? 0 : 1]++;
            if (type == "E") Errors[isUp ? 0 : 1]++;
            if (type == "B") Walks[isUp ? 0 : 1]++;
        }

        public void setGameover(int inning, bool isUp)
        {
            Assert.Null(IsOver);
            (Last, IsOver) = (inning, isUp);
        }

        public void showStillCut(string name) { }
        public void showBatter(bool isUp, int playerId, List<string> records)
        {
            Assert.NotEqual(atBat, playerId);                       // a pinch hitter comes up once
            atBat = playerId;
            Greetings.Add(Lines.Count);
        }
        public void showScoreboard(int inning, bool isUp, int homeScore, int awayScore, int ballCnt, int strikeCnt, int outCnt, string? pitch) => Assert.True(ballCnt < 4 && strikeCnt < 3 && outCnt < 4);
        public void changePitcher(bool isUp, int playerId)
        {
            Changes.Add((isUp, playerId, Lines.Count == inningLine + 1 ? Lines[^1] : null));
            Relief.Add((Lines.Count, isUp ? Total(1) > Total(0) : Total(0) > Total(1)));
        }

        public void setPitcher(bool isUp, int playerId) { }
        public void addHistory(bool isUp, int playerId, string code, string? place)
        {
            if (atBat > 0) Assert.Equal(atBat, playerId);           // before him come the results of earlier innings
            isThrown = true;
        }
        public void showBatterEffect() { }
        public void showBatterSkills(List<string> codes) => Assert.NotEmpty(codes);
        public void showPitcherSkills(List<string> codes) => Assert.NotEmpty(codes);
    }

    LiveMentEngine Engine()
    {
        foreach (var name in new[] { "live.lua", "ment.lua" }) FileIOManager.BytesConvertToFile(File.ReadAllBytes($"{GameContent.Folder}/script/{name}"), $"{Game.AppContext.Instance.ResPath}script/{name}");
        var table = new LabelTable();
        table.Load(GameContent.Folder + "/liveMent", []);
        var rows = table.Ids.Select(id => (JsonNode)new JsonObject { ["ID"] = id, ["EN"] = table.Find(id, "EN"), ["KO"] = table.Find(id, "KO"), ["JA"] = table.Find(id, "JA") });
        FileIOManager.BytesConvertToFile(System.Text.Encoding.UTF8.GetBytes(new JsonArray([.. rows]).ToJsonString()), $"{Game.AppContext.Instance.ResPath}liveMent/LiveMent.json");
        DataParser.Instance.ParseData();
        var engine = new Node("scripts").Add<LiveMentEngine>();
        Assert.True(engine.loadFiles(["live.lua", "ment.lua"]));
        return engine;
    }

    static void MustAgree(Board board, JsonNode result)
    {
        Assert.Equal([(int)result["awayScore"]!, (int)result["homeScore"]!], [board.Total(0), board.Total(1)]);
        int Sum(string side, string key) => result[side + "GameRecords"]!.AsArray().Sum(r => (int)r![key]!);
        Assert.Equal([Sum("away", "batHit"), Sum("home", "batHit")], board.Hits);
        Assert.Equal([Sum("away", "batE"), Sum("home", "batE")], board.Errors);
        Assert.Equal([Sum("away", "batBb"), Sum("home", "batBb")], board.Walks);
    }

    [Fact]
    public void Every_board_of_a_season_ends_as_the_server_says()
    {
        var engine = Engine();
        foreach (var (result, no) in games.Season.Select((g, i) => (g, i)))
        {
            var header = new GameResultHeader(result);
            Assert.True(header.IsComplete);
            var board = new Node("board").Add<Board>();
            engine.init(board, header);
            Assert.Empty(board.Lines);
            for (int said = -1; board.IsOver is null && said < board.Lines.Count;)
            {
                said = board.Lines.Count;
                // the first ones in full, the others are skipped somewhere
                if (no >= 5 && said > no * 9) engine.stop();
                else engine.proceed();
                Assert.InRange(board.Lines.Count - said, 0, 1);
            }
            Assert.True(board.IsOver is not null, string.Join("\n", log.TakeLast(3)));
            MustAgree(board, result);
            engine.stop();
            engine.proceed();
            var told = board.Lines.Where(l => l != "").ToList();
            foreach (var (line, next) in told.Zip(told.Skip(1))) Assert.NotEqual(line, next);
            board.Node.DestroyNow();
        }
        Assert.Equal(27, games.Season.Count);
    }

    [Fact]
    public void Who_is_first_spoken_of_is_named_with_the_year_of_his_card()
    {
        var engine = Engine();
        var board = new Node("board").Add<Board>();
        var game = new GameResultHeader(games.Season[0]);
        engine.init(board, game);
        for (int i = 0; i < 10; i++) engine.proceed();
        var batter = game.away.players[game.away.fielderIds[0]];
        Assert.Single(board.Lines, l => l.Contains($"'{batter.year % 100:00} {batter.name}", StringComparison.Ordinal));
    }

    [Fact]
    public void Nobody_mourns_a_game_of_other_clubs()
    {
        var engine = Engine();
        foreach (var result in games.Season.Take(6))
        {
            var board = new Node("board").Add<Board>();
            var others = result.DeepClone();
            others["viewTeamId"] = 1;
            engine.init(board, new(others));
            while (board.IsOver is null) engine.proceed();
            Assert.DoesNotContain(DataParser.Instance.LiveMentList, l => l.ID!.StartsWith("GAME_LOST", StringComparison.Ordinal) && l.EN == board.Lines.Last(line => line != ""));
        }
    }

    [Theory]
    [InlineData("Saltwick Lanterns", "Lanterns")]
    [InlineData("Sharp Pencil", null)]
    public void Only_a_nickname_stands_for_the_whole_name_of_a_club(string name, string? nickname)
    {
        var engine = Engine();
        var board = new Node("board").Add<Board>();
        var game = new GameResultHeader(games.Season[0]);
        (game.homeTeam.teamName, game.homeTeam.badgeCode, game.awayTeam.teamName) = (name, "BAL", "Left Mitten");
        engine.init(board, game);
        while (board.IsOver is null) engine.proceed();
        var last = name.Split(' ')[^1];
        Assert.Equal(nickname, board.Lines.Exists(l => l.Replace(name, "", StringComparison.Ordinal).Contains(last, StringComparison.Ordinal)) ? last : null);
    }

    [Fact]
    public void Opponents_of_the_same_name_are_told_apart()
    {
        var engine = Engine();
        var board = new Node("board").Add<Board>();
        var game = new GameResultHeader(games.Season[0]);
        foreach (var player in game.away.players.Values) player.name = "Chidi Rivarosca";
        foreach (var player in game.home.players.Values) player.name = "Imre Rivarosca";
        engine.init(board, game);
        while (board.IsOver is null) engine.proceed();
        var both = board.Lines.Where(l => l.Split("Rivarosca").Length > 2).ToList();
        Assert.NotEmpty(both);
        Assert.All(both, l => Assert.True(l.Contains("Chidi", StringComparison.Ordinal) && l.Contains("Imre", StringComparison.Ordinal), l));
    }

    [Theory]
    [InlineData("Minho Faradosa", "Xavi Faradosa", "M. Faradosa")]
    [InlineData("Minho Faradosa", "Marek Faradosa", "Mi. Faradosa")]
    [InlineData("Min Faradosa", "Minho Faradosa", "Min Faradosa")]
    [InlineData("ミンホ・ファラドサ", "マレク・ファラドサ", "ミ・ファラドサ")]
    [InlineData("敏浩·法拉多薩", "敏俊·法拉多薩", "敏浩·法拉多薩")]
    public void Who_shares_his_last_name_in_the_team_is_called_with_what_tells_him_apart(string name, string namesake, string shortName)
    {
        var side = new GameResultHeader(games.Season[0]).away;
        var (own, other) = (side.players[side.fielderIds[0]], side.players[side.fielderIds[1]]);
        (own.name, other.name) = (name, namesake);
        Assert.Equal(shortName, side.ShortNameOf(own));
    }

    [Fact]
    public void Japanese_sentences_follow_each_other_without_a_gap()
    {
        LanguageManager.Instance.saveLanguage(DeviceLanguage.Japanese);
        var engine = Engine();
        var board = new Node("board").Add<Board>();
        engine.init(board, new(games.Season[0]));
        while (board.IsOver is null) engine.proceed();
        Assert.Contains(board.Lines, l => l.TrimEnd('。').Contains('。'));
        Assert.DoesNotContain(board.Lines, l => l.Contains("。 ", StringComparison.Ordinal) || l.Contains("！ ", StringComparison.Ordinal));
    }

    [Fact]
    public void Two_batters_in_a_row_are_not_greeted_with_the_same_words()
    {
        var engine = Engine();
        foreach (var result in games.Season)
        {
            var (board, game) = (new Node("board").Add<Board>(), new GameResultHeader(result));
            foreach (var player in game.home.players.Values.Concat(game.away.players.Values)) (player.name, player.year) = ("Imre Rivarosca", 2020);
            engine.init(board, game);
            while (board.IsOver is null) engine.proceed();
            var greetings = board.Greetings.ConvertAll(i => board.Lines[i]);
            foreach (var (one, next) in greetings.Zip(greetings.Skip(1))) Assert.NotEqual(one, next);
            board.Node.DestroyNow();
        }
    }

    [Fact]
    public void Nobody_changes_sides_after_the_last_out()
    {
        var engine = Engine();
        foreach (var result in games.Season)
        {
            var board = new Node("board").Add<Board>();
            engine.init(board, new(result));
            while (board.IsOver is null) engine.proceed();
            Assert.DoesNotContain(board.Lines.TakeLast(2), l => l.Contains("change sides", StringComparison.Ordinal) || l.Contains("come in to bat", StringComparison.Ordinal));
            board.Node.DestroyNow();
        }
    }

    [Fact]
    public void Who_is_taken_out_before_the_inning_begins_is_not_said_to_pitch_it()
    {
        var engine = Engine();
        foreach (var result in games.Season)
        {
            var (board, game) = (new Node("board").Add<Board>(), new GameResultHeader(result));
            engine.init(board, game);
            while (board.IsOver is null) engine.proceed();
            foreach (bool isUp in new[] { true, false })
            {
                var side = isUp ? game.home : game.away;
                int before = side.pitcherIds[0];
                foreach (var (_, pitcher, inning) in board.Changes.Where(c => c.IsUp == isUp))
                {
                    Assert.DoesNotContain(PlayerUtils.getLastName(side.players[before].name), inning ?? "", StringComparison.Ordinal);
                    before = pitcher;
                }
            }
            board.Node.DestroyNow();
        }
    }

    [Fact]
    public void Only_a_closer_whose_side_leads_is_said_to_finish_the_game()
    {
        var engine = Engine();
        var words = DataParser.Instance.LiveMentList.Where(m => m.ID!.StartsWith("CLOSER.", StringComparison.Ordinal)).Select(m => DataParser.Instance.GetStringByStringData(m).Split("{pitcher}")).ToList();
        var told = new List<bool>();
        foreach (var result in games.Season)
        {
            var game = result.DeepClone();
            foreach (var side in new[] { "home", "away" }) game[side + "CpId"] = (int)game[side + "PitcherIds"]!.AsArray()[^1]!;
            var board = new Node("board").Add<Board>();
            engine.init(board, new(game));
            while (board.IsOver is null) engine.proceed();
            told.AddRange(board.Relief.Where(r => words.Any(w => board.Lines[r.Line].StartsWith(w[0], StringComparison.Ordinal) && board.Lines[r.Line].EndsWith(w[1], StringComparison.Ordinal))).Select(r => r.IsAhead));
            board.Node.DestroyNow();
        }
        Assert.NotEmpty(told);
        Assert.DoesNotContain(false, told);
    }

    [Fact]
    public void A_run_counts_when_the_runner_is_home()
    {
        var engine = Engine();
        var board = new Node("board").Add<Board>();
        engine.init(board, new(games.Season[0]));
        while (board.RunHome == 0) engine.proceed();
        Assert.Equal(0, board.Total(0) + board.Total(1));
        engine.setRunnerFinished(4, 0);
        Assert.Equal(1, board.Total(0) + board.Total(1));
    }

    [Fact]
    public void A_pause_holds_the_next_line_until_it_ends()
    {
        var engine = Engine();
        var board = new Node("board").Add<Board>();
        engine.init(board, new(games.Season[0]));
        engine.proceed();
        engine.setPause(true);
        engine.proceed();
        Assert.Single(board.Lines);
        engine.setPause(false);
        Assert.Equal(2, board.Lines.Count);
        engine.setPause(true);
        engine.setPause(false);
        Assert.Equal(2, board.Lines.Count);
    }
}
