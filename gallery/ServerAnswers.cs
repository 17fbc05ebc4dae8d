using Engine;
using System.Text.Json.Nodes;
using System.Text.Encodings.Web;
using System.Text.Json;
using Game;
using Server;

namespace Gallery;

/// <summary>Asks the game's own server: for sample data, and which of the client's requests it doesn't answer.</summary>
static class ServerAnswers
{
    static readonly JsonSerializerOptions written = new() { WriteIndented = true, IndentSize = 1, Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    /// <summary>Saves what a new club gets as a screen's sample data: answer GET /shop -o ShopMainLayer. POST takes its form as name=value.</summary>
    public static void Save(Options options)
    {
        var (method, path) = (options.Name(0, "method"), options.Name(1, "path"));
        var form = options.Names.Skip(2).Select(f => f.Split('=', 2)).Select(f => (f[0], f[1]));
        var data = Answer(options.Language, method, path, [.. form]).GetAwaiter().GetResult();
        var template = Directory.GetFiles(Path.Combine(GameContent.Folder, "templates"), options.Template + ".xml", SearchOption.AllDirectories).FirstOrDefault();
        var text = data.ToJsonString(written);
        if (template is null) Console.WriteLine(text);
        else File.WriteAllText(Path.ChangeExtension(template, options.Language == "EN" ? ".sample.json" : $".{options.Language}.sample.json"), text);
    }

    static async Task<JsonNode> Answer(string language, string method, string path, (string, string)[] form)
    {
        await using var server = await Start(TemporaryFolders.Make("answer"));
        using var http = new HttpClient();
        async Task<JsonNode> Ask(string how, string command, params (string, string)[] fields)
        {
            using var request = new HttpRequestMessage(new(how), server.ApiAddress + command);
            if (how == "POST") request.Content = new FormUrlEncodedContent(fields.DefaultIfEmpty(("empty", "0")).Select(f => KeyValuePair.Create(f.Item1, f.Item2)));
            using var answer = await http.SendAsync(request);
            var envelope = JsonNode.Parse(await answer.Content.ReadAsStringAsync())!;
            return (string)envelope["resultCode"]! == "SUCCESS" ? envelope["data"]!.DeepClone() : throw new InvalidOperationException(envelope.ToJsonString());
        }
        var core = await Ask("GET", $"/corePlayers/BAL?language={language}");
        var login = await Ask("POST", "/teams/@new", ("authType", "NEXO_GUEST"), ("guestUid", "4711471147114711"), ("did", "device"), ("teamCode", "BAL"), ("language", language),
            ("coreBatId", $"{core["fielders"]![0]!["playerId"]}"), ("corePitId", $"{core["pitchers"]![0]!["playerId"]}"));
        http.DefaultRequestHeaders.Add("neokazToken", (string)login["neokazToken"]!);
        return await Ask(method, path, form);
    }

    /// <summary>Prints the client's requests that no method of the server answers, by feature.</summary>
    public static void ListOpen()
    {
        var operations = new OperationTable(typeof(GameServer).Assembly);
        var table = File.ReadLines(Path.Combine(GameContent.Folder, "../tests/Net/operations.tsv")).Select(l => l.Split('\t'));
        foreach (var feature in table.Select(row => (Call: row[0][..row[0].IndexOf('(')], Method: row[1], Path: row[2].Split('?')[0])).Where(r => r.Path.StartsWith('/') && operations.Find(r.Method, r.Path, []) is null).GroupBy(r => r.Path.Split('/')[1]))
        {
            Console.WriteLine(feature.Key);
            foreach (var (call, method, path) in feature) Console.WriteLine($"  {method,-5}{path,-50} {call}");
        }
    }

    static Task<GameServer> Start(string folder) => GameServer.Start(new() { DataFolder = folder, ContentFolder = GameContent.Folder, Seed = 1, Log = Console.Error.WriteLine });
}
