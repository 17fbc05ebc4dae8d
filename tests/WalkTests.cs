using Walks;

namespace Tests;

/// <summary>Journeys through the real client and server; the gallery shows them in pictures. Only classes run side by side, so each has its share.</summary>
public abstract class WalkTests
{
    const int Shares = 6;

    public static TheoryData<string> Share(int no) => [.. Walk.All.Keys.Where((_, i) => i % Shares == no)];

    protected static void Run(string name) => Walk.Run(name, new() { World = ServerHost.World, Steps = name == "Month" ? 1 : 50 });
}

public sealed class WalkTests0 : WalkTests { [Theory, MemberData(nameof(Share), 0)] public void Walk_reaches_its_end(string name) => Run(name); }
public sealed class WalkTests1 : WalkTests { [Theory, MemberData(nameof(Share), 1)] public void Walk_reaches_its_end(string name) => Run(name); }
public sealed class WalkTests2 : WalkTests { [Theory, MemberData(nameof(Share), 2)] public void Walk_reaches_its_end(string name) => Run(name); }
public sealed class WalkTests3 : WalkTests { [Theory, MemberData(nameof(Share), 3)] public void Walk_reaches_its_end(string name) => Run(name); }
public sealed class WalkTests4 : WalkTests { [Theory, MemberData(nameof(Share), 4)] public void Walk_reaches_its_end(string name) => Run(name); }
public sealed class WalkTests5 : WalkTests { [Theory, MemberData(nameof(Share), 5)] public void Walk_reaches_its_end(string name) => Run(name); }
