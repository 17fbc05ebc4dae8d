namespace Game;

// Portraits. There are too many for the patch: the resource server draws each when it is first asked for, and here it is kept.
public sealed partial class KivUtils
{
    const string Portraits = "person/";
    const float Rest = 30;                                                  // seconds until one that didn't come is asked for again
    readonly Dictionary<string, Task> m_portraits = [];

    /// <summary>How many are on the way.</summary>
    public static int AwaitedPortraits => Instance.m_portraits.Values.Count(t => !t.IsCompleted);

    /// <summary>Ends when the portrait lies in the resource folder, or can't be had.</summary>
    public static Task FetchPortrait(string imgPath)
    {
        var (storage, asked) = (AppContext.Instance.getUrlStorage(), Instance.m_portraits);
        if (storage == "" || !imgPath.StartsWith(Portraits)) return Task.CompletedTask;
        return asked.TryGetValue(imgPath, out var known) ? known : asked[imgPath] = Fetch($"{storage}/{AppContext.Instance.ResDirName}/{imgPath}", imgPath);
    }

    static async Task Fetch(string url, string imgPath)
    {
        if (await Download(url, null) is { } bytes) WriteFile("/" + imgPath, bytes);
        else Instance.Begin(() => Instance.AllowAnother(imgPath));
    }

    async Task AllowAnother(string imgPath)
    {
        await Seconds(Rest);
        m_portraits.Remove(imgPath);
    }
}
