using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Tests;

/// <summary>A resource server that can behave badly.</summary>
sealed class RoughServer : IDisposable
{
    public enum Mood { Well, CutOff, OtherPage, Error, Silent, Slow }

    readonly TcpListener listener = new(IPAddress.Loopback, 0);
    readonly ConcurrentBag<TcpClient> open = [];

    public RoughServer()
    {
        listener.Start();
        _ = Accept();
    }

    public string Address => $"http://{listener.LocalEndpoint}";
    public ConcurrentDictionary<string, byte[]> Files { get; } = [];
    /// <summary>The paths that were asked for with GET.</summary>
    public ConcurrentQueue<string> Asked { get; } = [];
    /// <summary>How it answers a path that is asked for the nth time.</summary>
    public Func<string, int, Mood> MoodFor { get; set; } = (_, _) => Mood.Well;

    public void Dispose()
    {
        listener.Stop();
        foreach (var client in open) client.Dispose();
    }

    async Task Accept()
    {
        try
        {
            while (true) _ = Answer(await listener.AcceptTcpClientAsync());
        }
        catch (Exception e) when (e is SocketException or ObjectDisposedException) { /* stopped */ }
    }

    async Task Answer(TcpClient client)
    {
        open.Add(client);
        try
        {
            var stream = client.GetStream();
            using var reader = new StreamReader(stream, leaveOpen: true);
            var words = (await reader.ReadLineAsync() ?? "").Split(' ');
            while (await reader.ReadLineAsync() is { Length: > 0 }) { }
            var (method, path) = (words[0], words[1]);
            if (method == "GET") Asked.Enqueue(path);
            var mood = method == "GET" ? MoodFor(path, Asked.Count(p => p == path)) : Mood.Well;
            if (mood == Mood.Silent) return;            // and the connection stays open
            bool exists = Files.TryGetValue(path, out var data);
            if (mood == Mood.OtherPage) data = Encoding.UTF8.GetBytes("<html>Please sign in to this network</html>");
            var status = mood == Mood.Error ? "500 Error" : exists ? "200 OK" : "404 Not Found";
            data ??= [];
            await stream.WriteAsync(Encoding.ASCII.GetBytes($"HTTP/1.1 {status}\r\nContent-Length: {data.Length}\r\nConnection: close\r\n\r\n"));
            if (method == "GET") for (int sent = 0, end = mood == Mood.CutOff ? data.Length / 2 : data.Length, piece = mood == Mood.Slow ? 1 + end / 5 : end; sent < end; sent += piece)
            {
                await stream.WriteAsync(data.AsMemory(sent, Math.Min(piece, end - sent)));
                if (mood == Mood.Slow) await Task.Delay(5);
            }
            client.Dispose();
        }
        catch (Exception e) when (e is IOException or ObjectDisposedException or IndexOutOfRangeException) { /* the client has gone */ }
    }
}
