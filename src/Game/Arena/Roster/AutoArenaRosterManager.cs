namespace Game;

/// <summary>Fills the empty places of an arena's team with the best who fit and keep to its rules. Whoever is in the team already stays where he is.</summary>
public sealed class AutoArenaRosterManager
{
    /// <summary>A place that was empty. The team hears only at the end who takes it.</summary>
    sealed class Place(Predicate<TeamPlayer> fits, Action<int> take, RosterPosition position = RosterPosition.ROSTER_POS_P)
    {
        public TeamPlayer? Player;
        public RosterPosition Position => position;
        public bool Fits(TeamPlayer player) => fits(player);
        public void Take() => take(Player?.playerId ?? 0);
    }

    /// <summary>Two places get other players, and the team becomes so much better.</summary>
    sealed record Exchange(Place First, TeamPlayer Comes, Place Second, TeamPlayer Follows, int Gain);

    ArenaRoster _arenaRoster = null!;
    List<DeckChangeCondition> _listDeckChangeCondition = [];
    List<int> present = [];
    List<Place> places = [];

    /// <summary>Whether anybody was placed. Minimums take only those who count at first, so it goes round until nobody more fits.</summary>
    public bool Check(ArenaRoster arenaRoster, List<DeckChangeCondition> deckChangeConditions)
    {
        (_arenaRoster, _listDeckChangeCondition) = (arenaRoster, deckChangeConditions);
        present = [.. _arenaRoster.startings.Select(s => s.playerId).Concat(_arenaRoster.spIds).Concat(_arenaRoster.rpIds).Concat(_arenaRoster.cpIds).Where(id => id != 0)];
        List<Place> field = Fielders(), starters = Pitchers(_arenaRoster.spIds, PitcherPosition.PITCHER_POS_SP), relievers = Pitchers(_arenaRoster.rpIds, PitcherPosition.PITCHER_POS_RP),
            closers = Pitchers(_arenaRoster.cpIds, PitcherPosition.PITCHER_POS_CP, PitcherPosition.PITCHER_POS_RP);
        places = [.. field, .. starters, .. relievers, .. closers];

        bool isBetter;
        do
        {
            while (Fill() || Empty.Any(p => MakeRoom(p) || GiveWay(p))) { }
            isBetter = false;
            while (Improve() || Trade()) isBetter = true;
        }
        while (isBetter && Empty.Any());                // somebody may fit in now

        PutBestFirst(starters);
        PutBestFirst(relievers);
        Arrange([.. field.Where(p => p.Player is not null)]);
        foreach (var place in places) place.Take();
        return places.Exists(p => p.Player is not null);
    }

    List<Place> Fielders() => _arenaRoster.startings.FindAll(s => s.playerId == 0)
        .ConvertAll(s => new Place(p => p.playerCategory == PlayerCategory.PLAYER_CATEGORY_FIELDER && TeamRoster.CanPlay(p, s.pos), id => s.playerId = id, s.pos));

    static List<Place> Pitchers(List<int> ids, params PitcherPosition[] positions) => [.. Enumerable.Range(0, ids.Count).Where(i => ids[i] == 0)
        .Select(i => new Place(p => p.playerCategory == PlayerCategory.PLAYER_CATEGORY_PITCHER && positions.Contains(p.pitPos), id => ids[i] = id))];

    IEnumerable<Place> Empty => places.Where(p => p.Player is null);

    // ---- who may come

    int Overall(TeamPlayer? player) => player?.GetOverall(_arenaRoster.Counts) ?? 0;

    IEnumerable<TeamPlayer> Free => _arenaRoster.players.Where(p => p.playerId != GameContext.Instance.FaPlayerId);

    bool MayJoin(TeamPlayer player)
    {
        List<int> ids = [.. present, .. places.Select(p => p.Player).OfType<TeamPlayer>().Select(p => p.playerId)];
        return !ids.Exists(id => _arenaRoster.GetPlayer(id)?.personId == player.personId) && _listDeckChangeCondition.TrueForAll(r => r.CheckAddPlayer(player.playerId, ids, _arenaRoster));
    }

    TeamPlayer? Best(Place place) => Free.Where(place.Fits).OrderByDescending(Overall).FirstOrDefault(MayJoin);

    // Those with one place only come first: the others are still needed elsewhere.
    TeamPlayer? Choose(Place place) => Free.Where(place.Fits)
        .OrderBy(p => new[] { p.dfC, p.dfB1, p.dfB2, p.dfB3, p.dfSS, p.dfOF }.Count(d => d > 0) != 1).ThenByDescending(Overall).FirstOrDefault(MayJoin);

    // ---- until nobody more fits

    bool Fill()
    {
        bool isModified = false;
        foreach (var place in Empty) isModified |= (place.Player = Choose(place)) is not null;
        return isModified;
    }

    // Who plays elsewhere moves over when another one can take his place.
    bool MakeRoom(Place place)
    {
        if (Way(place, p => Choose(p) is not null, []) is not { } way) return false;
        MoveUp(way, Choose(way[^1])!);
        return true;
    }

    // Where a limit keeps everybody out, somebody who counts for it elsewhere leaves the team: the one whose substitute costs least.
    bool GiveWay(Place place) => Make(places.Where(p => p.Player is not null).Select(p => Refill(place, p, Choose)));

    // ---- until nobody is better

    // Nobody is needed elsewhere any more: whoever is still free takes over where he helps most, and others may move over for him.
    bool Improve()
    {
        (List<Place> Way, TeamPlayer Comes, int Gain)? best = null;
        foreach (var place in places)
        {
            if (place.Player is not { } leaves) continue;
            place.Player = null;
            int least = Overall(leaves) + (best?.Gain ?? 0);
            foreach (var comes in Free.Where(p => Overall(p) > least).OrderByDescending(Overall))
            {
                if (!MayJoin(comes) || Way(place, p => p.Fits(comes), []) is not { } way) continue;
                best = (way, comes, Overall(comes) - Overall(leaves));
                break;
            }
            place.Player = leaves;
        }
        if (best is not { } found) return false;
        MoveUp(found.Way, found.Comes);
        return true;
    }

    // At a limit, who counts for it makes room for somebody who helps more elsewhere; at a minimum, somebody who counts comes in elsewhere.
    bool Trade()
    {
        var taken = places.Where(p => p.Player is not null).ToList();
        var gaining = taken.Where(t => Free.Any(p => t.Fits(p) && Overall(p) > Overall(t.Player) && !places.Exists(o => o.Player == p))).ToHashSet();
        return Make(taken.SelectMany(_ => taken, (a, b) => (a, b)).Where(p => p.a != p.b && (gaining.Contains(p.a) || gaining.Contains(p.b))).Select(p => Refill(p.a, p.b, Best)).Where(e => e?.Gain > 0));
    }

    // ---- moves

    // From a free place to one where it ends: whoever stands on the way can move up to the place before his.
    List<Place>? Way(Place free, Predicate<Place> isEnd, HashSet<Place> tried)
    {
        tried.Add(free);
        if (isEnd(free)) return [free];
        foreach (var other in places)
            if (!tried.Contains(other) && other.Player is { } mover && free.Fits(mover) && Way(other, isEnd, tried) is { } way) return [free, .. way];
        return null;
    }

    static void MoveUp(List<Place> way, TeamPlayer comes)
    {
        for (int i = 1; i < way.Count; i++) way[i - 1].Player = way[i].Player;
        way[^1].Player = comes;
    }

    // Who would come if both places were free.
    Exchange? Refill(Place first, Place second, Func<Place, TeamPlayer?> choose)
    {
        var before = (first.Player, second.Player);
        (first.Player, second.Player) = (null, null);
        first.Player = choose(first);
        var exchange = first.Player is { } comes && choose(second) is { } follows
            ? new Exchange(first, comes, second, follows, Overall(comes) + Overall(follows) - Overall(before.Item1) - Overall(before.Item2)) : null;
        (first.Player, second.Player) = before;
        return exchange;
    }

    static bool Make(IEnumerable<Exchange?> exchanges)
    {
        if (exchanges.OfType<Exchange>().MaxBy(e => e.Gain) is not { } best) return false;
        (best.First.Player, best.Second.Player) = (best.Comes, best.Follows);
        return true;
    }

    // ---- the order of those who were found

    // They pitch in the order of the list.
    void PutBestFirst(List<Place> pitchers)
    {
        var taken = pitchers.FindAll(p => p.Player is not null);
        foreach (var (place, player) in taken.Zip(taken.Select(p => p.Player).OrderByDescending(Overall).ToList())) place.Player = player;
    }

    // Those in the field change places until each defends where he helps most: short, second and center count twice in a game.
    void Arrange(List<Place> field)
    {
        var players = field.ConvertAll(p => p.Player!);
        // By the players who have a place already, one bit for each.
        var best = new Dictionary<int, (int Defence, int[] Order)> { [0] = (0, []) };
        foreach (var place in field)
        {
            var next = new Dictionary<int, (int Defence, int[] Order)>();
            foreach (var (taken, (defence, order)) in best)
            {
                for (int i = 0; i < players.Count; i++)
                {
                    if ((taken & 1 << i) != 0 || !place.Fits(players[i])) continue;
                    int sum = defence + Defence(players[i], place.Position);
                    if (!next.TryGetValue(taken | 1 << i, out var other) || sum > other.Defence) next[taken | 1 << i] = (sum, [.. order, i]);
                }
            }
            best = next;
        }
        foreach (var (place, i) in field.Zip(best.Values.Single().Order)) place.Player = players[i];
    }

    int Defence(TeamPlayer player, RosterPosition pos) => pos == RosterPosition.ROSTER_POS_DH ? 0
        : player.GetDfStat((DefPos)Math.Min((int)pos, (int)DefPos.DEF_POS_OF), _arenaRoster.Counts) * (pos is RosterPosition.ROSTER_POS_SS or RosterPosition.ROSTER_POS_B2 or RosterPosition.ROSTER_POS_CF ? 2 : 1);
}
