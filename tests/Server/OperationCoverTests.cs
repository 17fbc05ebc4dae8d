using System.Reflection;
using Server;

namespace Tests;

/// <summary>The client's requests and the server's operations belong together.</summary>
public class OperationCoverTests
{
    [Fact]
    public void Every_request_that_the_client_sends_is_answered()
    {
        var operations = new OperationTable(typeof(GameServer).Assembly);
        var rows = File.ReadLines(Path.Combine(GameContent.Folder, "../tests/Net/operations.tsv")).Select(l => l.Split('\t'));
        var open = rows.Where(r => r[2].StartsWith('/') && operations.Find(r[1], r[2].Split('?')[0], []) is null).Select(r => r[0][..r[0].IndexOf('(')]).Distinct();
        Assert.Empty(open.Intersect(Sent()));
    }

    [Fact]
    public async Task An_unknown_request_is_refused_by_its_name()
    {
        await using var host = await ServerHost.WithClub();
        var refusal = await host.Refused("/no/such/thing");
        Assert.Equal("INVALID_REQUEST", refusal.Code);
        Assert.Contains("/no/such/thing", refusal.Params!.ToString());
    }

    // Requests that code outside of KivNetAPI calls or hands on: their tokens stand in its instructions.
    static HashSet<string> Sent()
    {
        const BindingFlags all = BindingFlags.Static | BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        var requests = typeof(KivNetAPI).GetMethods(all).ToDictionary(m => m.MetadataToken, m => m.Name);
        HashSet<string> sent = [];
        foreach (var type in typeof(KivNetAPI).Assembly.GetTypes().Where(t => t != typeof(KivNetAPI) && t.DeclaringType != typeof(KivNetAPI)))
            foreach (var method in type.GetMethods(all).Cast<MethodBase>().Concat(type.GetConstructors(all)))
                if (method.GetMethodBody()?.GetILAsByteArray() is { } code)
                    for (int i = 1; i + 4 <= code.Length; i++)
                        if (requests.TryGetValue(BitConverter.ToInt32(code, i), out var name)) sent.Add(name);
        return sent;
    }
}
