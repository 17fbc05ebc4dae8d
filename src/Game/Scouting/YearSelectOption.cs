namespace Game;

/// <summary>Which of six ranges of years are wanted: 1 for each that is.</summary>
public class YearSelectOption
{
    public int year1, year2, year3, year4, year5, year6;
}
