namespace Game;

public enum AutoLeagueState { NONE, PREPARE_START, AUTO_PLAYING, STOP }

/// <summary>Plays the league on its own.</summary>
public sealed class AutoLeagueManager : SingletonBehaviour<AutoLeagueManager>
{
    public AutoLeagueInfo? info;

    public bool IsNowAutoPlaying() => info?.autoLeagueState == AutoLeagueState.AUTO_PLAYING;

    public void AddRewardItem(RewardItem item) => LegacyLog.Log("automatic league: " + item);

    public void AutoLeagueStop(bool checkPopup, bool isCancel)
    {
        if (info is not null) (info.autoLeagueState, info.isAutoMode) = (AutoLeagueState.NONE, false);
    }
}

public sealed class AutoLeagueInfo
{
    public AutoLeagueState autoLeagueState;
    public bool isAutoMode;

    public void RefreshCurrentLeagueInfo() => LegacyLog.Log("automatic league: new data");
}
