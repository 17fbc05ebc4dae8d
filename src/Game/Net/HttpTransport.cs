using System.Net;
using System.Text;

namespace Game;

/// <summary>Talks HTTP, in the background. The game's own server wants to know its client by a key.</summary>
public sealed class HttpTransport(TimeSpan timeOut, string clientKey = "") : ITransport
{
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
        if (clientKey != "") request.Headers.Add("clientKey", clientKey);
        try
        {
            using var answer = await Web.Client.SendAsync(request, limit.Token);
            if (answer.StatusCode >= HttpStatusCode.BadRequest) throw new HttpRequestException($"status {(int)answer.StatusCode}");
            return Encoding.UTF8.GetString(await answer.Content.ReadAsByteArrayAsync(limit.Token));
        }
        catch (Exception e) when (e is OperationCanceledException or InvalidDataException)
        {
            throw new HttpRequestException(e is InvalidDataException ? e.Message : $"no answer within {timeOut.TotalSeconds} s");
        }
    }
}
