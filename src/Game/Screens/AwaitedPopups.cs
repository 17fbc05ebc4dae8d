// Popups and managers of features that are still to come. Whoever writes one in a file of its own deletes it here.
namespace Game;

public sealed class LiveEventCurrent(JsonNode? data)
{
    public readonly string key = JsonUtils.GetString(data, "key");
    /// <summary>Seconds until the server is asked again.</summary>
    public readonly int checkDelay = JsonUtils.GetInt(data, "checkDelay");
}

public sealed class LiveEventManager : SingletonBehaviour<LiveEventManager>
{
    public bool backButtonClicked, clicked;
    public string keyType = "";
    public Action? matchResultCallback;
    public int currentSpecialChallengeId;
    public MainLiveEventSlot? mainLiveEventSlot;

    public static new LiveEventManager Instance => GetOrCreateInstance();

    public void StartGameLoading() => Stage.Log("closed: the game of a live event");

    public void RequestPlayResult() => Stage.Log("closed: the result of a special challenge");

    public void RequestSpecialChallengeCurrent(int challengeId, bool showsNoMatch, bool isInBackground) => Stage.Log($"closed: special challenge {challengeId}");
}

public abstract class MainLiveEventSlot : Component
{
    public bool IsExpanded;

    public abstract void ChangeMainSlot();
    public abstract void OnClickMainSlot();
}

/// <summary>What a player sees of a feature that isn't open yet.</summary>
static class Closed
{
    public static void Say(string what)
    {
        Stage.Log("closed: " + what);
        ToastPopupManager.Instance.create(DataParser.Instance.getStringById("Screen_Closed"));
    }
}

public static class ClassicPlayerCareerPopup
{
    public static void create(TeamPlayer player, bool isAccumulate) => Closed.Say("classicPlayerCareerPopup");
}
