using Walks;

namespace Tests;

/// <summary>Journeys through the real client and server; the gallery shows them in pictures.</summary>
public class WalkTests
{
    public static TheoryData<string> Names => [.. Walk.All.Keys];

    [Theory]
    [MemberData(nameof(Names))]
    public void Walk_reaches_its_end(string name) => Walk.Run(name, new() { World = ServerHost.World, Steps = name == "Month" ? 2 : 50, Player = 2 });
}
