namespace Game;

/// <summary>The club's wall: a plaque for each achievement, those under way and those that hang there for good.</summary>
public sealed class AchievementLayer : CommonLayer
{
    [Node] KivRadio m_radioTab = null!;
    [Node] AchievementSlot m_goAchievementListItem = null!;
    [Node] ScrollView m_scrollViewSlot = null!;
    [Node] Node m_goNone = null!;
    [Node] Label m_lbCurrent = null!, m_lbMax = null!;
    readonly List<AchievementSlot> m_listSubSlot = [];
    List<Achv> doingAchvs = [], completeAchvs = [], shown = [];

    public override void SetInfo(JsonNode data)
    {
        base.SetInfo(data);
        (doingAchvs, completeAchvs) = (JsonUtils.GetList(data, "doingAchvs", a => new Achv(a)), JsonUtils.GetList(data, "completeAchvs", a => new Achv(a)));
        (m_lbCurrent.Text, m_lbMax.Text) = ($"{completeAchvs.Count}", $"{doingAchvs.Count + completeAchvs.Count}");
        bool isComplete = GetPreStrTabType(false) == "complete";
        m_radioTab.SetToggle(isComplete ? "complete" : "doing");
        Show(isComplete ? completeAchvs : doingAchvs);
        SetStrTabTypeForParam(() => m_radioTab.PressedButtonKey);
        KeepPlace(m_scrollViewSlot);
    }

    void onDoingTabClick() => Choose(doingAchvs);
    void onCompleteTabClick() => Choose(completeAchvs);

    void Choose(List<Achv> achievements)
    {
        if (achievements != shown) Show(achievements);
    }

    void Show(List<Achv> achievements)
    {
        shown = achievements;
        Rows.Fill(m_listSubSlot, m_goAchievementListItem, achievements, (slot, achievement) => slot.SetInfo(achievement));
        m_goNone.Active = achievements.Count == 0;
        m_scrollViewSlot.ResetPosition();
    }
}

/// <summary>An achievement as a plaque: how far the club is, or since when it has it.</summary>
public sealed class AchievementSlot : Component
{
    [Node] Label m_lbLv = null!, m_lbTitle = null!, m_lbDescr = null!, m_lbCnt = null!, m_lbDate = null!, m_lbAp = null!;
    [Node] KivLogoChanger m_logoChangerBadge = null!, m_logoChangerShadow = null!;
    [Node] KivSwitch m_switch = null!, m_switchMaxLv = null!;
    [Node] KivSpriteChanger m_sprGauge = null!;
    [Node] TextureWidget m_texReward = null!;
    [Node] Node m_goGauge = null!, m_goReady = null!;

    public void SetInfo(Achv achievement)
    {
        m_logoChangerBadge.SetInfo(achievement.badgeCode);
        m_logoChangerShadow.SetInfo(achievement.badgeCode);
        m_switchMaxLv.SetCase(achievement.isLast ? "final" : "normal");
        m_lbLv.Fill(achievement.lv);
        (m_lbTitle.Text, m_lbDescr.Text, m_lbDate.Text) = (achievement.title, achievement.descr, achievement.rewardDateStr);
        m_switch.SetCase(achievement.rewardDateStr == "" ? "normal" : "complete");
        m_lbCnt.Fill(KivUtils.ConvertComma(achievement.currCnt), KivUtils.ConvertComma(achievement.goalCnt));
        m_sprGauge.SetSprite(achievement.isLast ? "final" : "normal");
        m_sprGauge.Node.Get<Sprite>()!.Fill = achievement.Share;
        m_goReady.Active = achievement.achvStatus == Achv.Ready;
        m_goGauge.Active = !m_goReady.Active;
        KivUtils.SetTexture(achievement.imgPath, m_texReward);
        m_lbAp.Text = KivUtils.ConvertComma(achievement.ap > 0 ? achievement.ap : achievement.amount);
    }
}
