namespace Game;

/// <summary>Which of six ranges of years are wanted: 1 for each that is. The settings keep those that aren't.</summary>
public class YearSelectOption
{
    public const int LeastYears = 3;
    static readonly string[] keys = ["year1", "year2", "year3", "year4", "year5", "year6"];

    public int year1, year2, year3, year4, year5, year6;

    public YearSelectOption()
    {
        var years = Array.ConvertAll(keys, key => KivUserDefault.Instance.GetBoolForKey(key) ? 0 : 1);
        (year1, year2, year3, year4, year5, year6) = (years[0], years[1], years[2], years[3], years[4], years[5]);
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
        for (int i = 0; i < keys.Length; i++) KivUserDefault.Instance.SetBoolForKey(keys[i], years[i] != 1);
    }

    public virtual void reset() => SetAllSelect();
    public void SetAllSelect() => year1 = year2 = year3 = year4 = year5 = year6 = 1;
}
