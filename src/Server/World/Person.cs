namespace Server;

/// <summary>One real player with his whole career.</summary>
public sealed class Person(int id, Position position, int born, double peak, int style, char bats, char throws)
{
    public int Id => id;
    /// <summary>His place in the field.</summary>
    public Position Position => position;
    public int Born => born;
    public char Bats => bats;
    public char Throws => throws;
    public bool IsPitcher => position >= Position.SP;
    /// <summary>His overall in his best years.</summary>
    internal double Peak => peak;
    /// <summary>What he is good at.</summary>
    internal int Style => style;

    /// <summary>Every season that has a card, in order.</summary>
    public List<Season> Seasons { get; } = [];
    public bool IsRetired => Seasons[^1].Year < World.LastYear;
}
