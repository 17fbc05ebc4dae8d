namespace Game;

/// <summary>Finds an older game that was installed separately. Here there never is one.</summary>
public static class VersionCheckWrapper
{
    public static bool isAppInstalled() => false;
    public static void removeApp() { }
}
