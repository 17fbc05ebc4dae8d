namespace Game;

/// <summary>Where the own club stands among all: this week, the weeks before, and what the next tier takes.</summary>
public sealed class TotalRankingMainLayer : CommonLayer
{
    const int NoValue = -1;

    [Node] KivLabelParser m_lbYearSeason = null!;
    [Node] List<KivLabelParser> _listLabelRank = [];
    [Node] Label m_lbRankPoint = null!;
    [Node] KivTierChanger _tierChangerTier = null!;
    [Node] KivSwitch _switchAbsoluteRank = null!;
    [Node] TotalRankingMainNextTier _totalRankingMainNextTier = null!;
    [Node] KivGraph _graph = null!;
    [Node("goTotalRankingMainSlot")] TotalRankingMainSlot m_slot = null!;
    readonly List<TotalRankingMainSlot> slots = [];

    public override void SetInfo(JsonNode data)
    {
        base.SetInfo(data);
        var info = new TotalrankMainInfo(data);
        var now = info.Now;
        m_lbYearSeason.SetString($"{now.seasonNo}", $"{now.weekNo}");
        _tierChangerTier.SetInfo(now.tier);
        _switchAbsoluteRank.SetCase(now.isAbsoluteRank ? "TRUE" : "FALSE");
        foreach (var label in _listLabelRank)
            if (now.ShownRank is { } rank) label.SetString(rank); else label.Node.Get<Label>()!.Text = "-";
        m_lbRankPoint.Text = KivUtils.ConvertComma(now.point);
        _totalRankingMainNextTier.SetInfo(info);
        ShowGraph(info.teams);
        Rows.Fill(slots, m_slot, info.teams, (slot, team) => slot.SetInfo(team));
        KeepPlace(m_slot.Node.GetAbove<ScrollView>()!);
        AskAfter(KivUtils.Tomorrow, () => UILobby.Instance.Reopen());           // another week may have begun
        if (UILobby.Exists) AchievementManager.Instance.InitAndCreatePopup(data, () => GameContext.Instance.TakeTeam(data));
    }

    // The last weeks, the oldest at the left; what is still to come has no value.
    void ShowGraph(List<TotalRankBoardteam> weeks)
    {
        int columns = _graph.GetColumnCount();
        var shown = weeks.Take(columns).Reverse().ToList();
        _graph.FitRows([.. shown.Select(week => week.point)]);
        _graph.SetInfo([.. Enumerable.Range(0, columns).Select(i => i < shown.Count ? shown[i].point : NoValue)], [.. Enumerable.Range(0, columns).Select(i => i < shown.Count ? $"{shown[i].seasonNo}.{shown[i].weekNo}" : new string(' ', i))]);
    }

    void onSeasonBtnClick()
    {
        StackContext2.Instance.PushParam(LAYER_TYPE.TOTAL_RANKING_SEASON, 1);
        KivNetAPI.GetTotalrankSeasons(this, 1, Leaving(UILobby.Instance.ProcessSeasonRank));
    }

    void onChampBtnClick() => KivNetAPI.GetTotalrankWinners(this, Leaving(UILobby.Instance.ProcessChampRank));

    void onHelpBtnClick() => HelpPopup.create("CL_HelpTotalRankingTap_001", false);
}
