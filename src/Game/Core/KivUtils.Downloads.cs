namespace Game;

// Pictures by their address.
public sealed partial class KivUtils
{
    internal static readonly TimeSpan downloadLimit = TimeSpan.FromSeconds(10);

    /// <summary>From the address, or without one from the resource folder.</summary>
    public static void DownloadImageAndSetup(string imgUrl, TextureWidget texture, string imgPath)
    {
        if (imgUrl == "") SetTexture(imgPath, texture); else DownloadImage(imgUrl, texture).Forget(Instance);
    }

    /// <summary>The widget becomes clear when the download fails.</summary>
    public static async Task DownloadImage(string imgUrl, TextureWidget texture)
    {
        Texture? image = null;
        await GetImageFromWWW(imgUrl, loaded => image = loaded);
        if (texture != null) texture.Texture = image;
    }

    /// <summary>Hands over the picture, unless the owner has ended or there is none. What the patch has brought needs no download.</summary>
    public static async Task GetImageFromWWW(string url, Action<Texture> result, Component? owner = null)
    {
        var storage = AppContext.Instance.getUrlStorage();
        var file = storage == "" ? url : url.Replace(storage, "");
        var local = GetImageFromDocument(AppContext.Instance.GetResourcePath(AppContext.Instance.ResDirName + file), null, false);
        if (local is null && await Download(url, owner) is { } bytes) local = Texture.From(bytes);
        if (local is not null) result(local);
    }

    static async Task<byte[]?> Download(string url, Component? owner)
    {
        if (owner == null) owner = Instance;
        using var limit = new CancellationTokenSource(downloadLimit);
        try
        {
            return await owner.Own(Stage.Current.Work(Web.Client.GetByteArrayAsync(url, limit.Token)));
        }
        catch (Exception e) when (e is HttpRequestException or TaskCanceledException or InvalidOperationException or NotSupportedException)
        {
            Stage.Log($"{e.Message}, url = {url}");
            return null;
        }
    }
}
