namespace Game;

/// <summary>A skill to choose.</summary>
public sealed class SkillSelectSlot : Component
{
    [Node] TextureWidget m_texSkillImg = null!;
    [Node] Node m_objSelect = null!;
    PopupSkillSelect m_target = null!;

    internal SkillSelectInfo Skill { get; private set; } = null!;

    internal void SetInfo(SkillSelectInfo skill, PopupSkillSelect target)
    {
        (Skill, m_target, Node.Active) = (skill, target, true);
        KivUtils.SetTexture(skill.skillImgPath, m_texSkillImg);
        SetSelected(false);
    }

    internal void SetSelected(bool isSelected) => m_objSelect.Active = isSelected;

    void onSkillClick() => m_target.onSkillClick(this);
}
