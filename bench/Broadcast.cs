using SkiaSharp;

namespace Bench;

/// <summary>A game's broadcast: a step of its scripts, a whole game skipped to its end, and a frame of the view while it plays.</summary>
[MemoryDiagnoser]
public class Broadcast
{
    // What the scripts command goes nowhere.
    sealed class Deaf : Component, ILiveView
    {
        public void showMent(string text, float delay, string fgColor, string bgColor, bool isBlink) { }
        public void showStillCut(string name) { }
        public void showInning(int inning, bool isUp, string stillCutName) { }
        public void showBatter(bool isUp, int playerId, List<string> records) { }
        public void showScoreboard(int inning, bool isUp, int homeScore, int awayScore, int ballCnt, int strikeCnt, int outCnt, string? pitch) { }
        public void setOutCnt(int outCnt) { }
        public void moveRunner(int fromBase, int toBase) { }
        public void removeRunner(int @base) { }
        public void updateScoreboard(int inning, bool isUp, string type, int value) { }
        public void addScore(int inning, bool isUp, bool isLast) { }
        public void setScore(int inning, bool isUp, int value) { }
        public void changePitcher(bool isUp, int playerId) { }
        public void setPitcher(bool isUp, int playerId) { }
        public void setGameover(int inning, bool isUp) { }
        public void addHistory(bool isUp, int playerId, string code, string? place) { }
        public void showBatterEffect() { }
        public void showBatterSkills(List<string> codes) { }
        public void showPitcherSkills(List<string> codes) { }
    }

    const int Steps = 100;

    GameResultHeader game = null!;
    Deaf deaf = null!;
    SKSurface surface = null!;

    [GlobalSetup]
    public void Start()
    {
        _ = new Stage(GameContent.Load()) { Output = _ => { } };
        GameContent.SignIn();
        GameContent.LoadScripts();
        game = new(JsonNode.Parse(Stage.Current.Content.Common.Read("samples/game.json")!));
        deaf = new Node("deaf").Add<Deaf>();
        surface = SKSurface.CreateNull((int)Stage.Current.Width, (int)Stage.Height);
    }

    [GlobalSetup(Target = nameof(Frame))]
    public void StartView()
    {
        Start();
        Begin();
    }

    void Begin()
    {
        GameData.Instance.SetGameResultHeader(game);
        UILobby.Instance.SetLayerType(LAYER_TYPE.LIVE_TOTAL);
        UILobby.Instance.LiveTotalLayer!.SetInfo(LiveTotalLayer.LAYER_TYPE.LIVE);
    }

    [Benchmark(OperationsPerInvoke = Steps)]
    public void ScriptStep()
    {
        LiveMentEngine.Instance!.init(deaf, game);
        for (int i = 0; i < Steps; i++) LiveMentEngine.Instance.proceed();
    }

    [Benchmark]
    public void Skip()
    {
        LiveMentEngine.Instance!.init(deaf, game);
        LiveMentEngine.Instance.stop();
    }

    /// <summary>On the processor: the surface fills no pixels.</summary>
    [Benchmark]
    public void Frame()
    {
        if (KivUtils.GetCurrLayerType() != LAYER_TYPE.LIVE_TOTAL) Begin();
        Stage.Current.Step(1 / 60f);
        Stage.Current.HasChanged();
        Stage.Current.Draw(surface, 1);
    }
}
