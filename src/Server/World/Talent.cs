namespace Server;

/// <summary>Makes people, and the ratings of each of their years.</summary>
static class Talent
{
    // Differences from the average of five ratings, in the order of Season.Ratings.
    static readonly int[][] fielderStyles =
    [
        [7, -17, 4, 20, 1],     // leads off
        [-6, 18, 1, -15, -6],   // hits far
        [13, -8, 0, 2, -2],     // meets the ball
        [2, 3, 14, -5, -5],     // waits for his pitch
        [-5, -9, -3, 5, 20],    // defends
        [0, 0, 0, 0, 0],
    ];
    static readonly int[][] pitcherStyles =
    [
        [14, -8, 2, 2, -2],     // strikes out
        [-7, 14, 1, 4, 0],      // hits the corners
        [-6, 2, 15, 0, 2],      // keeps it on the ground
        [-3, 1, 0, 2, 14],      // goes long
        [0, 0, 0, 0, 0],
    ];
    // How often each style is found at a position, and how the position shapes its players.
    static readonly (int[] Styles, int[] Shape)[] positions =
    [
        ([0, 3, 2, 2, 6, 3], [0, 0, 1, -12, 7]),
        ([0, 8, 3, 3, 0, 2], [0, 8, 2, -9, -7]),
        ([4, 1, 5, 2, 3, 2], [3, -6, 0, 4, 1]),
        ([1, 5, 3, 2, 2, 3], [0, 3, 0, -3, 1]),
        ([4, 1, 3, 1, 7, 2], [0, -7, -1, 5, 8]),
        ([4, 5, 3, 2, 2, 3], [0, 1, 0, 3, -2]),
        ([4, 3, 3, 3, 2], [0, 0, 0, 0, 5]),
        ([5, 2, 3, 0, 2], [5, 1, 3, 2, -26]),
        ([7, 2, 1, 0, 1], [8, 1, 3, 10, -32]),
    ];

    public static Person New(int id, Position position, int year, bool rookie, ref Dice dice)
    {
        int age = rookie ? 20 + dice.Next(5) + dice.Next(4) : 21 + dice.Next(7) + dice.Next(10);
        bool pitcher = position >= Position.SP;
        var (weights, _) = positions[(int)position];
        int pick = dice.Next(weights.Sum()), style = 0;
        while (pick >= weights[style]) pick -= weights[style++];
        bool left = position is Position.B1 or Position.OF || pitcher ? dice.Chance(.28) : false;
        char bats = dice.Chance(pitcher ? .02 : .09) ? 'S' : dice.Chance(left ? .85 : .25) ? 'L' : 'R';
        return new(id, position, year - age, Math.Clamp(55 + dice.Around(9.5), 38, 84), style, bats, left ? 'L' : 'R');
    }

    /// <summary>What he can do at this age, without luck.</summary>
    public static double Level(Person person, int age) => person.Peak + (age < 27 ? -1.6 * (27 - age) : age <= 30 ? 0 : -1.5 * (age - 30) - .12 * (age - 30) * (age - 30));

    public static int[] Ratings(Person person, Position position, int age, double level, ref Dice dice)
    {
        var style = (person.IsPitcher ? pitcherStyles : fielderStyles)[person.Style];
        var shape = positions[(int)position].Shape;
        var weights = person.IsPitcher ? Rules.PitcherWeights : Rules.FielderWeights;
        // Legs go first; the eye and the nerve get better for long.
        int old = Math.Max(0, age - 29), speed = person.IsPitcher ? -1 : 3, wise = person.IsPitcher ? 3 : 2;
        Span<double> ratings = stackalloc double[5];
        double middle = 0;
        for (int i = 0; i < 5; i++)
        {
            // His own leanings stay the same for life.
            int own = (int)(Dice.Mix((uint)person.Id, (uint)i + 50) % 9) - 4;
            ratings[i] = style[i] + shape[i] + own + dice.Around(1.5) - (i == speed ? 2 * old : 0) + (i == wise ? .7 * old : 0);
            middle += ratings[i] * weights[i] * Rules.WeightScale;
        }
        var result = new int[5];
        for (int i = 0; i < 5; i++) result[i] = Math.Clamp((int)Math.Round(level + ratings[i] - middle), 15, 99);
        return result;
    }

    /// <summary>His own place first; a shortstop can also play second and third, and so on.</summary>
    public static int[] Defence(Person person, int rating)
    {
        var defence = new int[6];
        if (person.IsPitcher) return defence;
        void Can(Position position, int less) { if (rating - less >= 25) defence[(int)position] = rating - less; }
        defence[(int)person.Position] = rating;                 // however badly
        bool handy = Dice.Mix((uint)person.Id, 60) % 3 == 0;
        switch (person.Position)
        {
            case Position.C: if (handy) Can(Position.B1, 10); break;
            case Position.B1: if (handy) Can(Position.OF, 12); break;
            case Position.B2: Can(Position.SS, 12); if (handy) Can(Position.B3, 9); break;
            case Position.B3: Can(Position.B1, 5); if (handy) Can(Position.B2, 11); break;
            case Position.SS: Can(Position.B2, 5); Can(Position.B3, 6); break;
            case Position.OF: if (handy) Can(Position.B1, 8); break;
        }
        return defence;
    }
}
