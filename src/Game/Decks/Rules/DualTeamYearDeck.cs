using Game;

namespace Script;

/// <summary>Players of one club and two of its seasons.</summary>
public sealed class DualTeamYearDeck(TeamYearDeck mainDeck, TeamYearDeck subDeck) : Deck
{
    internal const int LeastOfSub = 5;

    public readonly TeamYearDeck mainDeck = mainDeck, subDeck = subDeck;

    public override DeckType GetDeckType() => DeckType.DUAL_TEAM_YEAR;
    public override int GetMainStat() => grade == DeckGrade.S ? 13 : 0;
    public override int GetSubStat() => GetMainStat();
    public override int GetYear() => 10000 + mainDeck.year % 100 * 100 + subDeck.year % 100;
    public override string GetName() => DeckSvc.Fill("CL_TeamDeckName_DualTeamYear", mainDeck.year % 100, subDeck.year % 100, mainDeck.teamInfo.name);

    public override DeckCond GetDeckCond()
    {
        string Half(TeamYearDeck deck, object count) => DeckSvc.Fill("CL_TeamDeckDesc_DualTeamYear", deck.year % 100, deck.teamInfo.name, count);
        int total = mainDeck.GetTotal();
        return new(mainDeck.teamInfo.mainTeamCode, Half(mainDeck, total), total, "", Half(subDeck, Texts.Of("Text_Range", LeastOfSub, 9)), subDeck.basicPlayers.Count);
    }

    public override bool Process(List<Player> players)
    {
        mainDeck.Process(players);
        subDeck.Process(players);
        return Join();
    }

    /// <summary>Grades it over halves that have counted their players.</summary>
    internal bool Join()
    {
        int main = mainDeck.GetTotal(), sub = subDeck.basicPlayers.Count;
        basicPlayers = [.. mainDeck.basicPlayers, .. subDeck.basicPlayers];
        (seasonPlayers, faPlayers, acePlayers) = (mainDeck.seasonPlayers, mainDeck.faPlayers, mainDeck.acePlayers);
        (monsterPlayers, livePlayers, classicPlayers) = (mainDeck.monsterPlayers, mainDeck.livePlayers, mainDeck.classicPlayers);
        grade = DeckGrade.S;
        available = sub >= LeastOfSub && main >= 10 && main + sub >= DeckSvc.DeckCond_S;
        return available || main > sub && sub >= 4;
    }

    public override List<PlayerDeckStat> GetDeckApplicablePlayers() => [.. Give(mainDeck.Counted, GetMainStat()), .. Give(subDeck.basicPlayers, GetSubStat())];

    protected override bool IsBasic(Player player) => false;
    protected override bool IsAce(Player player) => false;
}
