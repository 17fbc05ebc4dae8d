namespace Game;

/// <summary>Matches whose first win has been celebrated, by the end of their challenge.</summary>
public sealed class SpecialChallengeSaveData
{
    const string Key = "SPECIAL_CHALLENGE";

    public Dictionary<string, List<string>> dictUniqueMatchId = [];

    public static SpecialChallengeSaveData Load() => KivUserDefault.Instance.HasKey(Key) ? KivUserDefault.Instance.GetClassForKey<SpecialChallengeSaveData>(Key) ?? new() : new();

    public bool ContainsMatchId(string challenge, string match) => dictUniqueMatchId.TryGetValue(challenge, out var matches) && matches.Contains(match);

    public void AddUniqueMatchId(string challenge, string match)
    {
        if (ContainsMatchId(challenge, match)) return;
        if (!dictUniqueMatchId.TryGetValue(challenge, out var matches)) dictUniqueMatchId[challenge] = matches = [];
        matches.Add(match);
        KivUserDefault.Instance.SetClassForKey(Key, this);
    }

    /// <summary>Forgets challenges that are over.</summary>
    public static void KeepOnly(IEnumerable<string> challenges)
    {
        if (!KivUserDefault.Instance.HasKey(Key)) return;
        var (all, known) = (Load(), challenges.ToHashSet());
        foreach (var challenge in all.dictUniqueMatchId.Keys.Where(c => !known.Contains(c)).ToList()) all.dictUniqueMatchId.Remove(challenge);
        KivUserDefault.Instance.SetClassForKey(Key, all);
    }
}

/// <summary>The match that a club chose last in a challenge of which it has won every match.</summary>
public sealed class CurrentMatchSaveData
{
    const string Key = "liveEventSpecialChallenge_currentmatch";

    public Dictionary<string, int> dictData = [];

    static string Club => GameContext.Instance.GetTeam().teamName ?? "";
    static CurrentMatchSaveData Load() => KivUserDefault.Instance.HasKey(Key) ? KivUserDefault.Instance.GetClassForKey<CurrentMatchSaveData>(Key) ?? new() : new();

    public static int? Find() => Load().dictData.TryGetValue(Club, out int match) ? match : null;

    /// <summary>None forgets it.</summary>
    public static void Save(int? match)
    {
        var all = Load();
        if (match is { } index) all.dictData[Club] = index;
        else if (!all.dictData.Remove(Club)) return;
        KivUserDefault.Instance.SetClassForKey(Key, all);
    }
}
