using Server;

namespace Tests;

public class LessonTests
{
    [Fact]
    public async Task Lessons_follow_what_the_player_does_and_go_on_after_a_restart()
    {
        await using var host = await ServerHost.Start(teaches: true);
        await host.Found("4711471147114711");
        async Task<int> Step() => (int)(await host.Get("/tutorial/@current"))["tutorialStep"]!;

        await host.Get("/roster");                              // belongs to a later lesson
        Assert.False((bool)(await host.Post("/tutorial/finish"))["isFinished"]!);
        await host.Post("/tutorial/reset");                     // for developers only
        Assert.Equal(1, await Step());
        await host.Get("/feeds");
        await host.Get("/feeds");
        Assert.Equal(2, await Step());
        await host.Crash();
        await host.LogIn("4711471147114711");
        await host.Get("/leagues/@current");
        Assert.Equal(3, await Step());
        await host.Post("/leagues/@current/play", ("playForce", "true"));
        Assert.Equal(4, await Step());
    }
}
