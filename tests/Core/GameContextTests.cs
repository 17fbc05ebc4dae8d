/*
 * Checks the state kept for the player: energy that refills, jobs that wait, the current team,
 * login kinds and the renewal of the session. The tests set up the singleton GameContext, call it
 * as the game would and compare what its getters return. The time comes from GameData's
 * ServerTime, which a test sets itself. Frames, quitting and pausing come from the stage and reach
 * the context without a direct call.
 */
namespace Tests;

public class GameContextTests : SceneTest
{
    const long Now = 1_700_000_000_000;
    static GameContext Context => GameContext.Instance;
    readonly List<string> ran = [];

    // period 300 s; the clock starts so many milliseconds before now, a raise of 5 ended so many before it
    [Theory]
    [InlineData(5, 900_000, 0, 8, 0)]
    [InlineData(5, 899_999, 0, 7, 299_999)]
    [InlineData(9, 3_000_000, 0, 10, null)]
    [InlineData(12, 1_000, 0, 12, null)]
    [InlineData(5, 0, 0, 5, 0)]
    [InlineData(5, null, 0, 5, null)]
    [InlineData(5, null, 1, 5, null)]
    [InlineData(6, 5_400_000, 3_000_000, 14, null)]
    [InlineData(20, 5_400_000, 3_000_000, 20, null)]
    [InlineData(2, 900_000, 600_000, 5, 0)]
    public void Counters_refill_by_whole_periods_and_stop_when_full(int count, int? since, int raiseEndedSince, int expected, int? expectedSince)
    {
        // In the row with 6, 5_400_000 and 3_000_000, 2,400,000 ms had passed when the raise
        // ended. That is 8 periods, so 6 becomes 14 under the raised limit of 15, and above 10 the
        // time afterwards adds nothing. In the last row 1 period before the end and 2 after it
        // turn 2 into 5.
        GameData.Instance.ServerTime = Now;
        var counter = new Refillable
        {
            currCnt = count, maxCnt = 10, period = 300, extendMaxCnt = 5,
            time = since is { } s ? (ulong)(Now - s) : 0,
            extendTime = raiseEndedSince == 0 ? 0 : (ulong)(Now - raiseEndedSince),
        };
        Context.refill(counter);
        // A null expectation means a time of 0: no refill is running. A part of a period is kept,
        // so 899,999 ms give 2 periods and leave 299,999 on the clock.
        Assert.Equal((expected, expectedSince is { } e ? (ulong)(Now - e) : 0, 0ul), (counter.currCnt, counter.time, counter.extendTime));
        Assert.Equal((ulong)Now, Context.getTime());
    }

    bool Check() => Ran("check", false);
    bool Pass() => Ran("pass", true);
    bool Leave() => Ran("leave", false);
    /// <summary>
    /// The result is the job's verdict: true lets the queue go on to the next job, false stops it
    /// there.
    /// </summary>
    bool Ran(string name, bool goOn)
    {
        ran.Add(name);
        return goOn;
    }

    [Fact]
    public void A_check_holds_back_the_way_out_until_the_player_agrees()
    {
        // The same job pushed twice counts once, so after popJob(true) "leave" follows without a
        // second "check". The true passed with Leave starts the queue, while false just adds to
        // it.
        Context.pushJob(Check, false);
        Context.pushJob(Check, false);
        Context.pushJob(Leave, true);
        Assert.Equal(["check"], ran);
        Context.popJob(true);
        Assert.Equal(["check", "leave"], ran);

        Context.pushJob(Pass, false);
        Context.pushJob(Check, false);
        Context.pushJob(Leave, false);
        Context.cancelJob(Check);
        Context.runJob();
        Assert.Equal(["pass", "leave"], ran.Skip(2));
        Context.pushJob(Check, false);
        // This is the refusal: nothing is left for runJob, and the count stays at 4.
        Context.popJob(false);
        Context.runJob();
        Assert.Equal(4, ran.Count);

        Context.pushJob(Check, false);
        stage.Quit();                           // the window closes
        // "leave" was the last name until here, so this "check" can come from Quit alone.
        Assert.Equal("check", ran[^1]);
    }

    [Fact]
    public void A_delayed_club_waits_until_the_game_has_been_shown()
    {
        Team old = new() { teamId = 1 }, won = new() { teamId = 2 };
        Context.SetTeam(old);
        Context.updateTeam(new(), true);
        Context.updateTeam(won, true);
        Assert.Same(old, Context.GetTeam());
        Context.updateTeamDelay(0);
        Context.updateTeamDelay(0);
        Assert.Same(won, Context.GetTeam());
        Assert.True(Context.IsMyTeam(2));
    }

    [Fact]
    public void What_was_seen_of_shop_and_arena_counts_until_another_club_signs_in()
    {
        (string, bool) Seen(int club)
        {
            Context.BeginSession(new() { teamId = club });
            return (Context.getStoreStatus(), ArenaManager.Instance.ArenaMainLayerData is not null);
        }
        Seen(1);
        Context.setStoreStatus("NEW");
        ArenaManager.Instance.ArenaMainLayerData = new(null);
        // Tuple parts run from left to right: club 1 signs in again and finds both marks, then
        // club 2 signs in and finds them cleared.
        Assert.Equal((("NEW", true), ("", false)), (Seen(1), Seen(2)));
    }

    [Fact]
    public void Energy_moves_between_two_answers()
    {
        Context.SetTeam(new() { energy = { currCnt = 1, maxCnt = 5, period = 1, time = Now } });
        GameData.Instance.ServerTime = Now;
        // 100 frames of 25.9 ms make 2,590 ms, so fractions of a millisecond must carry over;
        // cutting them off would give 2,500. That holds 2 whole periods of 1 s, and the energy
        // goes from 1 to 3.
        for (int i = 0; i < 100; i++) stage.Step(.0259f);
        Assert.Equal((Now + 2590, 3), (GameData.Instance.ServerTime, GameContext.Instance.GetTeam().energy.currCnt));
    }

    [Fact]
    public void Trait_items_are_kept_by_code_the_last_of_each()
    {
        JsonNode Items(params string[] codes) => new JsonArray([.. codes.Select(c => new JsonObject { ["itemAttrCode"] = c })]);
        Context.UpdateTraitItem(Items("A", "", "B", "A"));
        Assert.Equal(["A", "B"], Context.GetDictOwnTraitItem().Keys);
        // An empty list replaces what was kept instead of adding nothing to it.
        Context.UpdateTraitItem(Items());
        Assert.Null(Context.GetOwnTraitItem("A"));
    }

    [Fact]
    public void A_new_list_of_pictures_does_not_start_with_the_one_just_shown()
    {
        int After(int shown, params string[] next)
        {
            Context.setClImagePaths(["a", "b"]);
            // The number is the index of the picture to show next, so the one just shown stands
            // before it, and before 0 stands the last. After(1, "a", "c") has just shown a and
            // moves on to 1, and After(0, "b", "a") has just shown b and does the same. A single
            // picture has to be repeated.
            Context.setclImgNum(shown);
            Context.setClImagePaths([.. next]);
            return Context.getclImgNum();
        }
        Assert.Equal((1, 0, 0, 1), (After(1, "a", "c"), After(1, "a"), After(1, "b", "a"), After(0, "b", "a")));
    }

    [Theory]
    [InlineData(AuthType.AUTH_TYPE_USER, "NEXO", "user")]
    [InlineData(AuthType.AUTH_TYPE_GUEST, "NEXO_GUEST", "guest")]
    [InlineData(AuthType.AUTH_TYPE_UDID, "", "guest")]
    [InlineData(AuthType.AUTH_TYPE_TEST, "TEST", "guest")]
    public void The_kind_of_login_says_who_the_player_is(AuthType type, string text, string id)
    {
        Context.setNexoUid("user");
        Context.setGuestUdid("guest");
        Context.setAuthType(type);
        Assert.Equal((text, id), (Context.getAuthTypeStr(), Context.getUserId()));
    }

    [Fact]
    public void Coming_back_renews_the_session_unless_a_flow_prevents_it()
    {
        _ = AppContext.Instance;
        Context.setPreventAuthRefresh(true);
        stage.Pause(false);
        Assert.False(Context.isAuthRefresh());
        Node page = new("page"), next = new("next page");
        // A component holds the session back while its node lives, apart from the flag set by
        // hand. Destroying the first page is therefore not enough while the second remains.
        foreach (var shop in (Node[])[page, next]) Context.PreventAuthRefresh(shop.Add<ObjectFollowing>());
        Context.setPreventAuthRefresh(false);
        page.DestroyNow();
        stage.Pause(false);
        Assert.False(Context.isAuthRefresh());
        next.DestroyNow();
        stage.Pause(true);
        Assert.False(Context.isAuthRefresh());
        stage.Pause(false);
        Assert.True(Context.isAuthRefresh());
    }
}
