using System.IO.Compression;
using System.Net;

namespace Game;

/// <summary>
/// Brings one file of a patch from its address to its place, where it is whole or not at all: a ZIP file by its content, a bundle
/// unpacked. It works in the background.
/// </summary>
public sealed record Delivery(string Address, string Root, string Name)
{
    public enum Outcome { Done, NoAnswer, Missing, Damaged, DiskFault }

    static readonly TimeSpan longestSilence = TimeSpan.FromSeconds(10);

    const int LongestFile = 256 << 20, Piece = 1 << 16;

    /// <summary>The length in bytes that the server has told; 0 when it hasn't.</summary>
    public int Size { get; init; }
    /// <summary>The content that a bundle must have; without one it isn't taken for a bundle.</summary>
    public string? BundleHash { get; init; }
    public TimeSpan LongestSilence { get; init; } = longestSilence;
    /// <summary>What went wrong, for the log.</summary>
    public string Fault { get; private set; } = "";

    public Task<Outcome> Run() => Task.Run(async () =>
    {
        byte[] data;
        try
        {
            data = await Fetch(Address, LongestSilence);
        }
        catch (HttpRequestException e) when (e.StatusCode is HttpStatusCode.NotFound or HttpStatusCode.Gone)
        {
            return End(Outcome.Missing, e.Message);
        }
        catch (Exception e) when (e is HttpRequestException or IOException or OperationCanceledException or InvalidOperationException or NotSupportedException)
        {
            return End(Outcome.NoAnswer, e.Message);
        }
        try
        {
            if (Size > 0 && data.Length != Size) return End(Outcome.Damaged, $"{data.Length} bytes in place of {Size}");
            Store(data);
            return Outcome.Done;
        }
        catch (InvalidDataException e)
        {
            return End(Outcome.Damaged, e.Message);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            return End(Outcome.DiskFault, e.Message);
        }
    });

    /// <summary>Whatever an address holds. A server that falls silent or sends less than it promised is an error.</summary>
    public static Task<byte[]> Fetch(string address) => Fetch(address, longestSilence);

    static async Task<byte[]> Fetch(string address, TimeSpan limit)
    {
        using var silence = new CancellationTokenSource(limit);
        using var answer = await Web.Client.GetAsync(address, HttpCompletionOption.ResponseHeadersRead, silence.Token);
        answer.EnsureSuccessStatusCode();
        using var stream = await answer.Content.ReadAsStreamAsync(silence.Token);
        using var data = new MemoryStream((int)Math.Clamp(answer.Content.Headers.ContentLength ?? 0, 0, LongestFile));
        var piece = new byte[Piece];
        for (int count; (count = await stream.ReadAsync(piece, silence.Token)) > 0;)
        {
            if (data.Length + count > LongestFile) throw new HttpRequestException($"more than {LongestFile} bytes");
            await data.WriteAsync(piece.AsMemory(0, count), silence.Token);
            silence.CancelAfter(limit);
        }
        return data.ToArray();
    }

    /// <summary>How long a file is; 0 if the server doesn't tell.</summary>
    public static async Task<long> Measure(string address)
    {
        using var silence = new CancellationTokenSource(longestSilence);
        try
        {
            using var answer = await Web.Client.SendAsync(new(HttpMethod.Head, address), silence.Token);
            return answer.IsSuccessStatusCode ? answer.Content.Headers.ContentLength ?? 0 : 0;
        }
        catch (Exception e) when (e is HttpRequestException or OperationCanceledException)
        {
            return 0;
        }
    }

    void Store(byte[] data)
    {
        var path = InnerPath.Of(Root, Name) ?? throw new InvalidDataException($"\"{Name}\" leads out of the folder");
        if (BundleHash is { } hash)
        {
            var bundle = BundleFile.IsWhole(data, hash) ? data : Entry(data, Path.GetFileName(path));
            if (!BundleFile.IsWhole(bundle, hash)) throw new InvalidDataException("this is another bundle");
            WholeFile.Write(path, stream => stream.Write(bundle));
        }
        else if (Name.Contains(".zip", StringComparison.OrdinalIgnoreCase)) ZipUtil.Unzip(new MemoryStream(data), Name, Root);
        else WholeFile.Write(path, stream => stream.Write(data));
    }

    static byte[] Entry(byte[] zipped, string name)
    {
        using var zip = new ZipArchive(new MemoryStream(zipped));
        using var data = new MemoryStream();
        ZipUtil.Unpack(zip.GetEntry(name) ?? throw new InvalidDataException($"no \"{name}\" is in it"), data);
        return data.ToArray();
    }

    Outcome End(Outcome outcome, string fault)
    {
        Fault = fault;
        return outcome;
    }
}
