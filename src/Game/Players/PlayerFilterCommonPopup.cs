namespace Game;

/// <summary>A popup that chooses players, by year among others.</summary>
public abstract class PlayerFilterCommonPopup : UIPopup
{
    [Node] protected KivPlayerFilterList m_playerFilterList_year = null!;

    /// <summary>Makes a button for each year behind the one for all.</summary>
    public void SetListYear(Action<KivToggleButton> callBack, bool bExceptYear)
    {
        var years = GetYearList();
        if (bExceptYear) ExceptYear(years, GameConstant.regularYear);
        m_playerFilterList_year.SetInfo(years, callBack);
    }

    protected virtual List<string> GetYearList() => [.. GameConstant.filterYears.Select(y => y.ToString())];

    /// <summary>Takes out the years whose season isn't over.</summary>
    protected virtual void ExceptYear(List<string> years, int regularYear) => years.RemoveAll(y => int.Parse(y) > regularYear);
}
