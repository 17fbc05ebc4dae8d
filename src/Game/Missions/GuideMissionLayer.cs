namespace Game;

/// <summary>A new player's missions: the first steps, the way up, and the guide by days. Each part goes when all of it is done.</summary>
public sealed class GuideMissionLayer : CommonLayer
{
    internal const string newbieTabKey = "new", requestTabKey = "request", guideTabKey = "guide", TAB_PARAM_KEY = "GuideMissionLayerTabDataParameterKey";

    [Node] KivSwitch switchContent = null!;
    [Node] KivTabGroup contentsTabGroup = null!;
    [Node] Node newMissionTabButton = null!, requestMissionTabButton = null!, guideMissionTabButton = null!, newbieMissionNotice = null!, requestMissionNotice = null!, guideMissionNotice = null!;
    [Node("switchContent")] NewcomerMissions newcomerMissions = null!;
    [Node] GuideMissionDays guideMissionDays = null!;
    [Node] ScrollView scrollViewNew = null!;

    static BannerMissionManager Banner => BannerMissionManager.Instance;

    public override void SetInfo(JsonNode data)
    {
        base.SetInfo(data);
        NuMissionManager.Instance.ProcessGetNuMission(data);
        contentsTabGroup.SetCallbackSetTabButton(OnClickTabButton);
        guideMissionDays.SetInfo(Refresh);
        Refresh(isBack: GetPreScPos(scrollViewNew, false));
        KeepPlace(scrollViewNew);
        var tab = DataParameter.GetStringParam(TAB_PARAM_KEY, false);
        contentsTabGroup.StartWithKey(Tabs().FirstOrDefault(t => t.Key == tab && t.Tab.Active).Key ?? Tabs().FirstOrDefault(t => t.Tab.Active).Key ?? guideTabKey);
        FollowDay();
    }

    // A new day opens with the session's renewal.
    void FollowDay()
    {
        if (KivUtils.IsAuthRefresh()) GameContext.Instance.setAuthRefresh(true);
        AskAfter(KivUtils.Tomorrow, FollowDay);
    }

    IEnumerable<(string Key, Node Tab)> Tabs() => [(newbieTabKey, newMissionTabButton), (requestTabKey, requestMissionTabButton), (guideTabKey, guideMissionTabButton)];

    void OnClickTabButton(string key)
    {
        DataParameter.PushParam(TAB_PARAM_KEY, key);
        switchContent.SetCase(key);
    }

    void Refresh() => Refresh(isBack: false);

    void Refresh(bool isBack)
    {
        newcomerMissions.Show(Refresh, isBack);
        guideMissionDays.Refresh();
        ShowTabs();
    }

    void ShowTabs()
    {
        newMissionTabButton.Active = !Banner.IsNewbieMissionEnd();
        requestMissionTabButton.Active = !Banner.IsGrowthMissionEnd();
        guideMissionTabButton.Active = !GuideMissionManager.Instance.IsEndMissions();
        Notice(newbieMissionNotice, Banner.GetNewbieMissionNum());
        Notice(requestMissionNotice, Banner.GetRequestMissionNum());
        Notice(guideMissionNotice, Banner.GetGuideMissionNum());
        if (Tabs().All(t => !t.Tab.Active))
        {
            if (StatusBar.Instance != null) StatusBar.Instance.GoToMain();
        }
        else if (contentsTabGroup.FindSelectedTab() is var selected && selected != null && !selected.Node.Active) contentsTabGroup.OpenTabWithKey(Tabs().First(t => t.Tab.Active).Key);
    }

    internal static void Notice(Node notice, int count)
    {
        notice.Active = count > 0;
        notice.GetBelow<Label>()!.Text = $"{count}";
    }
}
