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
        Node.Active = true;
        titleLabelChanger.SetLabel(TitleOf(key, isFielder));
        foreach (var skill in skills)
        {
            var slot = m_goSkillSelectSlot.Node.Copy(m_grid).Get<SkillSelectSlot>()!;
            slot.SetInfo(skill, target);
            if (First == null) First = slot;
        }
        m_goSkillSelectSlot.Node.Active = false;
    }

    /// <summary>The number of a position's title among those of the skill screens.</summary>
    internal static int TitleOf(string key, bool isFielder) => key switch { "C" => 0, "CP" => 1, "IF" => 3, "OF" => 4, "RP" => 6, "SP" => 7, "CL" => 8, _ => isFielder ? 2 : 5 };
}
