namespace Game;

/// <summary>A series of achievements: its medals, and how far it is to the next.</summary>
public sealed class PlatformAchievementSlot : Component
{
    [Node] KivSwitch m_switchIcon = null!;
    [Node] Label m_lbName = null!, m_lbCount = null!;
    [Node] Sprite m_bar = null!;
    [Node] List<Sprite> m_medals = [];

    public void SetInfo(string series, Func<Achievement, int> count)
    {
        var steps = Achievements.Of(series).ToList();
        var next = steps.Find(a => count(a) < a.Goal) ?? steps[^1];
        m_switchIcon.SetCase(series);
        m_lbName.Id = "Honour_" + series;
        m_lbCount.Text = $"{KivUtils.ConvertComma(count(next))} / {KivUtils.ConvertComma(next.Goal)}";
        m_bar.Fill = (float)count(next) / next.Goal;
        foreach (var (medal, step) in m_medals.Zip(steps)) medal.Node.Get<KivColorChanger>()!.SetColor(count(step) == step.Goal ? 1 : 0);
    }
}
