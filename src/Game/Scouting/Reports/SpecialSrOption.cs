namespace Game;

/// <summary>Whom the special report looks for: 1 for each that is wanted. The settings keep those that aren't.</summary>
public sealed class SpecialSrOption : YearSelectOption
{
    public const int SR_OPTION_OFF = 0, SR_OPTION_ON = 1;
    const string Al = "srOptAl", Nl = "srOptNl", Cost = "srOptCost";

    public int eastTeam = SR_OPTION_ON, westTeam = SR_OPTION_ON, fielder = SR_OPTION_ON, pitcher = SR_OPTION_ON;
    public int al = KivUserDefault.Instance.GetBoolForKey(Al) ? 0 : 1, nl = KivUserDefault.Instance.GetBoolForKey(Nl) ? 0 : 1, cost = KivUserDefault.Instance.GetIntForKey(Cost);

    public override void save()
    {
        KivUserDefault.Instance.SetBoolForKey(Al, al == 0);
        KivUserDefault.Instance.SetBoolForKey(Nl, nl == 0);
        KivUserDefault.Instance.SetIntForKey(Cost, cost);
    }
}
