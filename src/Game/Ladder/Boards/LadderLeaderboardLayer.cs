namespace Game;

/// <summary>The rankings of the ladder: this season, the climbers of the day and the champions.</summary>
public sealed class LadderLeaderboardLayer : CommonLayer
{
    public enum RANKING_TYPE { NORMAL, JUMP, HISTORY, NONE }

    const string Board = "BOARD";

    [Node] LadderLeaderBoardNormal m_ladderLeaderboardNormal = null!;
    [Node] LadderLeaderboardJump m_ladderLeaderboardJump = null!;
    [Node] LadderLeaderboardHistory m_ladderLeaderboardHistory = null!;
    [Node] KivRadio radioKind = null!, _radioGroup = null!;
    [Node] LadderLeaderBoardGroupSlot _goGroupSlot = null!;
    readonly List<LadderLeaderBoardGroupSlot> tabs = [];
    RANKING_TYPE _rankingType = RANKING_TYPE.NONE;
    string _radioKey = "";                      // the group that is shown

    ScrollView List => _rankingType switch
    {
        RANKING_TYPE.JUMP => m_ladderLeaderboardJump.scrollView,
        RANKING_TYPE.HISTORY => m_ladderLeaderboardHistory.scrollView,
        _ => m_ladderLeaderboardNormal.scrollView,
    };

    /// <summary>On return from a club the same board stands where it stood, with the places of now.</summary>
    public override void SetInfo(JsonNode data)
    {
        base.SetInfo(data);
        var kept = GetPreObj(Board, false) as JsonNode;
        SetInfo(kept ?? data, (RANKING_TYPE)Math.Max(0, GetPreTabType(false)));
        GetPreScPos(List, true);
        if (kept != null) Follow();
        SetTabTypeForParam(() => (int)_rankingType);
        SetUpdateJob();
    }

    void SetInfo(JsonNode data, RANKING_TYPE kind)
    {
        _rankingType = kind;
        m_ladderLeaderboardNormal.Node.Active = kind == RANKING_TYPE.NORMAL;
        m_ladderLeaderboardJump.Node.Active = kind == RANKING_TYPE.JUMP;
        m_ladderLeaderboardHistory.Node.Active = kind == RANKING_TYPE.HISTORY;
        radioKind.SetToggle($"{(int)kind}");
        SetRightPanel(data);
    }

    internal void SetRightPanel(JsonNode data)
    {
        SetObjForParam(Board, data);
        SetScrollForParam(List);
        switch (_rankingType)
        {
            case RANKING_TYPE.NORMAL: m_ladderLeaderboardNormal.SetInfo(new(data)); break;
            case RANKING_TYPE.JUMP: m_ladderLeaderboardJump.SetInfo(new(data)); break;
            case RANKING_TYPE.HISTORY: m_ladderLeaderboardHistory.SetInfo(new(data)); break;
        }
        if (tabs.Count == 0) GenerateGroupSlotList(LadderGroup.getList(data, "groups"));
        _radioGroup.SetToggle(_radioKey = new LadderGroup(JsonUtils.GetNode(data, "group")).ladderGroupCode);
        FollowOthers(Follow, _rankingType == RANKING_TYPE.JUMP ? KivUtils.Tomorrow : JsonUtils.GetULong(data, "endDate"));
    }

    // The same page, where it stood.
    void Follow() => Ask(_radioKey, m_ladderLeaderboardNormal.Page, Leaving(data =>
    {
        SetRightPanel(data);
        GetPreScPos(List, true);
    }));

    void GenerateGroupSlotList(List<LadderGroup> groups)
    {
        _radioGroup.toggleButtons.Clear();
        Rows.Fill(tabs, _goGroupSlot, groups, (tab, group) => _radioGroup.AddToggleButton(tab.SetInfo(group)));
    }

    void OnPressGroup()
    {
        if (_radioGroup.PressedButtonKey != _radioKey) KivNetAPI.Watch(() => _radioGroup.SetToggle(_radioKey), () => Ask(_radioGroup.PressedButtonKey));
    }

    /// <summary>Shows another group on the present board.</summary>
    public void Ask(string code) => Ask(code, 1, SetRightPanel);

    void Ask(string code, int page, KivNetAPI.SuccessCallback show)
    {
        switch (_rankingType)
        {
            case RANKING_TYPE.NORMAL: KivNetAPI.GetLadderLeaderboard(this, code, page, show); break;
            case RANKING_TYPE.JUMP: KivNetAPI.GetLadderJumpUpBoard(this, code, show); break;
            case RANKING_TYPE.HISTORY: KivNetAPI.GetLadderWinnerBoard(this, code, show); break;
        }
    }

    void OnClickNormal() => Open(RANKING_TYPE.NORMAL, show => KivNetAPI.GetLadderLeaderboard(this, 1, show));
    void OnClickJump() => Open(RANKING_TYPE.JUMP, show => KivNetAPI.GetLadderJumpUpBoard(this, show));
    void OnClickHistory() => Open(RANKING_TYPE.HISTORY, show => KivNetAPI.GetLadderWinnerBoard(this, show));

    void Open(RANKING_TYPE kind, Action<KivNetAPI.SuccessCallback> ask)
    {
        if (kind != _rankingType) KivNetAPI.Watch(() => radioKind.SetToggle($"{(int)_rankingType}"), () => ask(data => SetInfo(data, kind)));
    }
}

/// <summary>The tab of a group.</summary>
public sealed class LadderLeaderBoardGroupSlot : Component
{
    [Node] List<Node> _listGoEventNotice = [];
    [Node] List<KivLabelParser> _listLbGroupName = [];

    /// <summary>Answers the button for the group's tabs.</summary>
    public KivToggleButton SetInfo(LadderGroup group)
    {
        group.ShowName(null, _listLbGroupName);
        KivUtils.SetActiveListGo(_listGoEventNotice, group.eventGroup);
        var toggle = Node.Get<KivToggleButton>()!;
        toggle.Key = group.ladderGroupCode;
        return toggle;
    }
}
