using Game;

namespace Script;

/// <summary>Players of two clubs, of any season.</summary>
public sealed class DualTeamDeck(TeamDeck mainDeck, TeamDeck subDeck) : Deck
{
    internal const int LeastOfSub = 4;
    const int MostOfSub = 9;

    public readonly TeamDeck mainDeck = mainDeck, subDeck = subDeck;

    public override DeckType GetDeckType() => DeckType.DUAL_TEAM_ALLSTAR;
    public override int GetMainStat() => 12;
    public override int GetSubStat() => 10;
    public override string GetName() => DeckSvc.Fill("CL_TeamDeckName_DualAllStar", mainDeck.teamInfo.name, subDeck.teamInfo.name);

    public override DeckCond GetDeckCond()
    {
        string Half(TeamDeck deck, object count) => DeckSvc.Fill("CL_TeamDeckDesc_DualAllStar", deck.teamInfo.name, count);
        int total = mainDeck.GetTotal();
        return new(mainDeck.teamInfo.mainTeamCode, Half(mainDeck, total), total, subDeck.teamInfo.mainTeamCode, Half(subDeck, Texts.Of("Text_Range", LeastOfSub, MostOfSub)), subDeck.OwnCount);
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
        basicPlayers = [.. mainDeck.basicPlayers, .. subDeck.basicPlayers];
        acePlayers = [.. mainDeck.acePlayers, .. subDeck.acePlayers];
        (seasonPlayers, faPlayers, monsterPlayers) = (mainDeck.seasonPlayers, mainDeck.faPlayers, mainDeck.monsterPlayers);
        (livePlayers, classicPlayers) = (mainDeck.livePlayers, mainDeck.classicPlayers);
        PostProcess([]);
        grade = DeckGrade.S;
        int main = mainDeck.OwnCount, sub = subDeck.OwnCount;
        available = false;
        if (sub < LeastOfSub || main < sub || main < 6) return false;
        available = mainDeck.GetTotal() + Math.Min(sub, MostOfSub) >= DeckSvc.DeckCond_S;
        return true;
    }

    public override void PostProcess(List<Player> players) => (mainTeamCode, subTeamCode) = (mainDeck.teamInfo.mainTeamCode, subDeck.teamInfo.mainTeamCode);

    public override List<PlayerDeckStat> GetDeckApplicablePlayers() =>
        [.. Give(mainDeck.Counted, GetMainStat()), .. Give(subDeck.basicPlayers.Concat(subDeck.acePlayers), GetSubStat())];

    protected override bool IsBasic(Player player) => false;
    protected override bool IsAce(Player player) => false;
}
