namespace Game;

/// <summary>The own club's page: who it is, its items, its records and its badges.</summary>
public sealed class TeamInfoLayer : CommonLayer
{
    const string HelpKey = "CL_HelpTeaminfoTap_001", TipSeen = "unitTutorialTeamInfo", Club = "team", Items = "item", Badges = "badge", Filter = "filter", Chosen = "chosen";

    [Node] KivRadio m_radioType = null!;
    [Node] TeamInfoTeam m_teamInfoTeam = null!;
    [Node] TeamInfoItem m_teamInfoItem = null!;
    [Node] TeamInfoBadge m_teamInfoBadge = null!;
    [Node] TeamInfoTrait m_teamInfoTrait = null!;
    [Node] Node m_tutorialObj01 = null!, m_tutorialObj02 = null!;
    [Node] TrainingControllerTeamInfoLayer _trainingController = null!;
    readonly TeamTotalInfo m_teamTotalInfo = new();
    bool hasRecords;
    string shown = "";

    public override void SetInfo(JsonNode data)
    {
        base.SetInfo(data);
        var completed = Take(data);
        shown = "";
        int linked = DataParameter.GetIntParam(LinkController.PARAM_TEAM_INFO_TAB, true);
        m_radioType.Init(linked);
        if (linked == 0 && GetPreStrTabType(false) is { } left && left != shown) m_radioType.Init(left);
        SetStrTabTypeForParam(() => shown);
        SetUpdateJob();
        if (!TutorialManager.IsRunning) ShowTip(() => CompleteAchvPopup.Announce(completed, null));
    }

    List<CompleteAchv> Take(JsonNode data)
    {
        m_teamTotalInfo.Take(data);
        _trainingController.SetInfo(m_teamTotalInfo.teamInfo);
        FollowOthers(Follow, KivUtils.Tomorrow);         // a training or a ladder season may have ended
        return CompleteAchv.Of(data);
    }

    // The tab stays, and what was chosen in its list.
    internal override void OnRefused() => WhenFree(() => KivNetAPI.GetTeamInfo(this, data =>
    {
        var completed = Take(data);
        if (shown != Club) CommonUpdateJob();
        Show(shown);
        CompleteAchvPopup.Announce(completed, null);
    }));

    // Lists that the player looks through stay as they are.
    void Follow() => KivNetAPI.GetTeamInfo(this, data =>
    {
        var completed = Take(data);
        if (shown == Club) Show(shown);
        CompleteAchvPopup.Announce(completed, null);
    });

    // It is about the first tab.
    void ShowTip(Action then)
    {
        if (shown != Club || KivUserDefault.Instance.GetBoolForKey(TipSeen))
        {
            then();
            return;
        }
        UnitTutorialPopup.create("UnitTutorialPopup001_teaminfo", m_tutorialObj01, m_tutorialObj02, [], () =>
        {
            KivUserDefault.Instance.SetBoolForKey(TipSeen, true);
            Popup.Instance.Hide();
            then();
        }, true);
    }

    void OnPressRadio()
    {
        if (m_radioType.PressedButtonKey != shown) Show(m_radioType.PressedButtonKey);
    }

    void Show(string tab)
    {
        if (tab == "trait" && !hasRecords)
        {
            KivNetAPI.Watch(() => m_radioType.SetToggle(shown), () => KivNetAPI.GetOwnTraitItem(this, data =>
            {
                GameContext.Instance.UpdateTraitItem(JsonUtils.GetNode(data, "traitItems"));
                hasRecords = true;
                if (m_radioType.PressedButtonKey == tab) Show(tab);
            }));
            return;
        }
        shown = tab;
        m_teamInfoTeam.Node.Active = tab == Club;
        m_teamInfoItem.Node.Active = tab == Items;
        m_teamInfoBadge.Node.Active = tab == Badges;
        m_teamInfoTrait.Node.Active = tab == "trait";
        switch (tab)
        {
            case Club: m_teamInfoTeam.SetInfo(m_teamTotalInfo.teamInfo); break;
            case Items: m_teamInfoItem.SetInfo(m_teamTotalInfo); break;
            case Badges: m_teamInfoBadge.SetInfo(m_teamTotalInfo); break;
            case "trait": m_teamInfoTrait.SetInfo(); break;
        }
        if (tab != Club && GetPreStrTabType(false) == tab) RestoreList();
    }

    Node Panel => shown switch { Items => m_teamInfoItem.Node, Badges => m_teamInfoBadge.Node, _ => m_teamInfoTrait.Node };

    // Back from another screen the list shows the same, and stands where it stood.
    void RestoreList()
    {
        Panel.GetBelow<KivRadio>()!.Init(GetPreObj(Filter, false) as string);
        var chosen = GetPreObj(Chosen, false) as string;
        if (shown == Items) m_teamInfoItem.Chosen = chosen; else if (shown == Badges) m_teamInfoBadge.Chosen = chosen;
        GetPreScPos(Panel.GetBelow<ScrollView>()!, true);
    }

    public override bool CommonUpdateJob()
    {
        if (shown != Club)
        {
            SetObjForParam(Filter, Panel.GetBelow<KivRadio>()!.PressedButtonKey);
            SetObjForParam(Chosen, shown == Badges ? m_teamInfoBadge.Chosen : m_teamInfoItem.Chosen);
            SetScrollForParam(Panel.GetBelow<ScrollView>()!);
        }
        return base.CommonUpdateJob();
    }

    // ---- ways on: what the screen has to ask first, the queue of jobs does

    void OnClickRoster() => Go(() => LayerChangeHelper.Create<DefaultRosterLayerChangeHelper>().ChangeLayer(null));
    void OnClickTraning() => Go(() => KivNetAPI.getInstructInfo(this, UILobby.Instance.processTraining));
    void OnClickFaNegotiation() => Go(() => LayerChangeHelper.Create<FANegotiationMainLayerChangeHelper>().ChangeLayer(null));

    static void Go(Action open)
    {
        GameContext.Instance.pushJob(() =>
        {
            open();
            return false;
        }, true);
    }

    void onHelpBtnClick() => HelpPopup.create(HelpKey, false);
}
