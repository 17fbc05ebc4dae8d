namespace Server;

/// <summary>A club's tournament: who plays, how far it has come, and what the club has prepared for its next game.</summary>
public sealed class Cup
{
    public int No, Rounds;
    /// <summary>The overall that nobody may have, where there is such a limit.</summary>
    public int Limit;
    public bool Applied;
    /// <summary>The club's place in the first round, from 1, as soon as it has entered.</summary>
    public int Place;
    /// <summary>The club has seen its latest game, or is watching it.</summary>
    public bool IsWatched, IsWatching;
    /// <summary>Every round's clubs in their places, the first round first. Those of the next round follow when one is decided.</summary>
    public List<List<CupSlot>> Slots = [];
    /// <summary>The place in the final that the club has voted for.</summary>
    public int Vote;
    public bool RewardTaken, VoteRewardTaken;
    public List<PastCup> Past = [];

    // for the next game
    public List<NewsEntry> News = [];
    public int Starter, Spirit;
    /// <summary>What the equipment adds until the tournament ends.</summary>
    public int Gear;
    /// <summary>Who has started, the latest last. He rests for some games.</summary>
    public List<int> Started = [];
    /// <summary>By card, as the client writes it.</summary>
    public Dictionary<int, string> Strategy = [];

    /// <summary>The latest game is shown. Whoever ends the program before he is back at the tournament has not seen it.</summary>
    public void Watch() => (IsWatched, IsWatching) = (true, IsWatching || !IsWatched);

    public bool IsDrawn => Slots.Count > 0;
    /// <summary>The first round that isn't decided.</summary>
    public int Next => Math.Max(1, Slots.Count);
    public bool IsOver => Slots.Count > Rounds;
    public int Champion => IsOver ? Slots[^1][0].Club : 0;

    /// <summary>The place of a club in a round, from 1; 0 when it isn't there.</summary>
    public int PlaceOf(int club, int round) => club != 0 && round <= Slots.Count ? Slots[round - 1].FindIndex(s => s.Club == club) + 1 : 0;

    /// <summary>Whether a club that has entered has a game ahead.</summary>
    public bool IsIn(int club) => !IsDrawn || PlaceOf(club, Next) > 0 && !IsOver;

    /// <summary>The last round that a club has reached, one more than there are for the champion.</summary>
    public int LastRoundOf(int club) => Enumerable.Range(1, Slots.Count).LastOrDefault(round => PlaceOf(club, round) > 0);

    /// <summary>Another card of the same player keeps what was decided for him, and must rest as long.</summary>
    internal void Replace(int old, int card)
    {
        foreach (var entry in News) entry.Replace(old, card);
        if (Starter == old) Starter = card;
        Started = Started.ConvertAll(id => id == old ? card : id);
        if (Strategy.Remove(old, out var strategy)) Strategy[card] = strategy;
    }
}

/// <summary>A club in a round; nobody has the number 0.</summary>
public sealed class CupSlot
{
    public int Club, Runs;
    public bool Won;
}

/// <summary>How an earlier tournament ended.</summary>
public sealed class PastCup
{
    public int No, First, Second, Limit;
}
