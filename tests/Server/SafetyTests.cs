using System.Net;
using System.Net.Sockets;
using Microsoft.Data.Sqlite;
using Server;

namespace Tests;

public class SafetyTests
{
    [Fact]
    public async Task What_could_not_be_saved_was_never_charged_or_paid()
    {
        await using var host = await ServerHost.WithClub();
        int Ap() => host.Server.With(host.Club, club => club.Purse.Ap);
        int before = Ap();
        Fill(host);
        for (int i = 0; i < 3; i++) Assert.Throws<SqliteException>(() => host.Server.With(host.Club, club => club.Pay(new Good(Good.Ap, 700))));
        MakeRoom(host);
        Assert.Equal(before, Ap());
        host.Server.With(host.Club, club => club.Pay(new Good(Good.Ap, 1)));
        Assert.Equal(before + 1, Ap());
    }

    [Fact]
    public async Task A_receipt_that_met_a_full_disk_is_credited_once()
    {
        var folder = TemporaryFolders.Make("store");
        await using var host = await ServerHost.WithClub(StoreKey.Public(folder));
        int Cash() => host.Server.Look(host.Club, club => club.Purse.PaidCash);
        const string text = """{"orderId":"1","productId":"cash_100","quantity":1,"currency":"USD","micros":990000,"account":""}""";
        async Task<string> Redeem() => (await host.Refused("/products/cash_100/buy", ("receipt", text), ("signature", StoreKey.Sign(folder, text)))).Code;
        Fill(host);
        Assert.Equal(["SERVER_ERROR", "SERVER_ERROR"], [await Redeem(), await Redeem()]);
        Assert.Equal(0, Cash());
        Assert.Equal(2, host.Log.RemoveAll(l => l.Contains("disk is full")));
        MakeRoom(host);
        Assert.Equal(["SUCCESS", "DUPLICATE_RECEIPT"], [await Redeem(), await Redeem()]);
        Assert.Equal(100, Cash());
        Directory.Delete(folder, true);
    }

    // Otherwise a request that is just on its way gets lost.
    [Fact]
    public async Task A_client_that_rests_keeps_its_connection()
    {
        await using var host = await ServerHost.Start();
        using var client = new TcpClient();
        await client.ConnectAsync(IPAddress.Loopback, new Uri(host.Server.Address).Port);
        var end = client.GetStream().ReadAsync(new byte[1]).AsTask();
        Assert.NotSame(end, await Task.WhenAny(end, Task.Delay(3000)));
    }

    [Theory]
    [InlineData("", "", HttpStatusCode.Forbidden)]                                  // another program of this machine
    [InlineData("clientKey", "wrong", HttpStatusCode.Forbidden)]
    [InlineData("clientKey", "right", HttpStatusCode.OK)]
    [InlineData("Host", "floodlight.example", HttpStatusCode.Forbidden)]            // a name turned to this machine
    [InlineData("Origin", "https://floodlight.example", HttpStatusCode.Forbidden)]  // a page in the player's browser
    [InlineData("Sec-Fetch-Site", "cross-site", HttpStatusCode.Forbidden)]
    public async Task Only_the_games_own_client_is_answered(string header, string value, HttpStatusCode expected)
    {
        await using var host = await ServerHost.Start(clientKey: "right");
        using var http = new HttpClient();
        async Task<HttpStatusCode> Ask(string address)
        {
            using var request = new HttpRequestMessage(HttpMethod.Get, address);
            if (header != "clientKey" && header != "") request.Headers.Add("clientKey", "right");
            if (header != "") request.Headers.TryAddWithoutValidation(header, value);
            return (await http.SendAsync(request)).StatusCode;
        }
        Assert.Equal(expected, await Ask(host.Server.ApiAddress + "/startup"));
        // Downloads come by their address alone, but never to a browser.
        Assert.Equal(header is "" or "clientKey" ? HttpStatusCode.NotFound : HttpStatusCode.Forbidden, await Ask(host.Server.Address + "/person/99999999/BAL_1.png"));
    }

    [Fact]
    public async Task Tables_in_invented_languages_are_the_english_ones()
    {
        await using var host = await ServerHost.Start();
        Assert.Equal($"{await host.Get("/meta/SKILL?language=EN")}", $"{await host.Get("/meta/SKILL?language=invented")}");
    }

    public enum Harm { None, Missing, Empty, Garbled }

    [Theory]
    [InlineData(Harm.Garbled, Harm.None, "Startup_Damaged Startup_UseCopy Startup_Quit", true)]
    [InlineData(Harm.Missing, Harm.None, "Startup_Missing Startup_UseCopy Startup_WithoutCopy Startup_Quit", true)]
    [InlineData(Harm.Empty, Harm.None, "Startup_Missing Startup_UseCopy Startup_WithoutCopy Startup_Quit", true)]
    [InlineData(Harm.Garbled, Harm.Garbled, "Startup_NoCopy Startup_BeginAnew Startup_Quit", false)]
    [InlineData(Harm.Garbled, Harm.Missing, "Startup_NoCopy Startup_BeginAnew Startup_Quit", false)]
    public async Task Lost_clubs_come_back_from_the_copy_of_an_earlier_start_and_nothing_is_thrown_away(Harm harm, Harm copyHarm, string question, bool comesBack)
    {
        await using var host = await ServerHost.WithClub();
        await host.Crash();                         // the next start copies what is there
        var file = host.Folder + "/server.db";
        await host.Server.DisposeAsync();
        Do(harm, file);
        Do(copyHarm, file + ".copy");
        var left = Directory.GetFiles(host.Folder).Select(File.ReadAllBytes).Where(b => b.Length > 0).ToList();
        var damage = await Assert.ThrowsAsync<DamagedDataException>(host.Reopen);
        var said = new List<string>();
        int choice = question.Split(' ').Length - 2;
        var rescue = new Desktop.Rescue((id, _) => id, (text, answers) =>
        {
            said.Add($"{text} {string.Join(" ", answers)}");
            return choice;
        }, said.Add);
        Assert.False(rescue.Mend(damage));
        await Assert.ThrowsAsync<DamagedDataException>(host.Reopen);
        choice = 0;
        Assert.True(rescue.Mend(damage));
        Assert.Equal([question, question], said);
        Assert.All(left, bytes => Assert.Contains(Directory.GetFiles(host.Folder), f => File.ReadAllBytes(f).SequenceEqual(bytes)));
        await host.Reopen();
        if (comesBack) await host.LogIn("4711471147114711"); else await host.Found("4711471147114711");
    }

    // What is in the way can't be written, whoever runs the test.
    [Fact]
    public async Task A_folder_that_cant_be_written_to_is_named_and_can_be_tried_again()
    {
        await using var host = await ServerHost.WithClub();
        await host.Server.DisposeAsync();
        File.Move(host.Folder + "/server.db", host.Folder + "/aside");
        Directory.CreateDirectory(host.Folder + "/server.db");
        var fault = await Assert.ThrowsAsync<UnauthorizedAccessException>(host.Reopen);
        var said = "";
        Assert.True(new Desktop.Rescue((id, value) => $"{id} {value}", (text, _) =>
        {
            said = text;
            return 0;
        }, _ => { }).Mend(fault));
        Assert.Equal("Startup_ReadOnly " + host.Folder, said);
        Directory.Delete(host.Folder + "/server.db");
        File.Move(host.Folder + "/aside", host.Folder + "/server.db");
        await host.Reopen();
    }

    static void Do(Harm harm, string file)
    {
        if (harm == Harm.Missing) File.Delete(file);
        else if (harm == Harm.Empty) File.WriteAllBytes(file, []);
        else if (harm == Harm.Garbled) File.WriteAllBytes(file, [.. File.ReadAllBytes(file).Select((b, i) => i % 4096 < 64 ? (byte)7 : b)]);
    }

    [Fact]
    public async Task Nobody_writes_lines_of_their_own_into_the_log()
    {
        await using var host = await ServerHost.WithClub();
        await host.Refused("/no%0Asuch%0D%0Athing");
        Assert.Equal("no operation answers POST /no?such??thing", Assert.Single(host.Log, l => l.Contains("such")));
    }

    [Theory]
    [InlineData("multipart/form-data", "a")]                                        // without a boundary
    [InlineData("multipart/form-data; boundary=x", "--x\r\nhalf a he")]
    [InlineData("application/x-www-form-urlencoded; charset=utf-7", "a=%zz&&=&%")]
    [InlineData("application/x-www-form-urlencoded", "many")]
    [InlineData("application/x-www-form-urlencoded", "cnt=99999999999999999999&salePrice=%00")]
    public async Task Malformed_forms_are_refused(string type, string body)
    {
        await using var host = await ServerHost.WithClub();
        using var http = new HttpClient();
        using var request = new HttpRequestMessage(HttpMethod.Post, host.Server.ApiAddress + "/items/401/buy");
        request.Headers.Add("neokazToken", host.Token);
        request.Content = new ByteArrayContent(System.Text.Encoding.UTF8.GetBytes(body == "many" ? string.Concat(Enumerable.Range(0, 5000).Select(i => $"a{i}=1&")) : body));
        request.Content.Headers.TryAddWithoutValidation("Content-Type", type);
        using var answer = await http.SendAsync(request);
        var text = await answer.Content.ReadAsStringAsync();
        Assert.True(answer.StatusCode == HttpStatusCode.BadRequest || answer.StatusCode == HttpStatusCode.OK && !text.Contains("SERVER_ERROR"), $"{answer.StatusCode} {text}");
    }

    // SQLite has taken the transaction back by itself.
    static void Fill(ServerHost host) => Change(host, string.Concat(new[] { "UPDATE", "INSERT" }.Select(change =>
        $"CREATE TRIGGER full{change} BEFORE {change} ON part BEGIN SELECT RAISE(ROLLBACK, 'disk is full'); END;")));

    static void MakeRoom(ServerHost host) => Change(host, "DROP TRIGGER fullUPDATE; DROP TRIGGER fullINSERT");

    static void Change(ServerHost host, string sql)
    {
        using var data = new SqliteConnection($"Data Source={host.Folder}/server.db;Pooling=False");
        data.Open();
        using var command = new SqliteCommand(sql, data);
        command.ExecuteNonQuery();
    }

    // The line brings the first request to the server and breaks before the answer; the next one goes both ways.
    [Fact]
    public async Task What_was_asked_for_on_a_broken_line_is_done_once_and_answered_all_the_same()
    {
        await using var host = await ServerHost.WithClub();
        using var line = new TcpListener(IPAddress.Loopback, 0);
        line.Start();
        var server = new Uri(host.Server.Address);
        var carried = Task.Run(async () =>
        {
            for (int turn = 0; turn < 2; turn++)
            {
                using TcpClient client = await line.AcceptTcpClientAsync(), there = new(server.Host, server.Port);
                _ = client.GetStream().CopyToAsync(there.GetStream());
                var answer = new byte[1 << 20];
                int length = await there.GetStream().ReadAsync(answer);
                if (turn == 1) await client.GetStream().WriteAsync(answer.AsMemory(0, length));
                if (turn == 1) await there.GetStream().CopyToAsync(client.GetStream());
            }
        });
        int Cash() => host.Server.Look(host.Club, club => club.Count(Good.Cash));
        host.Server.With(host.Club, club => club.Pay(new Good(Good.Cash, 1000)));
        int before = Cash();
        HttpTransport transport = new(TimeSpan.FromMinutes(1), "key");
        Form form = new() { { "cnt", 1 } };
        Assert.Contains("SUCCESS", await transport.Send($"http://{line.LocalEndpoint}/neokaz/api/items/401/buy", form, host.Token));
        int price = before - Cash();
        host.Clock.Advance(TimeSpan.FromHours(1));                              // until the player has it sent again
        Assert.Contains($"\"time\":{host.Clock.Now},", await transport.Send(host.Server.ApiAddress + "/items/401/buy", form, host.Token));
        Assert.Equal(price, before - Cash());
        await host.Post("/items/401/buy", ("cnt", "1"));
        Assert.Equal((true, price), (price > 0, before - price - Cash()));
    }
}
