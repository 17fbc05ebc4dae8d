using System.Text.RegularExpressions;

namespace Walks;

/// <summary>Carries requests to the server, tells which are under way, and lets some fail on demand.</summary>
sealed partial class WalkTransport : ITransport
{
    /// <summary>As the game's own window has one.</summary>
    public const string ClientKey = "walk";
    /// <summary>An answer that refuses whatever was asked for.</summary>
    public const string Refusal = """{"resultCode":"NOT_AVAILABLE","resultMsg":"","data":null,"errorParams":null,"time":0}""";
    static readonly TimeSpan patience = TimeSpan.FromMinutes(5);               // a busy machine changes nothing
    /// <summary>The server does what was asked for, but nobody hears of that.</summary>
    public const string Lost = "";
    readonly HttpTransport http = new(patience, ClientKey);
    Task last = Task.CompletedTask;

    [GeneratedRegex(@"(?<=/)\d+")]
    private static partial Regex Numbers();

    public int Waiting { get; private set; }
    /// <summary>What the next requests get in place of the server's answer; null stands for no answer.</summary>
    public Queue<string?> Instead { get; } = [];

    /// <summary>The path of the last request that didn't reach the server, with # for its numbers.</summary>
    public string? Failed { get; set; }

    public async Task<string> Send(string url, Form? form, string token)
    {
        Waiting++;
        var before = last;
        var done = new TaskCompletionSource();
        last = done.Task;
        try
        {
            await before;                       // one after the other: chance on the server follows their order
            if (!Instead.TryDequeue(out var answer))
            {
                var text = await http.Send(url, form, token);
                Stage.Current.One<KivNetAPI.State>()._mContFailCnt = 0;         // walks lose more answers than the game puts up with
                return text;
            }
            Failed = Numbers().Replace(new Uri(url).AbsolutePath, "#");
            if (answer == Lost) await http.Send(url, form, token); else await Task.Yield();
            return answer is null or Lost ? throw new HttpRequestException("no answer") : answer;
        }
        finally
        {
            done.SetResult();
            Waiting--;
        }
    }
}
