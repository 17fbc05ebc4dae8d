/*
 * Plays the screens that follow a season's last game against a scripted server and checks both
 * what they show and what they send. The constructor signs in and makes the test transport the one
 * that KivNet uses; it hands out the queued answers in order. A test therefore queues its answers
 * before the tap that sends the request, taps nodes by name, and reads the outcome from labels,
 * popups and the recorded requests.
 */
namespace Tests;

/// <summary>The screens that lead from the last game of a season to the next season.</summary>
public class SeasonEndTests : SceneTest
{
    const string Reward = """{"resultCode":"SUCCESS","data":{"reward":{"content":"Thanks","ap":1000},"team":{"teamId":1,"ap":5},"roster":{"players":[],"startings":[]}}}""";
    readonly Queue<string> answers = [];
    readonly TestTransport server = new();

    public SeasonEndTests()
    {
        GameContent.SignIn();
        // The queue is read at the time of the request, so answers queued after the constructor
        // still count. Once it is empty, the transport gets null.
        server.Answer = _ => answers.TryDequeue(out var answer) ? answer : null;
        KivNet.Transport = server;
    }

    string[] Commands => [.. server.Requests.Select(r => r.Url.Split("@current")[^1])];

    /// <summary>
    /// The error parameters go in as raw JSON without quotes, so they must be valid JSON
    /// themselves; the default is JSON's null, not a text.
    /// </summary>
    static string Refusal(string code, string errorParams = "null") => $$"""{"resultCode":"{{code}}","errorParams":{{errorParams}}}""";

    /// <summary>
    /// The last tap claims the reward, if there is one, before it proceeds. A refused claim, as in
    /// the second row, needs no tap on a popup and still proceeds; without a reward only "/proceed"
    /// is sent.
    /// </summary>
    [Theory]
    [InlineData(true, Reward, "btnOk", "/reward/titleholder", "/proceed")]
    [InlineData(true, """{"resultCode":"INVALID_LEAGUE_STATUS"}""", null, "/reward/titleholder", "/proceed")]       // taken before
    [InlineData(false, null, null, "/proceed")]
    public void Titles_are_shown_page_by_page_and_the_last_one_leads_on(bool hasReward, string? answer, string? popup, params string[] commands)
    {
        if (answer is not null) answers.Enqueue(answer);
        var screen = GameContent.Show("TitleHolderLayer");
        var sample = Sample("TitleHolderLayer");
        sample["award"]!["titleHolderReward"] = hasReward;
        screen.Get<TitleHolderLayer>()!.SetInfo(sample);
        string[] Titles() => [.. screen.Tree(false).Where(n => n.IsCalled("lbTitle")).Select(n => n.Get<Label>()!.Text)];
        Run(.5f);
        Assert.Equal(["Average", "Home runs", "Runs batted in", "Stolen bases"], Titles());
        TapOn("goBtnConfirm");
        TapOn("goBtnConfirm");
        Assert.Equal(["Earned run average", "Wins", "Strikeouts"], Titles());
        TapOn("goBtnConfirm");
        TapOn("goBtnConfirm");
        Assert.Equal(["Average", "Home runs", "Runs batted in", "Hits"], Titles());
        Assert.Equal(".352", screen.Tree(false).First(n => n.IsCalled("lbRecord")).Get<Label>()!.Text);
        TapOn(hasReward ? "goBtnGetReward" : "goBtnConfirm");
        if (popup is not null) TapOn(popup);
        Assert.Equal(commands, Commands);
    }

    [Fact]
    public void An_injury_takes_nothing_from_the_most_valuable_player()
    {
        var sample = Sample("ChampionLayer");
        // Builds the info anew from the same JSON at each call, so the injury written in between
        // is read by the second call.
        int Overall() => new LeagueChampInfo(sample).mvp.player.GetOverall(StatType.STAT_TYPE_NORMAL);
        int fit = Overall();
        sample["mvp"]!["player"]!["injuryState"] = 3;
        Assert.Equal(fit, Overall());
    }

    [Fact]
    public void A_season_reward_that_wants_a_choice_is_claimed_again_with_it()
    {
        // The first tap uses up both refusals: the claim is repeated at once after the first, and
        // the second brings the popup with the options. The reward is left for the claim with the
        // choice.
        answers.Enqueue(Refusal("INVALID_PLAYER_YEAR_OPTION"));
        answers.Enqueue(Refusal("INVALID_PLAYER_YEAR_AND_ITEM_OPTION", """{"options":[{"content":"One"},{"content":"Two\nlines"}]}"""));
        answers.Enqueue(Reward);
        GameContent.Show("LeagueResultLayer");
        TapOn("goBtnGetReward");
        var popup = stage.Root.GetBelow<LeagueRewardSelectPopup>()!;
        Tap(popup.Node.All<KivToggleButton>().First(b => b.Key == "2").Node);
        foreach (var year in new[] { 1, 2, 3, 4 }) Tap(popup.Node.Find($"toggleYear0{year}")!);
        // Four years are tapped but three stay selected. The year toggles have an empty key, which
        // keeps the option toggle "2" out of the count.
        Assert.Equal(3, popup.Node.All<KivToggleButton>().Count(b => b.Key == "" && b.IsSelected));
        TapOn("btnConfirm");
        Assert.Equal(new("itemOptNo", "2"), Assert.Single(server.Requests[2].Form!));
        TapOn("goConfirmBtn");
        Assert.Equal(["/reward", "/reward", "/reward", ""], Commands);
    }

    [Fact]
    public void A_server_that_never_takes_the_years_is_asked_twice()
    {
        // There are more refusals than needed, so a third claim would be refused as well and show
        // up in the commands; it is not the queue that ends the asking.
        for (int i = 0; i < 5; i++) answers.Enqueue(Refusal("INVALID_PLAYER_YEAR_OPTION"));
        GameContent.Show("LeagueResultLayer");
        TapOn("goBtnGetReward");
        Assert.Equal(["/reward", "/reward"], Commands);
    }

    [Fact]
    public void A_tournaments_reward_that_wants_the_seasons_is_claimed_again_with_them()
    {
        answers.Enqueue(Refusal("INVALID_PLAYER_YEAR_OPTION"));
        answers.Enqueue(Reward);
        GameContent.Show("TournamentResultLayer");
        TapOn("goBtnReward");
        var popup = stage.Root.GetBelow<YearSelectPopup>()!;
        for (int year = 1; year <= 4; year++) Tap(popup.Node.Find($"toggleYear0{year}")!);
        Assert.Equal(3, popup.Node.All<KivToggleButton>().Count(y => y.IsSelected));       // so many always stay
        TapOn("btnConfirm");
        Assert.Equal(2, server.Requests.Count);
        Assert.Equal(3, new YearSelectOption().GetSelectedYearCount());
        Assert.NotNull(stage.Root.GetBelow<CommonRecvRewardPopup>());
    }

    [Fact]
    public void A_tournaments_reward_that_came_by_post_is_looked_for_there()
    {
        answers.Enqueue(Refusal("CANNOT_RECV_REWARD"));
        GameContent.Show("TournamentResultLayer");
        GameData.Instance.ServerTime = DateTimeOffset.Parse("2100-01-01Z").ToUnixTimeMilliseconds();
        TapOn("goBtnReward");
        Assert.True(CommonOKPopup.IsShown(Texts.Of("Packs_RewardInPost")));
    }

    [Theory]
    [InlineData(PlayerCategory.PLAYER_CATEGORY_FIELDER, false, "0", "Average", "Marquand")]
    [InlineData(PlayerCategory.PLAYER_CATEGORY_PITCHER, false, "2", "Earned run average", "Callowen")]
    [InlineData(PlayerCategory.PLAYER_CATEGORY_PITCHER, true, "3", "Holds", null)]
    public void Leaders_open_at_the_page_that_is_asked_for(PlayerCategory category, bool isSecond, string page, string first, string? leader)
    {
        var data = Sample("PlayerRankLayer");
        // With both records removed the page has no leader: the notice appears and the slots'
        // frames must be off.
        if (leader is null) foreach (var key in new[] { "H", "IP" }) data["records"]!.AsObject().Remove(key);
        var screen = GameContent.Show("PlayerRankLayer");
        screen.Get<PlayerRankLayer>()!.SetData(data, category, isSecond);
        Run(.1f);
        var slots = screen.All<PlayerRankSlot>().Where(s => s.IsOn).ToList();
        Assert.Equal((page, first), (screen.Find("radioPlayerType")!.Get<KivRadio>()!.PressedButtonKey, slots[0].Node.Find("lbTitle")!.Get<Label>()!.Text));
        Assert.Equal(leader is null, screen.Find("emptyLabelObject")!.Active);
        Assert.All(slots, s => Assert.Equal(leader is not null, s.Node.Find("goFrame")!.Active));       // it would cross the notice
        if (leader is null) return;
        Assert.All(slots, s => Assert.Equal(4, s.Node.Find("grid")!.Children.Count));
        Assert.Contains(slots[0].Node.Find("refCard")!.All<Label>(), l => l.Text == leader);
    }
}
