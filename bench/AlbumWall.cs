namespace Bench;

/// <summary>An album of 10,000 cards: opening it with everything that is drawn at first, and a frame while it scrolls.</summary>
[MemoryDiagnoser]
public class AlbumWall
{
    const int Cards = 10_000;
    Stage stage = null!;
    JsonNode page = null!;
    PlayerAlbumLayer layer = null!;
    int frame;

    [GlobalSetup]
    public void Start()
    {
        stage = new(GameContent.Load());
        GameContent.SignIn();
        layer = GameContent.Show("PlayerAlbumLayer").Get<PlayerAlbumLayer>()!;
        page = JsonNode.Parse(Templates.Current.Sample("PlayerAlbumLayer")!)!;
        var players = page["players"]!.AsArray();
        int own = players.Count;
        for (int i = own; i < Cards; i++)
        {
            var copy = players[i % own]!.DeepClone();
            copy["playerId"] = 100_000_000 + i;
            players.Add(copy);
        }
        layer.SetInfo(page);
        stage.Step(1 / 60f);
    }

    [Benchmark]
    public void Open()
    {
        layer.SetInfo(page);
        stage.Step(1 / 60f);
    }

    [Benchmark]
    public void Scroll()
    {
        if (frame++ % 10 == 0) stage.Touch.Scroll(700, 400, frame / 400 % 2 == 0 ? -3 : 3);
        stage.Step(1 / 60f);
        stage.HasChanged();
    }
}
