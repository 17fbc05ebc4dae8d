using Script;

namespace Game;

/// <summary>Tells which decks a roster can choose, what they add to its cards, and what screens show of them.</summary>
public sealed class DeckManager : SingletonBehaviour<DeckManager>
{
    public static new DeckManager Instance => GetOrCreateInstance();

    /// <summary>Adds the decks that the line-up carries to the one list, and those that it comes near to the other. The deck is the one in use.</summary>
    public void getAvailableDecks(TeamRoster pRoster, Deck pDeck, List<DeckInfo> availableDecks, List<DeckInfo> lackDecks)
    {
        var (available, lacking) = (new List<Script.Deck>(), new List<Script.Deck>());
        DeckSvc.GetAvaiableDecks(makePlayersParam(pRoster), KindOf(pDeck), GradeOf(pDeck), pDeck.teamCode, Math.Max(0, pDeck.year), available, lacking);
        availableDecks.AddRange(available.Select(GetDeckInfoFromScriptDeck));
        lackDecks.AddRange(lacking.Select(GetDeckInfoFromScriptDeck));
    }

    /// <summary>Writes what the roster's deck adds into each card that it counts. The grade follows the players who play now.</summary>
    public void applyDeckStat(TeamRoster pRoster)
    {
        if (Count(pRoster) is not { } deck) return;
        foreach (var (playerId, stat) in deck.GetDeckApplicablePlayers()) pRoster.playerMap[playerId].deckBufStat = stat;
    }

    /// <summary>The roster's deck with those who carry it now; none without a deck. Two at least carry one: with fewer, it is over.</summary>
    public Script.Deck? Count(TeamRoster roster) => Evaluate(roster) is { } deck && deck.GetDeckApplicablePlayers().Count > 1 ? deck : null;

    Script.Deck? Evaluate(TeamRoster roster)
    {
        if (!roster.deck.exist() || GetScriptDeckFromRosterDeck(roster.deck) is not { } deck) return null;
        var players = makePlayersParam(roster);
        deck.Process(players);
        deck.PostProcess(players);
        return deck;
    }

    /// <summary>Fills in what the server doesn't send of a deck.</summary>
    public void SetDeckInfo(Deck deck)
    {
        if (!deck.exist()) return;
        if (deck.teamCode == "null") deck.teamCode = "";
        if (GetScriptDeckFromRosterDeck(deck) is not { } rules) return;
        (deck.type, deck.mainStat, deck.subStat, deck.name) = (rules.GetDeckType(), rules.GetMainStat(), rules.GetSubStat(), rules.GetName());
        rules.GetTeamCodes();
        (deck.mainTeamCode, deck.subTeamCode) = (rules.mainTeamCode, rules.subTeamCode);
    }

    /// <summary>Fills in what the roster's deck asks for, with the players who count now.</summary>
    public void SetDeckCond(TeamRoster roster, DeckInfo deckInfo)
    {
        if (!deckInfo.deck.exist() || Evaluate(roster) is not { } deck) return;
        deck.grade = GradeOf(roster.deck);
        deckInfo.SetCond(deck.GetDeckCond());
    }

    /// <summary>The rules of a kept deck, not yet counted; none when there is no such deck.</summary>
    public Script.Deck? GetScriptDeckFromRosterDeck(Deck deck)
    {
        deck.type = KindOf(deck);
        var rules = DeckSvc.Make(deck.type, deck.teamCode, deck.year);
        if (rules is null) LegacyLog.LogWarning("no rules for the deck " + deck);
        else rules.grade = GradeOf(deck);
        return rules;
    }

    public DeckInfo GetDeckInfoFromScriptDeck(Script.Deck deck)
    {
        var cond = deck.GetDeckCond();
        var info = new DeckInfo
        {
            deck = new()
            {
                type = deck.GetDeckType(), year = deck.GetYear(), grade = deck.grade.ToString(), name = deck.GetName(), mainStat = deck.GetMainStat(), subStat = deck.GetSubStat(),
                teamCode = deck is DualTeamDeck ? $"{cond.mainTeamCode}+{cond.subTeamCode}" : cond.mainTeamCode
            },
            isAvailable = deck.available, playerIds = [.. deck.GetDeckApplicablePlayers().Select(p => p.playerId)]
        };
        info.SetCond(cond);
        return info;
    }

    public string GetDivisionCodeFromTeamCode(string teamcode) => DeckSvc.GetDivisionCode(teamcode);

    public List<Script.Player> makePlayersParam(TeamRoster pRoster) =>
        [.. pRoster.GetFirstPlayers().Select(p => new Script.Player(p.playerId, p.teamCode, p.year, p.playerType, p.traitFlag1, p.traitFlag2))];

    static DeckGrade GradeOf(Deck deck) => Enum.TryParse(deck.grade, out DeckGrade grade) ? grade : DeckGrade.C;

    // The server keeps club or group, year and grade; these tell the kind.
    static DeckType KindOf(Deck deck) => deck.type != DeckType.NONE ? deck.type : (deck.teamCode, deck.year) switch
    {
        ("" or DeckSvc.LeagueCode, >= 1) => DeckType.YEAR,
        ("" or DeckSvc.LeagueCode, _) => DeckType.NONE,
        var (code, year) when code.Contains(DeckSvc.AllStarGame) => year >= 1 ? DeckType.DIVISION_ALLSTAR : DeckType.NONE,
        (_, >= CenturyDivisionDeck.YearOffset) => DeckType.CENTURY_DIVISION,
        (_, >= 10000) => DeckType.DUAL_TEAM_YEAR,
        var (code, year) when year >= 1 => DeckSvc.divisionInfos.ContainsKey(code) ? DeckType.DIVISION_YEAR : DeckType.TEAM_YEAR,
        var (code, _) => code.Contains('+') ? DeckType.DUAL_TEAM_ALLSTAR : DeckType.TEAM
    };
}
