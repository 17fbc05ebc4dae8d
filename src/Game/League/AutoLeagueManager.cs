namespace Game;

public enum AutoLeagueState { NONE, PREPARE_START, AUTO_PLAYING, STOP }

/// <summary>Plays the league on its own.</summary>
public sealed class AutoLeagueManager : SingletonBehaviour<AutoLeagueManager>
{
    public AutoLeagueInfo info = new();

    public static new AutoLeagueManager Instance => GetOrCreateInstance();

    public bool IsNowAutoPlaying() => info.autoLeagueState == AutoLeagueState.AUTO_PLAYING;

    public void AutoLeagueStart() => Closed.Say("automatic league");

    public void AddRewardItem(RewardItem item) => LegacyLog.Log("automatic league: " + item);

    public void AutoLeagueStop(bool checkPopup, bool isCancel) => (info.autoLeagueState, info.isAutoMode) = (AutoLeagueState.NONE, false);
}

public sealed class AutoLeagueInfo
{
    public AutoLeagueState autoLeagueState;
    public bool isAutoMode, isEnergyTime, isAvailableAutoPlay = true;

    public void RefreshCurrentLeagueInfo() => LegacyLog.Log("automatic league: new data");
}
