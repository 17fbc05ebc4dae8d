namespace Game;

// Sounds by their address.
public sealed partial class KivUtils
{
    readonly Dictionary<string, AudioClip> m_dictAudioCache = [];

    /// <summary>Hands over the sound, which is loaded once. Nobody is called when there is none.</summary>
    public static async Task GetSoundFromWWW(string url, Action<AudioClip> result, Component? owner = null)
    {
        var kept = Instance.m_dictAudioCache;
        if (!kept.TryGetValue(url, out var clip))
        {
            if (await Download(url, owner) is not { } bytes) return;
            try
            {
                kept[url] = clip = new(url, bytes);
            }
            catch (InvalidDataException e)
            {
                Stage.Log(e.Message);
                return;
            }
        }
        result(clip);
    }
}
