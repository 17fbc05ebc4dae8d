namespace Game;

/// <summary>What the player wants of a league's reward.</summary>
public sealed class LeagueRewardOption
{
    public const string LEAGUE_REWARD_NORMAL_REPORT = "leagueRewardNormalReport";

    public YearSelectOption yearOption = new();
    /// <summary>1 for the first reward on offer, 2 for the second.</summary>
    public int reportOption = Math.Max(1, KivUserDefault.Instance.GetIntForKey(LEAGUE_REWARD_NORMAL_REPORT));

    public void setReprotOption(int option) => reportOption = option;
    public int getReportOption() => reportOption;

    public void save()
    {
        yearOption.save();
        KivUserDefault.Instance.SetIntForKey(LEAGUE_REWARD_NORMAL_REPORT, reportOption);
    }

    public void reset()
    {
        yearOption.reset();
        reportOption = 1;
    }
}
