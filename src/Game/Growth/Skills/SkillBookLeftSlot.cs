namespace Game;

/// <summary>One level of the selected skill.</summary>
public sealed class SkillBookLeftSlot : Component
{
    [Node] Node _goSelect = null!;
    [Node] TextureWidget _texSkill = null!;
    [Node] KivSpriteChanger _sprChangerLv = null!;
    SkillBookLayer _skillBookLayer = null!;

    internal Skill Skill { get; private set; } = null!;

    internal void SetInfo(Skill skill, int level, SkillBookLayer target)
    {
        (Skill, _skillBookLayer, Node.Active) = (skill, target, true);
        KivUtils.SetTexture(skill.imgPath, _texSkill);
        _sprChangerLv.SetSprite($"{level}");
    }

    internal void SetSelected(bool isSelected) => _goSelect.Active = isSelected;

    void OnClickSlot() => _skillBookLayer.Select(this);
}
