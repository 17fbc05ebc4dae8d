namespace Game;

/// <summary>Plays the music.</summary>
public sealed class BGMPlayer : SingletonBehaviour<BGMPlayer>
{
    public static new BGMPlayer Instance => GetOrCreateInstance();

    public void Play(string code, float delay = 0, bool stopsOther = true) => LegacyLog.Log("music: " + code);

    public void SetBGM(string fileName, float WaitTime, bool stopPreBGM) => Play(fileName, WaitTime, stopPreBGM);

    public static void EnterScout() => LegacyLog.Log("music: scouting");
    public static void EnterClan() => LegacyLog.Log("music: clans");
    public static void ExitScout(bool isFromStatusBar) => LegacyLog.Log("music: main");
}
