namespace Server;

/// <summary>Learning, changing and exchanging a card's skills.</summary>
static class Skills
{
    const int places = 4;

    [Get("/roster/{playerId}/skills/{no}")]
    public static object Price(Club club, int playerId, int no)
    {
        var (card, _) = Find(club, playerId, no);
        return Prices(club, card, no);
    }

    /// <summary>Gives an empty place its first skill, or draws another one for a price.</summary>
    [Post("/roster/{playerId}/skills/{no}")]
    public static object Change(Club club, int playerId, int no, int ticketNo = 0)
    {
        var (card, own) = Open(club, playerId, no);
        var rules = SkillRules.Of(club);
        if (Others(club, card, own, no).Count == 0) throw new Refusal("INVALID_SKILL");
        if (own.Skills[no - 1] is not null)
            club.Charge(ticketNo == 0 ? Today(club, card, no, PriceOf(rules, card, no)) : [new(Array.Find(rules.Tickets, t => t.No == ticketNo)?.ItemAttrCode ?? throw new Refusal("NOT_EXIST_ITEM"))]);
        Learn(club, card, own, no, Draw(club, card, own, no));
        club.Did("PLAYER_SKILL");
        club.DidToCore(own.Id, "SKILL_CHANGE");
        return Answer(club, card, no);
    }

    [Get("/roster/{playerId}/skills/{no}/select")]
    public static object Wishes(Club club, int playerId, int no)
    {
        var (card, own) = Open(club, playerId, no);
        var wish = SkillRules.Of(club).Wish;
        var fitting = SkillRules.Fitting(club, card, own, no);
        var language = club.Profile.Language;
        // By name, as in the skill book.
        object[] Level(int lv) => [.. fitting.Where(s => s.Lv == lv).OrderBy(s => s.Title.In(language), LocalText.Order(language)).Select(s => new
        {
            title = s.Title.In(language), skillPlayerPos = s.Position, imgPath = s.Picture, skillCode = s.Code, descr = s.Descr.In(language),
        })];
        return new
        {
            items = new[] { new { no = wish.No, count = club.Count(wish.ItemAttrCode), imgPath = club.PictureOf(wish.ItemAttrCode) } },
            usedSkillCode = own.Skills.Where(code => code is not null), skillsLv1 = Level(1), skillsLv2 = Level(2), skillsLv3 = Level(3),
        };
    }

    /// <summary>Learns the one that the player wishes.</summary>
    [Post("/roster/{playerId}/skills/{no}/select")]
    public static object Choose(Club club, int playerId, int no, string skillCode)
    {
        var (card, own) = Open(club, playerId, no);
        var skill = SkillRules.Fitting(club, card, own, no).Find(s => s.Code == skillCode && s.Lv == 3 && !own.Skills.Contains(skillCode)) ?? throw new Refusal("INVALID_SKILL");
        club.Charge(new Good(SkillRules.Of(club).Wish.ItemAttrCode));
        Learn(club, card, own, no, skill);
        club.Did("PLAYER_SKILL");
        club.DidToCore(own.Id, "SKILL_CHANGE");
        return Answer(club, card, no);
    }

    /// <summary>A skill in play and one on the bench change places.</summary>
    [Post("/roster/{playerId}/skills/{no}/exchange")]
    public static object Exchange(Club club, int playerId, int no, int targetNo)
    {
        var (card, own) = Open(club, playerId, no);
        Open(club, playerId, targetNo);
        bool fits = no is 1 or 2 && targetNo is 3 or 4 && SkillRules.IsTeamPlace(card, no) == SkillRules.IsTeamPlace(card, targetNo);
        if (!fits || own.Skills[no - 1] is null || own.Skills[targetNo - 1] is null) throw new Refusal("INVALID_SKILL");
        (own.Skills[no - 1], own.Skills[targetNo - 1]) = (own.Skills[targetNo - 1], own.Skills[no - 1]);
        return Answer(club, card, no);
    }

    /// <summary>One more place on the bench.</summary>
    [Post("/roster/{playerId}/skillSlots/{no}")]
    public static object BuyPlace(Club club, int playerId, int no, bool useTicket = false)
    {
        var (card, own) = Find(club, playerId, no);
        if (no != places || own.SkillSlot || !SkillRules.HasBench(card, own)) throw new Refusal("CANNOT_EXTEND_SKILL_SLOT");
        var price = SkillRules.Of(club).Slot;
        club.Charge(useTicket ? new Good(price.Item) : new(Good.Cash, price.Cash));
        own.SkillSlot = true;
        return Answer(club, card, no);
    }

    static (Card, OwnCard) Find(Club club, int playerId, int no)
    {
        var own = club.Own(playerId);
        var card = club.World.Find(playerId)!;
        if (card.Kind == CardKind.Normal) throw new Refusal("UNSUPPORTED_PLAYER_TYPE");
        if (no is < 1 or > places) throw new Refusal("INVALID_SKILL");
        while (own.Skills.Count < places) own.Skills.Add(null);
        return (card, own);
    }

    static (Card, OwnCard) Open(Club club, int playerId, int no)
    {
        var (card, own) = Find(club, playerId, no);
        return SkillRules.IsOpen(card, own, no) ? (card, own) : throw new Refusal("INVALID_SKILL");
    }

    // The level first, then any skill of it; never the one that he has.
    static SkillInfo Draw(Club club, Card card, OwnCard own, int no)
    {
        var fitting = Others(club, card, own, no);
        int level = club.Luck.Draw(Levels(club, fitting), l => l.Value).Key;
        return club.Luck.Pick(fitting.FindAll(s => s.Lv == level));
    }

    // All levels of a skill look alike, so another level of the same comes only where there is no other skill.
    static List<SkillInfo> Others(Club club, Card card, OwnCard own, int no)
    {
        var fitting = SkillRules.Fitting(club, card, own, no);
        if (own.Skills[no - 1] is not { } code) return fitting;
        return fitting.FindAll(s => s.Name != club.Tables.Skills[code].Name) is { Count: > 0 } others ? others : fitting.FindAll(s => s.Code != code);
    }

    static IEnumerable<KeyValuePair<int, double>> Levels(Club club, List<SkillInfo> fitting) => SkillRules.Of(club).Levels.Where(l => fitting.Exists(s => s.Lv == l.Key));

    static void Learn(Club club, Card card, OwnCard own, int no, SkillInfo skill)
    {
        if (own.Skills[no - 1] is { } old) SkillMileage.Add(club, SkillRules.Of(club).MileageOf(card, club.Tables.Skills[old]));
        own.Skills[no - 1] = skill.Code;
    }

    static Good[] PriceOf(SkillRules rules, Card card, int no) =>
        SkillRules.IsTeamPlace(card, no) ? rules.TeamSkill : rules.Change.GetValueOrDefault($"{card.Letter}") ?? throw new Refusal("UNSUPPORTED_PLAYER_TYPE");

    // Classics and season cards stay at their price.
    static Good[] Today(Club club, Card card, int no, Good[] price)
    {
        int percent = card.Kind is CardKind.Classic or CardKind.Season ? 0 : SpecialDays.PercentSeen(club, card.Kind == CardKind.Franchise && no == 2 ? SpecialDays.TeamSkills : SpecialDays.Skills);
        return [.. price.Select(p => SpecialDays.Less(p, percent))];
    }

    static object Prices(Club club, Card card, int no)
    {
        var rules = SkillRules.Of(club);
        var price = PriceOf(rules, card, no);
        return new
        {
            items = rules.Tickets.Select(t => new { no = t.No, count = club.Count(t.ItemAttrCode), imgPath = club.PictureOf(t.ItemAttrCode) }),
            cash = price.FirstOrDefault(g => g.Code == Good.Cash).Count, ap = price.FirstOrDefault(g => g.Code == Good.Ap).Count, ownSelectTicket = club.Count(rules.Wish.ItemAttrCode) > 0,
            odds = Luck.Odds(Levels(club, Others(club, card, club.Own(card.Id), no))),
            slotPrice = new { ticketImgPath = club.PictureOf(rules.Slot.Item), ticketCnt = club.Count(rules.Slot.Item), cash = rules.Slot.Cash, ap = 0 },
        };
    }

    static object Answer(Club club, Card card, int no) =>
        new { player = club.View(card.Id), skillChangeInfo = Prices(club, card, no), tokens = SkillMileage.Tokens(club), completeAchvs = club.CompleteAchvs, team = club.Team };
}
