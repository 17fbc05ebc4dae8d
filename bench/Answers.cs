using System.Text.Json;

namespace Bench;

/// <summary>A login answer of 2 MB: parsed alone, read into the value tree, and with each of its members read.</summary>
[MemoryDiagnoser]
public class Answers
{
    const int Size = 2 << 20;
    string text = "";

    [GlobalSetup]
    public void Start()
    {
        _ = new Stage(GameContent.Load());
        var roster = JsonNode.Parse(Templates.Current.Sample("DefaultRosterLayer")!)!;
        var players = roster["players"]!.AsArray();
        int count = Size / (players.ToJsonString().Length / players.Count);
        var data = JsonNode.Parse(Stage.Current.Content.Common.Read("samples/login.json")!)!.AsObject();
        data["roster"] = new JsonObject { ["players"] = new JsonArray([.. Enumerable.Range(0, count).Select(i => players[i % players.Count]!.DeepClone())]) };
        text = new JsonObject { ["resultCode"] = "SUCCESS", ["time"] = 1, ["data"] = data }.ToJsonString();
    }

    [Benchmark(Baseline = true)]
    public void Parse() => JsonDocument.Parse(text).Dispose();

    [Benchmark]
    public KivNet.Response Read() => KivNet.Response.Read("/auth", text);

    [Benchmark]
    public int ReadMembers() => JsonUtils.GetList(Read().data!["roster"], "players", p => JsonUtils.GetInt(p, "playerId") + JsonUtils.GetString(p, "name").Length).Sum();
}
