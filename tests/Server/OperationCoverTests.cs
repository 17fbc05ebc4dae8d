using Server;

namespace Tests;

/// <summary>The client's requests and the server's operations belong together.</summary>
public class OperationCoverTests
{
    [Fact]
    public void Every_request_of_the_client_has_an_operation()
    {
        var operations = new OperationTable(typeof(GameServer).Assembly);
        var rows = File.ReadLines(Path.Combine(GameContent.Folder, "../tests/Net/operations.tsv")).Select(l => l.Split('\t'));
        // One goes to the coupon service.
        Assert.Empty(rows.Where(r => r[2].StartsWith('/') && operations.Find(r[1], r[2].Split('?')[0], []) is null).Select(r => r[0]));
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
