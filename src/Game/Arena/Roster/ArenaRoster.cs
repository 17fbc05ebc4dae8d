namespace Game;

/// <summary>Copies of the club's cards in a team for one arena: all-star records count for those who play here. Without data all places are empty.</summary>
public sealed class ArenaRoster : TeamRoster
{
    const string Proposal = "ArenaProposal";
    static readonly string[] field = ["C", "SS", "B2", "B3", "B1", "LF", "CF", "RF", "DH"];

    public ArenaRoster(JsonNode? data, TeamRoster session)
    {
        static List<int> Ids(JsonNode? data, string member, int places) => data is null ? [.. new int[places]] : JsonUtils.GetInts(data, member);
        startings = JsonUtils.GetNode(data, "startings") is null ? [.. field.Select(pos => new PosPlayerId(PosPlayerId.ConvertRosterPositionFromStringPosition(pos), 0))]
            : JsonUtils.GetList(data, "startings", s => new PosPlayerId(s));
        if (startings.Count == 0) (startings, data) = ([.. field.Select(pos => new PosPlayerId(PosPlayerId.ConvertRosterPositionFromStringPosition(pos), 0))], null);
        (spIds, rpIds, cpIds) = (Ids(data, "spIds", 5), Ids(data, "rpIds", 4), Ids(data, "cpIds", 1));
        players = session.players.ConvertAll(p => p.Clone());
        foreach (var player in players) playerMap[player.playerId] = player;
        foreach (var (id, record) in session.realRecords) realRecords[id] = record;
        (teamId, rosterLimit, teamName, grade, highOverall) = (session.teamId, session.rosterLimit, session.teamName, session.grade, session.highOverall);
        (itemBufStats, collectionPlayerIds, corePlayerIds) = (session.itemBufStats, session.collectionPlayerIds, session.corePlayerIds);
        (oriStartings, oriBackupIds, oriSpIds, oriRpIds, oriCpIds) = (session.oriStartings, session.oriBackupIds, session.oriSpIds, session.oriRpIds, session.oriCpIds);
        SetAllStarRecordsEffectApply();
    }

    /// <summary>
    /// The saved team with its empty places filled. One that the player has left as it was proposed is proposed anew, as he may have better players by now.
    /// </summary>
    public static ArenaRoster Complete(JsonNode? saved, TeamRoster session, List<DeckChangeCondition> rules, out bool isChanged)
    {
        var team = new ArenaRoster(saved, session);
        var (before, proposal) = (team.Places, KivUserDefault.Instance.GetStringForKey(Proposal).Split(','));
        bool isProposed = before.Split(',').Index().All(p => p.Item is "" or "0" || p.Item.EndsWith(":0", StringComparison.Ordinal) || p.Item == proposal.ElementAtOrDefault(p.Index));
        if (isProposed) team = new(null, session);
        isChanged = team.Fill(rules) && team.Places != before;
        if (isProposed) KivUserDefault.Instance.SetStringForKey(Proposal, team.Places);
        return team;
    }

    /// <summary>The same team with the club's cards of now: who has left it makes room for somebody else. Tells whether anybody was placed.</summary>
    public ArenaRoster Renewed(TeamRoster session, List<DeckChangeCondition> rules, out bool isChanged)
    {
        int Still(int id) => session.FindPlayer(id) is null ? 0 : id;
        var team = new ArenaRoster(null, session)
        {
            startings = startings.ConvertAll(s => new PosPlayerId(s.pos, Still(s.playerId))), spIds = spIds.ConvertAll(Still), rpIds = rpIds.ConvertAll(Still), cpIds = cpIds.ConvertAll(Still),
        };
        isChanged = !team.IsEmpty && team.HasEmptyPlace && team.Fill(rules);
        if (!isChanged) team.SetAllStarRecordsEffectApply();
        return team;
    }

    string Places => string.Concat(new[] { "strStarting", "strSpId", "strRpId", "strCpId" }.Select(key => GetModifiedData()[key]));

    /// <summary>Fills the empty places by itself; a team that was empty also gets its batting order. Tells whether anybody was placed.</summary>
    public bool Fill(List<DeckChangeCondition> rules)
    {
        bool wasEmpty = IsEmpty;
        if (!new AutoArenaRosterManager().Check(this, rules)) return false;
        if (wasEmpty) SetBattingOrder();
        SetAllStarRecordsEffectApply();
        return true;
    }

    // The middle takes its pick first. Whom a place suits counts as a little better there.
    void SetBattingOrder()
    {
        const int suits = 8;
        var left = startings.ToList();
        foreach (int place in new[] { 4, 3, 5, 1, 2, 6, 7, 8, 9 })
        {
            var next = left.MaxBy(s => GetPlayer(s.playerId) is { } p ? p.GetOverall(Counts) + (IsPreferBO(p.preferBO, place) ? suits : 0) : 0)!;
            startings[place - 1] = next;
            left.Remove(next);
        }
    }

    /// <summary>Moods, injuries and tiredness of other games, and equipment, stay outside.</summary>
    public override StatType Counts => StatType.STAT_TYPE_ARENA;

    /// <summary>Decks don't count here, and the cards keep what that of the club's own line-up gives them.</summary>
    public override void SetDeckStatToFirstPlayers() { }

    public bool IsEmpty => startings.TrueForAll(s => s.playerId == 0);
    public bool HasEmptyPlace => startings.Exists(s => s.playerId == 0) || spIds.Concat(rpIds).Concat(cpIds).Contains(0);
    public bool HasEmptyFielder => startings.Exists(s => s.playerId == 0);
}
