namespace Bench;

/// <summary>All decks of 200 cards, and a change of players up to the next frame.</summary>
[MemoryDiagnoser]
public class Lineups
{
    List<Script.Player> cards = [];
    Stage stage = null!;
    TeamRoster roster = null!;

    [GlobalSetup]
    public void Start()
    {
        stage = new Stage(GameContent.Load());
        GameContent.Show("LeaguePlayerChangeLayer");
        for (int i = 0; i < 60; i++) stage.Step(1 / 60f);
        roster = GameContext.Instance.GetRoster();
        cards = [.. Proposals.Some(new(Path.Combine(GameContent.Folder, "world")), 200).Select(c =>
            new Script.Player(c.Id, c.Season.Club.Code, c.Season.Year, (PlayerType)c.Kind, (int)(c.Season.Records >> 32), (int)c.Season.Records))];
    }

    [Benchmark]
    public int GradeAllDecks()
    {
        var decks = new List<Script.Deck>();
        Script.DeckSvc.GetAvaiableDecks(cards, DeckType.NONE, Script.DeckGrade.C, "", 0, decks, decks);
        return decks.Count;
    }

    [Benchmark]
    public void ChangePlayers()
    {
        roster.SubstituteFielder(roster.startings[0].playerId, roster.startings[1].playerId);
        roster.SetDeckStatToFirstPlayers();
        stage.Root.GetBelow<NewPlayerChangeLayerPlayerChange>()!.Restore(roster);
        stage.Step(1 / 60f);
    }
}
