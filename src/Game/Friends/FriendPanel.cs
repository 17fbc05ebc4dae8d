namespace Game;

/// <summary>A tab's list of clubs.</summary>
public abstract class FriendPanel : Component
{
    [Node] Node m_goSlotList = null!, m_goFriendListSlot = null!, m_goEmptyNoti = null!;
    [Node("scrollView")] public ScrollView ScrollView = null!;
    readonly List<FriendListSlot> slots = [];

    public int Count => slots.Count;

    protected FriendMainLayer Main => Node.GetAbove<FriendMainLayer>()!;

    protected void Show<T>(List<T> entries, Action<FriendListSlot, T> fill)
    {
        m_goFriendListSlot.Active = false;
        Rows.Fill(slots, m_goFriendListSlot, m_goSlotList, entries, fill);
        m_goEmptyNoti.Active = entries.Count == 0;
    }

    protected void Remove(FriendListSlot slot) => Rows.Remove(slots, slot);

    protected void TellNone(string text) => (m_goEmptyNoti.GetBelow<Label>()!.Id, m_goEmptyNoti.Active) = (text, true);
}

/// <summary>The friends.</summary>
public sealed class FriendListLayer : FriendPanel
{
    public void SetInfo(List<Friend> friends) => Show(friends, (slot, friend) => slot.SetInfo(friend, () => Ask(friend.team)));

    void Ask(FriendTeam team) => CommonYesNoPopup.create(Texts.Of(LOCALIZINGID.Pop_Friend_Delete_002, team.teamName), () => KivNetAPI.RemoveFriend(this, team.teamId, data =>
    {
        Main.ShowFriends(data);
        KivUtils.CreateCommonOkPopup(LOCALIZINGID.Pop_Friend_Delete_001, null, false);
    }, Main.OnFriendRefused), null, true, true, "Friend_Remove");
}

/// <summary>Clubs to ask: recommended or found by name.</summary>
public sealed class FriendAddLayer : FriendPanel
{
    const string NoOthers = "Friend_NoOthers", Nobody = "Friend_NotFound";

    [Node] Label m_lbSearch = null!;
    [Node] KivButton btnSearch = null!, btnRecommend = null!;

    /// <summary>The answer to a search; none while recommended clubs are shown.</summary>
    public JsonNode? Found { get; private set; }

    /// <summary>Who was asked or dismissed: he doesn't stand there on return from another club.</summary>
    public HashSet<int> Gone { get; private set; } = [];

    public void SetInfo(JsonNode? data) => SetInfo(data, []);

    public void SetInfo(JsonNode? data, HashSet<int> gone)
    {
        (Gone, m_lbSearch.Text) = (gone, JsonUtils.GetText(data, "keyword"));
        Found = m_lbSearch.Text == "" ? null : data;
        var teams = JsonUtils.GetList(JsonUtils.GetNode(data, "recommendTeams") ?? JsonUtils.GetNode(data, "teams"), t => new FriendTeam(t)).FindAll(t => !gone.Contains(t.teamId));
        Show(teams, (slot, team) => slot.SetInfo(team, () =>
        {
            Remove(slot);
            gone.Add(team.teamId);
            if (Count > 0) return;
            if (Found is null) OnClickRecommend(); else TellNone(NoOthers);
        }));
        if (Count == 0) TellNone(gone.Count == 0 ? Nobody : NoOthers);
        btnRecommend.SetEnable(Found is not null || Count > 0 && !JsonUtils.GetBool(data, "noOthers"), Count > 0 ? NoOthers : Nobody);
        ScrollView.ResetPosition();
    }

    /// <summary>Others to ask; who has searched finds his search again.</summary>
    public void Renew()
    {
        if (Found is null) OnClickRecommend(); else KivNetAPI.SearchFriends(this, JsonUtils.GetText(Found, "keyword"), SetInfo);
    }

    protected override void OnUpdate() => btnSearch.Follow(m_lbSearch.Text.Trim() != "");

    void OnClickSearch()
    {
        if (m_lbSearch.Text.Trim() != "") KivNetAPI.SearchFriends(this, m_lbSearch.Text, SetInfo);
    }

    void OnClickRecommend() => KivNetAPI.GetRecommendFriends(this, SetInfo);
}

/// <summary>Who would like to be a friend.</summary>
public sealed class FriendRecieveLayer : FriendPanel
{
    public void SetInfo(JsonNode? data) => Show(FriendReq.getList(data), (slot, request) => slot.SetInfo(request, () => KivNetAPI.DenyFriendRequest(this, request.team.teamId, Main.ShowReceived, OnRefused), () => Accept(request)));

    void Accept(FriendReq request) => KivNetAPI.AcceptFriendRequest(this, request.team.teamId, data =>
    {
        Main.ShowReceived(data);
        Main.ShowFriends(data);
        KivUtils.CreateCommonOkPopup(LOCALIZINGID.Pop_Friend_Invite_006, null, false);
    }, OnRefused);

    // The request may be gone meanwhile.
    bool OnRefused(string errorCode, JsonNode? errorParams)
    {
        if (errorCode is "ALREADY_FRIEND" or "NOT_EXIST_FRIEND_REQUEST") KivNetAPI.GetRecvFriendRequests(this, false, Main.ShowReceived);
        return UILobby.Instance.ProcessFriendError(errorCode, errorParams);
    }
}

/// <summary>Whom the club has asked.</summary>
public sealed class FriendSendReqLayer : FriendPanel
{
    public void SetInfo(JsonNode? data) => Show(FriendReq.getList(data), (slot, request) => slot.SetInfo(request, () => Ask(request.team), null));

    void Ask(FriendTeam team) => CommonYesNoPopup.create(Texts.Of(LOCALIZINGID.Pop_Friend_Invite_003, team.teamName), () => KivNetAPI.CancelFriendRequest(this, team.teamId, data =>
    {
        SetInfo(data);
        KivUtils.CreateCommonOkPopup(LOCALIZINGID.Pop_Friend_Invite_002, null, false);
    }, OnRefused), null, true, true, "Pick_Withdraw");

    // It may have been answered meanwhile.
    bool OnRefused(string errorCode, JsonNode? errorParams)
    {
        if (errorCode is "ALREADY_FRIEND" or "NOT_EXIST_FRIEND_REQUEST") Main.Refresh();
        return UILobby.Instance.ProcessFriendError(errorCode, errorParams);
    }
}
