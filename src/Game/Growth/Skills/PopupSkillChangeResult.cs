namespace Game;

/// <summary>A new skill appears.</summary>
public sealed class PopupSkillChangeResult : UIPopup
{
    [Node] TextureWidget m_texSkill = null!;
    [Node] Label m_lbSkillName = null!;
    [Node] SkillLevelMark level = null!;
    PlayerSkillController? m_target;

    public static void create(string name, Skill skill, PlayerSkillController target, bool isAccumulate)
    {
        var popup = Open<PopupSkillChangeResult>(name, isAccumulate);
        popup.m_target = target;
        popup.SetInfo(skill);
    }

    public void ShowSample(JsonNode data) => SetInfo(new Skill(data));

    void SetInfo(Skill skill)
    {
        IsSkipMode = true;
        SoundPlayer.Instance.Play(SoundPlayer.SOUND_NEW_SKILL);
        KivUtils.SetTexture(skill.imgPath, m_texSkill);
        level.SetInfo(skill);
        m_lbSkillName.Text = skill.title;
    }

    [FromClip]
    void onSkillChangeFinished()
    {
        if (m_target != null) m_target.onSkillChangeFinished();
    }

    public override void onBackBtnClick() { }
}
