using Server;

namespace Walks;

/// <summary>What a month should make of a club, by how long its player plays each day.</summary>
sealed record MonthMarks(string Player, int[] Sessions, int Minutes, MonthMarks.Mark[] At, Dictionary<string, Dictionary<string, int>> From, Dictionary<string, Dictionary<string, int>> For)
{
    /// <summary>How a club stands after a day, with all that it has earned so far.</summary>
    public readonly record struct Mark(int Day, int Overall, double Grade, int Wins, int Ap, int Cash);

    const string missions = "missions", league = "league", ladder = "ladder", modes = "other games", gifts = "gifts", players = "packs and reports", growth = "training", equipment = "equipment", fees = "fees", upgrades = "upgrades", energy = "energy";

    /// <summary>The sessions are the hours of a day at which they begin; from and for are a day's averages.</summary>
    public static readonly MonthMarks[] All =
    [
        new("10 minutes a day", [20], 10,
            [new(1, 1282, 10, 7, 52_000, 127), new(3, 1409, 11, 26, 119_000, 228), new(7, 1559, 11, 61, 234_000, 458), new(14, 1661, 13, 119, 407_000, 608), new(30, 1792, 16, 225, 809_000, 901)],
            Sources(8250, 5039, 2673, 7914, 3088, 15, 7, 8), Uses(6218, 15769, 3089, 1500, 15, 13)),
        new("1 hour a day", [12, 20], 30,
            [new(1, 1307, 10, 28, 85_000, 145), new(3, 1438, 11, 53, 171_000, 270), new(7, 1619, 12, 108, 388_000, 542), new(14, 1712, 14, 182, 638_000, 733), new(30, 1887, 18, 357, 1_220_000, 1190)],
            Sources(13055, 8505, 4163, 9496, 5423, 19, 11, 10), Uses(9612, 21902, 7311, 1500, 13, 25)),
        new("3 hours a day", [10, 17, 22], 60,
            [new(1, 1331, 10, 39, 98_000, 147), new(3, 1488, 12, 79, 209_000, 301), new(7, 1703, 14, 164, 479_000, 606), new(14, 1822, 17, 290, 857_000, 874), new(30, 1966, 22, 576, 1_820_000, 1337)],
            Sources(23495, 15471, 5027, 11051, 5570, 21, 13, 10), Uses(14482, 28897, 13144, 3000, 12, 32)),
    ];

    static Dictionary<string, Dictionary<string, int>> Sources(int apMissions, int apLeague, int apLadder, int apModes, int apGifts, int cashMissions, int cashModes, int cashGifts) => new()
    {
        [Good.Ap] = new() { [missions] = apMissions, [league] = apLeague, [ladder] = apLadder, [modes] = apModes, [gifts] = apGifts },
        [Good.Cash] = new() { [missions] = cashMissions, [modes] = cashModes, [gifts] = cashGifts },
    };

    static Dictionary<string, Dictionary<string, int>> Uses(int apPlayers, int apGrowth, int apEquipment, int apFees, int cashPlayers, int cashUpgrades) => new()
    {
        [Good.Ap] = new() { [players] = apPlayers, [growth] = apGrowth, [equipment] = apEquipment, [fees] = apFees },
        [Good.Cash] = new() { [players] = cashPlayers, [upgrades] = cashUpgrades },
    };

    /// <summary>The topic under which the marks count a feature of the server's ledger.</summary>
    public static string TopicOf(string feature, bool isGiven) => feature switch
    {
        "Missions" or "NewbieMissions" or "GuideMissions" or "Achievements" => missions,
        "Leagues" => league,
        "Ladder" or "LadderPlay" => ladder,
        "Tournaments" when isGiven => fees,
        "Tournaments" or "Arenas" or "LiveEvents" or "Picks" or "ClanRewards" or "ClanBattle" or "ClubMatch" or "ClanLobby" or "ChampionPoints" or "Friendlies" => modes,
        "Albums" or "Attendance" or "FreeRewards" or "Founding" or "PlayerCare" or "PostBox" or "Login" => gifts,
        "CardPacks" or "Reports" or "SpecialReports" or "Trading" => players,
        "PotentialTraining" or "Training" or "Skills" => growth,
        "EQUIPMENT" => equipment,
        "PlayerUpgrade" => upgrades,
        "ENERGY" or "TICKET" or "ENERGY_EXTEND" => energy,
        _ => feature,
    };
}
