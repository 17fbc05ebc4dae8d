namespace Game;

/// <summary>The season's first hundred clubs on two pages, and the own one below.</summary>
public sealed class TotalRankingSeasonLayer : CommonLayer
{
    [Node] KivLabelParser _lbSeason = null!;
    [Node] ScrollView _scrollView = null!;
    [Node] TotalRankingSeasonSlot _totalrankingSeasonMySlot = null!, _goTotalRankingSeasonSlot = null!;
    [Node] Node m_emptyLabelObject = null!;
    [Node] KivRadio m_radioPage = null!;
    readonly List<TotalRankingSeasonSlot> slots = [];
    int page;

    public override void SetInfo(JsonNode data)
    {
        base.SetInfo(data);
        _lbSeason.SetString($"{JsonUtils.GetInt(data, "seasonNo")}");
        page = JsonUtils.GetInt(data, "page");
        m_radioPage.SetToggle(page - 1);
        _totalrankingSeasonMySlot.SetInfo(new(JsonUtils.GetNode(data, "team")));
        var teams = JsonUtils.GetList(data, "teams", t => new TotalRankBoardteam(t));
        m_emptyLabelObject.Active = teams.Count == 0;
        // A page that isn't full has none after it.
        m_radioPage.GetToggles()[1].Disabled = page == 1 && teams.Count < JsonUtils.GetInt(data, "listSize");
        Rows.Fill(slots, _goTotalRankingSeasonSlot, teams, (slot, team) => slot.SetInfo(team));
        _scrollView.ResetPosition();
        KeepPlace(_scrollView);
        AskAfter(KivUtils.Tomorrow, () => UILobby.Instance.Reopen());           // another season may have begun
    }

    void onPageClick()
    {
        int pressed = int.Parse(m_radioPage.PressedButtonKey);
        if (pressed != page) KivNetAPI.Watch(() => m_radioPage.SetToggle(page - 1), () => KivNetAPI.GetTotalrankSeasons(this, pressed, data =>
        {
            StackContext2.Instance.DelParam(LAYER_TYPE.TOTAL_RANKING_SEASON);
            StackContext2.Instance.PushParam(LAYER_TYPE.TOTAL_RANKING_SEASON, pressed);
            SetInfo(data);
        }));
    }
}
