namespace Game;

/// <summary>Fetches new resources while the game runs.</summary>
public static class ResUpdatePopup
{
    public static void create() => Stage.Log("closed: resUpdatePopup");
}
