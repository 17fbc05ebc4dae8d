namespace Game;

/// <summary>The number on a skill's picture: its level.</summary>
public sealed class SkillLevelMark : Component
{
    [Node] KivSpriteChanger _sprChangerLv = null!;

    internal void SetInfo(Skill skill)
    {
        int level = SkillChangeUtils.LevelOf(skill);
        Node.Active = level > 0;
        if (level > 0) _sprChangerLv.SetSprite($"{level}");
    }
}
