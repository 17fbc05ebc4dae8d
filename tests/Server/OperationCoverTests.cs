using System.Reflection;
using Server;

namespace Tests;

/// <summary>The client's requests and the server's operations belong together.</summary>
public class OperationCoverTests
{
    const string Guest = "4711471147114711";

    [Fact]
    public void Every_request_of_the_client_has_an_operation()
    {
        var operations = new OperationTable(typeof(GameServer).Assembly);
        var rows = File.ReadLines(Path.Combine(GameContent.Folder, "../tests/Net/operations.tsv")).Select(l => l.Split('\t'));
        // One goes to the coupon service.
        Faults.None(rows.Where(r => r[2].StartsWith('/') && operations.Find(r[1], r[2].Split('?')[0], []) is null).Select(r => r[0]));
    }

    // What no screen sends.
    [Fact]
    public async Task Odd_arguments_never_make_an_operation_fail()
    {
        await using var host = await ServerHost.Start();
        int club = await FriendTests.WithAccount(host, Guest);
        await host.Post($"/clans/{(await host.Get("/clans/recommends/IMD_JOIN"))["recommends"]![0]!["clanId"]}/join");
        int season = host.Server.Look(club, c => c.Lineup.Core[0] / 100);
        (int Number, string Text)[] odd = [(0, "AP"), (-1, "MILEAGE"), (int.MaxValue, "BAL"), (season * 100 + 40, "a:b,=|"), (season * 100, "1:2,3=4")];
        foreach (var (number, text) in odd) await SendAll(host, number, text);
        Faults.NoneIn(host.Log);
    }

    [Fact]
    public async Task After_a_new_start_every_answer_is_the_same()
    {
        await using var host = await ServerHost.Start();
        int club = await FriendTests.WithAccount(host, Guest);
        host.Server.With(club, c => c.Purse.Energy.Count = 1000);
        for (int i = 1; i <= 7; i++) await SendAll(host, i, "BAL");
        await FriendTests.Be(host, Guest);
        await SendAll(host, 1, "BAL", "GET");                       // what was new is seen now
        var before = await SendAll(host, 1, "BAL", "GET");
        await host.Crash();
        await FriendTests.Be(host, Guest);
        var after = await SendAll(host, 1, "BAL", "GET");
        // Recommended friends are others each time.
        Assert.DoesNotContain(before.Keys, path => !path.StartsWith("/friends") && before[path] != after[path]);
    }

    /// <summary>Each operation gets the same value for all its numbers, and another one for all its texts.</summary>
    static async Task<Dictionary<string, string>> SendAll(ServerHost host, int number, string text, string only = "")
    {
        var answers = new Dictionary<string, string>();
        foreach (var method in typeof(GameServer).Assembly.GetTypes().SelectMany(t => t.GetMethods(BindingFlags.Static | BindingFlags.Public)))
            foreach (var route in method.GetCustomAttributes<OperationAttribute>().Where(r => r.Method.StartsWith(only)))
            {
                string Value(string? name) => method.GetParameters().FirstOrDefault(p => p.Name == name)?.ParameterType switch { var t when t == typeof(int) => $"{number}", var t when t == typeof(bool) => "true", _ => text };
                var path = string.Join('/', route.Path.Split('/').Select(part => part.StartsWith('{') ? Uri.EscapeDataString(Value(part.Trim('{', '}'))) : part));
                var answer = await host.Send(path, route.Method == "GET" ? null : [.. method.GetParameters().Select(p => (p.Name!, Value(p.Name)))]);
                answers[path] = $"{answer["resultCode"]} {answer["data"]?.ToJsonString()}".Replace(host.Server.Address, "");
            }
        return answers;
    }

    [Fact]
    public async Task An_unknown_request_is_refused_by_its_name()
    {
        await using var host = await ServerHost.WithClub();
        var refusal = await host.Refused("/no/such/thing");
        Assert.Equal("INVALID_REQUEST", refusal.Code);
        Assert.Contains("/no/such/thing", refusal.Params!.ToString());
    }
}
