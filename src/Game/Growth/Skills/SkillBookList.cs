namespace Game;

/// <summary>The skills of one position in the skill book.</summary>
public sealed class SkillBookList : Component
{
    [Node] KivLabelChangerParser m_labelChangerTitleNormal = null!;
    [Node] Node m_grid = null!;
    [Node] SkillBookListSlot m_goSkillbookListSlot = null!;

    internal List<SkillBookListSlot> Slots { get; } = [];

    internal void SetInfo(IEnumerable<SkillInfo> skills, int title, SkillBookLayer target)
    {
        m_labelChangerTitleNormal.SetLabel(title);
        foreach (var skill in skills)
        {
            var slot = Rows.Add<SkillBookListSlot>(m_goSkillbookListSlot.Node, m_grid);
            slot.SetInfo(skill, target);
            Slots.Add(slot);
        }
        m_goSkillbookListSlot.Node.Active = false;
    }
}
