namespace Server;

/// <summary>The tournament as the client reads it.</summary>
static class CupDocument
{
    const int shown = 3;                        // rounds on one screen

    /// <summary>The main screen marks a tournament until it ends. Who has nothing to take from it sees it end with the final.</summary>
    public static object Line(Club club)
    {
        var (table, cup) = (CupPlay.Table(club), club.Part<Cup>());
        int no = table.At(club.Now);
        return Head(club, no, cup.No == no && CupPlay.MayReward(cup) ? null : table.Round(no, RoundsOf(club, no) + 1));
    }

    static int RoundsOf(Club club, int no) => club.Part<Cup>() is var cup && cup.No == no ? cup.Rounds : CupPlay.Table(club).maxRoundNo;

    /// <summary>The answer member "tm".</summary>
    public static object Head(Club club, int no, long? end = null)
    {
        var (table, cup) = (CupPlay.Table(club), club.Part<Cup>());
        long begins = table.Begins(no);
        var day = ServerClock.InKorea(begins);
        bool isToday = ServerClock.Day(begins) == ServerClock.Day(club.Now);
        return new
        {
            year = day.Year, no = NumberOf(table, no), baseDate = begins, totalStartDate = table.Opens(no), totalEndDate = end ?? table.Opens(no + 1), firstApplyTime = 0,
            table.firstApplyPeriod, table.secondApplyTime, table.playingPeriod, table.roundPeriod, maxRoundNo = RoundsOf(club, no),
            typeName = table.Of(no).Descr.In(club.Profile.Language), today = isToday, prevDay = !isToday, table.Of(no).tmTypeCode,
            applied = cup.No == no && cup.Applied, voted = cup.No == no && cup.Vote > 0,
        };
    }

    /// <summary>Within its year, from 1.</summary>
    public static int NumberOf(CupTable table, int no) => (ServerClock.InKorea(table.Begins(no)).DayOfYear - 1) * table.StartHours.Length + no % table.StartHours.Length + 1;

    /// <summary>A limit is known when the entries open; until then it is told in general.</summary>
    public static string Condition(Club club, int no, int limit) =>
        (CupPlay.Table(club).Of(no) is var field && field.Cond == "OVERALL_LIMIT" && limit == 0 ? field.Descr : field.Name.Fill(limit)).In(club.Profile.Language);

    public static object Apply(Club club, Cup cup)
    {
        var table = CupPlay.Table(club);
        return new
        {
            info = new
            {
                type = "APPLY", tm = Head(club, cup.No), condName = Condition(club, cup.No, cup.Limit), ruleDescr = table.Of(cup.No).Descr.In(club.Profile.Language), rewardDescr = Champion(club), currTeamCnt = Entered(club, cup),
                applyAp = table.Apply.Where(g => g.Code == Good.Ap).Sum(g => g.Count), applyTicketCnt = table.Apply.Where(g => g.Code == Good.Ticket).Sum(g => g.Count), applyTime = club.Now < table.Begins(cup.No), apply = cup.Applied,
                unwatched = IsGameFirst(club, cup) && LastPlayed(club, cup) < cup.Rounds,
            },
        };
    }

    public static string Champion(Club club)
    {
        var table = CupPlay.Table(club);
        return table.Champion.Fill(Boards.Text(club, table.Rewards[^1].Goods)).In(club.Profile.Language);
    }

    // Computer clubs enter one by one; a place is always left for the player.
    static int Entered(Club club, Cup cup)
    {
        var table = CupPlay.Table(club);
        double passed = Math.Clamp((double)(club.Now - table.Opens(cup.No)) / (table.Begins(cup.No) - table.Opens(cup.No)), 0, 1);
        return passed == 1 ? 1 << cup.Rounds : (int)(((1 << cup.Rounds) - 1) * passed) + (cup.Applied ? 1 : 0);
    }

    // ---- the bracket

    /// <summary>The round where the club plays or has played last, or the final; after it the result. Who hasn't entered sees the entrance until there is a bracket.</summary>
    public static object Current(Club club, Cup cup)
    {
        if (!cup.IsDrawn && !cup.Applied) return Apply(club, cup);
        if (club.Now >= CupPlay.Table(club).Round(cup.No, cup.Rounds + 1)) return Result(club, cup);
        int next = IsGameFirst(club, cup) ? LastPlayed(club, cup) : cup.Next;
        return next >= cup.Rounds ? Final(club, cup) : Own(club, cup, (next - 1) / shown * shown + 1);
    }

    // The vote for the final doesn't wait for those who went out before the semi-finals.
    static bool IsGameFirst(Club club, Cup cup) => HasSecret(club, cup) && (cup.Next < cup.Rounds || LastPlayed(club, cup) >= cup.Rounds - 1);

    /// <summary>The bracket around the club, the final and the news don't tell its latest game before it was watched, unless the result has named the champion. Until it is over, the final hides its clubs from who played in the semi-finals.</summary>
    public static bool HasSecret(Club club, Cup cup) =>
        LastPlayed(club, cup) > 0 && !cup.IsWatched && club.Part<UnseenGames>().Find(CupPlay.Mode) is not null
        && club.Now < CupPlay.Table(club).Round(cup.No, cup.Rounds + 1);

    // Later rounds go on without those who are out.
    static int LastPlayed(Club club, Cup cup) => Math.Min(cup.LastRoundOf(club.Id), cup.Slots.Count - 1);

    static int Told(Club club, Cup cup, int start, int group)
    {
        int last = LastPlayed(club, cup);
        if (start == cup.Rounds && last == start - 1 && !cup.IsOver) start = last;               // the finalists would tell how the semi-final ended
        return HasSecret(club, cup) && last >= start && last < start + shown && (cup.PlaceOf(club.Id, last) - 1) >> (shown - last + start) == group - 1 ? last : cup.Next;
    }

    /// <summary>The block on the club's own way, from that round on.</summary>
    public static object Own(Club club, Cup cup, int start)
    {
        if (start >= cup.Rounds) return Final(club, cup);
        int place = FirstPlace(club, cup);
        return View(club, cup, start, (((place - 1) >> (start - 1)) >> shown) + 1);
    }

    /// <summary>The last block of a side before the final.</summary>
    public static object Side(Club club, Cup cup, int side) => View(club, cup, cup.Rounds - shown, side + 1);

    public static object Final(Club club, Cup cup) => View(club, cup, cup.Rounds, 1);

    static object View(Club club, Cup cup, int start, int group)
    {
        var slots = new List<object>();
        int next = Told(club, cup, start, group);
        if (!cup.IsDrawn && cup.Applied && start == 1) slots.Add(new { roundNo = 1, slotNo = cup.Place, teamId = club.Id, teamName = club.Profile.Name, badgeCode = club.Profile.Badge, score = 0, status = "", pollCnt = 0 });
        for (int round = start; round < start + shown && round <= Math.Min(Math.Min(cup.Slots.Count, next), cup.Rounds); round++)
        {
            int count = Math.Max(1, (1 << shown) >> (round - start));
            if (round == cup.Rounds) count = 2;
            bool isDecided = round < next;
            foreach (var (slot, i) in cup.Slots[round - 1].Select((slot, i) => (slot, i)).Skip((group - 1) * count).Take(count))
            {
                if (slot.Club == 0) continue;
                var other = club.Server.Clubs.Get(slot.Club);
                slots.Add(new
                {
                    roundNo = round, slotNo = i + 1, teamId = slot.Club, teamName = other.Profile.Name, badgeCode = other.Profile.Badge, score = slot.Runs,
                    status = !isDecided ? "" : slot.Won ? "WIN" : "LOSE", pollCnt = round == cup.Rounds ? CupVotes.Count(club, cup, i + 1) : 0, voted = round == cup.Rounds && cup.Vote == i + 1,
                });
            }
        }
        bool isOwn = cup.Applied;
        int first = FirstPlace(club, cup);
        return new
        {
            info = new
            {
                type = "ROUND", tm = Head(club, cup.No), side = start == cup.Rounds ? 0 : SideOf(cup, start, group), groupNo = group, startRoundNo = start, endRoundNo = start == cup.Rounds ? cup.Next : next,
                mySide = isOwn ? first > (1 << cup.Rounds) / 2 ? 1 : 0 : -1, pollEnabled = CupVotes.IsOpen(club, cup), pollReward = Boards.Text(club, CupPlay.Table(club).PollReward), resultCheckEnabled = isOwn && club.Part<UnseenGames>().Find(CupPlay.Mode) is not null,
                unwatched = next < cup.Next, slots,
            },
        };
    }

    static int FirstPlace(Club club, Cup cup) => cup.Applied ? Math.Max(1, cup.IsDrawn ? cup.PlaceOf(club.Id, 1) : cup.Place) : 1;

    // Blocks are numbered across both sides.
    static int SideOf(Cup cup, int start, int group) => group > (1 << (cup.Rounds - start + 1 - shown)) / 2 ? 1 : 0;

    static object Result(Club club, Cup cup)
    {
        var (table, winner) = (CupPlay.Table(club), club.Server.Clubs.Get(cup.Champion));
        return new
        {
            info = new
            {
                type = "RESULT", tm = Head(club, cup.No), winnerExist = true, winnerTeamName = winner.Profile.Name, winnerBadgeCode = winner.Profile.Badge, winnerTeamId = winner.Id,
                applied = cup.Applied, myLastRoundNo = cup.Applied ? cup.LastRoundOf(club.Id) : 0, myTeamName = club.Profile.Name, myBadgeCode = club.Profile.Badge,
                pollRewardReceivable = CupPlay.HasVotedWell(cup) && !cup.VoteRewardTaken, rewardReceivable = cup.Applied && !cup.RewardTaken, currTeamCnt = 1 << cup.Rounds,
            },
        };
    }
}
