namespace Game;

/// <summary>The platform's achievements: a row for each series, with the way to its next step.</summary>
public sealed class AchievementPopup : UIPopup
{
    [Node] PlatformAchievementSlot m_slot = null!;

    public static void Create()
    {
        var popup = Open<AchievementPopup>(nameof(AchievementPopup), true);
        popup.Show(Achievements.Instance.Count);
    }

    public void ShowSample(JsonNode data) => Show(a => Math.Min(JsonUtils.GetInt(data, a.Series), a.Goal));

    void Show(Func<Achievement, int> count)
    {
        foreach (var series in Achievements.AllSeries) Rows.Add<PlatformAchievementSlot>(m_slot.Node).SetInfo(series, count);
    }
}
