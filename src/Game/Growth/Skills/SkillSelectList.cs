namespace Game;

/// <summary>The skills of one position.</summary>
public sealed class SkillSelectList : Component
{
    [Node] KivLabelChangerParser titleLabelChanger = null!;
    [Node] Node m_grid = null!, m_goAllOwned = null!;
    [Node] SkillSelectSlot m_goSkillSelectSlot = null!;

    /// <summary>None where the player has all that there is for the position.</summary>
    internal SkillSelectSlot? First { get; private set; }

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
        m_goAllOwned.Active = First == null;
    }
}
