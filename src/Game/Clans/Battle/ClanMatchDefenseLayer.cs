namespace Game;

/// <summary>How a club of the own clan holds out, and its attacks.</summary>
public sealed class ClanMatchDefenseLayer : CommonLayer
{
    [Node] KivRadio m_radioTab = null!;
    [Node] KivLogoChanger m_logoChangerBadge = null!;
    [Node] Label m_lbTeamName = null!, m_lbTeamOverall = null!;
    [Node] KivSpriteChanger m_sprChangerTeamGrade = null!;
    [Node] KivSwitch m_switchList = null!;
    [Node] List<ClanMatchDefenseSpSlot> m_listSpSlot = [];
    [Node] Node m_gridDefense = null!, m_gridAttack = null!, m_goClanMatchDefenseSlot = null!, emptyLabel = null!;
    readonly List<ClanMatchDefenseSlot> m_listDefenseSlot = [], m_listAttackSlot = [];
    CvCMatchDefenseInfo m_info = new(null);
    string shown = "";

    public override void SetInfo(JsonNode data)
    {
        m_info = new(data);
        m_logoChangerBadge.SetInfo(m_info.badgeCode);
        m_lbTeamName.Text = m_info.teamName;
        var now = m_info.spInfos.Find(s => s.IsOpen);
        foreach (var (slot, sp) in m_listSpSlot.Zip(m_info.spInfos)) slot.SetInfo(sp, sp == now);
        m_switchList.SetCase("attack");
        Rows.Fill(m_listAttackSlot, m_goClanMatchDefenseSlot, m_gridAttack, m_info.atkLogs, (slot, log) => slot.SetInfo(log));
        m_switchList.SetCase("defense");
        Rows.Fill(m_listDefenseSlot, m_goClanMatchDefenseSlot, m_gridDefense, m_info.defLogs, (slot, log) => slot.SetInfo(log));
        if (GetPreStrTabType(true) is { } seen) m_radioTab.SetToggle(seen);
        SetStrTabTypeForParam(() => shown);
        SetUpdateJob();
        ShowTab();
        if (m_info.teamId > 0) FollowOthers(Ask, KivUtils.Tomorrow);
    }

    // After the last battle of the week there is nothing to look at here.
    void Ask() => KivNetAPI.GetCvCMatchLog(this, m_info.teamId, Leaving(SetInfo), (_, _) =>
    {
        WhenFree(() => UILobby.Instance.gotoBack());
        return true;
    });

    void OnPressRadio()
    {
        if (m_radioTab.PressedButtonKey == shown) return;
        ShowTab();
        foreach (var list in Node.All<ScrollView>(false)) list.ResetPosition();
    }

    void ShowTab()
    {
        shown = m_radioTab.PressedButtonKey;
        bool isAttack = shown == "attack";
        int overall = isAttack ? m_info.overall : m_info.defOverall;
        m_switchList.SetCase(isAttack ? "attack" : "defense");
        m_sprChangerTeamGrade.SetSprite(GameConstant.GetOverallGrade(overall));
        m_lbTeamOverall.Text = KivUtils.ConvertComma(overall);
        emptyLabel.Active = (isAttack ? m_info.atkLogs : m_info.defLogs).Count == 0;
    }
}
