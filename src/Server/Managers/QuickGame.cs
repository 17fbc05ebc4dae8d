namespace Server;

/// <summary>A game between computer clubs that nobody watches: just its score, with the odds of a real one.</summary>
static class QuickGame
{
    // 40 points more in the overall win 55 of 100 games, 100 win 62, 200 win 73.
    const double scale = 200;

    public static (int Home, int Away) Play(int homeOverall, int awayOverall, Luck luck)
    {
        bool home = luck.Chance(100 / (1 + Math.Exp((awayOverall - homeOverall) / scale)));
        int less = Math.Min(luck.Next(7), luck.Next(9)), more = less + 1 + Math.Min(luck.Next(6), luck.Next(8));
        return home ? (more, less) : (less, more);
    }
}
