namespace Game;

/// <summary>A skill or tactic that has just come into play.</summary>
public sealed class SkillEffectSlot : Component
{
    [Node] Label m_lbName = null!;
    [Node] KivColorChanger m_colorChangerName = null!;
    [Node] KivSpriteChanger m_sprChangerEfSkill = null!;
    ClipPlayer m_animSkill = null!;
    bool m_isActiveInHierarchy;

    protected override void OnAuthor() => m_animSkill = Node.Get<ClipPlayer>()!;

    /// <summary>The type is the colour's name; any other has no effect behind its name.</summary>
    public void SetInfo(string name, string type)
    {
        m_lbName.Text = name;
        var (effect, colour) = type switch { "BLUE" => ("2", 0), "YELLOW" => ("4", 1), "GREEN" => ("3", 2), _ => ((string?)null, 0) };
        m_sprChangerEfSkill.SetSprite(effect);
        m_colorChangerName.SetColor(colour);
    }

    public void PlayAnimation()
    {
        KivUtils.setAnimationSpeed(m_animSkill);
        m_isActiveInHierarchy = Node.ActiveInTree;
        if (m_isActiveInHierarchy) m_animSkill.Play();
    }
}
