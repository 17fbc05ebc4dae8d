namespace Game;

// Changes the line-up and says which changes are allowed. Each person may hold only one place.
partial class TeamRoster
{
    // ---- fielders

    /// <summary>The cards without a place that can take over from a starter.</summary>
    public List<TeamPlayer> GetSubstituteFielders(int playerId) =>
        startings.Find(s => s.playerId == playerId) is not { } place || place.pos == RosterPosition.ROSTER_POS_NULL ? []
            : GetSecondFielders().FindAll(p => place.pos == RosterPosition.ROSTER_POS_P || CanPlay(p, place.pos));

    /// <summary>Whether the second card can play where the first one starts.</summary>
    public bool CheckRosterPosition(int srcPlayerId, int dstPlayerId) =>
        startings.Find(s => s.playerId == srcPlayerId) is { } place && GetPlayer(dstPlayerId) is { } player && CanPlay(player, place.pos);

    public bool IsSubstitutableFielder(int srcPlayerId, int dstPlayerId, bool checkPerson) =>
        CheckRosterPosition(srcPlayerId, dstPlayerId) && (!checkPerson || IsPersonFree(srcPlayerId, dstPlayerId));

    /// <summary>Two starters change their places in the batting order; another card takes over place and order.</summary>
    public bool SubstituteFielder(int srcPlayerId, int dstPlayerId)
    {
        int index = startings.FindIndex(s => s.playerId == srcPlayerId), idx = startings.FindIndex(s => s.playerId == dstPlayerId);
        if (index < 0) return false;
        if (idx >= 0)
        {
            (startings[index], startings[idx]) = (startings[idx], startings[index]);
            SetGoodBO(srcPlayerId, idx);
            SetGoodBO(dstPlayerId, index);
            return true;
        }
        if (!IsSubstitutableFielder(srcPlayerId, dstPlayerId, true)) return false;
        startings[index].playerId = dstPlayerId;
        if (GetPlayer(srcPlayerId) is { } old) old.isGoodBO = old.isFirstPlayer = false;
        SetGoodBO(dstPlayerId, index);
        GetPlayer(dstPlayerId)!.isFirstPlayer = true;
        return true;
    }

    /// <summary>Whether two starters can each play the other's position.</summary>
    public bool IsSwapPositionAvailable(int srcPlayerId, int dstPlayerId) =>
        CheckRosterPosition(srcPlayerId, dstPlayerId) && CheckRosterPosition(dstPlayerId, srcPlayerId);

    /// <summary>Two starters change their positions and keep their places in the batting order.</summary>
    public bool SwapFirstFielderPosition(int srcPlayerId, int dstPlayerId)
    {
        if (!IsSwapPositionAvailable(srcPlayerId, dstPlayerId)) return false;
        PosPlayerId a = startings.Find(s => s.playerId == srcPlayerId)!, b = startings.Find(s => s.playerId == dstPlayerId)!;
        (a.pos, a.posStr, b.pos, b.posStr) = (b.pos, b.posStr, a.pos, a.posStr);
        return true;
    }

    void SetGoodBO(int playerId, int index)
    {
        if (GetPlayer(playerId) is { } player) player.isGoodBO = IsPreferBO(player.preferBO, index + 1);
    }

    // As printed on the card: a rating of 0 means that he cannot play there.
    internal static bool CanPlay(TeamPlayer player, RosterPosition position) => position switch
    {
        RosterPosition.ROSTER_POS_DH => true,
        RosterPosition.ROSTER_POS_LF or RosterPosition.ROSTER_POS_CF or RosterPosition.ROSTER_POS_RF => player.dfOF != 0,
        >= RosterPosition.ROSTER_POS_C and <= RosterPosition.ROSTER_POS_SS => player.GetOriginalDfStat((DefPos)position) != 0,
        _ => false
    };

    // ---- pitchers

    /// <summary>Whether two pitchers fit each other's slots: starters to starters, all others to the bullpen. -1 stands for no slot.</summary>
    public bool CheckPitPos(PitcherPosition player1Pos, PitcherPosition player2Pos, TeamPlayer pPlayer1, TeamPlayer pPlayer2) =>
        (player2Pos is < PitcherPosition.PITCHER_POS_SP or > PitcherPosition.PITCHER_POS_CP || IsStarter(pPlayer1) == (player2Pos == PitcherPosition.PITCHER_POS_SP))
        && IsStarter(pPlayer2) == (player1Pos == PitcherPosition.PITCHER_POS_SP);

    /// <summary>The cards without a place that can take over from a pitcher.</summary>
    public List<TeamPlayer> GetSubstitutePitchers(int playerId, PitcherPosition srcPitPos) =>
        GetPlayer(playerId) is { } pitcher ? GetSecondPitchers().FindAll(p => CheckPitPos(srcPitPos, PitcherPosition.NONE, pitcher, p)) : [];

    public bool IsSubstitutablePitcher(int srcPlayerId, int dstPlayerId, bool checkPerson) =>
        GetPlayer(srcPlayerId) is { } src && GetPlayer(dstPlayerId) is { } dst && CheckPitPos(src.GetPitcherPosition(), dst.GetPitcherPosition(), src, dst)
        && (!checkPerson || IsFirstPitcher(dstPlayerId) || IsPersonFree(srcPlayerId, dstPlayerId));

    /// <summary>Two pitchers of the staff change their places; another card takes over the place.</summary>
    public bool SubstitutePitcher(int srcPlayerId, int dstPlayerId, PitcherPosition srcPitPos)
    {
        if (FindStaffList(srcPlayerId) is not { } from) return false;
        var to = FindStaffList(dstPlayerId);
        if (to is null && !IsSubstitutablePitcher(srcPlayerId, dstPlayerId, true)) return false;
        int index = from.IndexOf(srcPlayerId), idx = to?.IndexOf(dstPlayerId) ?? -1;
        from[index] = dstPlayerId;
        if (to is not null) to[idx] = srcPlayerId;
        foreach (int id in new[] { srcPlayerId, dstPlayerId })
            if (GetPlayer(id) is { } player) player.isBadBullpen = IsBadBullpen(player, rpIds, cpIds);
        return true;
    }

    static bool IsStarter(TeamPlayer player) => player.GetPitcherPosition() == PitcherPosition.PITCHER_POS_SP;
    List<int>? FindStaffList(int playerId) => new[] { spIds, rpIds, cpIds }.FirstOrDefault(ids => ids.Contains(playerId));

    // ---- the whole line-up

    /// <summary>The persons who hold a place, backups included.</summary>
    public List<int> GetFirstPersonIds() => [.. GetPlayers([.. GetStartingIds(), .. backupIds, .. StaffIds]).Select(p => p.personId).Order()];

    // A person may follow himself, but not hold a second place.
    internal bool IsPersonFree(int srcPlayerId, int dstPlayerId) =>
        GetPlayer(dstPlayerId) is { } dst && (GetPlayer(srcPlayerId)?.personId == dst.personId || !GetFirstPersonIds().Contains(dst.personId));

    /// <summary>Which limit of special cards would be broken if the second card took the first one's place.</summary>
    public RosterLimitType CheckRosterLimitFirstPlayerType(int srcPlayerId, int dstPlayerId)
    {
        List<int> fielders = GetFirstFielderIds(), pitchers = GetFirstPitcherIds();
        if (fielders.Contains(dstPlayerId) || pitchers.Contains(dstPlayerId)) return RosterLimitType.NONE;
        var changed = fielders.Contains(srcPlayerId) ? fielders : pitchers;
        if (!changed.Remove(srcPlayerId)) return RosterLimitType.FULL_JOKER;
        changed.Add(dstPlayerId);

        var first = GetPlayers([.. fielders, .. pitchers]);
        bool Exceeds(Predicate<TeamPlayer> kind, int mostFielders, int mostPitchers)
        {
            var all = first.FindAll(kind);
            int found = all.Count(p => p.playerCategory == PlayerCategory.PLAYER_CATEGORY_FIELDER);
            return found > mostFielders || all.Count - found > mostPitchers;
        }
        return first.Count(p => p.playerType == PlayerType.MONSTER) > GameConstant.maxRosterMonsterPlayer ? RosterLimitType.FULL_MONSTER
            : Exceeds(p => p.IsJoker(), GameConstant.maxRosterJokerFielder, GameConstant.maxRosterJokerPitcher) ? RosterLimitType.FULL_JOKER
            : Exceeds(p => p.playerType is PlayerType.FA or PlayerType.ULTIMATE_FA, GameConstant.maxRosterFaFielder, GameConstant.maxRosterFaPitcher) ? RosterLimitType.FULL_FA
            : RosterLimitType.NONE;
    }

    /// <summary>Gives a way to bring back the line-up of now, with what it means for the cards.</summary>
    public Action RememberLineUp()
    {
        var places = startings.ConvertAll(s => new PosPlayerId(s.pos, s.playerId) { posStr = s.posStr });
        List<int> sp = [.. spIds], rp = [.. rpIds], cp = [.. cpIds];
        var cards = players.ConvertAll(p => (p, p.isGoodBO, p.isFirstPlayer, p.isBadBullpen, p.deckBufStat, p.allStarStats));
        return () =>
        {
            (startings, spIds, rpIds, cpIds) = (places, sp, rp, cp);
            foreach (var (player, isGoodBO, isFirstPlayer, isBadBullpen, deckBufStat, allStarStats) in cards)
                (player.isGoodBO, player.isFirstPlayer, player.isBadBullpen, player.deckBufStat, player.allStarStats) = (isGoodBO, isFirstPlayer, isBadBullpen, deckBufStat, allStarStats);
        };
    }

    /// <summary>Puts everybody where another roster of the same club has him.</summary>
    public void TakeLineUp(TeamRoster other)
    {
        (startings, backupIds, spIds, rpIds, cpIds) = (other.startings, other.backupIds, other.spIds, other.rpIds, other.cpIds);
        foreach (var old in other.players)
            if (GetPlayer(old.playerId) is { } player) (player.isGoodBO, player.isFirstPlayer, player.isBadBullpen) = (old.isGoodBO, old.isFirstPlayer, old.isBadBullpen);
    }

    /// <summary>The line-up in the form in which the server takes it.</summary>
    public DataContext GetModifiedData() => new()
    {
        ["strStarting"] = string.Concat(startings.Select(s => $"{s.posStr}:{s.playerId},")),
        ["strBackup"] = Join(backupIds),
        ["strSpId"] = Join(spIds),
        ["strRpId"] = Join(rpIds),
        ["strCpId"] = Join(cpIds)
    };

    static string Join(List<int> ids) => string.Concat(ids.Select(id => $"{id},"));

    public bool IsModifiedList(List<int> list1, List<int> list2) => !list1.SequenceEqual(list2);

    /// <summary>Whether the line-up differs from the one that came.</summary>
    public bool IsModified() => !startings.SequenceEqual(oriStartings) || IsModifiedList(backupIds, oriBackupIds)
        || IsModifiedList(spIds, oriSpIds) || IsModifiedList(rpIds, oriRpIds) || IsModifiedList(cpIds, oriCpIds);
}
