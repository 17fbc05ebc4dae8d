namespace Game;

/// <summary>Six ranges of years to choose from, of which some always stay chosen. The settings keep each change.</summary>
public sealed class YearRanges : Component
{
    [Node] List<KivToggleButton> m_toggleYear = [];
    YearSelectOption option = null!;

    public void SetInfo(YearSelectOption option)
    {
        this.option = option;
        foreach (var (toggle, year) in m_toggleYear.Zip(option.Years)) toggle.SetState(year == 1);
    }

    void OnPressYear(Node toggle)
    {
        if (m_toggleYear.Count(y => y.IsSelected) < YearSelectOption.LeastYears)
        {
            toggle.Get<KivToggleButton>()!.SetState(true);
            return;
        }
        SoundPlayer.Instance.Play(SoundPlayer.SOUND_TAB);           // one that must stay makes none
        option.Years = [.. m_toggleYear.Select(y => y.IsSelected ? 1 : 0)];
        option.save();
    }
}
