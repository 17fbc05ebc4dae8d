namespace Game;

/// <summary>Plays the league on its own.</summary>
public sealed class AutoLeagueManager : SingletonBehaviour<AutoLeagueManager>
{
    public AutoLeagueInfo? info;
}

public sealed class AutoLeagueInfo
{
    public void RefreshCurrentLeagueInfo() => LegacyLog.Log("automatic league: new data");
}
