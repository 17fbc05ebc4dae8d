namespace Walks;

/// <summary>What a month should make of a club, by how long its player plays each day. The sessions are the hours of a day at which they begin.</summary>
sealed record MonthMarks(string Player, int[] Sessions, int Minutes, MonthMarks.Mark[] At)
{
    /// <summary>How a club stands after a day, with all that it has earned so far.</summary>
    public readonly record struct Mark(int Day, int Overall, double Grade, int Wins, int Ap, int Cash);

    public static readonly MonthMarks[] All =
    [
        new("10 minutes a day", [20], 10, [new(1, 1282, 10, 7, 52_000, 127), new(3, 1409, 11, 26, 119_000, 228), new(7, 1559, 11, 61, 234_000, 458), new(14, 1661, 13, 119, 407_000, 608), new(30, 1792, 16, 225, 809_000, 901), new(60, 1924, 21, 415, 1_550_000, 1387)]),
        new("1 hour a day", [12, 20], 30, [new(1, 1307, 10, 28, 85_000, 145), new(3, 1438, 11, 53, 171_000, 270), new(7, 1619, 12, 108, 388_000, 542), new(14, 1712, 14, 182, 638_000, 733), new(30, 1887, 18, 357, 1_220_000, 1190), new(60, 2047, 25, 681, 2_310_000, 1886)]),
        new("3 hours a day", [10, 17, 22], 60, [new(1, 1331, 10, 39, 98_000, 147), new(3, 1488, 12, 79, 209_000, 301), new(7, 1703, 14, 164, 479_000, 606), new(14, 1822, 17, 290, 857_000, 874), new(30, 1966, 22, 576, 1_820_000, 1337), new(60, 2146, 29, 1090, 3_590_000, 2212)]),
    ];

    /// <summary>What the three have done and got after thirty days, in their order.</summary>
    public static readonly (string What, double[] Promised)[] Month =
    [
        ("league games", [355, 608, 982]), ("titles", [4.4, 5.8, 8.6]), ("ladder games", [150, 405, 557]), ("ladder points", [1595, 1920, 2080]), ("challenges won", [16, 31, 31]), ("clan points", [1300, 2770, 2780]),
        ("special players", [21, 30, 34]), ("monsters", [9.1, 10, 23]), ("ultimates", [0, .1, 1.3]), ("packs", [73, 91, 151]), ("reports", [95, 112, 118]), ("trades", [20, 24, 29]), ("trained", [42, 62, 77]), ("upgrades", [16, 20, 22]), ("level", [16.8, 17.3, 18.8]),
        ("AP from missions", [250_000, 389_000, 709_000]), ("AP from league", [151_000, 262_000, 464_000]), ("AP from ladder", [80_000, 125_000, 151_000]), ("AP from other games", [234_000, 277_000, 331_000]), ("AP from gifts", [93_000, 162_000, 166_000]),
        ("AP for training", [473_000, 675_000, 870_000]), ("AP for players", [193_000, 274_000, 432_000]), ("AP for equipment", [86_000, 211_000, 394_000]), ("AP for fees", [45_000, 45_000, 90_000]),
        ("CASH from missions", [453, 567, 636]), ("CASH from league", [24, 33, 54]), ("CASH from ladder", [24, 87, 96]), ("CASH from other games", [147, 216, 243]), ("CASH from gifts", [255, 315, 315]),
        ("CASH for players", [387, 387, 312]), ("CASH for upgrades", [477, 795, 987]),
    ];

    /// <summary>The topic under which the marks count a feature of the server's ledger.</summary>
    public static string TopicOf(string feature, bool isGiven) => feature switch
    {
        "Missions" or "NewbieMissions" or "GuideMissions" or "Achievements" => "missions",
        "Leagues" => "league",
        "Ladder" or "LadderPlay" => "ladder",
        "Tournaments" when isGiven => "fees",
        "Tournaments" or "CupPlay" or "Arenas" or "LiveEvents" or "Picks" or "ClanRewards" or "ClanBattle" or "ClubMatch" or "ClanLobby" or "ClanLife" or "ChampionPoints" or "Friendlies" => "other games",
        "Albums" or "Attendance" or "FreeRewards" or "Founding" or "Login" or "PlayerCare" or "PostBox" => "gifts",
        "CardPacks" or "Reports" or "SpecialReports" or "Trading" => "players",
        "PotentialTraining" or "Training" or "Skills" => "training",
        "EQUIPMENT" => "equipment",
        "PlayerUpgrade" => "upgrades",
        "ENERGY" or "TICKET" or "ENERGY_EXTEND" => "energy",
        _ => feature,
    };
}
