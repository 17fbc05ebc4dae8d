using BenchmarkDotNet.Attributes;
using Engine;
using Game;

namespace Bench;

/// <summary>All decks of 200 cards, a proposal for a club of 200, and a change of players up to the drawn frame.</summary>
[MemoryDiagnoser]
public class Lineups
{
    readonly List<Script.Player> cards = [];
    Server.GameServer server = null!;
    Stage stage = null!;
    TeamRoster roster = null!;

    [GlobalSetup]
    public async Task Start()
    {
        var random = new Random(1);
        var world = new Server.World(Path.Combine(GameContent.Folder, "world"));
        var kinds = Enum.GetValues<Server.CardKind>();
        var some = kinds.SelectMany(world.Cards).OrderBy(_ => random.Next()).DistinctBy(c => c.Season.Person).Take(180).ToList();
        server = await Server.GameServer.Start(new() { DataFolder = Directory.CreateTempSubdirectory().FullName, ContentFolder = GameContent.Folder, World = new(world) });
        cards.AddRange(server.With(1, club =>
        {
            club.Lineup.Limit = 300;
            foreach (var card in some) club.Receive(card);
            return club.Lineup.Cards;
        }).Select(c => world.Find(c.Id)!).Select(c =>
            new Script.Player(c.Id, c.Season.Club.Code, c.Season.Year, (PlayerType)c.Kind, (int)(c.Season.Records >> 32), (int)c.Season.Records)));

        stage = new Stage(GameContent.Load());
        GameContent.Show("LeaguePlayerChangeLayer");
        for (int i = 0; i < 60; i++) stage.Step(1 / 60f);
        roster = GameContext.Instance.GetRoster();
    }

    [Benchmark]
    public int GradeAllDecks()
    {
        var decks = new List<Script.Deck>();
        Script.DeckSvc.GetAvaiableDecks(cards, DeckType.NONE, Script.DeckGrade.C, "", 0, decks, decks);
        return decks.Count;
    }

    [Benchmark]
    public object Propose() => server.With(1, Server.LineupSearch.Propose);

    [Benchmark]
    public void ChangePlayers()
    {
        var (first, second) = (roster.startings[0].playerId, roster.startings[1].playerId);
        roster.SubstituteFielder(first, second);
        roster.SetDeckStatToFirstPlayers();
        stage.Root.GetBelow<NewPlayerChangeLayerPlayerChange>()!.Restore(roster);
        stage.Step(1 / 60f);
    }
}
