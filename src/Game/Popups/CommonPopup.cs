namespace Game;

/// <summary>A plain message.</summary>
public static class CommonPopup
{
    public static void create(string msg, bool isQuit, bool isAccumulate) => DefaultErrorPopup.create(msg, isQuit, null, null, isAccumulate);
}
