namespace Game;

/// <summary>Lets the player pick a skill for a ticket, by position.</summary>
public sealed class PopupSkillSelect : UIPopup
{
    [Node] Node m_tableRight = null!;
    [Node] ScrollView m_scrollView = null!;
    [Node] TextureWidget leftSkillImage = null!, texSelected = null!;
    [Node] Label leftSkillCount = null!, m_lbSelectSkillName = null!, m_lbSelectSkillDscr = null!, labelChangerParserPositionName = null!;
    [Node] SkillSelectList m_goSkillSelectList = null!;
    [Node] KivSwitch m_switchChoice = null!;
    [Node] KivButton m_btnOk = null!;
    SkillSelectSlot? m_pSelectedSlot;
    PlayerSkillController? m_target;
    bool isFielder;

    public static void create(string name, SelectSkillInfo info, bool isFielder, PlayerSkillController target, bool isAccumulate)
    {
        var popup = Open<PopupSkillSelect>(name, isAccumulate);
        popup.m_target = target;
        popup.SetInfo(info, isFielder);
    }

    public void ShowSample(JsonNode data) => SetInfo(new(data), true);

    void SetInfo(SelectSkillInfo info, bool isFielder)
    {
        this.isFielder = isFielder;
        foreach (var key in SkillPlaces.Of(isFielder))
        {
            var skills = info.getSkills(key, SkillChangeUtils.HighestLevel);
            if (skills.Count == 0) continue;
            var group = Rows.Add<SkillSelectList>(m_goSkillSelectList.Node, m_tableRight);
            group.SetInfo(key, isFielder, skills.FindAll(s => !info.usedSkillCodes.Contains(s.skillCode)), this);
            if (m_pSelectedSlot == null && group.First != null) onSkillClick(group.First);
        }
        m_goSkillSelectList.Node.Active = false;
        m_switchChoice.SetCase(m_pSelectedSlot != null ? "some" : info.skills[$"skillsLv{SkillChangeUtils.HighestLevel}"].Count > 0 ? "owned" : "none");
        m_scrollView.ResetPosition();
        var ticket = info.getItems().FirstOrDefault() ?? new(null);
        if (m_pSelectedSlot == null) m_btnOk.SetEnable(false);
        else m_btnOk.SetEnable(ticket.count > 0, "Skill_NoTicket");
        KivUtils.SetTexture(ticket.imgPath, leftSkillImage);
        leftSkillCount.Text = $"× {ticket.count}";
    }

    internal void onSkillClick(SkillSelectSlot slot)
    {
        if (m_pSelectedSlot != null) m_pSelectedSlot.SetSelected(false);
        m_pSelectedSlot = slot;
        slot.SetSelected(true);
        var skill = slot.Skill;
        KivUtils.SetTexture(skill.skillImgPath, texSelected);
        (m_lbSelectSkillName.Text, m_lbSelectSkillDscr.Text, labelChangerParserPositionName.Text) =
            (skill.title, skill.descr, skill.skillPlayerPos == "ALL" ? Texts.Of(isFielder ? "Skill_AllFielders" : "Skill_AllPitchers") : KivUtils.GetSkillPlayerPosLocalMapping(skill.skillPlayerPos));
    }

    void onOkBtnClick()
    {
        if (m_pSelectedSlot == null || m_target == null) return;
        var (target, skill) = (m_target, m_pSelectedSlot.Skill);
        // The same skill may come at a higher level.
        var question = target.GetSkill() is { title: not (null or "") and var old } && old != skill.title ? Texts.Of("Skill_Instead", skill.title, old) : Texts.Of("skillSelectConfirmPopup_001", skill.title);
        WishSkillSelectPopup.create("wishSkillSelectPopup", skill.title, () => CommonYesNoPopup.create(
            question, () => target.onSelectSkill(skill.skillCode), null, true, false, "Skill_Take"), null, true, true);
    }

    void onCancelBtnClick() => Hide();
}
