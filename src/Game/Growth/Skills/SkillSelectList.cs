namespace Game;

/// <summary>The skills of one position.</summary>
public sealed class SkillSelectList : Component
{
    [Node] KivLabelChangerParser titleLabelChanger = null!;
    [Node] Node m_grid = null!;
    [Node] SkillSelectSlot m_goSkillSelectSlot = null!;

    internal SkillSelectSlot First { get; private set; } = null!;

    internal void SetInfo(string key, bool isFielder, List<SkillSelectInfo> skills, PopupSkillSelect target)
    {
        titleLabelChanger.SetLabel(SkillPlaces.TitleOf(key, isFielder));
        foreach (var skill in skills)
        {
            var slot = Rows.Add<SkillSelectSlot>(m_goSkillSelectSlot.Node, m_grid);
            slot.SetInfo(skill, target);
            if (First == null) First = slot;
        }
        m_goSkillSelectSlot.Node.Active = false;
    }
}
