namespace Game;

/// <summary>What each half inning of a game brought, and each side's totals. The away side bats in the upper half.</summary>
public sealed class ScoreBoard(GameResultHeader? game = null)
{
    public const int SCORE_BOARD_R = 0, SCORE_BOARD_H = 1, SCORE_BOARD_E = 2, SCORE_BOARD_B = 3, MostInnings = 12;
    const int NotPlayed = -1;

    public readonly int[] upInnings = [.. Enumerable.Repeat(NotPlayed, MostInnings)], downInnings = [.. Enumerable.Repeat(NotPlayed, MostInnings)];
    public readonly int[] upRecords = new int[4], downRecords = new int[4];
    public int lastInning = 9;

    /// <summary>Whose board it is.</summary>
    public GameResultHeader? Game => game;

    public int[] InningsOf(bool isUp) => isUp ? upInnings : downInnings;
    public int[] RecordsOf(bool isUp) => isUp ? upRecords : downRecords;

    public void updateR()
    {
        upRecords[SCORE_BOARD_R] = upInnings.Sum(runs => Math.Max(runs, 0));
        downRecords[SCORE_BOARD_R] = downInnings.Sum(runs => Math.Max(runs, 0));
    }

    /// <summary>A game that ended in an upper half has no lower one in its last inning.</summary>
    public void finish(int inning, bool isUp)
    {
        lastInning = inning;
        for (int i = 0; i < inning; i++)
        {
            if (upInnings[i] == NotPlayed) upInnings[i] = 0;
            if (downInnings[i] == NotPlayed && !(isUp && i == inning - 1)) downInnings[i] = 0;
        }
    }
}
