namespace Game;

/// <summary>The leaders of the league in each category, on two pages for fielders and two for pitchers.</summary>
public sealed class PlayerRankLayer : CommonLayer
{
    public enum PLAYER_TYPE { FIELDER_1, FIELDER_2, PITCHER_1, PITCHER_2 }

    const int Containers = 4;
    static readonly string[] g_fielderKeys = LeagueRanks.FielderKeys, g_pitcherKeys = LeagueRanks.PitcherKeys;

    [Node("leagueHeader", Optional = true)] LeagueHeader? _leagueHeader;
    [Node] List<Node> m_listGoPlayerRankSlot = [];
    /// <summary>The pages, and last the place of the templates.</summary>
    [Node] List<Node> m_listGoPanelPlayerLinkList = [];
    [Node] KivRadio m_radioPlayerType = null!;
    [Node] KivSwitch m_switchPlayerType = null!;
    [Node(Optional = true)] Node? emptyLabelObject;
    LeagueRanks m_pRanks = new(null);
    PlayerCategory m_category;
    bool m_isCategorySecond;
    int idxListGoPanel = -1;
    string shown = "";
    string? left;                               // the page on which the player went away

    protected override void OnEnable() => m_radioPlayerType.SetToggle(0);

    public override void SetInfo(JsonNode data)
    {
        left = GetPreStrTabType(true);
        SetData(data, PlayerCategory.PLAYER_CATEGORY_FIELDER, false);
        SetStrTabTypeForParam(() => shown);
        SetUpdateJob();
    }

    public void SetData(JsonNode? data, PlayerCategory playerCategory, bool isCategorySecond)
    {
        if (emptyLabelObject != null) emptyLabelObject.Active = false;
        var league = new League(JsonUtils.GetNode(data, "league"));
        if (_leagueHeader != null) _leagueHeader.SetInfo(league.grade, league.nextRoundNo, league.maxRoundNo);
        m_pRanks = new(data);
        (m_category, m_isCategorySecond) = (playerCategory, isCategorySecond);

        idxListGoPanel = -1;
        foreach (var keys in new[] { g_fielderKeys, g_pitcherKeys })
            for (int start = 0; start < keys.Length; start += Containers) MakeCategory(start, keys);
        shown = "";
        m_radioPlayerType.Init((m_category == PlayerCategory.PLAYER_CATEGORY_FIELDER ? 0 : 2) + (m_isCategorySecond ? 1 : 0));
        if (left is { Length: > 0 }) m_radioPlayerType.Init(left);
        m_listGoPanelPlayerLinkList[^1].Active = false;
    }

    void MakeCategory(int startIndex, string[] keys)
    {
        idxListGoPanel++;
        foreach (var old in m_listGoPanelPlayerLinkList[idxListGoPanel].All<PlayerRankSlot>(true).ToArray()) old.Node.DestroyNow();
        for (int container = 0; container < Containers; container++) MakeSlots(container, keys[startIndex + container]);
    }

    void MakeSlots(int container, string key)
    {
        if (key == "") return;
        var slot = m_listGoPlayerRankSlot[container].Copy(m_listGoPanelPlayerLinkList[idxListGoPanel]).Get<PlayerRankSlot>()!;
        slot.SetTitle(key);
        slot.SetInfo(m_pRanks.records.GetValueOrDefault(key) ?? [], KivUtils.IsDeleteZero(key));
    }

    void OnPressRadio()
    {
        if (m_radioPlayerType.PressedButtonKey == shown) return;
        m_switchPlayerType.SetCase(shown = m_radioPlayerType.PressedButtonKey);
        var page = m_switchPlayerType.GetObjectByCase(shown);
        PlayerRankSlot[] slots = page == null ? [] : [.. page.All<PlayerRankSlot>()];
        bool isEmpty = !slots.Any(s => s.GetFirstPlayer().Active);
        if (emptyLabelObject != null) emptyLabelObject.Active = isEmpty;
        foreach (var slot in slots) slot.ShowFrame(!isEmpty);           // where the notice stands
        foreach (var panel in m_listGoPanelPlayerLinkList)
            if (panel.GetBelow<ScrollView>() is var scroll && scroll != null) scroll.SetDragAmount(0, 0, false);
    }
}
