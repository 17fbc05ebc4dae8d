namespace Walks;

/// <summary>What a month should make of a club, by how long its player plays each day. The sessions are the hours of a day at which they begin.</summary>
sealed record MonthMarks(string Player, int[] Sessions, int Minutes, MonthMarks.Mark[] At)
{
    /// <summary>How a club stands after a day, with all that it has earned so far.</summary>
    public readonly record struct Mark(int Day, int Overall, double Grade, int Wins, int Ap, int Cash);

    public static readonly MonthMarks[] All =
    [
        new("10 minutes a day", [20], 10, [new(1, 1300, 10, 9, 63_000, 255), new(3, 1433, 11, 26, 123_000, 340), new(7, 1559, 12, 59, 236_000, 572), new(14, 1666, 13, 114, 405_000, 691), new(30, 1804, 16, 230, 791_000, 989), new(60, 1922, 19, 428, 1_493_000, 1413)]),
        new("1 hour a day", [12, 20], 30, [new(1, 1340, 11, 38, 115_000, 277), new(3, 1448, 11, 55, 175_000, 395), new(7, 1608, 12, 109, 346_000, 649), new(14, 1714, 14, 186, 585_000, 830), new(30, 1876, 18, 368, 1_150_000, 1302), new(60, 2028, 24, 698, 2_244_000, 1969)]),
        new("3 hours a day", [10, 17, 22], 60, [new(1, 1340, 11, 47, 135_000, 285), new(3, 1494, 12, 80, 215_000, 402), new(7, 1661, 13, 162, 415_000, 676), new(14, 1776, 16, 289, 737_000, 973), new(30, 1941, 20, 568, 1_531_000, 1381), new(60, 2105, 27, 1094, 3_003_000, 2132)]),
    ];

    /// <summary>What the three have done and got after thirty days, in their order.</summary>
    public static readonly (string What, double[] Promised)[] Month =
    [
        ("league games", [381, 637, 1004]), ("titles", [3.9, 4.7, 6.9]), ("ladder games", [150, 405, 555]), ("ladder points", [1627, 1981, 2116]), ("challenges won", [17, 31, 31]), ("clan points", [1300, 2780, 2790]),
        ("special players", [23, 29, 31]), ("monsters", [9.2, 10.9, 14.6]), ("ultimates", [0, 0, .8]), ("packs", [71, 93, 120]), ("reports", [125, 143, 147]), ("trades", [20, 23, 26]), ("trained", [42, 58, 72]), ("upgrades", [15, 20, 21]), ("level", [17.1, 18.1, 18.6]),
        ("AP from missions", [248_000, 342_000, 473_000]), ("AP from league", [159_000, 262_000, 440_000]), ("AP from ladder", [80_000, 125_000, 150_000]), ("AP from other games", [211_000, 258_000, 304_000]), ("AP from gifts", [93_000, 163_000, 164_000]),
        ("AP for training", [463_000, 628_000, 736_000]), ("AP for players", [186_000, 279_000, 397_000]), ("AP for equipment", [89_000, 186_000, 284_000]), ("AP for fees", [45_000, 45_000, 90_000]),
        ("CASH from missions", [453, 567, 600]), ("CASH from league", [21, 26, 40]), ("CASH from ladder", [22, 84, 94]), ("CASH from other games", [138, 211, 231]), ("CASH from gifts", [355, 415, 415]),
        ("CASH for players", [600, 525, 500]), ("CASH for upgrades", [356, 741, 850]),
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
