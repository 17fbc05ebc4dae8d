using SkiaSharp;

namespace Bench;

/// <summary>
/// Opens a screen whose bundle is loaded, from the call to its first drawn frame: at most 50 ms for a plain and 100 ms for the
/// heaviest one. The frame in which the old screen goes is part of it.
/// </summary>
[MemoryDiagnoser]
public class Switching
{
    readonly SKSurface surface = SKSurface.Create(new SKImageInfo(1136, 640));
    readonly Dictionary<LAYER_TYPE, string> samples = [];
    Stage stage = null!;

    [Params(LAYER_TYPE.TEAM_STRATEGY, LAYER_TYPE.PLAYER_LIST, LAYER_TYPE.MAIN, LAYER_TYPE.LEAGUE_SCHEDULE)]
    public LAYER_TYPE Screen { get; set; }

    [GlobalSetup]
    public void Start()
    {
        stage = new(GameContent.Load()) { Output = _ => { } };
        KivNet.Transport = new SampleServer();
        GameContent.SignIn();
        Open();
    }

    [GlobalCleanup]
    public void End() => stage.Device.Dispose();

    [Benchmark]
    public void Open()
    {
        if (!samples.TryGetValue(Screen, out var sample)) samples[Screen] = sample = Templates.Current.Sample(UILobby.GetUIPrefabName(Screen))!;
        UILobby.Instance.SetLayerType(Screen, JsonNode.Parse(sample));
        stage.Step(1 / 60f);
        stage.Draw(surface, 1);
    }
}
