using BenchmarkDotNet.Attributes;
using Engine;
using Game;
using SkiaSharp;

namespace Bench;

/// <summary>60 large cards on one screen, and the filling of one for another player.</summary>
[MemoryDiagnoser]
public class CardFaces
{
    const int Count = 60, Columns = 15;
    const float Scale = 1080f / Stage.Height;
    readonly SKSurface surface = SKSurface.Create(new SKImageInfo(1920, 1080));
    readonly List<PlayerCardLarge> cards = [];
    Stage stage = null!;
    List<TeamPlayer> players = [];
    int next;

    [GlobalSetup]
    public void Start()
    {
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

    [Benchmark]
    public void Draw()
    {
        stage.Step(1 / 60f);
        stage.HasChanged();
        stage.Draw(surface, Scale);
    }

    [Benchmark]
    public void Fill() => cards[next++ % Count].SetInfo(new(players[next % players.Count]));
}
