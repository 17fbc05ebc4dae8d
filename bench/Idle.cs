namespace Bench;

/// <summary>A frame of the main screen while nothing happens, besides drawing: under 1 ms, and no memory.</summary>
[MemoryDiagnoser]
public class Idle
{
    Stage stage = null!;

    [GlobalSetup]
    public void Start()
    {
        stage = new(GameContent.Load()) { Output = _ => { } };
        KivNet.Transport = new SampleServer();
        GameContent.SignIn();
        UILobby.Instance.SetLayerType(LAYER_TYPE.MAIN, null);
        for (int i = 0; i < 300; i++) Frame();
        if (KivUtils.GetCurrLayerType() != LAYER_TYPE.MAIN) throw new InvalidOperationException("the main screen isn't shown");
    }

    [GlobalCleanup]
    public void End() => stage.Device.Dispose();

    [Benchmark]
    public bool Frame()
    {
        stage.Step(1 / 60f);
        return stage.HasChanged();
    }
}
