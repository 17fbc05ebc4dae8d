using Game;

namespace Script;

// The search for all decks that a roster carries or comes near to.
partial class DeckSvc
{
    /// <summary>Adds the decks that the first players may choose to the one list, and those that they come near to the other.</summary>
    public static void GetAvaiableDecks(List<Player> players, DeckType currDeckType, DeckGrade currDeckGrade, string currTeamCode, int currYear, List<Deck> availableDecks, List<Deck> lackDecks)
    {
        var current = GetDeckInfo(players, currDeckType, currDeckGrade, currTeamCode, currYear);
        if (current is null) LegacyLog.LogWarning($"GetDeckInfo Not Created : type:{currDeckType} /grade:{currDeckGrade} /teamcode:{currTeamCode} /curryear:{currYear}");
        var tried = new HashSet<(DeckType, string, int)>();
        void Place(Deck deck) => (deck.available ? availableDecks : lackDecks).Add(deck);
        void Try(DeckType kind, string code, int year)
        {
            if (!tried.Add((kind, code, year)) || Make(kind, code, year) is not { } deck || !deck.Process(players)) return;
            if (kind == DeckType.TEAM) deck.PostProcess(players);
            Place(deck);
        }

        foreach (var player in players)
        {
            if (player.playerType is not (PlayerType.NORMAL or PlayerType.SPECIAL or PlayerType.MONSTER or PlayerType.LIVE or PlayerType.ULTIMATE)) continue;
            if (FindTeam(player.teamCode) is not { } team) continue;
            // A club's former code opens the same decks as its present one.
            Try(DeckType.TEAM_YEAR, team.mainTeamCode, player.year);
            Try(DeckType.TEAM, team.mainTeamCode, 0);
            Try(DeckType.YEAR, "", player.year);
            Try(DeckType.DIVISION_YEAR, team.division.code, player.year);
            Try(DeckType.DIVISION_ALLSTAR, team.division.GetLeaugeCode(), player.year);
            if (CenturyDivisionDeck.CenturyOf(player.year) == 20) Try(DeckType.CENTURY_DIVISION, team.division.GetLeaugeCode(), CenturyDivisionDeck.YearOffset + 20);
        }
        // Those of two seasons or two clubs may have any number of monsters, so their halves may, too.
        var halves = availableDecks.Concat(lackDecks).Where(d => d.GetTotal() >= DeckCond_C).ToList();
        foreach (var deck in AddDualTeamYearDecks([.. halves.OfType<TeamYearDeck>()])) Place(deck);
        foreach (var deck in AddDualTeamDecks([.. halves.OfType<TeamDeck>()])) Place(deck);
        foreach (var deck in GetFalseDecks(availableDecks, current)) Place(deck);
    }

    /// <summary>The rules of a deck that is kept as club or group and year; none when there is no such deck.</summary>
    public static Deck? Make(DeckType type, string code, int year)
    {
        var team = FindTeam(code);
        var division = divisionInfos.GetValueOrDefault(GetDivisionCode(code));
        switch (type)
        {
            case DeckType.YEAR: return new YearDeck(year);
            case DeckType.TEAM_YEAR when team is not null: return new TeamYearDeck(team, year);
            case DeckType.TEAM when team is not null: return new TeamDeck(team);
            case DeckType.DUAL_TEAM_YEAR when team is not null: return new DualTeamYearDeck(new(team, year / 100 - 100), new(team, year % 100)) { year = year };
            case DeckType.DIVISION_YEAR when division is not null: return new DivisionYearDeck(division, year);
            case DeckType.DIVISION_ALLSTAR when division is not null: return new DivisionAllStarDeck(division, year);
            case DeckType.CENTURY_DIVISION: return new CenturyDivisionDeck(code, year - CenturyDivisionDeck.YearOffset);
            case DeckType.DUAL_TEAM_ALLSTAR when code.Split('+') is [var main, var sub] && FindTeam(main) is { } first && FindTeam(sub) is { } second:
                return new DualTeamDeck(new(first), new(second)) { year = year };
            default: return null;
        }
    }

    /// <summary>The roster's present deck, counted anew but at the grade that it was chosen at.</summary>
    public static Deck? GetDeckInfo(List<Player> players, DeckType currDeckType, DeckGrade currDeckGrade, string currTeamCode, int currYear)
    {
        if (Make(currDeckType, currTeamCode, currYear) is not { } deck) return null;
        if (deck is DualTeamYearDeck) LegacyLog.Log($"DECK_TYPE_DUAL_TEAM_YEAR y1:{currYear / 100 - 100} y2:{currYear % 100}");
        if (deck is DivisionYearDeck or DivisionAllStarDeck) LegacyLog.Log($"currTeamCode :{currTeamCode}");
        deck.Process(players);
        if (deck is TeamYearDeck or TeamDeck or YearDeck or CenturyDivisionDeck) deck.grade = currDeckGrade;
        return deck;
    }

    /// <summary>Two seasons of a club, the one with more players first.</summary>
    public static List<Deck> AddDualTeamYearDecks(List<TeamYearDeck> teamYearDecks)
    {
        var found = new List<Deck>();
        foreach (var club in teamYearDecks.GroupBy(d => d.teamInfo.mainTeamCode))
        {
            var seasons = club.OrderByDescending(d => d.GetTotal()).ThenByDescending(d => d.year).ToList();
            for (int i = 0; i < seasons.Count; i++)
                for (int j = i + 1; j < seasons.Count; j++)
                    if (new DualTeamYearDeck(seasons[i], seasons[j]) is var deck && deck.Join()) found.Add(deck);
        }
        return found;
    }

    /// <summary>Two clubs, in both orders.</summary>
    public static List<DualTeamDeck> AddDualTeamDecks(List<TeamDeck> teamDecks)
    {
        var found = new List<DualTeamDeck>();
        var decks = teamDecks.OrderByDescending(d => d.basicPlayers.Count).ToList();
        foreach (var main in decks)
            foreach (var sub in decks)
                if (main.teamInfo.mainTeamCode != sub.teamInfo.mainTeamCode && new DualTeamDeck(main, sub) is var deck && deck.Join()) found.Add(deck);
        return found;
    }

    /// <summary>The next better grade of each deck, and the present deck where its players now carry a better grade.</summary>
    public static List<Deck> GetFalseDecks(List<Deck> availableDecks, Deck? currDeck)
    {
        var found = new List<Deck>();
        foreach (var deck in availableDecks)
        {
            if (deck is not (TeamYearDeck or TeamDeck or YearDeck)) continue;
            if (deck.grade > DeckGrade.S) found.Add(deck.AtGrade(deck.grade - 1));
            if (IsCurrnetDeckPossible(deck, currDeck)) found.Add(currDeck!);
        }
        return found;
    }

    /// <summary>Whether the present deck is this one at a lower grade.</summary>
    public static bool IsCurrnetDeckPossible(Deck deck, Deck? currDeck) =>
        currDeck is not null && deck.GetDeckType() == currDeck.GetDeckType() && currDeck.grade > deck.grade && currDeck.GetDeckType() switch
        {
            DeckType.TEAM_YEAR => deck.GetYear() == currDeck.GetYear() && deck.mainTeamCode == currDeck.mainTeamCode,
            DeckType.TEAM => deck.mainTeamCode == currDeck.mainTeamCode,
            DeckType.YEAR => deck.GetYear() == currDeck.GetYear(),
            _ => true
        };
}
