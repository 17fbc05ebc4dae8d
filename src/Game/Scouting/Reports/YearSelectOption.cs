namespace Game;

/// <summary>Which of six ranges of years are wanted: 1 for each that is. The settings keep those that aren't.</summary>
public class YearSelectOption
{
    public const int LeastYears = 3;
    readonly string key;

    public int year1, year2, year3, year4, year5, year6;

    public YearSelectOption() : this("year") { }

    /// <summary>The settings have each range under the key and its number.</summary>
    protected YearSelectOption(string key)
    {
        this.key = key;
        Years = [.. Enumerable.Range(1, 6).Select(no => KivUserDefault.Instance.GetBoolForKey(key + no) ? 0 : 1)];
    }

    public int[] Years
    {
        get => [year1, year2, year3, year4, year5, year6];
        set => (year1, year2, year3, year4, year5, year6) = (value[0], value[1], value[2], value[3], value[4], value[5]);
    }

    public int GetSelectedYearCount() => Years.Count(y => y == 1);
    public virtual bool Validate() => GetSelectedYearCount() >= LeastYears;

    public virtual void save()
    {
        var years = Years;
        for (int i = 0; i < years.Length; i++) KivUserDefault.Instance.SetBoolForKey($"{key}{i + 1}", years[i] != 1);
    }

    public virtual void reset() => SetAllSelect();
    public void SetAllSelect() => year1 = year2 = year3 = year4 = year5 = year6 = 1;
}
