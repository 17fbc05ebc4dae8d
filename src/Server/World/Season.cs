namespace Server;

/// <summary>One player's year with one club.</summary>
public sealed class Season(Person person, int year, BallClub club, Position position, int[] ratings, int[] defence)
{
    public Person Person => person;
    public int Year => year;
    public BallClub Club => club;
    public Position Position => position;
    public int Age => year - person.Born;
    public bool IsPitcher => position >= Position.SP;

    /// <summary>A fielder's contact, power, eye, speed and defence; a pitcher's movement, control, opposing power, nerve and stamina.</summary>
    public int[] Ratings => ratings;
    /// <summary>At catcher, first, second, third, short and in the outfield; 0 where he can't play.</summary>
    public int[] Defence => defence;
    public int Overall { get; } = Rules.Overall(position >= Position.SP, ratings);
    public RealRecord Record { get; internal set; } = new();

    /// <summary>Sixteen record levels of four bits, the first on top.</summary>
    public ulong Records { get; private set; }
    /// <summary>The kinds of card there are of this season.</summary>
    internal int Kinds { get; set; }

    internal bool IsAllStar => RecordLevel(Awards.AllStar) > 0;
    internal int RecordLevel(int place) => (int)(Records >> 60 - 4 * place) & 15;
    internal void SetRecord(int place, int level) => Records |= (ulong)level << 60 - 4 * place;
    internal void Issue(CardKind kind) => Kinds |= 1 << (int)kind;
    public bool Has(CardKind kind) => (Kinds >> (int)kind & 1) != 0;
}
