namespace Game;

/// <summary>One of a player's four places for skills: two in play, two on the bench.</summary>
public sealed class PlayerSkillSlot : Component
{
    public enum SKILL_LOCATION { LEFT, RIGHT, INVENTORY, ADD_INVENTORY, COUNT }
    public enum SKILL_STATE { NONE = -1, EMPTY, INACTIVE, AVAILABLE, ACTIVE, ENABLE_BUY }

    [Node] Node m_goSelectedSpr = null!;
    [Node] KivSwitch m_switchState = null!;
    [Node] TextureWidget m_texSkill = null!;
    [Node] SkillLevelMark level = null!;
    SkillInfoPopupMainLayer m_target = null!;
    Skill m_skill = new();
    SKILL_STATE m_skillState = SKILL_STATE.NONE;

    public SKILL_LOCATION Location { get; private set; }

    public void SetInfo(TeamPlayer player, int slotLocation, SkillInfoPopupMainLayer target)
    {
        (m_target, Location) = (target, (SKILL_LOCATION)slotLocation);
        m_skill = player.skills.ElementAtOrDefault(slotLocation) ?? new();
        m_skillState = StateOf(player);
        if (m_skillState == SKILL_STATE.ACTIVE) KivUtils.SetTexture(m_skill.imgPath, m_texSkill);
        level.SetInfo(m_skill);
        m_switchState.SetCase((int)(Exists(player, Location) ? m_skillState : SKILL_STATE.EMPTY));
    }

    public SKILL_STATE GetState() => m_skillState;
    public Skill GetSkill() => m_skill;

    public void SetSelectedSlot(bool isSelected)
    {
        m_goSelectedSpr.Active = isSelected;
        if (isSelected) m_target.SetSelectedSkillInfo(this);
    }

    public void OnClickSlot() => m_target.OnSelectedSlot(this);

    /// <summary>Some kinds of cards have fewer places, at whatever level.</summary>
    public static bool Exists(TeamPlayer player, SKILL_LOCATION location) =>
        location == SKILL_LOCATION.LEFT || !player.IsUseableOnlyOneSkill() && (location == SKILL_LOCATION.RIGHT || player.playerType != PlayerType.PREVIEW);

    SKILL_STATE StateOf(TeamPlayer player) => Location switch
    {
        SKILL_LOCATION.RIGHT when player.IsUseableOnlyOneSkill() => SKILL_STATE.EMPTY,
        _ when !m_skill.isEmpty => SKILL_STATE.ACTIVE,
        SKILL_LOCATION.ADD_INVENTORY => player.isExtendSkillSlot ? SKILL_STATE.AVAILABLE : player.isInventoryAvailable ? SKILL_STATE.ENABLE_BUY : SKILL_STATE.INACTIVE,
        SKILL_LOCATION.INVENTORY => player.isInventoryAvailable ? SKILL_STATE.AVAILABLE : SKILL_STATE.INACTIVE,
        SKILL_LOCATION.LEFT => player.lv < Player.GetLvOpenFirstSkill(player.playerType) ? SKILL_STATE.INACTIVE : SKILL_STATE.AVAILABLE,
        _ => player.lv < Player.GetLvOpenSecondSkill(player.playerType) ? SKILL_STATE.INACTIVE : SKILL_STATE.AVAILABLE,
    };
}
