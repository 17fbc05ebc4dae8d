using System.Diagnostics;
using Desktop;
using SDL;

namespace Tests;

/// <summary>A window on SDL's own screen that nobody sees.</summary>
public sealed class WindowTests : SceneTest
{
    public WindowTests() => SDL3.SDL_SetHint(SDL3.SDL_HINT_VIDEO_DRIVER, "dummy"u8);

    [Fact]
    public void The_windows_place_is_kept_once_it_rests_and_the_stage_takes_its_shape()
    {
        using (var window = new GameWindow("one", 1136, 640, software: true))
        {
            var memory = new WindowMemory(window, stage.Device.Settings);
            var loop = new GameLoop(window, stage);
            memory.Restore();
            window.Place = new(60, 50, 960, 600);
            Assert.Equal(1136, stage.Width);
            Until(() =>
            {
                loop.Step();
                memory.Follow();
                return stage.Width == 1024 && stage.Device.Settings.Has("window");
            });
        }
        using var next = new GameWindow("next", 1136, 640, software: true);
        new WindowMemory(next, stage.Device.Settings).Restore();
        Assert.Equal(new(60, 50, 960, 600), next.Place);
        stage.Device.Settings.Set("window", "90000 50 960 600 0");              // that screen is gone
        new WindowMemory(next, stage.Device.Settings).Restore();
        Assert.Equal((60, 960), (next.Place.X, next.Place.Width));
    }

    [Fact]
    public void An_answer_ends_the_rest_of_the_loop()
    {
        using var window = new GameWindow("one", 1136, 640, software: true);
        _ = new GameLoop(window, stage);
        window.Poll();
        new Thread(() => stage.Post(_ => { }, null)).Start();
        var watch = Stopwatch.StartNew();
        window.Await(TimeSpan.FromMinutes(2));
        Assert.True(watch.Elapsed < TimeSpan.FromMinutes(1));
    }

    [Fact]
    public void When_the_machine_wakes_the_games_clock_is_right_and_the_session_is_renewed()
    {
        var clock = new Walks.HandClock(DateTimeOffset.UnixEpoch);
        using var window = new GameWindow("one", 1136, 640, software: true);
        var loop = new GameLoop(window, new(Content) { TimeProvider = clock, Output = log.Add });
        _ = AppContext.Instance;
        var (game, session) = (GameData.Instance, GameContext.Instance);
        loop.Step();
        var (before, wasRenewed) = (game.ServerTime, session.isAuthRefresh());
        clock.Now += TimeSpan.FromHours(8);
        loop.Step();
        Assert.Equal((8 * 60 * 60 * 1000, false, true), (game.ServerTime - before, wasRenewed, session.isAuthRefresh()));
    }

    [Fact]
    public unsafe void Of_a_quick_mouse_only_its_last_step_before_something_else_counts()
    {
        using var window = new GameWindow("one", 1136, 640, software: true);
        window.Poll();
        var heard = new List<string>();
        window.Input += e => heard.Add(e.Type == SDL_EventType.SDL_EVENT_MOUSE_MOTION ? $"{e.motion.x}" : "down");
        void Push(SDL_EventType type, int x)
        {
            SDL_Event e = default;
            if (type == SDL_EventType.SDL_EVENT_MOUSE_MOTION) e.motion = new() { type = type, x = x }; else e.button = new() { type = type };
            SDL3.SDL_PushEvent(&e);
        }
        foreach (int x in new[] { 1, 2, 3 }) Push(SDL_EventType.SDL_EVENT_MOUSE_MOTION, x);
        Push(SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN, 0);
        foreach (int x in new[] { 4, 5 }) Push(SDL_EventType.SDL_EVENT_MOUSE_MOTION, x);
        window.Poll();
        Assert.Equal(["3", "down", "5"], heard);
    }

    [Theory]
    [InlineData(1280)]
    [InlineData(200)]
    public void Pictures_leave_memory_however_little_of_the_window_is_drawn(int width)
    {
        using var window = new GameWindow("one", 568, 320, software: true);
        var loop = new GameLoop(window, stage);
        var photo = Make($"<stack around='0'><stack name='photo' is='TextureWidget' size='{width} 640'/></stack>").Find("photo")!.Get<TextureWidget>()!;
        for (int i = 0; i < 300; i++)
        {
            photo.Texture = new(8, 8);
            loop.Step();
        }
        Assert.Equal(300, loop.Drawn);
        Assert.InRange(Content.Look.TextureCount, 1, 200);
    }
}
