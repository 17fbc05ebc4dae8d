namespace Server;

/// <summary>How five ratings make an overall. The client gets the same weights with its constants.</summary>
static class Rules
{
    /// <summary>For contact, power, eye, speed, defence.</summary>
    public static readonly int[] FielderWeights = [28, 26, 16, 12, 18];
    /// <summary>For movement, control, opposing power, nerve, stamina.</summary>
    public static readonly int[] PitcherWeights = [26, 24, 18, 14, 18];
    public const float WeightScale = .01f;

    static readonly string[] fielder = ["CONTACT", "POWER", "BATTING_EYE", "SPEED", "DF"], pitcher = ["MOVEMENT", "CONTROL", "OSLG", "MT", "STAMINA"];
    static readonly int[] costs = [0, 50, 55, 60, 65, 70, 75, 80, 90, 100];

    /// <summary>What the five ratings of a card are called.</summary>
    public static string[] NamesOf(Card card) => card.IsPitcher ? pitcher : fielder;

    /// <summary>The step, from 1, that a printed overall has reached.</summary>
    public static int CostOf(int overall) => Math.Max(1, costs.Count(c => c <= overall));

    public static int Overall(bool pitcher, ReadOnlySpan<int> ratings)
    {
        var weights = pitcher ? PitcherWeights : FielderWeights;
        int sum = 0;
        for (int i = 0; i < weights.Length; i++) sum += weights[i] * ratings[i];
        return (int)MathF.Floor(WeightScale * sum + .5f);
    }
}
