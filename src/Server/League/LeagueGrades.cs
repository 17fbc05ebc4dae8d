namespace Server;

/// <summary>The ladder of leagues: five metals with four steps each.</summary>
static class LeagueGrades
{
    const int steps = 4;
    public const int Lowest = 10;
    static readonly LocalText[] metals =
    [
        new("Copper", "코퍼", "カッパー", "紅銅", "Cobre"), new("Bronze", "브론즈", "ブロンズ", "青銅", "Bronce"), new("Silver", "실버", "シルバー", "白銀", "Plata"),
        new("Gold", "골드", "ゴールド", "黃金", "Oro"), new("Diamond", "다이아몬드", "ダイヤモンド", "鑽石", "Diamante"),
    ];

    public static int Highest => Lowest + metals.Length * steps - 1;

    public static string Name(int grade, string language) => $"{metals[Metal(grade)].In(language)} {steps - (Math.Clamp(grade, Lowest, Highest) - Lowest) % steps}";

    public static LocalText Name(int grade) => LocalText.Each(language => Name(grade, language));

    /// <summary>The two who played for the title go up, the last two go down.</summary>
    public static int Next(LeagueSeason season, int club) => Math.Clamp(season.Grade + (season.IsFinalist(club) ? 1 : season.Find(club).Rank >= 9 ? -1 : 0), Lowest, Highest);

    /// <summary>How the league is played and what it leads to. Nobody moves down from the lowest, or up from the highest.</summary>
    public static IEnumerable<string> Rules(int grade, string language)
    {
        yield return new LocalText("Ten clubs play each other three times.", "열 팀이 서로 세 번씩 맞붙습니다.", "10球団が3回ずつ対戦します。", "十支球隊互相交手三次。", "Diez clubes se enfrentan tres veces.").In(language);
        yield return (grade < Highest
            ? new LocalText("The first four play for the title; both finalists move up.", "상위 네 팀이 우승을 다투고 결승에 오른 두 팀이 승격합니다.", "上位4球団が優勝を争い、決勝の2球団が昇格します。", "前四名爭奪冠軍，打進決賽的兩隊升級。",
                "Los cuatro primeros juegan por el título; ambos finalistas ascienden.")
            : new LocalText("The first four play for the title.", "상위 네 팀이 우승을 다툽니다.", "上位4球団が優勝を争います。", "前四名爭奪冠軍。", "Los cuatro primeros juegan por el título.")).In(language);
        if (grade > Lowest) yield return new LocalText("The last two move down.", "하위 두 팀은 강등됩니다.", "下位2球団は降格します。", "最後兩名降級。", "Los dos últimos descienden.").In(language);
    }

    public static object Info(int grade, string language) => new { grade, gradeName = Name(grade, language), leagueDescr = string.Join("\\n", Rules(grade, language)) };

    /// <summary>Which of the metals a grade is of, from 0.</summary>
    public static int Metal(int grade) => (Math.Clamp(grade, Lowest, Highest) - Lowest) / steps;
}
