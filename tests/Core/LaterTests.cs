/*
 * Tests the ways of running code later: timers set to a moment of the server's clock, calls queued
 * for a frame, and handlers tied to the wall clock of a country. The callbacks add names to calls,
 * and the tests compare that list after stepping a stage. Time moves through Step, or through the
 * HandClock that one test sets by hand.
 */
namespace Tests;

/// <summary>What runs later: in some frames, at a moment of a clock, or again and again.</summary>
public class LaterTests : SceneTest
{
    readonly List<string> calls = [];

    void Frames(int count)
    {
        for (int i = 0; i < count; i++) stage.Step(.02f);
    }

    [Fact]
    public void A_timer_fires_at_its_moment_unless_it_is_stopped()
    {
        GameData.Instance.ServerTime = 1_000_000;
        KivSimpleTimer.Create("past", 5, calls.Add);
        var late = KivSimpleTimer.Create("late", 1_000_500, calls.Add);
        var stopped = KivSimpleTimer.Create("stopped", 1_000_100, calls.Add);
        stopped.StopTimer();
        Assert.Empty(calls);
        Frames(1);
        Assert.Equal(["past"], calls);
        // 24 frames of 20 ms make 480 ms, short of the 500 that late waits for, and two more bring
        // 520. The stopped timer counts as over although it has not fired.
        Frames(23);
        Assert.Equal((1, false, true), (calls.Count, late.IsTimeOver(), stopped.IsTimeOver()));
        Frames(2);
        Assert.Equal(["past", "late"], calls);

        stage.TimeScale = 8;                    // as while games are hurried
        KivSimpleTimer.Create("in an hour", (ulong)GameData.Instance.ServerTime + 3_600_000, calls.Add);
        // The server's clock ignores TimeScale: 3599 s and 40 frames make 3599.8 s, and 11 more
        // frames pass the hour. Hurried by 8, the 40 frames would have made 6.4 s and fired too
        // early.
        stage.Step(.1f, 3599);                  // the machine has slept
        Frames(40);
        Assert.Equal(2, calls.Count);
        Frames(11);
        Assert.Equal("in an hour", calls[^1]);
    }

    [Fact]
    public void Calls_wait_for_their_frame()
    {
        DelayCaller.Instance.Call(0, () => calls.Add("now"));
        DelayCaller.Instance.Call(5, () => calls.Add("fifth"));
        Assert.Equal(["now"], calls);
        Frames(4);
        Assert.Single(calls);
        Frames(1);
        Assert.Equal("fifth", calls[^1]);

        OffManager.Instance.AddFun(p =>
        {
            calls.Add(p!.stringParameter);
            // Added while the queue is being worked off, this call waits for the next frame.
            OffManager.Instance.AddFun(_ => calls.Add("next"));
        }, new() { stringParameter = "first" });
        Frames(1);
        Assert.Equal("first", calls[^1]);
        Frames(1);
        Assert.Equal("next", calls[^1]);
        Frames(1);
        Assert.Equal(4, calls.Count);
    }

    [Fact]
    public void The_clock_of_a_country_tells_of_minutes_and_fixed_times_once()
    {
        var clock = new Walks.HandClock(new(2026, 1, 15, 14, 59, 30, TimeSpan.Zero));      // half a minute before midnight in Korea
        var own = new Stage(Content) { TimeProvider = clock, Output = calls.Add };
        LanguageManager.Instance.saveLanguage(DeviceLanguage.Korean);
        var watch = KivWatchNotify.GetOrCreateInstance();
        watch.isLogging = true;
        watch.AddTimeHandler(KivWatchNotify.DateTimeKey.Min_1, () => calls.Add("minute"));
        watch.AddFixedTimeHandler("00:01", () => calls.Add("00:01"));
        own.Step(.02f);
        Assert.Empty(calls);                    // nobody reads the log
        InGameLog.GetOrCreateInstance();
        List<string> After(int seconds)
        {
            calls.Clear();
            clock.Now = clock.Now.AddSeconds(seconds);
            own.Step(.04f);
            // Log lines reach calls through Output as well, so they are left out here and read
            // from calls itself where they matter.
            return [.. calls.Where(c => !c.StartsWith("clock"))];
        }
        Assert.Empty(After(0));
        Assert.Empty(After(30));
        Assert.Equal(["clock of KO: a new day", "clock of KO: 0 o'clock"], calls);
        // The minute is counted from the start at 23:59:30 and so falls due at 00:00:30, while the
        // fixed time waits for 00:01:00.
        Assert.Equal(["minute"], After(30));
        Assert.Equal(["00:01"], After(30));
        Assert.Equal(["minute"], After(29 + 1));
        // A leap of 12 hours gives one call and not 720, and passing 12:01 does not count as
        // 00:01.
        Assert.Equal(["minute"], After(12 * 3600));
        Assert.Equal(["minute", "00:01"], After(12 * 3600 - 30));

        TimeCheckManager.StartTime("load");
        clock.Now = clock.Now.AddSeconds(1.5);
        // The first EndTime closes the measurement, so the second finds none and gives "null".
        Assert.Equal(("[time][load][shown] 00:00:01.5000000", "null"), (TimeCheckManager.EndTime("shown"), TimeCheckManager.EndTime("shown")));
        LanguageManager.Instance.saveLanguage(DeviceLanguage.English);
        own.Device.Dispose();
    }
}
