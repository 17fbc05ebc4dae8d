namespace Tests;

public class PostSeasonTests : SceneTest
{
    static readonly int[] lengths = [3, 5, 7];

    // Clubs 1 to 4 by their place. Each letter decides a series: H for the club at home in its first game, A for the other.
    static JsonObject Games(string decided)
    {
        var games = new JsonObject();
        int other = 4;
        for (int i = 0; i < 3; i++)
        {
            var (better, length) = (3 - i, lengths[i]);
            bool? isHome = i < decided.Length ? decided[i] == 'H' : null;
            games[PostSeasonGameList.Series[i]] = i > decided.Length ? new JsonArray() : new JsonArray([.. Enumerable.Range(1, length).Select(no =>
            {
                // An open series stands just below its end; a decided one began with a defeat and a draw each.
                int needed = length / 2 + 1;
                bool isOver = isHome is null ? no <= 2 * (needed - 1) : no <= needed + 1;
                bool wins = isHome is null ? no % 2 == 1 : no == 1 ? !isHome.Value : isHome.Value;
                var (home, away) = no % 2 == 1 ? (better, other) : (other, better);
                return (JsonNode)new JsonObject
                {
                    ["roundNo"] = no, ["homeTeamId"] = home, ["awayTeamId"] = away, ["status"] = isOver ? "FINISHED" : isHome is null ? "READY" : "CANCELED",
                    ["homeScore"] = wins == (home == better) ? 4 : 2, ["awayScore"] = wins == (home == better) ? 2 : 4,
                };
            })]);
            if (isHome == true) other = better;
        }
        return games;
    }

    [Theory]
    [InlineData("", "2200000", "", null)]
    [InlineData("H", "1222000", "4", null)]
    [InlineData("A", "2122000", "3", null)]
    [InlineData("HH", "0112220", "34", null)]
    [InlineData("HA", "0221220", "24", null)]
    [InlineData("AH", "1012220", "34", null)]
    [InlineData("AA", "2021220", "23", null)]
    [InlineData("HHH", "0001122", "234", 1)]
    [InlineData("AHH", "0001122", "234", 1)]
    [InlineData("HHA", "0002212", "134", 2)]
    [InlineData("AHA", "0002212", "134", 2)]
    [InlineData("HAH", "0110122", "234", 1)]
    [InlineData("HAA", "0220212", "124", 3)]
    [InlineData("AAH", "1010122", "234", 1)]
    [InlineData("AAA", "2020212", "123", 4)]
    public void The_bracket_follows_the_series(string decided, string lines, string isOut, int? champion)
    {
        var bracket = new PostSeasonBracket(new(Games(decided)));
        Assert.Equal((lines, isOut, champion), (bracket.LineCode, string.Concat(Enumerable.Range(0, 4).Where(bracket.IsOut).Select(k => k + 1)), bracket.Champion));
        Assert.NotNull(GameContent.Show("PostSeasonLayer").Find("switchLine")!.Get<KivSwitch>()!.GetObjectByCase(lines));
    }

    [Theory]
    [InlineData(1, 3, 3, 10)]                   // a draw goes to who is at home in odd games
    [InlineData(2, 3, 3, 20)]
    [InlineData(2, 4, 3, 10)]
    public void A_game_has_a_winner(int roundNo, int home, int away, int winner) => Assert.Equal(winner, PostSeasonGameList.WinnerOf(new(new JsonObject
    {
        ["roundNo"] = roundNo, ["homeTeamId"] = 10, ["awayTeamId"] = 20, ["homeScore"] = home, ["awayScore"] = away, ["status"] = "FINISHED",
    })));

    [Fact]
    public void A_series_has_seven_rows_and_marks_its_next_game()
    {
        var server = new TestTransport();
        KivNet.Transport = server;
        var data = Sample("LeaguePostseasonLayer");
        data["mainInfo"]!["games"] = new JsonArray([.. data["mainInfo"]!["games"]!.AsArray().Take(5).Select(g => g!.DeepClone())]);
        var screen = GameContent.Show("LeaguePostseasonLayer");
        screen.Get<LeaguePostseasonLayer>()!.SetInfo(data);
        Run(.5f);
        var rows = screen.Find("grid")!.Children;
        Assert.Equal(["FINISH", "FINISH", "FINISH", "READY", "READY", "EMPTY", "EMPTY"], rows.Select(r => r.Find("switchState")!.Get<KivSwitch>()!.Case));
        Assert.Equal(rows[3], rows.Single(r => r.Find("goCurrentGame")!.Active));
        Assert.Equal(["digit/2", "digit/1"], screen.Tree().Where(n => n.IsCalled("spriteChangerScore")).Select(n => n.Get<Sprite>()!.SpriteName));
        bool Sounds() => SoundPlayer.Instance.IsPlayingSameEff(SoundPlayer.SOUND_CLOSE);
        Tap(rows[6]);
        Assert.False(Sounds());
        Tap(rows[0]);
        Assert.True(Sounds());
        Run(.1f);
        Assert.EndsWith("/teams/2", Assert.Single(server.Requests).Url);
    }

    [Fact]
    public void The_clubs_of_a_series_keep_their_sides()
    {
        var screen = GameContent.Show("PostSeasonLayer", "champion");
        string[] Texts(string name) => [.. screen.Find("resultSP")!.Tree(false).Where(n => n.IsCalled(name)).Select(n => n.Get<Label>()!.Text)];
        Assert.Equal(["6", "5"], Texts("lbScoreLeft"));
        Assert.Equal(["4", "2"], Texts("lbScoreRight"));
        Assert.Equal("Saltwick Lanterns", screen.Find("teamSlotChamp")!.Find("lbTeamName")!.Get<Label>()!.Text);
    }
}
