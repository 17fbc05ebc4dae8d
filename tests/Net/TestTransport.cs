namespace Tests;

/// <summary>Notes every request, and answers each in the next frame with what the test has prepared.</summary>
sealed class TestTransport : ITransport
{
    public readonly List<(string Url, Form? Form, string Token)> Requests = [];

    /// <summary>What was asked for, without the server's address.</summary>
    public string[] Commands => [.. Requests.Select(r => r.Url[KivNet.API_SERVER.Length..])];

    /// <summary>Gets the address; null stands for a server that doesn't answer.</summary>
    public Func<string, string?> Answer = _ => """{"resultCode":"SUCCESS","data":{}}""";

    /// <summary>What an answer waits for.</summary>
    public Func<string, Task> Delay = _ => Task.CompletedTask;

    public async Task<string> Send(string url, Form? form, string token)
    {
        Requests.Add((url, form, token));
        await Task.Yield();
        await Delay(url);
        return Answer(url) ?? throw new HttpRequestException("nobody there");
    }
}
