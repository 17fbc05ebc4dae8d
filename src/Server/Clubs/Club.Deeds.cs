namespace Server;

// What the club has done: achievements and missions count it.
public sealed partial class Club
{
    const int GrownLevel = 15;

    /// <summary>The answer member "completeAchvs": the achievements completed since an answer last told of some.</summary>
    public object CompleteAchvs => Achievements.Tell(this);

    /// <summary>Counts something that achievements and missions reward, such as "LEAGUE_WIN".</summary>
    public void Did(string action, int count = 1)
    {
        ClanRewards.Count(this, action, count);
        MissionBook.Of(this);                       // a new day begins with what was done before
        var counts = Part<Deeds>().Counts;
        counts[action] = counts.GetValueOrDefault(action) + count;
        Missions.Follow(this);
    }

    /// <summary>Counts what was done to one of the core players: "UPGRADE" of the fielder is "CORE_BAT_UPGRADE".</summary>
    public void DidToCore(int playerId, string what)
    {
        if (playerId == Lineup.Core[0]) Did("CORE_BAT_" + what);
        else if (playerId == Lineup.Core[1]) Did("CORE_PIT_" + what);
    }

    /// <summary>How often it was done, since those counts if they are given. Missions begin to count when the lessons are over.</summary>
    internal int Done(string action, IReadOnlyDictionary<string, int>? since = null) => action switch
    {
        "CORE_BAT_LV_15" => HasGrown(pitcher: false),
        "CORE_PIT_LV_15" => HasGrown(pitcher: true),
        _ when since is not null && Lessons.IsRunning(this) => 0,
        _ => Part<Deeds>().Counts.GetValueOrDefault(action) - (since?.GetValueOrDefault(action) ?? 0),
    };

    /// <summary>The same for the player's eyes: a win that he hasn't watched yet doesn't show.</summary>
    internal int Seen(string action, IReadOnlyDictionary<string, int>? since = null) =>
        Math.Max(0, Done(action, since) - (HidesLast(action) ? 1 : 0));

    // A tournament's last game can be watched again until the next one begins, and only a title counts.
    bool HidesLast(string action) => action switch
    {
        "TOURNAMENT_WIN" => Part<Cup>() is var cup && cup.Champion == Id && CupDocument.HasSecret(this, cup),
        "SC_GM_WIN" => LiveEvents.HidesWin(this),
        _ => action.EndsWith("_WIN", StringComparison.Ordinal) && Part<UnseenGames>().IsWon(action[..^4]),
    };

    // Anybody's level counts: a core player may have lost his place long before he gets there.
    int HasGrown(bool pitcher) => Lineup.Cards.Exists(c => c.Lv >= GrownLevel && World.Find(c.Id)!.IsPitcher == pitcher) ? 1 : 0;
}
