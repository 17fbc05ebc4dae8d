namespace Server;

/// <summary>The tournament's own news: the next opponent, and what the manager can do about him.</summary>
static class CupNews
{
    const string strategy = "TEAM_STRATEGY", starter = "TM_SP", ask = "TM_OTHER_SP_ASK", others = "TM_OTHER_SP", gear = "TM_EQUIPMENT", spirit = "TM_AROUSAL";

    /// <summary>What there is to decide before the next game; nothing any more for those who are out.</summary>
    public static void Prepare(Club club, Cup cup)
    {
        cup.News = [];
        if (!cup.IsIn(club.Id))
        {
            cup.News.Add(new() { No = 1, Text = Text(club, cup.Champion == club.Id ? "champion" : cup.LastRoundOf(club.Id) == cup.Rounds ? "runnerUp" : "out") });
            return;
        }
        int speaker = club.Lineup.Startings is [var first, ..] ? first.Card : 0;
        void Add(string kind, string situation)
        {
            var entry = Wordings.SayAgain(club, situation, speaker);
            (entry.No, entry.Kind) = (cup.News.Count + 1, kind);
            cup.News.Add(entry);
        }
        Add(starter, "tournamentStarter");
        Add(ask, "tournamentOtherStarters");
        Add(strategy, "teamStrategy");
        if (cup.Gear == 0) Add(gear, "tournamentEquipment");
        Add(spirit, "tournamentSpirit");
    }

    static LocalText Text(Club club, string name) => CupPlay.Table(club).Texts[name];

    /// <summary>Whether those who rest were woken for the next game.</summary>
    public static bool MayAllStart(Cup cup) => cup.News.Exists(e => e.Kind == others);

    public static object View(Club club, Cup cup)
    {
        if (CupDocument.HasSecret(club, cup))
        {
            var watch = new { type = "LINK", linkLabel = Text(club, "watch").In(club.Profile.Language), linkLoc = "TOURNAMENT_GAME", linkData = "", enable = true, focus = false };
            return new[] { Entry(club, cup, new() { No = 1, Text = Text(club, "unwatched") }, watch) };
        }
        bool someRest = club.Lineup.Starters.Any(id => CupPlay.Rests(cup, id));             // else there is nobody to wake
        var entries = cup.News.Where(e => e.Kind != ask || someRest).Select(e => Entry(club, cup, e, Content(club, cup, e)));
        int place = cup.Applied && !cup.IsOver ? cup.PlaceOf(club.Id, cup.Next) : 0;
        if (place == 0 || cup.Slots[^1][(place - 1) ^ 1] is not { Club: > 0 } next) return entries;
        var (home, away) = place % 2 == 0 ? (club, club.Server.Clubs.Get(next.Club)) : (club.Server.Clubs.Get(next.Club), club);
        var round = Text(club, cup.Next == cup.Rounds ? "final" : "round").Fill(1 << (cup.Rounds - cup.Next + 1));
        var text = club.Tables.Read<Dictionary<string, Opening[]>>("news")["tournamentOpponent"][0].Text.Fill("round", round).Fill("opponent", (home == club ? away : home).Name);
        if (club.Now >= CupPlay.Table(club).Round(cup.No, cup.Next)) text = text.Then(Text(club, "notBegun"));           // it is played as the round ends
        int Strength(Club of) => of.Overall + (of == club ? (cup.Gear + cup.Spirit) * Lineup.Places : 0);           // what was bought makes each player better
        return entries.Prepend(Entry(club, cup, new() { Text = text }, new
        {
            type = "TM_COMPARE", homeTeamName = home.Profile.Name, homeBadgeCode = home.Profile.Badge, homeOverall = Strength(home), awayTeamName = away.Profile.Name, awayBadgeCode = away.Profile.Badge, awayOverall = Strength(away),
        }));
    }

    sealed class Opening
    {
        public LocalText Text;
    }

    static object Entry(Club club, Cup cup, NewsEntry e, object? data) => new
    {
        feedNo = e.No, roundNo = cup.Next, type = "TOURNAMENT", creator = e.Creator == "PLAYER" && club.Lineup.Find(e.Player) is null ? "ANALYST" : e.Creator, view = "ALL",
        msg = (IsDecided(club, cup, e) ? Text(club, "starterChosen").Fill("player", club.NameOf(cup.Starter)) : HasStrategy(club, cup, e) ? Text(club, "strategySet") : e.Text).In(club.Profile.Language),
        player = club.ViewShort(e.Player), data,
    };

    // The question who starts stands there again when the chosen one has left the rotation.
    static bool IsDecided(Club club, Cup cup, NewsEntry entry) => entry.Kind is starter or others && club.Lineup.Starters.Contains(cup.Starter);

    // It holds for all games to come, and can still be changed.
    static bool HasStrategy(Club club, Cup cup, NewsEntry entry) => entry.Kind == strategy && club.Lineup.First.Any(cup.Strategy.ContainsKey);

    static object? Content(Club club, Cup cup, NewsEntry entry)
    {
        if (IsDecided(club, cup, entry)) return null;
        var help = CupPlay.Table(club).Help;
        object Button(string label, int cash) => new { type = entry.Kind, buttonLabel = Text(club, label).In(club.Profile.Language), enable = true, focus = false, cash };
        switch (entry.Kind)
        {
            case strategy: return Button("strategy", 0);
            case ask: return Button("otherStarters", help.OtherStarters.Price.Count);
            case spirit: return Button("spirit", help.Spirit.Price.Count);
            case starter or others: return new { type = entry.Kind, players = club.Lineup.Starters.Select(id => Pitcher(club, cup, id)) };
            case gear:
                var (ap, cash) = (help.Equipment[0], help.Equipment[1]);
                string Name(CupTable.Aid aid) => club.ItemOf(aid.Item).Name.In(club.Profile.Language);
                return new
                {
                    type = entry.Kind, ap = ap.Price.Count, cash = cash.Price.Count, apBufStat = ap.Bonus, cashBufStat = cash.Bonus,
                    apItemImgPath = club.PictureOf(ap.Item), cashItemImgPath = club.PictureOf(cash.Item), apItemName = Name(ap), cashItemName = Name(cash),
                };
            default: return null;
        }
    }

    static JsonNode Pitcher(Club club, Cup cup, int id)
    {
        var pitcher = JsonSerializer.SerializeToNode(club.ViewShort(id), Json.Answers)!;
        if (CupPlay.Rests(cup, id) && !MayAllStart(cup)) pitcher["state"] = "SP";
        return pitcher;
    }

    public static void Reply(Club club, Cup cup, int feedNo, int replyNo)
    {
        var entry = cup.News.Find(e => e.No == feedNo);
        if (entry is null || entry.Kind is "" or strategy || IsDecided(club, cup, entry)) throw new Refusal("ALREADY_REPLY", new { team = club.Team, feeds = View(club, cup) });
        var help = CupPlay.Table(club).Help;
        int Within(int count) => replyNo >= 1 && replyNo <= count ? replyNo - 1 : throw new Refusal("INVALID_REQUEST");
        switch (entry.Kind)
        {
            case starter or others:
                int id = club.Lineup.Starters[Within(club.Lineup.Starters.Count)];
                if (entry.Kind == starter && CupPlay.Rests(cup, id)) throw new Refusal("INVALID_REQUEST");
                cup.Starter = id;
                cup.News.RemoveAll(e => e != entry && e.Kind is starter or others or ask);          // one of them is enough
                break;
            case ask:
                Within(1);
                club.Charge(help.OtherStarters.Price);
                // Another question, and another number: whoever asks once more, because the answer was lost, has chosen nobody yet.
                (entry.No, entry.Kind, entry.Text) = (cup.News.Max(e => e.No) + 1, others, Text(club, "allMayStart"));
                cup.News.RemoveAll(e => e.Kind == starter);                 // all of them stand here, too
                break;
            case gear:
                var aid = help.Equipment[Within(help.Equipment.Length)];
                club.Charge(aid.Price);
                cup.Gear = aid.Bonus;
                Done("equipmentBought");
                break;
            case spirit:
                Within(1);
                club.Charge(help.Spirit.Price);
                cup.Spirit = help.Spirit.Bonus;
                Done("spiritRaised");
                break;
        }

        void Done(string text) => (entry.Kind, entry.Text) = ("", Text(club, text));
    }
}
