using System.Net;
using System.Text;

namespace Game;

/// <summary>Talks HTTP. The exchange runs in the background, and all games of the process share the connections.</summary>
public sealed class HttpTransport(TimeSpan timeOut) : ITransport
{
    const int LargestAnswer = 64 << 20;                     // bytes
    static readonly HttpClient client = new(new SocketsHttpHandler { AutomaticDecompression = DecompressionMethods.All })
    {
        MaxResponseContentBufferSize = LargestAnswer,
        Timeout = Timeout.InfiniteTimeSpan,                 // each request has its own limit
    };

    public Task<string> Send(string url, Form? form, string token)
    {
        Stage.Log(url);
        return Task.Run(() => Exchange(url, form, token));
    }

    async Task<string> Exchange(string url, Form? form, string token)
    {
        using var limit = new CancellationTokenSource(timeOut);
        using var request = new HttpRequestMessage(form is null ? HttpMethod.Get : HttpMethod.Post, url);
        if (form is not null) request.Content = new FormUrlEncodedContent(form);
        request.Headers.Add(KivNet.sessionTokenKey, token);
        try
        {
            using var answer = await client.SendAsync(request, limit.Token);
            if (answer.StatusCode >= HttpStatusCode.BadRequest) throw new HttpRequestException($"status {(int)answer.StatusCode}");
            return Encoding.UTF8.GetString(await answer.Content.ReadAsByteArrayAsync(limit.Token));
        }
        catch (OperationCanceledException)
        {
            throw new HttpRequestException($"no answer within {timeOut.TotalSeconds} s");
        }
    }
}
