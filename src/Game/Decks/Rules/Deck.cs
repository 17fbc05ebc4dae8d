using Game;

namespace Script;

/// <summary>A deck over a roster's first players: who counts for it, which grade that gives, and what each of them gets.</summary>
public abstract class Deck
{
    public DeckGrade grade;
    /// <summary>The roster may choose it.</summary>
    public bool available;
    public int year;
    public List<Player> basicPlayers = [], faPlayers = [], seasonPlayers = [], acePlayers = [], livePlayers = [], classicPlayers = [];
    /// <summary>All monsters of the roster; those that count stand among the basic players too.</summary>
    public List<Player> monsterPlayers = [];

    public string? mainTeamCode { get; set; }
    public string? subTeamCode { get; set; }

    public abstract DeckType GetDeckType();
    public abstract string GetName();
    public abstract DeckCond GetDeckCond();
    /// <summary>What each player gets at the present grade.</summary>
    public abstract int GetMainStat();
    public virtual int GetSubStat() => 0;
    public virtual int GetYear() => year;

    /// <summary>Whether an ordinary card counts, and a franchise player or ace.</summary>
    protected abstract bool IsBasic(Player player);
    protected abstract bool IsAce(Player player);

    /// <summary>Counts and grades; false when the roster doesn't even come near.</summary>
    public virtual bool Process(List<Player> players)
    {
        (basicPlayers, faPlayers, seasonPlayers, acePlayers, livePlayers, classicPlayers, monsterPlayers) = ([], [], [], [], [], [], []);
        foreach (var player in players)
        {
            if (player.playerType == PlayerType.MONSTER) monsterPlayers.Add(player);
            var list = player.playerType switch
            {
                PlayerType.SEASON => seasonPlayers,
                PlayerType.FA or PlayerType.ULTIMATE_FA => faPlayers,
                PlayerType.PREVIEW => livePlayers,
                PlayerType.CLASSIC => classicPlayers,
                PlayerType.FRANCHISE or PlayerType.ACE when IsAce(player) => acePlayers,
                PlayerType.NORMAL or PlayerType.SPECIAL or PlayerType.MONSTER or PlayerType.ULTIMATE when IsBasic(player) => basicPlayers,
                _ => null
            };
            list?.Add(player);
        }
        return InnerProcess();
    }

    public virtual void PostProcess(List<Player> players) { }

    public virtual int GetTotal() => basicPlayers.Count + acePlayers.Count + JokerCount;

    public virtual List<PlayerDeckStat> GetDeckApplicablePlayers() => Give(Counted, GetMainStat());

    public bool CheckMonsterLimit() => monsterPlayers.Count <= GameConstant.maxRosterMonsterPlayer;

    /// <summary>How many players the grade asks for.</summary>
    public int GetDeckReqCnt() => DeckSvc.RequiredFor(grade);

    public static string GetDisplayYear(int year) => $"{year % 100:d2}";

    /// <summary>Sets the clubs whose logos stand for the deck.</summary>
    public void GetTeamCodes()
    {
        var cond = GetDeckCond();
        (mainTeamCode, subTeamCode) = GetDeckType() == DeckType.DIVISION_YEAR ? (cond.mainTeamCode.Split('_')[0].ToLowerInvariant(), "") : (cond.mainTeamCode, cond.subTeamCode);
    }

    /// <summary>For developers.</summary>
    public override string ToString()
    {
        var cond = GetDeckCond();
        return $"DeckInfo [{GetName()}]/ type : {GetDeckType()}/ year : {year}/ grade : {grade}/ available : {available}/ mainTeamCode : {cond.mainTeamCode}/ mainDescr : {cond.mainDescr}"
            + $"/ mainPlayerCnt : {cond.mainPlayerCnt}/ subTeamCode : {cond.subTeamCode}/ subDescr : {cond.subDescr}/ subPlayerCnt : {cond.subPlayerCnt}";
    }

    protected virtual bool InnerProcess()
    {
        int total = GetTotal();
        if (total < 2) return false;
        grade = total >= DeckSvc.DeckCond_S ? DeckGrade.S : total >= DeckSvc.DeckCond_A ? DeckGrade.A : total >= DeckSvc.DeckCond_B ? DeckGrade.B : DeckGrade.C;
        available = total >= DeckSvc.DeckCond_C && CheckMonsterLimit();
        return true;
    }

    /// <summary>For decks that have one grade only.</summary>
    protected bool Complete(int least)
    {
        int total = GetTotal();
        if (total < least) return false;
        grade = DeckGrade.S;
        available = total >= DeckSvc.DeckCond_S && CheckMonsterLimit();
        return true;
    }

    /// <summary>Cards that count in every deck.</summary>
    protected int JokerCount => seasonPlayers.Count + faPlayers.Count + livePlayers.Count + classicPlayers.Count;

    /// <summary>All who count, in the order in which the bonus is given.</summary>
    internal IEnumerable<Player> Counted => [.. basicPlayers, .. seasonPlayers, .. acePlayers, .. faPlayers, .. livePlayers, .. classicPlayers];

    protected static List<PlayerDeckStat> Give(IEnumerable<Player> players, int stat) => [.. players.Select(p => new PlayerDeckStat(p.playerId, stat))];

    /// <summary>A copy to show at another grade.</summary>
    internal Deck AtGrade(DeckGrade other)
    {
        var copy = (Deck)MemberwiseClone();
        (copy.grade, copy.available) = (other, false);
        return copy;
    }
}
