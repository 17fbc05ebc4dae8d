using Server;

// The server on its own: --data FOLDER --content FOLDER [--resources FOLDER] [--port 8080] [--store-key KEY] [--test]
string Value(string name, string otherwise) => Array.IndexOf(args, name) is var i and >= 0 && i + 1 < args.Length ? args[i + 1] : otherwise;

await using var server = await GameServer.Start(new()
{
    DataFolder = Value("--data", "server-data"), ContentFolder = Value("--content", "content"), ResourceFolder = Value("--resources", ""),
    StoreKey = Value("--store-key", ""), Port = int.Parse(Value("--port", "8080")), IsTest = args.Contains("--test"), Teaches = true,
    DeveloperKey = Environment.GetEnvironmentVariable("DEVELOPER_KEY") ?? "",
});
Console.WriteLine($"listening at {server.ApiAddress}");
await Task.Delay(Timeout.Infinite);
