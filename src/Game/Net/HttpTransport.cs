using System.Net;
using System.Text;

namespace Game;

/// <summary>
/// Talks HTTP, in the background. The game's own server wants to know its client by a key. Where its answer gets lost, such as when the
/// machine sleeps in between, it is asked once more under the same number: it does what was asked once, and answers again.
/// </summary>
public sealed class HttpTransport(TimeSpan timeOut, string clientKey = "") : ITransport
{
    public Task<string> Send(string url, Form? form, string token)
    {
        Stage.Log(url);
        var number = form?.Number ?? Guid.NewGuid().ToString("N");
        return Task.Run(() => clientKey == "" ? Exchange(url, form, token, number) : Insist(url, form, token, number));
    }

    async Task<string> Insist(string url, Form? form, string token, string number)
    {
        try
        {
            return await Exchange(url, form, token, number);
        }
        catch (HttpRequestException)
        {
            return await Exchange(url, form, token, number);
        }
    }

    async Task<string> Exchange(string url, Form? form, string token, string number)
    {
        using var limit = new CancellationTokenSource(timeOut);
        bool isPost = form is { IsQuery: false };
        using var request = new HttpRequestMessage(isPost ? HttpMethod.Post : HttpMethod.Get, url);
        if (isPost) request.Content = new FormUrlEncodedContent(form!);
        request.Headers.Add(KivNet.sessionTokenKey, token);
        if (clientKey != "") request.Headers.Add("clientKey", clientKey);
        request.Headers.Add("requestNumber", number);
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
