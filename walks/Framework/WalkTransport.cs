namespace Walks;

/// <summary>Carries requests to the server, tells which are under way, and lets some fail on demand.</summary>
sealed class WalkTransport : ITransport
{
    /// <summary>As the game's own window has one.</summary>
    public const string ClientKey = "walk";
    readonly HttpTransport http = new(TimeSpan.FromSeconds(KivNet.TimeOut), ClientKey);

    public int Waiting { get; private set; }
    /// <summary>What the next requests get in place of the server's answer; null stands for no answer.</summary>
    public Queue<string?> Instead { get; } = [];

    public async Task<string> Send(string url, Form? form, string token)
    {
        Waiting++;
        try
        {
            if (!Instead.TryDequeue(out var answer)) return await http.Send(url, form, token);
            await Task.Yield();
            return answer ?? throw new HttpRequestException("no answer");
        }
        finally
        {
            Waiting--;
        }
    }
}
