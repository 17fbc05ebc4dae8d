namespace Bench;

/// <summary>Opens a screen or popup with its sample data: once its template is loaded, and anew from its bundle.</summary>
[MemoryDiagnoser]
public class Opening
{
    byte[] bundle = [];

    [Params("DefaultRosterLayer", "LeagueScheduleLayer", "PlayerListLayer", "PlayerProfileLayer", "postBoxPopup")]
    public string Name { get; set; } = "";

    [GlobalSetup]
    public void Start()
    {
        _ = new Stage(GameContent.Load()) { Output = _ => { } };
        bundle = BundleFile.Write([new(Name + ".xml", File.ReadAllBytes(Path.Combine(GameContent.Folder, Templates.Current.PathOf(Name))))]);
        Loaded();
    }

    [Benchmark]
    public void Loaded() => GameContent.Show(Name).DestroyNow();

    [Benchmark]
    public void FromBundle()
    {
        var opened = Bundle.Open("bench.prefab", bundle);
        Templates.Current.Open(opened);
        Templates.Current.Create(Name).DestroyNow();
        Templates.Current.Close(opened);
    }
}
