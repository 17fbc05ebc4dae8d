namespace Tests;

public class LeagueMainTests : SceneTest
{
    readonly TestTransport server = new();

    public LeagueMainTests() => KivNet.Transport = server;

    static string Text(Node below, string name) => below.Find(name)!.Get<Label>()!.Text;

    Node Show(string name, JsonNode data)
    {
        var screen = GameContent.Show(name);
        screen.Get<CommonLayer>()!.NextFrame(() => screen.Send("SetInfo", data));
        stage.Step(0);
        return screen;
    }

    // From the top of the table.
    static List<LeagueMainListslot> Rows(Node screen) => [.. screen.All<LeagueMainListslot>().Where(s => s.Node.Active).OrderByDescending(s => s.Node.LocalPosition.Y)];

    static string Standings(Node screen) => string.Concat(Rows(screen).Select(s => Text(s.Node, "lbTeamName")));

    // Each club is named by its letter: the order before the last round, the present one, and what is seen after each step of the race.
    [Theory]
    [InlineData("ABCD", "ACBD", "ACBD")]
    [InlineData("ABCD", "DABC", "DABC")]
    [InlineData("ABCD", "CDAB", "CABD CDAB")]
    [InlineData("ABCD", "ABCD", "ABCD")]
    public void Clubs_climb_to_their_places_from_the_top(string before, string now, string steps)
    {
        var data = Sample("LeagueMainLayer");
        data["teams"] = new JsonArray([.. before.Select((c, i) => (JsonNode)new JsonObject
        {
            ["teamId"] = (int)c, ["teamName"] = c.ToString(), ["prevRank"] = i + 1, ["rank"] = now.IndexOf(c) + 1, ["winScore"] = 8 - 1.5 * now.IndexOf(c),
        })]);
        var screen = Show("LeagueMainLayer", data);
        Assert.Equal(before, Standings(screen));
        Assert.Equal("1.5", Text(Rows(screen).First(s => s.getTeamId() == now[1]).Node, "lbDiff"));
        Run(.6f);
        foreach (var step in steps.Split(' '))
        {
            Run(.35f);
            Assert.Equal(step, Standings(screen));
        }
        Assert.Equal(["1", "2", "3", "4"], Rows(screen).Select(s => Text(s.Node, "lbRank")));
        Assert.Equal(now, Standings(Show("LeagueMainLayer", data)));            // who comes back finds them there
    }

    [Fact]
    public void Wild_places_before_the_round_keep_nobody_waiting()
    {
        var data = Sample("LeagueMainLayer");
        data["teams"] = new JsonArray([.. new[] { int.MaxValue, -5, 2 }.Select((before, i) => (JsonNode)new JsonObject { ["teamId"] = i + 1, ["prevRank"] = before, ["rank"] = i + 1 })]);
        var screen = Show("LeagueMainLayer", data);
        Run(3);
        Assert.Equal([1, 2, 3], Rows(screen).Select(s => s.getTeamId()));
    }

    [Fact]
    public void An_injured_player_plays_only_if_the_player_says_so()
    {
        server.Answer = url => url.EndsWith("/play") ? """{"resultCode":"EXIST_INJURY_PLAYER","errorParams":{"names":["Ugo Marre","Kip Dunn"]}}""" : """{"resultCode":"SUCCESS","data":{}}""";
        var screen = GameContent.Show("LeagueMainLayer");
        Run(.3f);
        foreach (var answer in new[] { "btnNo", "btnYes" })
        {
            Tap(screen.Find("KivButton_gameStart")!);
            Run(.4f);
            Assert.Contains(stage.Root.GetBelow<CommonYesNoPopup>()!.Node.All<Label>(), l => l.Text.StartsWith("Ugo Marre, Kip Dunn\n"));
            Tap(stage.Root.GetBelow<CommonYesNoPopup>()!.Node.Find(answer)!);
            Run(.4f);
        }
        Assert.Equal(["false", "false", "true"], server.Requests.Where(r => r.Url.EndsWith("/play")).Select(r => r.Form!.Single().Value));
    }

    // Whether it asks first depends on the free draw that would be lost.
    [Theory]
    [InlineData(1, 0, 14, true)]
    [InlineData(1, 0, 1, false)]
    [InlineData(2, 10, 14, false)]
    public void A_season_begins_at_once_unless_a_new_draw_is_free(int cnt, int price, int grade, bool asks)
    {
        var data = Sample("LeagueStartLayer");
        data["renewalInfo"] = new JsonObject { ["enabled"] = true, ["cnt"] = cnt, ["price"] = price };
        data["gradeInfo"]!["grade"] = grade;
        data["league"]!["grade"] = 14;
        var screen = Show("LeagueStartLayer", data);
        screen.Get<LeagueStartLayer>()!.OnClickConfirm();
        Run(.1f);
        Assert.Equal(asks, stage.Root.GetBelow<CommonYesNoPopup>() != null);
        Assert.Equal(!asks, server.Requests.Any(r => r.Url.EndsWith("/proceed")));
    }

    [Fact]
    public void While_a_league_is_made_the_client_waits_and_asks_again()
    {
        int asked = 0;
        server.Answer = url => url.EndsWith("/leagues/@current") && ++asked == 1 ? """{"resultCode":"ALREADY_CREATING_LEAGUE","errorParams":{"checkDelay":3}}""" : """{"resultCode":"SUCCESS","data":{}}""";
        Popup.Instance.NextFrame(() => PopupLeagueCreate.create(5, false));
        stage.Step(0);
        Run(4.8f);
        Assert.Equal(0, asked);
        Run(.4f);
        Assert.Equal((1, 1), (asked, stage.Root.All<PopupLeagueCreate>().Count()));
        Run(3.2f);
        Assert.Equal((2, 0), (asked, stage.Root.All<PopupLeagueCreate>().Count()));
    }

    [Fact]
    public void A_league_that_is_being_made_is_asked_for_until_there_is_an_answer()
    {
        server.Answer = _ => null;
        Popup.Instance.NextFrame(() => PopupLeagueCreate.create(1, false));
        stage.Step(0);
        Run(1.5f);
        stage.Root.GetBelow<ServerErrorPopup>()!.onOkBtnClick();
        server.Answer = _ => """{"resultCode":"NOT_NOW"}""";
        Run(.5f);
        stage.Root.GetBelow<DefaultErrorPopup>()!.onCloseClick();
        Run(.5f);
        Assert.Equal((2, 0), (server.Requests.Count(r => r.Url.EndsWith("/leagues/@current")), Popup.Instance.GetCntPopupList()));
    }
}
