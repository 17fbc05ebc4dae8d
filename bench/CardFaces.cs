using Desktop;

namespace Bench;

/// <summary>
/// A frame of 60 large cards, one of which is moved, and a card that is filled for another player and laid out. To measure the
/// processor alone: GALLIUM_NOOP=true xvfb-run -a dotnet run -c Release --project bench -- --filter "*CardFaces*"
/// </summary>
[MemoryDiagnoser]
public class CardFaces
{
    const int Count = 60, Columns = 15;
    const float Scale = 1080f / Stage.Height;
    readonly List<PlayerCardLarge> cards = [];
    GameWindow window = null!;
    Stage stage = null!;
    List<TeamPlayer> players = [];
    int next;

    [GlobalSetup]
    public void Start()
    {
        window = Screen.Open(1920, 1080);
        stage = new(GameContent.Load());
        GameContent.SignIn();
        players = GameContext.Instance.GetRoster().players;
        for (int i = 0; i < Count; i++)
        {
            var node = Templates.Current.Create("largePlayerCard");
            node.LocalPosition = new((i % Columns - Columns / 2) * 74, (1.5f - i / Columns) * 150, 0);
            cards.Add(node.Get<PlayerCardLarge>()!);
            cards[i].SetInfo(new(players[i % players.Count]));
        }
        for (int i = 0; i < 300; i++) Draw();
    }

    [GlobalCleanup]
    public void End() => window.Dispose();

    [Benchmark]
    public void Draw()
    {
        cards[0].Node.Shift = new(next++ % 2, 0, 0);
        stage.Step(1 / 60f);
        if (stage.HasChanged()) window.Show(surface => stage.Draw(surface, Scale));
    }

    [Benchmark]
    public void Fill()
    {
        cards[next++ % Count].SetInfo(new(players[next % players.Count]));
        stage.Step(1 / 60f);
    }

    /// <summary>What the start of the lobby makes ready.</summary>
    [Benchmark]
    public void Prepare()
    {
        CardComponentGenerator.Instance.LoadObjectPool();
        stage.Step(1 / 60f);
    }

    /// <summary>What a frame costs without that.</summary>
    [Benchmark]
    public void Wait() => stage.Step(1 / 60f);
}
