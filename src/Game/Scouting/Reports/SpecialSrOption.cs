namespace Game;

/// <summary>Whom the special report looks for: 1 for each that is wanted. The settings keep those that aren't.</summary>
public sealed class SpecialSrOption : YearSelectOption, IEquatable<SpecialSrOption>
{
    public const int SR_OPTION_OFF = 0, SR_OPTION_ON = 1;
    public const string SSR_OPT_EAST_TEAM = "srOptEastTeam", SSR_OPT_WEST_TEAM = "srOptWestTeam", SSR_OPT_FIELDER = "srOptFiedler", SSR_OPT_PITCHER = "srOptPitcher",
        SSR_OPT_AL = "srOptAl", SSR_OPT_NL = "srOptNl", SSR_OPT_YEAR = "srOptYear", SSR_OPT_COST = "srOptCost";

    public int eastTeam = Read(SSR_OPT_EAST_TEAM), westTeam = Read(SSR_OPT_WEST_TEAM), al = Read(SSR_OPT_AL), nl = Read(SSR_OPT_NL), cost = KivUserDefault.Instance.GetIntForKey(SSR_OPT_COST);
    /// <summary>Both are wanted again in each new search.</summary>
    public int fielder = SR_OPTION_ON, pitcher = SR_OPTION_ON;

    public SpecialSrOption() : base(SSR_OPT_YEAR) { }

    public SpecialSrOption(SpecialSrOption other) : this()
    {
        Years = other.Years;
        (eastTeam, westTeam, fielder, pitcher, al, nl, cost) = other.Others;
    }

    /// <summary>The search as it was kept last, as a whole.</summary>
    public static SpecialSrOption Last() => new() { fielder = Read(SSR_OPT_FIELDER), pitcher = Read(SSR_OPT_PITCHER) };

    (int, int, int, int, int, int, int) Others => (eastTeam, westTeam, fielder, pitcher, al, nl, cost);

    static int Read(string key) => KivUserDefault.Instance.GetBoolForKey(key) ? SR_OPTION_OFF : SR_OPTION_ON;

    /// <summary>Of each pair one is wanted, and one range of years.</summary>
    public override bool Validate() => eastTeam + westTeam > 0 && fielder + pitcher > 0 && al + nl > 0 && GetSelectedYearCount() > 0;

    public override void save()
    {
        base.save();
        foreach (var (key, option) in new[] { (SSR_OPT_EAST_TEAM, eastTeam), (SSR_OPT_WEST_TEAM, westTeam), (SSR_OPT_FIELDER, fielder), (SSR_OPT_PITCHER, pitcher), (SSR_OPT_AL, al), (SSR_OPT_NL, nl) })
            KivUserDefault.Instance.SetBoolForKey(key, option != SR_OPTION_ON);
        KivUserDefault.Instance.SetIntForKey(SSR_OPT_COST, cost);
    }

    public override void reset()
    {
        base.reset();
        eastTeam = westTeam = fielder = pitcher = al = nl = SR_OPTION_ON;
        cost = SR_OPTION_OFF;
    }

    public bool Equals(SpecialSrOption? other) => other is not null && Years.SequenceEqual(other.Years) && Others == other.Others;
    public override bool Equals(object? obj) => Equals(obj as SpecialSrOption);
    public override int GetHashCode() => Years.Aggregate(cost, (hash, year) => hash ^ year);
}
