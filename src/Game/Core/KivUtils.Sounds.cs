namespace Game;

// Sounds by their address.
public sealed partial class KivUtils
{
    const string FileScheme = "file://";
    readonly Dictionary<string, AudioClip> m_dictAudioCache = [];

    /// <summary>The address of a sound that the patch has brought; none when it hasn't.</summary>
    public static string? GetDownloadedSound(string file) =>
        InnerPath.Of(AppContext.Instance.GetResourcePath("assetBundle"), file) is { } path && File.Exists(path) ? FileScheme + path : null;

    /// <summary>Hands over the sound, named as its file, which is loaded once. Nobody is called when there is none.</summary>
    public static async Task GetSoundFromWWW(string url, Action<AudioClip> result, Component? owner = null)
    {
        var kept = Instance.m_dictAudioCache;
        if (!kept.TryGetValue(url, out var clip))
        {
            try
            {
                var bytes = !url.StartsWith(FileScheme, StringComparison.Ordinal) ? await Download(url, owner)
                    : await (owner == null ? Instance : owner).Own(File.ReadAllBytesAsync(url[FileScheme.Length..]));
                if (bytes is null) return;
                kept[url] = clip = new(Path.GetFileNameWithoutExtension(url), bytes);
            }
            catch (Exception e) when (e is InvalidDataException or IOException)
            {
                Stage.Log(e.Message);
                return;
            }
        }
        result(clip);
    }
}
