namespace Server;

/// <summary>Players train for hours, also while nobody plays, and come back with better ratings.</summary>
static class Training
{
    const string empty = "EMPTY", closed = "EXTENDABLE", doing = "DOING", done = "INSTRUCTED";
    const long early = 2000;                                            // the client's clock may run this far ahead

    [Get("/instruct")]
    public static object Show(Club club) => Info(club);

    [Post("/instruct/slots/{no}/start")]
    public static object Start(Club club, int no, int playerId, bool useTicket = false)
    {
        var slot = Find(club, no);
        var own = club.Own(playerId);
        var rules = TrainingRules.Of(club);
        if (slot.Status != empty || own.Instructing || IsTrained(own) || own.Instructed.Sum() >= rules.MaxInstructStat) throw new Refusal("INVALID_REQUEST");
        var (seconds, ap) = rules.For(club.World.Find(playerId)!);
        club.Charge(useTicket ? new Good("PLAYER_TRAINING") : new(Good.Ap, ap));
        (slot.Status, slot.Card, slot.Start, slot.End, slot.Points, slot.Retries) = (doing, playerId, club.Now, club.Now + seconds * 1000L, null, rules.MaxRetryCnt);
        own.Instructing = true;
        club.Did("TRAINING");
        return new { info = Info(club), team = club.Team };
    }

    /// <summary>What the training brought. It is drawn once and waits until it is accepted.</summary>
    [Post("/instruct/slots/{no}/result")]
    public static object Result(Club club, int no, int ticketNo = 0)
    {
        var slot = Find(club, no);
        if (slot.Status is not (doing or done)) throw new Refusal("CANNOT_FINISH_INSTRUCT");
        if (slot.Status == doing)
        {
            if (ticketNo == 1) club.Charge(new Good(Good.Ap, TrainingRules.Of(club).FinishPrice(slot, club.Now)));
            else if (ticketNo == 2) club.Charge(new Good("TRAINING_COMPLETE"));
            else if (club.Now < slot.End - early) throw new Refusal("CANNOT_FINISH_INSTRUCT");
            Draw(club, slot);
        }
        return new { result = View(club, slot, no), team = club.Team };
    }

    [Post("/instruct/slots/{no}/retry")]
    public static object Retry(Club club, int no)
    {
        var slot = Find(club, no);
        if (slot.Status != done || slot.Retries == 0) throw new Refusal("CANNOT_FINISH_INSTRUCT");
        club.Charge(new Good(Good.Cash, TrainingRules.Of(club).RetryCash));
        slot.Retries--;
        Draw(club, slot);
        return new { result = View(club, slot, no), team = club.Team };
    }

    [Post("/instruct/slots/{no}/finish")]
    public static object Finish(Club club, int no)
    {
        var slot = Find(club, no);
        if (slot.Status != done) throw new Refusal("CANNOT_FINISH_INSTRUCT");
        if (club.Lineup.Find(slot.Card) is { } own) Apply(own, slot);
        Clear(slot);
        return new { info = Info(club), completeAchvs = club.CompleteAchvs };
    }

    /// <summary>Opens one more place; these count from 0.</summary>
    [Post("/instruct/slots/{position}/extend")]
    public static object Extend(Club club, int position)
    {
        var slot = Find(club, position + 1);
        if (slot.Status != closed) throw new Refusal("INVALID_REQUEST");
        club.Charge(new Good(Good.Cash, TrainingRules.Of(club).ExtendCash));
        slot.Status = empty;
        return new { info = Info(club), team = club.Team };
    }

    /// <summary>Takes all trained points away, so that the player can begin anew.</summary>
    [Post("/instruct/players/{playerId}/reset")]
    public static object Reset(Club club, int playerId, bool useTicket = false)
    {
        var own = Trained(club, playerId);
        Pay(club, TrainingRules.Of(club).ResetAp, "TRAINING_RESET", useTicket);
        own.Instructed = new int[5];
        return new { info = Info(club), team = club.Team };
    }

    /// <summary>Keeps the points and lets the player train for more.</summary>
    [Post("/instruct/players/{playerId}/specialReset")]
    public static object KeepAndReset(Club club, int playerId, bool useTicket = false)
    {
        var own = Trained(club, playerId);
        var rules = TrainingRules.Of(club);
        if (own.Instructed.Sum() >= rules.MaxInstructStat) throw new Refusal("INVALID_REQUEST");
        Pay(club, rules.SpecialResetAp, "TRAINING_RESET_S", useTicket);
        own.TrainsOn = true;
        return new { info = Info(club), team = club.Team };
    }

    /// <summary>Whose players are ready to come back.</summary>
    public static IEnumerable<TrainingSlot> Ready(Club club) => Slots(club).Where(s => s.Status == done || s.Status == doing && s.End <= club.Now);
    public static int Finished(Club club) => Ready(club).Count();
    public static bool IsSale(Club club) => SpecialDays.IsOn(club, SpecialDays.Resets);

    /// <summary>Trained, and not to be trained again without a reset.</summary>
    public static bool IsTrained(OwnCard own) => own.Instructed.Sum() > 0 && !own.TrainsOn;

    static OwnCard Trained(Club club, int playerId)
    {
        var own = club.Own(playerId);
        return IsTrained(own) && !own.Instructing ? own : throw new Refusal("INVALID_REQUEST");
    }

    static void Pay(Club club, int ap, string ticket, bool useTicket) =>
        club.Charge(useTicket ? new Good(ticket) : new(Good.Ap, SpecialDays.Less(ap, SpecialDays.PercentSeen(club, SpecialDays.Resets))));

    static List<TrainingSlot> Slots(Club club)
    {
        var slots = club.Part<TrainingSlots>().Slots;
        if (slots.Count == 0) slots.AddRange(TrainingRules.Of(club).Slots.Select(status => new TrainingSlot { Status = status }));
        foreach (var slot in slots)
        {
            if (slot.Status is doing or done && club.Lineup.Find(slot.Card) is null) Clear(slot);
            // a clock that was set back: nobody waits longer than the whole training
            if (slot.Status == doing && club.Now < slot.Start) (slot.Start, slot.End) = (club.Now, club.Now + slot.End - slot.Start);
        }
        return slots;
    }

    static TrainingSlot Find(Club club, int no) => Slots(club).ElementAtOrDefault(no - 1) ?? throw new Refusal("CANNOT_FINISH_INSTRUCT");

    static void Clear(TrainingSlot slot) => (slot.Status, slot.Card, slot.Start, slot.End, slot.Points, slot.Retries) = (empty, 0, 0, 0, null, 0);

    static void Draw(Club club, TrainingSlot slot)
    {
        var rules = TrainingRules.Of(club);
        int free = rules.MaxInstructStat - club.Lineup.Find(slot.Card)!.Instructed.Sum();
        int count = Math.Min(free, club.Luck.Draw(rules.Points, p => p.Value).Key);
        (slot.Status, slot.Points) = (done, [.. Enumerable.Range(0, count).Select(_ => club.Luck.Next(5))]);
    }

    static void Apply(OwnCard own, TrainingSlot slot)
    {
        foreach (int rating in slot.Points ?? []) own.Instructed[rating]++;
        (own.Instructing, own.TrainsOn) = (false, false);
    }

    static object View(Club club, TrainingSlot slot, int no)
    {
        var own = club.Lineup.Find(slot.Card)!;
        var trained = own.Copy();
        Apply(trained, slot);
        var (names, rules) = (Rules.NamesOf(club.World.Find(slot.Card)!), TrainingRules.Of(club));
        return new
        {
            oldPlayer = club.View(own), newPlayer = club.View(trained), stats = slot.Points!.Select(p => names[p]), retryCash = rules.RetryCash, remainRetryCnt = slot.Retries,
            maxRetryCnt = rules.MaxRetryCnt, totalInstructStat = trained.Instructed.Sum(), slotNo = no,
        };
    }

    static object Info(Club club)
    {
        var rules = TrainingRules.Of(club);
        string[] items = ["PLAYER_TRAINING", "TRAINING_COMPLETE", "TRAINING_RESET", "TRAINING_RESET_S"];
        return new
        {
            slots = Slots(club).Select((s, i) => new
            {
                slotNo = i + 1, status = s.Status, playerId = s.Card, endDate = s.End, finishableDate = s.Start, result = s.Status == done ? View(club, s, i + 1) : null,
            }),
            trainingItems = items.Where(code => club.Count(code) > 0).Select(code => new { itemAttrCode = code, count = club.Count(code), imgPath = club.PictureOf(code) }),
            @event = IsSale(club), trainingSaleRatio = SpecialDays.Percent(club, SpecialDays.Resets), trainingTicketCnt = club.Count(items[0]), resetTicketCnt = club.Count(items[2]),
            finishTicketCnt = club.Count(items[1]), normalTime = rules.NormalTime, normalAp = rules.NormalAp, specialTime = rules.SpecialTime, specialAp = rules.SpecialAp,
            monsterTime = rules.MonsterTime, monsterAp = rules.MonsterAp, aceTime = rules.AceTime, aceAp = rules.AceAp, classicTime = rules.ClassicTime, classicAp = rules.ClassicAp,
            extendCash = rules.ExtendCash, resetAp = rules.ResetAp, specialResetAp = rules.SpecialResetAp, finishTimeUnit = rules.FinishTimeUnit, finishAp = rules.FinishAp,
            maxInstructStat = rules.MaxInstructStat, odds = Luck.Odds(rules.Points), roster = club.Roster,
        };
    }
}
