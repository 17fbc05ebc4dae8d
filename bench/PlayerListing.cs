namespace Bench;

/// <summary>The list of a club with 2,000 cards: choosing its fielders, sorted by overall or by a rating, and a frame while it scrolls, without the drawing.</summary>
[MemoryDiagnoser]
public class PlayerListing
{
    const int Cards = 2000;
    Stage stage = null!;
    Node screen = null!;
    KivRadio category = null!;
    int frame;

    [GlobalSetup]
    public void Start()
    {
        stage = new(GameContent.Load());
        GameContent.SignIn();
        var roster = GameContext.Instance.GetRoster();
        var some = roster.players.Where(p => p.playerCategory == PlayerCategory.PLAYER_CATEGORY_FIELDER).ToList();
        for (int i = 0; roster.players.Count < Cards; i++)
        {
            var card = some[i % some.Count].Clone();
            (card.playerId, card.contact) = (10_000 + i, 40 + i * 37 % 70);
            roster.AddPlayerWithUpgrade(card);
        }
        screen = GameContent.Show("PlayerListLayer");
        category = screen.GetBelow<PlayerList>()!.Node.GetBelow<KivRadio>()!;
        stage.Step(1 / 60f);
    }

    /// <summary>Filters and sorts all anew, and fills the rows in view.</summary>
    [Benchmark]
    public void Choose() => category.Init(0);

    [Benchmark]
    public void SortByContact() => screen.Find("btnHd02")!.Send("OnClick");

    [Benchmark]
    public void Scroll()
    {
        if (frame++ % 10 == 0) stage.Touch.Scroll(568, 400, frame / 400 % 2 == 0 ? -2 : 2);
        stage.Step(1 / 60f);
        stage.HasChanged();
    }
}
