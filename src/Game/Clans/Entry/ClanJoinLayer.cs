namespace Game;

/// <summary>Lists clans, recommended or found by name, and lets the club apply or join.</summary>
public sealed class ClanJoinLayer : CommonLayer
{
    public enum CLAN_TYPE { SEARCH, IMMEDIATE, RECOMMEND }

    const string IMMEDIATE_LIST = "immediateList";

    [Node] Label m_lbSearch = null!, _lbRequestCnt = null!;
    [Node] ScrollView m_scrollViewSlot = null!;
    [Node] KivRadio m_radioLists = null!;
    [Node] Node m_grid = null!, m_goClanSearchListSlot = null!, m_goNobody = null!;
    readonly List<ClanListSlot> m_listClanListSlot = [];
    ClanViewData m_pViewData = new();
    JsonNode? m_shown;
    int maxApplicantCnt;

    /// <summary>On return from a clan's page the same list stands where it stood, with a fresh count of applications.</summary>
    public override void SetInfo(JsonNode data)
    {
        var saved = StackContext2.Instance.FindParams(LAYER_TYPE.CLAN_JOIN_LAYER);
        var fresh = new ClanViewData();
        fresh.loadRecommandInfo(data);
        maxApplicantCnt = fresh.maxApplicantCnt;
        if (saved?.GetStringValue(PARAM_STR_MSG) is { Length: > 0 } keyword) m_lbSearch.Text = keyword;
        if (saved?.DicJsonData.GetValueOrDefault(PARAM_JSONDATA) is { } list) ShowList(list);
        else ShowList(data);
        SetApplicantCnt(fresh.applicantCnt);
        m_scrollViewSlot.ResetPosition();
        KeepPlace(m_scrollViewSlot);
        FollowAnswers();
    }

    // Meanwhile clans say yes or no.
    void FollowAnswers() => FollowOthers(() => KivNetAPI.GetClanWaitingList(this, data =>
    {
        var waiting = new ClanRequstListInfo(data).info;
        foreach (var clan in Shown) clan!["apply"] = waiting.Exists(w => w.applyClan.clanId == JsonUtils.GetInt(clan, "clanId"));
        ShowList(m_shown!);
        SetApplicantCnt(waiting.Count);
        FollowAnswers();
    }));

    JsonArray Shown => m_shown as JsonArray ?? JsonUtils.GetArray(m_shown, "recommends") ?? [];

    static CLAN_TYPE TypeOf(JsonNode data) => data is JsonArray ? CLAN_TYPE.SEARCH : JsonUtils.GetBool(data, IMMEDIATE_LIST) ? CLAN_TYPE.IMMEDIATE : CLAN_TYPE.RECOMMEND;

    void ShowList(JsonNode data)
    {
        var type = TypeOf(data);
        (m_pViewData, m_shown) = (new(), data);
        m_radioLists.SetToggle(type.ToString());
        if (type == CLAN_TYPE.SEARCH) m_pViewData.loadClans(data); else m_pViewData.loadRecommandInfo(data);
        SetStringForParam(type == CLAN_TYPE.SEARCH ? m_lbSearch.Text : null);
        SetJsonDataForParam(data);
        Rows.Fill(m_listClanListSlot, m_goClanSearchListSlot, m_grid, m_pViewData.clans, (slot, clan) => slot.SetInfo(clan, this));
        m_goNobody.Active = m_pViewData.clans.Count == 0;
    }

    void ShowNew(JsonNode data)
    {
        ShowList(data);
        if (TypeOf(data) != CLAN_TYPE.SEARCH)
        {
            m_lbSearch.Text = "";                   // nobody has searched for these
            maxApplicantCnt = m_pViewData.maxApplicantCnt;
            SetApplicantCnt(m_pViewData.applicantCnt);
        }
        m_scrollViewSlot.ResetPosition();
    }

    void SetApplicantCnt(int count) => _lbRequestCnt.Fill(count, maxApplicantCnt);

    /// <summary>Also remembered in the list, which the way back shows again.</summary>
    public void TakeApplication(Clan clan, int count)
    {
        SetApplicantCnt(count);
        if (Shown.FirstOrDefault(c => JsonUtils.GetInt(c, "clanId") == clan.clanId) is { } entry) entry["apply"] = true;
    }

    void OnClickSearch() => KivNetAPI.SearchClan(this, m_lbSearch.Text, ShowNew);

    void OnClickImmediateClans() => Choose(CLAN_TYPE.IMMEDIATE, () => KivNetAPI.GetRecommendClans(this, "IMD_JOIN", data =>
    {
        data[IMMEDIATE_LIST] = true;
        ShowNew(data);
    }));

    void OnClickRecommendClans() => Choose(CLAN_TYPE.RECOMMEND, () => KivNetAPI.GetRecommendClans(this, "TEAM_CNT", ShowNew));

    void Choose(CLAN_TYPE list, Action ask)
    {
        if (list != TypeOf(m_shown!)) KivNetAPI.Watch(() => m_radioLists.SetToggle(TypeOf(m_shown!).ToString()), ask);
    }

    void OnClickApplyStatus()
    {
        StackContext2.Instance.DelParam(LAYER_TYPE.CLAN_JOIN_LAYER);
        KivNetAPI.GetClanWaitingList(this, UILobby.Instance.processClanWaitingList);
    }
}
