using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Tests;

public sealed class HttpTests : SceneTest
{
    readonly TcpListener listener = new(IPAddress.Loopback, 0);
    readonly string address;

    public HttpTests()
    {
        listener.Start();
        address = $"http://{listener.LocalEndpoint}";
        KivNet.API_SERVER = address + "/neokaz/api/";
    }

    public override void Dispose()
    {
        listener.Dispose();
        base.Dispose();
    }

    [Theory]
    [InlineData(KivNet.HttpMethod.HttpMethodPost, true, "POST /neokaz/api/x?a=b", "name=%C3%84+%26+%3D&on=true&no=-3")]
    [InlineData(KivNet.HttpMethod.HttpMethodPost, false, "POST /neokaz/api/x?a=b", "empty=0")]
    [InlineData(KivNet.HttpMethod.HttpMethodGet, true, "GET /neokaz/api/x?a=b", "")]
    public void A_request_carries_its_form_and_the_token_at_that_moment(KivNet.HttpMethod method, bool hasForm, string line, string body)
    {
        var served = Serve("200 OK", "\uFEFF  {}");
        KivNet.SetSessionToken("first");
        KivNet.SetSessionToken("null");
        var text = KivNet.Query("/x?a=b", hasForm ? new() { { "name", "Ä & =" }, { "on", true }, { "no", -3 } } : null, method);
        KivNet.SetSessionToken("second");
        Assert.True(Indicator.Instance.isVisible());
        var request = Finish(served);
        Assert.StartsWith(line + " HTTP/1.1\r\n", request);
        Assert.Contains("\r\nneokazToken: first\r\n", request);
        Assert.EndsWith("\r\n\r\n" + body, request);
        Assert.Equal("{}", Finish(text));
        Assert.False(Indicator.Instance.isVisible());
        Assert.DoesNotContain(log, l => l.Contains("first"));
    }

    [Theory]
    [InlineData("500 Oops", "{}", "TIMEOUT")]
    [InlineData("200 OK", "NoConnection", "NoConnection")]
    [InlineData("200 OK", "", "")]
    public void Only_an_answer_without_fault_counts(string status, string body, string expected)
    {
        Serve(status, body).Forget();
        Assert.Equal(expected, Finish(KivNet.Query("/x", null, KivNet.HttpMethod.HttpMethodGet)));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_silent_server_and_none_at_all_are_the_same(bool listens)
    {
        if (!listens) listener.Stop();
        KivNet.Transport = new HttpTransport(TimeSpan.FromMilliseconds(50));
        Assert.Equal("TIMEOUT", Finish(KivNet.Query("/x", null, KivNet.HttpMethod.HttpMethodGet)));
    }

    [Fact]
    public void The_token_goes_in_the_clear_only_within_this_machine()
    {
        Assert.Equal(address + "/coupon/submit", KivNet.DeepLinkServerUrl);
        Assert.Throws<ArgumentException>(() => KivNet.API_SERVER = "http://game.example/neokaz/api");
        KivNet.API_SERVER = "https://game.example/neokaz/api";
        Assert.Equal("https://game.example/coupon/submit", KivNet.DeepLinkServerUrl);
    }

    // Takes one request, answers it and brings what came.
    Task<string> Serve(string status, string body) => Task.Run(async () =>
    {
        using var connection = await listener.AcceptSocketAsync();
        var request = "";
        var buffer = new byte[4096];
        do request += Encoding.UTF8.GetString(buffer, 0, await connection.ReceiveAsync(buffer));
        while (request.Split("\r\n\r\n") is not [var head, var rest] || head.Contains("Content-Length: ") && !head.Contains($"Content-Length: {rest.Length}"));
        var answer = $"HTTP/1.1 {status}\r\nContent-Length: {Encoding.UTF8.GetByteCount(body)}\r\nConnection: close\r\n\r\n{body}";
        await connection.SendAsync(Encoding.UTF8.GetBytes(answer));
        return request;
    });
}
