namespace Server;

/// <summary>Writes cards as answers carry them. What is 0, false or empty is left out: the client reads it so.</summary>
readonly struct CardWriter(Utf8JsonWriter json, GameServer server, string language)
{
    static readonly JsonEncodedText[] fielder = Encode("contact", "power", "battingEye", "speed", "df"), pitcher = Encode("movement", "control", "oslg", "mt", "stamina");
    static readonly JsonEncodedText[] training = Encode("trContact", "trPower", "trBattingEye", "trSpeed", "trDf", "trMovement", "trControl", "trOslg", "trMt", "trStamina");
    static readonly JsonEncodedText[] instruction = Encode("insContact", "insPower", "insBattingEye", "insSpeed", "insDf", "insMovement", "insControl", "insOslg", "insMt", "insStamina");
    static readonly JsonEncodedText[] defence = Encode("dfC", "dfB1", "dfB2", "dfB3", "dfSS", "dfOF");
    static readonly JsonEncodedText[] potential = Encode("ct", "po", "be", "sp", "df", "mv", "co", "os", "mt", "st");
    static readonly JsonEncodedText[] strategy = Encode("bat", "bunt", "run", "pit", "ball", "check");

    static JsonEncodedText[] Encode(params string[] names) => [.. names.Select(n => JsonEncodedText.Encode(n))];

    /// <summary>The club whose cap and crest are worn: in games and leagues that of today, else the card's own.</summary>
    public Club? PlaysFor { get; init; }

    /// <summary>What a club's players wear in games, as the code of a real club; none where each keeps his own.</summary>
    public static string? CapOf(Club club, GameServer server) => server.World.Clubs.ContainsKey(club.Profile.Team) ? club.Profile.Team : null;

    string TeamOf(Card card) => PlaysFor is not null && CapOf(PlaysFor, server) is { } team ? team : card.Season.Club.Code;
    string PictureOf(Card card) => card.Picture.Replace($"/{card.Season.Club.Code}_", $"/{TeamOf(card)}_");

    public void Write(Card card, OwnCard? own = null, int deckBonus = 0, int[]? equipment = null, int[]? allStars = null)
    {
        json.WriteStartObject();
        Printed(card);
        if (own is not null) Grown(card, own);
        Number("deckBufStat", deckBonus);
        Points("bufStats", equipment);
        Points("allStarStats", allStars);
        json.WriteEndObject();
    }

    void Points(string name, int[]? ratings)
    {
        if (ratings is null) return;
        json.WriteStartObject(name);
        foreach (var (rating, points) in Equipment.Named(ratings)) Number(rating, points);
        json.WriteEndObject();
    }

    /// <summary>The short form, for line-ups of others and for games; with what the team adds, and what his condition does.</summary>
    public void WriteShort(Card card, OwnCard own, int teamAdds, int condition)
    {
        int overall = Growth.Overall(card, own);
        json.WriteStartObject();
        Printed(card);
        json.WriteNumber("nativeOverall", overall);
        json.WriteNumber("deckOverall", overall + teamAdds);
        json.WriteNumber("overall", overall + teamAdds + condition);
        json.WriteString("topDefPos", card.IsPitcher ? "OF" : ((Position)card.Defence.IndexOf(card.Defence.Max())).ToString());
        Number("upgradeCnt", own.UpgradeCnt);
        Number("bonusMaxLv", own.BonusMaxLv);
        Number("tiredness", own.Tiredness);
        if (server.Fitness.StateOf(own) is { } state) json.WriteString("state", state);
        json.WriteString("feeling", own.Feeling);
        json.WriteEndObject();
    }

    /// <summary>The real season behind a card. The client wants every member, and innings in outs.</summary>
    public void WriteRecord(Card card)
    {
        var record = card.Season.Record;
        json.WriteStartObject();
        json.WriteNumber("playerId", card.Id);
        json.WriteNumber("batG", record.batG);
        Real("batAvg", record.batAvg);
        json.WriteNumber("batAb", record.batAb);
        json.WriteNumber("batHit", record.batHit);
        json.WriteNumber("batHr", record.batHr);
        json.WriteNumber("batRbi", record.batRbi);
        json.WriteNumber("batSb", record.batSb);
        json.WriteNumber("pitG", record.pitG);
        Real("pitEra", record.pitEra);
        json.WriteNumber("pitIp", 3 * record.pitIp);
        json.WriteNumber("pitW", record.pitW);
        json.WriteNumber("pitL", record.pitL);
        json.WriteNumber("pitH", record.pitH);
        json.WriteNumber("pitS", record.pitS);
        json.WriteNumber("pitK", record.pitK);
        json.WriteNumber("pitBb", record.pitBb);
        Real("pitWhip", record.pitWhip);
        json.WriteEndObject();
    }

    void Real(string name, double value)
    {
        json.WritePropertyName(name);
        Json.WriteReal(json, value);
    }

    /// <summary>The members of the printed card alone, for whoever adds his own.</summary>
    public void Printed(Card card)
    {
        var season = card.Season;
        var person = season.Person;
        json.WriteNumber("playerId", card.Id);
        json.WriteNumber("personId", person.Id);
        json.WriteString("teamCode", TeamOf(card));
        json.WriteString("playerType", [card.Letter]);
        json.WriteNumber("cost", card.Cost);
        json.WriteNumber("year", season.Year);
        json.WriteNumber("age", season.Age);
        json.WriteString("throwHand", [person.Throws]);
        json.WriteString("battingHand", [person.Bats]);
        json.WriteString("name", server.World.NameOf(person, language));
        json.WriteString("imgPath", PictureOf(card));
        json.WriteString("playerCategory", card.IsPitcher ? "PITCHER" : "FIELDER");
        json.WriteNumber("maxLv", card.MaxLv);
        if (card.Month > 0) json.WriteString("seasonCode", card.MonthCode);
        var names = card.IsPitcher ? pitcher : fielder;
        for (int i = 0; i < 5; i++) json.WriteNumber(names[i], card.Ratings[i]);
        Number("traitFlag1", (int)(season.Records >> 32));
        Number("traitFlag2", (int)season.Records);
        if (card.IsPitcher) Pitcher(card);
        else Fielder(card);
    }

    void Fielder(Card card)
    {
        for (int i = 0; i < 6; i++) Number(defence[i], card.Defence[i]);
        json.WriteString("preferBO", card.Order);
        // Left-handers see right-handed pitchers better, and the other way round.
        int right = card.Season.Person.Bats switch { 'L' => 3, 'R' => -2, _ => 0 }, left = card.Season.Person.Bats switch { 'L' => -5, 'R' => 4, _ => 0 };
        var (contact, power, eye) = (card.Ratings[0], card.Ratings[1], card.Ratings[2]);
        json.WriteNumber("contactR", contact + right);
        json.WriteNumber("contactL", contact + left);
        json.WriteNumber("contactS", contact - 2);
        json.WriteNumber("powerR", power + right);
        json.WriteNumber("powerL", power + left);
        json.WriteNumber("powerS", power - 2);
        json.WriteNumber("battingEyeR", eye + right);
        json.WriteNumber("battingEyeL", eye + left);
    }

    void Pitcher(Card card)
    {
        json.WriteString("pitPos", card.Season.Position.ToString());
        json.WriteString("pitchingType", Repertoire.Delivery(card.Season.Person));
        json.WriteString("ballStr", card.Pitches);
        int same = 3, other = -3;
        var (right, left) = card.Season.Person.Throws == 'R' ? (same, other) : (other, same);
        var (movement, control, ground) = (card.Ratings[0], card.Ratings[1], card.Ratings[2]);
        json.WriteNumber("movementR", movement + right);
        json.WriteNumber("movementL", movement + left);
        json.WriteNumber("controlR", control + right);
        json.WriteNumber("controlL", control + left);
        json.WriteNumber("oslgR", ground + right);
        json.WriteNumber("oslgL", ground + left);
    }

    void Grown(Card card, OwnCard own)
    {
        int first = card.IsPitcher ? 5 : 0;
        json.WriteNumber("lv", own.Lv);
        Number("bonusMaxLv", own.BonusMaxLv);
        Number("exp", Math.Min(own.Exp, Growth.NextExp(own.Lv)));
        json.WriteNumber("nextExp", Growth.NextExp(own.Lv));
        for (int i = 0; i < 5; i++) Number(training[first + i], own.Training[i]);
        // Without this member the client ignores the others.
        if (card.IsPitcher) json.WriteNumber("insPower", 0);
        for (int i = 0; i < 5; i++) json.WriteNumber(instruction[first + i], own.Instructed[i]);
        Number("totalInstructStat", own.Instructed.Sum());
        True("instructed", Training.IsTrained(own));
        True("instructing", own.Instructing);
        Number("tiredness", own.Tiredness);
        Number("spState", own.SpState);
        Number("injuryState", own.Injury);
        json.WriteNumber("releaseAp", Growth.ReleaseAp(server.Tables, card, own));
        json.WriteString("feeling", own.Feeling);
        True("new", server.Clock.Now < own.Came + ServerClock.OneDay);
        True("lock", own.Locked);
        Number("upgradeCnt", own.UpgradeCnt);
        Number("upgradeStat", Growth.UpgradeStat(card, own));
        Number("expCnt", own.ExpBoost);
        if (own.RecordsOn != 0) json.WriteNumber("traitActiveFlag", own.RecordsOn);
        Number("traitUpgradeFlag1", (int)(own.RecordUpgrades >> 32));
        Number("traitUpgradeFlag2", (int)own.RecordUpgrades);
        Number("traitActiveIdx", own.Award);
        if (card.Kind != CardKind.Normal) Skills(own);
        True("inventoryAvailable", SkillRules.HasBench(card, own));
        True("extendSkillSlot", own.SkillSlot);
        json.WriteStartObject("strategy");
        for (int i = 0; i < 6; i++) json.WriteNumber(strategy[i], own.Strategy[i]);
        json.WriteBoolean("cp", own.KeepCloser);
        json.WriteBoolean("qh", own.QuickHook);
        json.WriteEndObject();
        json.WriteStartArray("potentialStats");
        foreach (var set in own.Potentials)
        {
            json.WriteStartObject();
            json.WriteNumber("no", set.No);
            json.WriteString("status", set.Active ? "ACTIVE" : "OPEN");
            json.WriteBoolean("lock", set.Locked);
            for (int i = 0; i < 5; i++)
            {
                if (set.Open[i] == 0) continue;
                json.WriteStartObject(potential[first + i]);
                json.WriteNumber("m", set.Open[i]);
                json.WriteNumber("c", set.Trained[i]);
                json.WriteEndObject();
            }
            json.WriteEndObject();
        }
        json.WriteEndArray();
    }

    void Skills(OwnCard own)
    {
        json.WriteStartArray("skills");
        for (int i = 0; i < 4; i++) Skill(own.Skills.ElementAtOrDefault(i));
        json.WriteEndArray();
    }

    void Skill(string? code)
    {
        if (code is null)
        {
            json.WriteNullValue();
            return;
        }
        var skill = server.Tables.Skills[code];
        json.WriteStartObject();
        json.WriteString("title", skill.Title.In(language));
        json.WriteString("descr", skill.Descr.In(language));
        json.WriteString("imgPath", skill.Picture);
        json.WriteEndObject();
    }

    void Number(JsonEncodedText name, int value)
    {
        if (value != 0) json.WriteNumber(name, value);
    }

    void Number(string name, int value)
    {
        if (value != 0) json.WriteNumber(name, value);
    }

    void True(string name, bool value)
    {
        if (value) json.WriteBoolean(name, true);
    }
}
