namespace Game;

/// <summary>Plays the music.</summary>
public sealed class BGMPlayer : SingletonBehaviour<BGMPlayer>
{
    public static void EnterScout() => LegacyLog.Log("music: scouting");
    public static void EnterClan() => LegacyLog.Log("music: clans");
    public static void ExitScout(bool isFromStatusBar) => LegacyLog.Log("music: main");
}
