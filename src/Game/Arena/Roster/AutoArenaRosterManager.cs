namespace Game;

/// <summary>Fills the empty places of an arena's team with the best who fit and keep to its rules.</summary>
public sealed class AutoArenaRosterManager
{
    ArenaRoster _arenaRoster = null!;
    List<DeckChangeCondition> _listDeckChangeCondition = [];
    List<Place> places = [];

    /// <summary>Whether anybody was placed. Minimums take only those who count at first, so it goes round until nobody more fits.</summary>
    public bool Check(ArenaRoster arenaRoster, List<DeckChangeCondition> deckChangeConditions)
    {
        (_arenaRoster, _listDeckChangeCondition) = (arenaRoster, deckChangeConditions);
        places =
        [
            .. arenaRoster.startings.Select(s => new Place(p => p.playerCategory == PlayerCategory.PLAYER_CATEGORY_FIELDER && CanPlay(p, s.posStr), () => s.playerId, id => s.playerId = id)),
            .. Pitchers(arenaRoster.spIds, PitcherPosition.PITCHER_POS_SP), .. Pitchers(arenaRoster.rpIds, PitcherPosition.PITCHER_POS_RP),
            .. Pitchers(arenaRoster.cpIds, PitcherPosition.PITCHER_POS_CP, PitcherPosition.PITCHER_POS_RP),
        ];
        HashSet<int> chosen = [.. places.Select(p => p.PlayerId)];              // by the player himself
        bool isModified = false, isBetter;
        do
        {
            while (Fill() || places.Exists(p => p.PlayerId == 0 && (MakeRoom(p, [p, .. places.Where(o => chosen.Contains(o.PlayerId))]) || GiveWay(p, chosen)))) isModified = true;
            isBetter = false;
            while (Improve(chosen) || Trade(chosen)) isBetter = true;
        }
        while (isBetter && places.Exists(p => p.PlayerId == 0));                // somebody may fit in now
        BestFirst(arenaRoster.spIds, chosen);
        BestFirst(arenaRoster.rpIds, chosen);
        Arrange([.. arenaRoster.startings.Where(s => s.playerId != 0 && !chosen.Contains(s.playerId))]);
        return isModified;
    }

    // They pitch in the order of the list.
    void BestFirst(List<int> ids, HashSet<int> chosen)
    {
        List<int> open = [.. Enumerable.Range(0, ids.Count).Where(i => ids[i] != 0 && !chosen.Contains(ids[i]))];
        List<int> sorted = [.. open.Select(i => ids[i]).OrderByDescending(id => Overall(_arenaRoster.GetPlayer(id)!))];
        for (int i = 0; i < open.Count; i++) ids[open[i]] = sorted[i];
    }

    // Those in the field change places until each defends where he helps most: short, second and center count twice in a game.
    void Arrange(List<PosPlayerId> open)
    {
        List<TeamPlayer> players = [.. open.Select(s => _arenaRoster.GetPlayer(s.playerId)!)];
        // By the players who have a place already, one bit for each.
        var best = new Dictionary<int, (int Defence, int[] Order)> { [0] = (0, []) };
        foreach (var place in open)
        {
            var next = new Dictionary<int, (int Defence, int[] Order)>();
            foreach (var (taken, (defence, order)) in best)
            {
                for (int i = 0; i < players.Count; i++)
                {
                    if ((taken & 1 << i) != 0 || !CanPlay(players[i], place.posStr)) continue;
                    int sum = defence + Defence(players[i], place.pos);
                    if (!next.TryGetValue(taken | 1 << i, out var other) || sum > other.Defence) next[taken | 1 << i] = (sum, [.. order, i]);
                }
            }
            best = next;
        }
        foreach (var (place, i) in open.Zip(best.Values.Single().Order)) place.playerId = players[i].playerId;
    }

    int Defence(TeamPlayer player, RosterPosition pos) => pos == RosterPosition.ROSTER_POS_DH ? 0
        : player.GetDfStat((DefPos)Math.Min((int)pos, (int)DefPos.DEF_POS_OF), _arenaRoster.Counts) * (pos is RosterPosition.ROSTER_POS_SS or RosterPosition.ROSTER_POS_B2 or RosterPosition.ROSTER_POS_CF ? 2 : 1);

    static IEnumerable<Place> Pitchers(List<int> ids, params PitcherPosition[] positions) =>
        ids.Select((_, i) => new Place(p => p.playerCategory == PlayerCategory.PLAYER_CATEGORY_PITCHER && positions.Contains(p.pitPos), () => ids[i], id => ids[i] = id));

    bool Fill()
    {
        bool isModified = false;
        foreach (var place in places) if (place.PlayerId == 0 && Choose(place) is { } player) (place.PlayerId, isModified) = (player.playerId, true);
        return isModified;
    }

    // Who plays elsewhere moves over when another one can take his place.
    bool MakeRoom(Place place, HashSet<Place> tried)
    {
        if (Choose(place) is { } player)
        {
            place.PlayerId = player.playerId;
            return true;
        }
        foreach (var other in places)
        {
            if (tried.Contains(other) || _arenaRoster.GetPlayer(other.PlayerId) is not { } mover || !place.Fits(mover)) continue;
            tried.Add(other);
            (place.PlayerId, other.PlayerId) = (mover.playerId, 0);
            if (MakeRoom(other, tried)) return true;
            (place.PlayerId, other.PlayerId) = (0, mover.playerId);
        }
        return false;
    }

    // Where a limit keeps everybody out, somebody who counts for it elsewhere leaves the team: the one whose substitute costs least.
    bool GiveWay(Place place, HashSet<int> chosen)
    {
        (Place Other, TeamPlayer Comes, TeamPlayer Substitute, int Gain)? best = null;
        foreach (var other in places)
        {
            if (chosen.Contains(other.PlayerId) || _arenaRoster.GetPlayer(other.PlayerId) is not { } leaves) continue;
            other.PlayerId = 0;
            if (Choose(place) is { } comes)
            {
                place.PlayerId = comes.playerId;
                if (Choose(other) is { } substitute && Overall(comes) + Overall(substitute) - Overall(leaves) is var gain && (best is null || gain > best.Value.Gain)) best = (other, comes, substitute, gain);
            }
            (place.PlayerId, other.PlayerId) = (0, leaves.playerId);
        }
        if (best is not { } found) return false;
        (place.PlayerId, found.Other.PlayerId) = (found.Comes.playerId, found.Substitute.playerId);
        return true;
    }

    // Nobody is needed elsewhere any more: whoever is still free takes over where he helps most, and others may move over for him.
    bool Improve(HashSet<int> chosen)
    {
        (List<Place> Way, TeamPlayer Comes, int Gain)? best = null;
        foreach (var place in places)
        {
            if (chosen.Contains(place.PlayerId) || _arenaRoster.GetPlayer(place.PlayerId) is not { } leaves) continue;
            place.PlayerId = 0;
            int least = Overall(leaves) + (best?.Gain ?? 0);
            foreach (var comes in _arenaRoster.players.Where(p => p.playerId != GameContext.Instance.FaPlayerId && Overall(p) > least).OrderByDescending(Overall))
            {
                if (!MayJoin(comes) || Way(place, comes, chosen, []) is not { } way) continue;
                best = (way, comes, Overall(comes) - Overall(leaves));
                break;
            }
            place.PlayerId = leaves.playerId;
        }
        if (best is not { } found) return false;
        for (int i = 1; i < found.Way.Count; i++) found.Way[i - 1].PlayerId = found.Way[i].PlayerId;
        found.Way[^1].PlayerId = found.Comes.playerId;
        return true;
    }

    // From the free place to one for him: whoever stands on the way moves up to the place before his.
    List<Place>? Way(Place free, TeamPlayer comes, HashSet<int> chosen, HashSet<Place> tried)
    {
        tried.Add(free);
        if (free.Fits(comes)) return [free];
        foreach (var other in places)
        {
            if (!tried.Contains(other) && !chosen.Contains(other.PlayerId) && _arenaRoster.GetPlayer(other.PlayerId) is { } mover && free.Fits(mover) && Way(other, comes, chosen, tried) is { } way) return [free, .. way];
        }
        return null;
    }

    // At a limit, who counts for it makes room for somebody who helps more elsewhere; at a minimum, somebody who counts comes in elsewhere.
    bool Trade(HashSet<int> chosen)
    {
        (Place Place, TeamPlayer Comes, Place Other, TeamPlayer Substitute, int Gain)? best = null;
        List<(Place Place, TeamPlayer Player, bool CanGain)> open =
        [
            .. from place in places
               where !chosen.Contains(place.PlayerId)
               let player = _arenaRoster.GetPlayer(place.PlayerId)
               where player is not null
               select (place, player, Free(place).Any(p => Overall(p) > Overall(player) && !places.Exists(o => o.PlayerId == p.playerId))),
        ];
        foreach (var (place, leaves, canGain) in open)
        {
            foreach (var (other, gives, otherCanGain) in open)
            {
                if (other == place || !canGain && !otherCanGain) continue;
                place.PlayerId = other.PlayerId = 0;
                if (Best(place) is { } comes && comes != leaves)
                {
                    place.PlayerId = comes.playerId;
                    if (Best(other) is { } substitute && Overall(comes) + Overall(substitute) - Overall(leaves) - Overall(gives) is var gain && gain > (best?.Gain ?? 0)) best = (place, comes, other, substitute, gain);
                }
                (place.PlayerId, other.PlayerId) = (leaves.playerId, gives.playerId);
            }
        }
        if (best is not { } found) return false;
        (found.Place.PlayerId, found.Other.PlayerId) = (found.Comes.playerId, found.Substitute.playerId);
        return true;
    }

    TeamPlayer? Best(Place place) => Free(place).OrderByDescending(Overall).FirstOrDefault(MayJoin);

    IEnumerable<TeamPlayer> Free(Place place) => _arenaRoster.players.Where(p => place.Fits(p) && p.playerId != GameContext.Instance.FaPlayerId);

    // Those with one place only come first: the others are still needed elsewhere.
    TeamPlayer? Choose(Place place) => Free(place)
        .OrderBy(p => new[] { p.dfC, p.dfB1, p.dfB2, p.dfB3, p.dfSS, p.dfOF }.Count(d => d > 0) != 1).ThenByDescending(Overall).FirstOrDefault(MayJoin);

    int Overall(TeamPlayer player) => player.GetOverall(_arenaRoster.Counts);

    bool MayJoin(TeamPlayer player)
    {
        List<int> team = [.. places.Select(p => p.PlayerId).Where(id => id != 0)];
        return !team.Exists(id => _arenaRoster.GetPlayer(id)?.personId == player.personId) && _listDeckChangeCondition.TrueForAll(c => c.CheckAddPlayer(player.playerId, team, _arenaRoster));
    }

    static bool CanPlay(TeamPlayer p, string pos) => pos switch
    {
        "C" => p.dfC != 0, "B1" => p.dfB1 != 0, "B2" => p.dfB2 != 0, "B3" => p.dfB3 != 0, "SS" => p.dfSS != 0, "LF" or "CF" or "RF" => p.dfOF != 0, _ => true,
    };

    sealed class Place(Predicate<TeamPlayer> fits, Func<int> get, Action<int> set)
    {
        public int PlayerId { get => get(); set => set(value); }
        public bool Fits(TeamPlayer player) => fits(player);
    }
}
