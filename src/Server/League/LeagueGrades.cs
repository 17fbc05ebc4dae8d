namespace Server;

/// <summary>The ladder of leagues: five metals with four steps each.</summary>
static class LeagueGrades
{
    const int steps = 4;
    public const int Lowest = 10;
    static readonly (LocalText Name, int Ap)[] metals =
    [
        (new("Copper", "코퍼", "カッパー", "紅銅"), 3000), (new("Bronze", "브론즈", "ブロンズ", "青銅"), 5000), (new("Silver", "실버", "シルバー", "白銀"), 8000),
        (new("Gold", "골드", "ゴールド", "黃金"), 12000), (new("Diamond", "다이아몬드", "ダイヤモンド", "鑽石"), 18000),
    ];

    public static int Highest => Lowest + metals.Length * steps - 1;

    public static string Name(int grade, string language) => $"{metals[Metal(grade)].Name.In(language)} {steps - (Math.Clamp(grade, Lowest, Highest) - Lowest) % steps}";

    /// <summary>How strong the clubs of a grade are on average.</summary>
    public static int Overall(int grade) => 52 + (Math.Clamp(grade, Lowest, Highest) - Lowest) * 5 / 2;

    /// <summary>The best four go up, the last two go down.</summary>
    public static int Next(int grade, int rank) => Math.Clamp(grade + (rank <= 4 ? 1 : rank >= 9 ? -1 : 0), Lowest, Highest);

    public static int RankReward(int grade, int rank) => metals[Metal(grade)].Ap * (11 - rank) / 10 / 100 * 100;

    public static object Info(int grade, string language) => new
    {
        grade, gradeName = Name(grade, language),
        leagueDescr = new LocalText(
            "Ten clubs play each other three times.\\nThe first four play for the title and move up.\\nThe last two move down.",
            "열 팀이 서로 세 번씩 맞붙습니다.\\n상위 네 팀은 포스트시즌에 나가고 승급합니다.\\n하위 두 팀은 강등됩니다.",
            "10球団が3回ずつ対戦します。\\n上位4球団はポストシーズンに進み昇格します。\\n下位2球団は降格します。",
            "十支球隊互相交手三次。\\n前四名晉級季後賽並升級。\\n最後兩名降級。").In(language),
    };

    static int Metal(int grade) => (Math.Clamp(grade, Lowest, Highest) - Lowest) / steps;
}
