namespace Walks;

/// <summary>Carries requests to the server, tells which are under way, and lets some fail on demand.</summary>
sealed class WalkTransport : ITransport
{
    /// <summary>As the game's own window has one.</summary>
    public const string ClientKey = "walk";
    static readonly TimeSpan patience = TimeSpan.FromMinutes(5);               // a busy machine changes nothing
    readonly HttpTransport http = new(patience, ClientKey);
    Task last = Task.CompletedTask;

    public int Waiting { get; private set; }
    /// <summary>What the next requests get in place of the server's answer; null stands for no answer.</summary>
    public Queue<string?> Instead { get; } = [];

    public async Task<string> Send(string url, Form? form, string token)
    {
        Waiting++;
        var before = last;
        var done = new TaskCompletionSource();
        last = done.Task;
        try
        {
            await before;                       // one after the other: chance on the server follows their order
            if (!Instead.TryDequeue(out var answer)) return await http.Send(url, form, token);
            await Task.Yield();
            return answer ?? throw new HttpRequestException("no answer");
        }
        finally
        {
            done.SetResult();
            Waiting--;
        }
    }
}
