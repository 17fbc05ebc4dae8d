namespace Game;

// Pictures by their address.
public sealed partial class KivUtils
{
    const int LargestDownload = 8 << 20, LongestSide = 4096;        // bytes, pixels
    internal static readonly TimeSpan downloadLimit = TimeSpan.FromSeconds(10);

    /// <summary>From the address, or without one from the resource folder.</summary>
    public static void DownloadImageAndSetup(string imgUrl, TextureWidget texture, string imgPath)
    {
        if (imgUrl == "") SetTexture(imgPath, texture); else DownloadImage(imgUrl, texture).Forget(Instance);
    }

    /// <summary>The widget is clear until the picture is there, also when it never comes. What it has been given meanwhile stays.</summary>
    public static async Task DownloadImage(string imgUrl, TextureWidget texture)
    {
        Texture? image = null;
        var waiting = texture.Texture = new(1, 1);
        await GetImageFromWWW(imgUrl, loaded => image = loaded);
        if (texture != null && texture.Texture == waiting) texture.Texture = image;
    }

    /// <summary>Hands over the picture, unless the owner has ended or there is none. What the patch has brought needs no download.</summary>
    public static async Task GetImageFromWWW(string url, Action<Texture> result, Component? owner = null)
    {
        var storage = AppContext.Instance.getUrlStorage();
        var file = storage == "" ? url : url.Replace(storage, "");
        var local = GetImageFromDocument(AppContext.Instance.GetResourcePath(AppContext.Instance.ResDirName + file), null, false);
        if (local is null && await Download(url, owner) is { } bytes)
        {
            // An address may be anybody's: only bitmaps of a sound size.
            local = bytes is [(byte)'<', ..] ? null : Texture.From(bytes);
            if (local is not { Width: <= LongestSide, Height: <= LongestSide })
            {
                Stage.Log($"no picture that can be shown, url = {url}");
                return;
            }
        }
        if (local is not null) result(local);
    }

    static async Task<byte[]?> Download(string url, Component? owner)
    {
        if (owner == null) owner = Instance;
        using var limit = new CancellationTokenSource(downloadLimit);
        try
        {
            return await owner.Own(Stage.Current.Work(Read(url, limit.Token)));
        }
        catch (Exception e) when (e is HttpRequestException or TaskCanceledException or InvalidOperationException or NotSupportedException)
        {
            Stage.Log($"{e.Message}, url = {url}");
            return null;
        }
    }

    static async Task<byte[]> Read(string url, CancellationToken limit)
    {
        using var answer = await Web.Client.GetAsync(url, HttpCompletionOption.ResponseHeadersRead, limit);
        answer.EnsureSuccessStatusCode();
        await answer.Content.LoadIntoBufferAsync(LargestDownload, limit);
        return await answer.Content.ReadAsByteArrayAsync(limit);
    }
}
