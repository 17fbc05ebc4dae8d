using System.Text;

namespace Tests;

public sealed class ScriptEngineTests : SceneTest
{
    sealed class Engine : CommonScriptEngine
    {
        public int Finished;
        public object? Get(string name) => m_state[name];
        public object?[]? CallScript(string name) => Call(name);
        protected override void onLoadingFinished() => Finished++;
    }

    readonly Engine engine;

    public ScriptEngineTests() => engine = new Node("engine").Add<Engine>();

    static void Put(string name, string text, bool isScrambled = false) =>
        FileIOManager.BytesConvertToFile(isScrambled ? ScrambledText.Scramble(text) : Encoding.UTF8.GetBytes(text), $"{Game.AppContext.Instance.ResPath}script/{name}");

    string Shown(string part) => stage.Root.All<Label>().Select(l => l.Text).First(t => t.Contains(part));

    [Fact]
    public void The_files_of_a_load_are_one_chunk_whether_scrambled_or_not()
    {
        Put("a.lua", "local shared = 4", isScrambled: true);
        Put("b.lua", "0\nresult = shared");
        Put("empty.lua", "", isScrambled: true);
        Assert.True(engine.loadFiles(["a.lua", "b.lua", "empty.lua"]));
        Assert.Equal((40.0, 1), (engine.Get("result"), engine.Finished));
        Assert.True(engine.loadFiles([]));
        Assert.Equal(1, engine.Finished);
    }

    [Fact]
    public void What_has_failed_is_loaded_again_with_the_next_file_or_when_an_update_brings_it()
    {
        Put("good.lua", "count = (count or 0) + 1\n");
        Put("bad.lua", "\ncount = nothing.x\n");
        Assert.False(engine.loadFiles(["good.lua", "bad.lua"]));
        Assert.NotEmpty(Shown("bad.lua:2:"));
        Assert.False(engine.loadFile("missing.lua"));
        Assert.Equal(1.0, engine.Get("count"));

        engine.onMsg(new ScriptFileReloadMsg(["other.lua"]));
        Put("bad.lua", "count = count + 10\n");
        Put("missing.lua", "");
        engine.onMsg(new ScriptFileReloadMsg(["bad.lua"]));
        Assert.Equal((11.0, 1), (engine.Get("count"), engine.Finished));
        engine.onMsg(new ScriptFileReloadMsg(["bad.lua"]));
        Assert.Equal(1, engine.Finished);
    }

    [Fact]
    public void A_failed_call_shows_its_error_in_short_lines()
    {
        Put("a.lua", $"function fail() error('{new string('a', 30)} {new string('b', 39)} {new string('c', 49)}', 0) end");
        engine.loadFile("a.lua");
        Assert.Null(engine.CallScript("fail"));
        Assert.Equal([30, 39, 49], Shown("aaa").Split('\n').Select(l => l.Length));
    }

    // What the script of the equipment says, and what the ratings gain.
    [Theory]
    [InlineData("return { power = 3, contact = 1, speed = 0, battingEye = 0, df = 0, stamina = 0, movement = 0, control = 0, oslg = 0, mt = 2 }", 3, 2)]
    [InlineData("return { power = 3 }", 0, 0)]
    [InlineData("return { power = 1e300, contact = 0, speed = 0, battingEye = 0, df = 0, stamina = 0, movement = 0, control = 0, oslg = 0, mt = 0 }", 0, 0)]
    [InlineData("return 7", 0, 0)]
    [InlineData("return nothing.x", 0, 0)]
    public void Nonsense_about_equipment_adds_nothing_and_is_told(string answer, int power, int mt)
    {
        var inventory = new Node("inventory").Add<InventoryScriptEngine>();
        Put("inventory.lua", $"function getStats(codes) {answer} end\n");
        inventory.loadFile("inventory.lua");
        var stats = inventory.getStats(["BAT_C"]);
        Assert.Equal((power, mt), (stats.power, stats.mt));
        Assert.Equal(power == 0, Popup.Instance.IsPopupActivating());
    }
}
