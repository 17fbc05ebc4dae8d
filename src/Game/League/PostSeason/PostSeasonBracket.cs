namespace Game;

/// <summary>How far the post season is: which lines of the bracket are lit, who is out and who has won.</summary>
public sealed class PostSeasonBracket
{
    const int Clubs = 4;
    // 2: a club still in play came or will come this way; 1: it lost the last series; 0: not reached, or lost before that.
    readonly int[] lines = [2, 2, 0, 0, 0, 0, 0];
    // From the fourth seed to the first.
    readonly bool[] isOut = new bool[Clubs];

    public PostSeasonBracket(PostSeasonGameList list)
    {
        for (int i = 0; i < PostSeasonGameList.Series.Length; i++)
        {
            var games = list.Of(PostSeasonGameList.Series[i]);
            if (PostSeasonGameList.getWinner(games) is not { } winner) return;
            for (int k = 0; k < lines.Length; k++) if (lines[k] > 0) lines[k]--;
            if (winner == games[0].homeTeamId)
            {
                lines[2 * i + 1]++;
                for (int k = 0; k <= i; k++) isOut[k] = true;
            }
            else
            {
                for (int k = 0; k <= 2 * i; k++) if (lines[k] > 0) lines[k]++;
                isOut[i + 1] = true;
            }
            lines[2 * i + 2] = 2;
            if (i == PostSeasonGameList.Series.Length - 1) Champion = winner;
            else lines[2 * i + 3] = 2;
        }
    }

    public int? Champion { get; }

    /// <summary>A digit a line, from the first series to the champion.</summary>
    public string LineCode => string.Concat(lines);

    /// <summary>By the place in the regular season, from 0.</summary>
    public bool IsOut(int seed) => isOut[Clubs - 1 - seed];
}
