using Server;

namespace Bench;

/// <summary>The proposed line-up of a club with 200 cards.</summary>
[MemoryDiagnoser]
public class Proposals
{
    GameServer server = null!;

    internal static List<Card> Some(World world, int count)
    {
        var random = new Random(1);
        return [.. Enum.GetValues<CardKind>().SelectMany(world.Cards).OrderBy(_ => random.Next()).DistinctBy(c => c.Season.Person).Take(count)];
    }

    [GlobalSetup]
    public async Task Start()
    {
        server = await GameServer.Start(new() { DataFolder = TemporaryFolders.Make("bench"), ContentFolder = GameContent.Folder });
        server.With(1, club =>
        {
            club.Lineup.Limit = 300;
            return Some(server.World, 180).Count(c => club.Receive(c).FirstTime);
        });
    }

    [Benchmark]
    public object Propose() => server.With(1, LineupSearch.Propose);
}
