namespace Game;

// Whom the team can use.
partial class TeamRoster
{
    /// <summary>What a card can do for the team in a place that it can take. The club needn't have it yet, nor others that come with it.</summary>
    public CardUse GetUseOf(TeamPlayer card, IEnumerable<TeamPlayer>? others = null)
    {
        int id = card.playerId;
        if (IsFirstPlayer(id)) return CardUse.TEAM;
        bool isHere = playerMap.ContainsKey(id);
        if (!isHere) Join(playerMap[id] = card.Clone());
        var trial = new Trial(this, playerMap[id]);
        var use = trial.Run();
        if (!isHere) playerMap.Remove(id);
        // A person holds one place, and his best card on the bench comes first.
        var stronger = players.Concat(others ?? []).Where(p => p.personId == card.personId && p.playerId != id && p.GetOverall(StatType.STAT_TYPE_NATIVE) > card.GetOverall(StatType.STAT_TYPE_NATIVE));
        if (stronger.Any(p => IsFirstPlayer(p.playerId) ? use == CardUse.NONE : use == CardUse.TEAM)) return CardUse.SECOND_CARD;
        return use < CardUse.PERHAPS && trial.IsBetterThanSomebody() ? CardUse.PERHAPS : use;
    }

    // Injured and tired players count as rested: they will be back.
    static int Worth(TeamPlayer player) => player.GetOverall(StatType.STAT_TYPE_NORMAL) - player.GetTiredOverall();
    int Worth() => GetFirstPlayers().Sum(Worth);

    // Lets a card play in the place of each of the others, one after the other.
    sealed class Trial(TeamRoster team, TeamPlayer card)
    {
        readonly int worth = team.Worth(), overall = team.GetOverall();
        readonly List<int> first = team.GetFirstPlayerIds();
        readonly List<DeckChangeCondition> rules = LeaguePlayerChangeLayerChangeHelper.Rules();
        readonly List<TeamPlayer> bench = team.players.FindAll(p => p.playerCategory == card.playerCategory && p.personId != card.personId && !team.IsFirstPlayer(p.playerId));

        List<TeamPlayer> Regulars => team.GetFirstPlayers().FindAll(p => p.playerCategory == card.playerCategory && p != card);

        public CardUse Run()
        {
            var best = CardUse.NONE;
            foreach (var other in Regulars)
            {
                var restore = team.RememberLineUp();
                var use = InPlaceOf(other);
                restore();
                if (use > best) best = use;
                if (best == CardUse.TEAM) break;
            }
            return best;
        }

        CardUse InPlaceOf(TeamPlayer other)
        {
            if (!Substitute(other, card)) return CardUse.NONE;
            var use = CardUse.NONE;
            if (rules.TrueForAll(r => r.CheckChangePlayer(other.playerId, card.playerId, first, team)))
            {
                bool isBetter = team.Worth() > worth;               // before the deck counts
                team.SetDeckStatToFirstPlayers();
                use = team.Worth() > worth ? CardUse.TEAM : isBetter ? CardUse.PERHAPS : team.GetOverall() > overall ? CardUse.FILLS_IN : CardUse.NONE;
            }
            return use != CardUse.TEAM && HelpsWithAnother(other) ? CardUse.TEAM : use;
        }

        // Whom he replaces may take over from somebody else, or one of his kind makes room where a rule allows no more of them.
        bool HelpsWithAnother(TeamPlayer replaced)
        {
            foreach (var leaves in Regulars)
                foreach (var comes in rules.Exists(r => r.CheckCondition(card) && r.CheckCondition(leaves)) ? bench.FindAll(p => Worth(p) <= Worth(leaves)).Append(replaced) : [replaced])
                {
                    if (Worth(card) - Worth(replaced) + Worth(comes) <= Worth(leaves)) continue;
                    var restore = team.RememberLineUp();
                    bool isPossible = Substitute(leaves, comes) && rules.TrueForAll(r => r.CheckCount(team.GetFirstPlayerIds(), team));
                    if (isPossible) team.SetDeckStatToFirstPlayers();
                    bool helps = isPossible && team.Worth() > worth;
                    restore();
                    if (helps) return true;
                }
            return false;
        }

        bool Substitute(TeamPlayer leaves, TeamPlayer comes) => leaves.playerCategory == PlayerCategory.PLAYER_CATEGORY_PITCHER
            ? team.SubstitutePitcher(leaves.playerId, comes.playerId, leaves.GetPitcherPosition()) : team.SubstituteFielder(leaves.playerId, comes.playerId);

        /// <summary>Then he may still help, if several others change places.</summary>
        public bool IsBetterThanSomebody() => Replaceable().Exists(p => Worth(p) < Worth(card));

        List<TeamPlayer> Replaceable()
        {
            if (card.playerCategory == PlayerCategory.PLAYER_CATEGORY_PITCHER) return Regulars.FindAll(p => IsStarter(p) == IsStarter(card));
            // Each whose place is taken can take another one's.
            var places = team.startings.FindAll(s => CanPlay(card, s.pos));
            for (int i = 0; i < places.Count; i++)
                if (team.GetPlayer(places[i].playerId) is { } moves) places.AddRange(team.startings.FindAll(s => !places.Contains(s) && CanPlay(moves, s.pos)));
            return team.GetPlayers([.. places.Select(s => s.playerId)]);
        }
    }
}
