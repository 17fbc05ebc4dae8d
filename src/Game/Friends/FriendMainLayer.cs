namespace Game;

/// <summary>Friends, whom to ask, who has asked, and invitations: a tab each. Beside them stand the champion points and the way to the friend league.</summary>
public sealed class FriendMainLayer : CommonLayer
{
    public enum FriendTabType { NUM_ADD, NUM_LIST, NUM_RECIEVE, NUM_SEND, NUM_INVITE, NONE }

    /// <summary>Names the tab on which the screen opens: the one that was left, unless by the back key.</summary>
    public const string TabParameter = "FreindMainLayerParamKey";
    const string Found = "found", Gone = "gone";

    [Node] KivRadio m_radioTab = null!;
    [Node] Label m_lbFriendCnt = null!, m_lbNotiyList = null!, m_lbNotiyNoti = null!, m_lbNotifyInvite = null!;
    [Node] Node m_goNotifyList = null!, m_goNotifyNoti = null!, m_goNotifyInvite = null!, m_goBtnInvite = null!, m_goFriendLeagueWaits = null!;
    [Node] FriendListLayer m_friendListLayer = null!;
    [Node] FriendAddLayer m_friendAddLayer = null!;
    [Node] FriendRecieveLayer m_friendRecieveLayer = null!;
    [Node] FriendSendReqLayer m_friendSendReqLayer = null!;
    [Node] FriendInviteLayer m_friendInviteLayer = null!;
    [Node] ChampMatchControllerFriendListLayer m_champMatchController = null!;
    [Node] List<KivSwitch> m_listSwtchIsFriendLeagueAvailable = [];
    FriendTabType tab = FriendTabType.NONE;
    int champions;
    bool isOld;                                 // the tab's answer was refused or lost: pressed once more, it asks again

    static MainInfo? Info => GameContext.Instance.getMainInfo();

    public override void SetInfo(JsonNode data)
    {
        KivUtils.SetSwitchList(m_listSwtchIsFriendLeagueAvailable, Info?.isFriendLeagueAvailable == true ? "true" : "false");
        m_goBtnInvite.Active = GameContext.Instance.isEventVisible();
        ShowTies(data);
        if (GetPreObj(Gone, false) is HashSet<int> gone)
            m_friendAddLayer.SetInfo(GetPreObj(Found, false) as JsonNode ?? data, [.. gone, .. FriendReq.getList(JsonUtils.GetNode(data, "requestSend")).Select(r => r.team.teamId)]);
        else m_friendAddLayer.SetInfo(data);
        ShowBadge(m_goNotifyInvite, m_lbNotifyInvite, Info?.friendInviteRewardableNum ?? 0);

        // On return everything stands where it stood.
        int saved = DataParameter.HasParam(TabParameter) ? DataParameter.GetIntParam(TabParameter, true) : GetPreTabType(false);
        Show(saved >= 0 ? (FriendTabType)saved : FirstTab(data));
        GameData.Instance.CurrentMatchType = GameData.MATCH_TYPE.FRIEND;
        m_radioTab.SetToggle($"{(int)tab}");
        var panel = PanelOf(tab);
        if (panel != null && !GetPreScPos(panel.ScrollView, true)) panel.ScrollView.ResetPosition();
        SetTabTypeForParam(() => (int)tab);
        SetUpdateJob();
    }

    // Who was among friends already stays with them. Otherwise a waiting reward for an invitation comes first.
    FriendTabType FirstTab(JsonNode data)
    {
        if (GameData.Instance.CurrentMatchType == GameData.MATCH_TYPE.FRIEND) return FriendTabType.NUM_LIST;
        bool isRewarded = new FriendInviteInfo(JsonUtils.GetNode(data, "inviteInfo")).rewards.Exists(r => r.isAvailable);
        return isRewarded && GameContext.Instance.isEventVisible() ? FriendTabType.NUM_INVITE : m_friendListLayer.Count > 0 ? FriendTabType.NUM_LIST : FriendTabType.NUM_ADD;
    }

    FriendPanel? PanelOf(FriendTabType type) => type switch
    {
        FriendTabType.NUM_ADD => m_friendAddLayer,
        FriendTabType.NUM_LIST => m_friendListLayer,
        FriendTabType.NUM_RECIEVE => m_friendRecieveLayer,
        FriendTabType.NUM_SEND => m_friendSendReqLayer,
        _ => null,
    };

    // ---- tabs

    /// <summary>A tab that is opened asks the server again, and begins at its top.</summary>
    void OnPressTab()
    {
        var pressed = (FriendTabType)int.Parse(m_radioTab.PressedButtonKey);
        if (pressed == tab && !isOld) return;
        isOld = false;
        KivNetAPI.Watch(() => isOld = true, () =>
        {
            Show(pressed);
            Renew(pressed);
        });
        var panel = PanelOf(pressed);
        if (panel != null) panel.ScrollView.ResetPosition();
    }

    void Renew(FriendTabType type)
    {
        switch (type)
        {
            case FriendTabType.NUM_ADD: m_friendAddLayer.Renew(); break;
            case FriendTabType.NUM_LIST: Refresh(); break;
            case FriendTabType.NUM_RECIEVE: KivNetAPI.GetRecvFriendRequests(this, false, ShowReceived); break;
            case FriendTabType.NUM_SEND: KivNetAPI.GetSendFriendRequests(this, m_friendSendReqLayer.SetInfo); break;
        }
    }

    void Show(FriendTabType type)
    {
        tab = type;
        DataParameter.PushParam(TabParameter, (int)type);
        foreach (var panel in new FriendPanel[] { m_friendListLayer, m_friendAddLayer, m_friendRecieveLayer, m_friendSendReqLayer }) panel.Node.Active = panel == PanelOf(type);
        m_friendInviteLayer.Node.Active = type == FriendTabType.NUM_INVITE;
        if (type == FriendTabType.NUM_INVITE) m_friendInviteLayer.Show();
    }

    // ---- answers

    /// <summary>A friendly whose answer was lost is shown before its result.</summary>
    public void Refresh() => KivNetAPI.GetFriends(this, data =>
    {
        if (JsonUtils.GetNode(data, "gameResult") is null) ShowTies(data); else Leaving(game => UILobby.Instance.GoOnWithGame(game, GameData.MATCH_TYPE.FRIEND))(data);
    });

    internal override void OnRefused()
    {
        Show(tab);
        Refresh();
    }

    void ShowTies(JsonNode data)
    {
        ShowFriends(data);
        ShowReceived(JsonUtils.GetNode(data, "requestRecv"));
        m_friendSendReqLayer.SetInfo(JsonUtils.GetNode(data, "requestSend"));
        m_goFriendLeagueWaits.Active = JsonUtils.GetBool(data, "friendLeagueWaits");
    }

    public void ShowFriends(JsonNode? data)
    {
        var friends = JsonUtils.GetList(data, "friends", f => new Friend(f));
        ShowChampions(friends.Count(f => f.isChamp() && !f.gamesOver));
        m_friendListLayer.SetInfo(friends);
        m_lbFriendCnt.Text = $"{friends.Count} / {GameConstant.maxFriend}";
        if (JsonUtils.GetObject(data, "champPointInfo", p => new FriendChampPointInfo(p)) is not { } points) return;
        m_champMatchController.SetInfo(points, JsonUtils.GetBool(data, "newChampReward"));
        FollowOthers(Refresh, Math.Min(points.endDate, KivUtils.Tomorrow));         // each day others are champions
    }

    void ShowChampions(int count)
    {
        champions = count;
        if (Info is { } info) info.champBadgeNum = count;
        ShowBadge(m_goNotifyList, m_lbNotiyList, count);
    }

    /// <summary>One of them was challenged, or his time is over.</summary>
    public void LoseChampion() => ShowChampions(Math.Max(0, champions - 1));

    public void ShowReceived(JsonNode? data)
    {
        m_friendRecieveLayer.SetInfo(data);
        if (Info is { } info) info.friendReqBadgeNum = m_friendRecieveLayer.Count;
        ShowBadge(m_goNotifyNoti, m_lbNotiyNoti, m_friendRecieveLayer.Count);
    }

    public void RefreshFriendInviteNotify() => KivNetAPI.GetFriendZundInviteMissionRewardableCnt(this, data => ShowInvited(JsonUtils.GetInt(data, "rewardableCnt")));

    /// <summary>So many invitations have a reward that waits.</summary>
    public void ShowInvited(int count)
    {
        if (Info is { } info) info.friendInviteRewardableNum = count;
        ShowBadge(m_goNotifyInvite, m_lbNotifyInvite, count);
    }

    static void ShowBadge(Node badge, Label number, int count)
    {
        badge.Active = count > 0;
        number.Text = $"{count}";
    }

    // ---- ways out

    public override bool CommonUpdateJob()
    {
        var panel = PanelOf(tab);
        if (panel != null) SetScrollForParam(panel.ScrollView);
        bool adds = tab == FriendTabType.NUM_ADD;
        SetObjForParam(Found, adds ? m_friendAddLayer.Found : null);
        SetObjForParam(Gone, adds ? m_friendAddLayer.Gone : null);
        return base.CommonUpdateJob();
    }

    public void Visit(FriendTeam team, bool isFriend)
    {
        Leave(() =>
        {
            if (!isFriend)
            {
                UILobby.Instance.VisitClub(team.teamId);
                return;
            }
            StackContext2.Instance.PushParam(LAYER_TYPE.OTHER_TEAMINFO, team.teamId);
            KivNetAPI.VisitFriend(this, team.teamId, UILobby.Instance.processOtherTeamInfo);
        });
    }

    public void Play(FriendTeam team, bool isChampion)
    {
        KivNetAPI.PlayWithFriend(this, team.teamId, data =>
        {
            CommonUpdateJob();
            if (isChampion)
            {
                NativeManager.Instance.IncrementAchievements(Achievements.Friends);
                LoseChampion();
            }
            GameContext.Instance.TakeTeam(data, true);
            UILobby.Instance.SetLayerType(LAYER_TYPE.GAME_LOADING, data);
        }, OnFriendRefused);
    }

    /// <summary>Who is no friend any more leaves the list.</summary>
    public bool OnFriendRefused(string errorCode, JsonNode? errorParams)
    {
        if (errorCode == "NOT_EXIST_FRIEND") Refresh();
        return UILobby.Instance.ProcessFriendError(errorCode, errorParams);
    }

    void OnClickFriendLeague() => KivNetAPI.GetFriendLeague(this, data =>
    {
        CommonUpdateJob();
        UILobby.Instance.processFriendLeague(data);
    });

    void OnClickHelp() => HelpPopup.create("CL_HelpFriendTap_001", false);

    public override void OnClickBack()
    {
        base.OnClickBack();
        DataParameter.RemoveKey(TabParameter);
    }
}
