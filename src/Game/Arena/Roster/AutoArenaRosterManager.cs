namespace Game;

/// <summary>Fills the empty places of an arena's team with the best who fit and keep to its rules.</summary>
public sealed class AutoArenaRosterManager
{
    ArenaRoster _arenaRoster = null!;
    List<DeckChangeCondition> _listDeckChangeCondition = [];

    /// <summary>Whether anybody was placed. Minimums take only those who count at first, so it goes round until nobody more fits.</summary>
    public bool Check(ArenaRoster arenaRoster, List<DeckChangeCondition> deckChangeConditions)
    {
        (_arenaRoster, _listDeckChangeCondition) = (arenaRoster, deckChangeConditions);
        bool isModified = false;
        while (Fill() || _arenaRoster.startings.Exists(s => s.playerId == 0 && MakeRoom(s, [s.posStr]))) isModified = true;
        return isModified;
    }

    // Who plays elsewhere moves over when another one can take his place.
    bool MakeRoom(PosPlayerId place, HashSet<string> tried)
    {
        if (ChooseFielder(place) is { } fielder)
        {
            place.playerId = fielder.playerId;
            return true;
        }
        foreach (var other in _arenaRoster.startings)
        {
            if (tried.Contains(other.posStr) || _arenaRoster.GetPlayer(other.playerId) is not { } mover || !CanPlay(mover, place.posStr)) continue;
            tried.Add(other.posStr);
            (place.playerId, other.playerId) = (mover.playerId, 0);
            if (MakeRoom(other, tried)) return true;
            (place.playerId, other.playerId) = (0, mover.playerId);
        }
        return false;
    }

    bool Fill()
    {
        bool isModified = false;
        foreach (var place in _arenaRoster.startings.Where(s => s.playerId == 0))
            if (ChooseFielder(place) is { } fielder) (place.playerId, isModified) = (fielder.playerId, true);
        foreach (var (ids, positions) in new (List<int>, PitcherPosition[])[]
        {
            (_arenaRoster.spIds, [PitcherPosition.PITCHER_POS_SP]), (_arenaRoster.rpIds, [PitcherPosition.PITCHER_POS_RP]), (_arenaRoster.cpIds, [PitcherPosition.PITCHER_POS_CP, PitcherPosition.PITCHER_POS_RP]),
        })
            for (int i = 0; i < ids.Count; i++)
                if (ids[i] == 0 && Choose(p => p.playerCategory == PlayerCategory.PLAYER_CATEGORY_PITCHER && positions.Contains(p.pitPos)) is { } pitcher) (ids[i], isModified) = (pitcher.playerId, true);
        return isModified;
    }

    TeamPlayer? ChooseFielder(PosPlayerId place) => Choose(p => p.playerCategory == PlayerCategory.PLAYER_CATEGORY_FIELDER && CanPlay(p, place.posStr));

    // Those with one place only come first: the others are still needed elsewhere.
    TeamPlayer? Choose(Predicate<TeamPlayer> fits) => _arenaRoster.players.Where(p => fits(p) && p.playerId != GameContext.Instance.FaPlayerId)
        .OrderBy(p => new[] { p.dfC, p.dfB1, p.dfB2, p.dfB3, p.dfSS, p.dfOF }.Count(d => d > 0) != 1).ThenByDescending(p => p.GetOverall(_arenaRoster.Counts)).FirstOrDefault(MayJoin);

    bool MayJoin(TeamPlayer player)
    {
        List<int> team = [.. _arenaRoster.startings.Select(s => s.playerId).Concat(_arenaRoster.spIds).Concat(_arenaRoster.rpIds).Concat(_arenaRoster.cpIds).Where(id => id != 0)];
        return !team.Exists(id => _arenaRoster.GetPlayer(id)?.personId == player.personId) && _listDeckChangeCondition.TrueForAll(c => c.CheckAddPlayer(player.playerId, team, _arenaRoster));
    }

    static bool CanPlay(TeamPlayer p, string pos) => pos switch
    {
        "C" => p.dfC != 0, "B1" => p.dfB1 != 0, "B2" => p.dfB2 != 0, "B3" => p.dfB3 != 0, "SS" => p.dfSS != 0, "LF" or "CF" or "RF" => p.dfOF != 0, _ => true,
    };
}
