namespace Game;

/// <summary>A skill in the skill book's list.</summary>
public sealed class SkillBookListSlot : Component
{
    [Node] TextureWidget m_texSkillImg = null!;
    [Node] Node m_objSelect = null!;
    [Node] Label m_lbPlayerName = null!;
    SkillBookLayer m_target = null!;

    internal SkillInfo Skill { get; private set; } = null!;

    internal void SetInfo(SkillInfo skill, SkillBookLayer target)
    {
        (Skill, m_target, Node.Active, m_lbPlayerName.Text) = (skill, target, true, skill.playerName);
        KivUtils.SetTexture(skill.skillImgPaths.FirstOrDefault() ?? "", m_texSkillImg);
        SetSelected(false);
    }

    internal void SetSelected(bool isSelected) => m_objSelect.Active = isSelected;

    void onSkillClick() => m_target.Select(this);
}
