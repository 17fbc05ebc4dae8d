namespace Game;

/// <summary>The player's account.</summary>
public sealed class NexoManager : SingletonBehaviour<NexoManager>
{
    public static new NexoManager Instance => GetOrCreateInstance();

    public void acquireNexoUid() => Stage.Log("link an account");
    public void showDialog(string page) => Stage.Log("closed: account page " + page);
    public void logout() => Stage.Log("logout");
}
