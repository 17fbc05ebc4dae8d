using static Game.LAYER_TYPE;

namespace Game;

/// <summary>What the master may settle, and who belongs to the clan. His deputies see the members and the applicants.</summary>
public sealed class ClanManagementLayer : CommonLayer
{
    public enum TAB_TYPE { INFO, MEMBER, RECEIVE }

    static readonly LAYER_TYPE[] types = [CLAN_MANAGEMENT_INFO, CLAN_MANAGEMENT_MEMBER, CLAN_MANAGEMENT_RECEIVE, CLAN_MANAGEMENT_MEMBER_SUB, CLAN_MANAGEMENT_RECEIVE_SUB];

    [Node] KivRadio m_radioTab = null!;
    [Node] Label m_cntMember = null!;
    [Node] Node m_goNotiReceive = null!, goInfoBtn = null!;
    [Node] KivSwitch m_switchContent = null!;
    [Node] ClanManagementInfo m_contentInfo = null!;
    [Node] ClanManagementMember m_contentMember = null!;
    [Node] ClanManagementReceive m_contentReceive = null!;
    readonly HashSet<(int, long)> dropped = [];
    string m_nowTab = "";
    bool m_isChangingTab;

    public bool IsSubMaster { get; private set; }

    /// <summary>The answer that opened the screen belongs to the settings, unless it lists members or applicants.</summary>
    public override void SetInfo(JsonNode data)
    {
        var tab = JsonUtils.IsNotNull(data, "applicants") ? "receive" : JsonUtils.IsNotNull(data, "teams") ? "member" : "info";
        if (tab == "member" && new ClanTeamList(data).teams.Exists(t => t.managerType == ClanTeam.TYPE_SUBMASTER && GameContext.Instance.IsMyTeam(t.teamId))) SetAsSubMaster();
        if (tab == "member" && GetCurrLayerType() == CLAN_MANAGEMENT_RECEIVE)
        {
            m_switchContent.SetCase("receive");             // the way back brings the members first; the applicants are still to come
            var list = new ClanTeamList(data);
            SetCntMember(list.clan.teamCnt, list.clan.maxTeamCnt);
            SetCntReceive(list.applicantCnt);
            return;
        }
        m_radioTab.SetToggle(tab);
        Show(tab, data);
    }

    public void SwitchTab(TAB_TYPE tab) => m_radioTab.SetToggle((int)tab);

    public void SetAsSubMaster()
    {
        IsSubMaster = true;
        goInfoBtn.Active = false;
    }

    public void SetCntMember(int count, int most) => m_cntMember.Fill(count, most);
    public void SetCntReceive(int count) => m_goNotiReceive.Active = count > 0;

    void OnPressRadio()
    {
        if (m_radioTab.PressedButtonKey != m_nowTab) ChangeTab();
    }

    /// <summary>Asks for the tab's data; a change of the settings that waits goes first.</summary>
    public void ChangeTab()
    {
        if (m_isChangingTab) return;
        m_isChangingTab = true;
        var tab = m_radioTab.PressedButtonKey;
        GameContext.Instance.pushJob(() =>
        {
            KivNetAPI.Watch(StayHere, () => Ask(tab));
            return true;
        }, true);
    }

    /// <summary>An application is over or answered, so the list comes anew: once for each, should the server still have it.</summary>
    public void Drop(ClanApplicant applicant)
    {
        if (dropped.Add((applicant.teamId, applicant.expireDate))) WhenFree(ChangeTab);
    }

    internal override void OnRefused() => WhenFree(ChangeTab);

    void Ask(string tab)
    {
        KivNetAPI.SuccessCallback show = data => Show(tab, data);
        switch (tab)
        {
            case "info": KivNetAPI.GetClanManageInfo(this, show, UILobby.Instance.ProcessClanError); break;
            case "member": KivNetAPI.GetClanTeams(this, show, UILobby.Instance.ProcessClanError); break;
            case "receive": KivNetAPI.GetClanApplicants(this, show, UILobby.Instance.ProcessClanError); break;
        }
    }

    void StayHere()
    {
        m_isChangingTab = false;
        m_radioTab.SetToggle(m_nowTab);
    }

    void Show(string tab, JsonNode data)
    {
        bool isSame = m_nowTab == tab, isFirst = m_nowTab == "";
        (m_isChangingTab, m_nowTab) = (false, tab);
        // The way back leads to the tab that was seen last. It also has the place in the list, so it comes first.
        var type = tab switch { "member" => IsSubMaster ? CLAN_MANAGEMENT_MEMBER_SUB : CLAN_MANAGEMENT_MEMBER, "receive" => IsSubMaster ? CLAN_MANAGEMENT_RECEIVE_SUB : CLAN_MANAGEMENT_RECEIVE, _ => CLAN_MANAGEMENT_INFO };
        Forget();
        LayerBackHelper.Instance.Add(type);
        SetCurrLayerType(type);
        if (!isSame && !isFirst) StackContext2.Instance.DelParam(type);         // a tab that is pressed begins at its top
        m_switchContent.SetCase(tab);
        switch (tab)
        {
            case "info":
                m_contentInfo.SetInfo(new(data), this);
                FollowClan();
                break;
            case "member" when isSame: m_contentMember.RefreshInfo(data); break;
            case "member": m_contentMember.SetInfo(new(data), this); break;
            case "receive" when isSame: m_contentReceive.RefreshInfo(data); break;
            case "receive": m_contentReceive.SetInfo(new(data), this); break;
        }
        if (tab != "info")
            FollowOthers(() =>
            {
                if (m_nowTab == tab) ChangeTab();
            });
        // Another tab was pressed while this one was on its way.
        if (m_radioTab.PressedButtonKey != tab && m_radioTab.PressedButtonKey != "") ChangeTab();
    }

    // Others go on applying and leaving while somebody looks at the settings; what he has set there stays.
    void FollowClan() => FollowOthers(() =>
    {
        if (m_nowTab == "info") KivNetAPI.GetClanManageInfo(this, data =>
        {
            m_contentInfo.InitInfo(new(data));
            FollowClan();
        }, UILobby.Instance.ProcessClanError);
    });

    /// <summary>Takes all tabs off the way back.</summary>
    internal static void Forget()
    {
        foreach (var type in types) LayerBackHelper.Instance.RemoveAllAnyCase(type);
    }

    protected override void GoBack()
    {
        GameContext.Instance.cancelJob(CommonUpdateJob);                // a later visit begins anew
        GameContext.Instance.pushJob(() =>
        {
            base.GoBack();
            return true;
        }, true);
    }
}
