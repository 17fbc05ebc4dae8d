namespace Game;

/// <summary>Who won the last tournaments, and against whom.</summary>
public sealed class PopupTournamentChamp : UIPopup
{
    [Node] TournamentChampSlot m_goSlot = null!;
    readonly List<TournamentChampSlot> slots = [];

    public static void create(JsonNode data, bool isAccumulate) => Open<PopupTournamentChamp>("tournamentChampPopup", isAccumulate).SetInfo(data);

    public void SetInfo(JsonNode data) => Rows.Fill(slots, m_goSlot, JsonUtils.GetList(data, s => new TmWinnerSlotInfo(s)), (slot, info) => slot.SetInfo(info));

    public override void onBackBtnClick() => OnClickYes();
}

/// <summary>A tournament's finalists; a touch leads to their clubs.</summary>
public sealed class TournamentChampSlot : Component
{
    const string Nothing = "-";

    [Node] Label m_lbRound = null!, m_lbTitle = null!, m_lbFirst = null!, m_lbSecond = null!;
    [Node] KivLogoChanger m_logoFirst = null!, m_logoSecond = null!;
    [Node] BoxCollider btnChampTeam = null!, btnSecondTeam = null!;
    TmWinnerSlotInfo m_tmWinnerSlotInfo = null!;

    public void SetInfo(TmWinnerSlotInfo info)
    {
        m_tmWinnerSlotInfo = info;
        bool exists = info.tmNo != 0;
        (m_lbRound.Text, m_lbTitle.Text) = exists ? (Texts.Of("Cup_No", info.tmNo), info.condName) : (Nothing, Nothing);
        Show(info.firstTeam, exists, m_logoFirst, m_lbFirst);
        Show(info.secondTeam, exists, m_logoSecond, m_lbSecond);
        (btnChampTeam.Enabled, btnSecondTeam.Enabled) = (IsOther(info.firstTeam), IsOther(info.secondTeam));
    }

    static void Show(SimpleTeam? team, bool exists, KivLogoChanger logo, Label name)
    {
        var badge = exists ? team?.badgeCode : null;
        logo.Node.Active = badge is not (null or "" or "null");
        if (logo.Node.Active) logo.SetInfo(badge!);
        name.Text = exists ? team?.teamName ?? "" : Nothing;
        name.Node.Get<KivColorChanger>()!.SetColor(exists && team is not null && GameContext.Instance.IsMyTeam(team.teamId) ? 1 : 0);
    }

    // The own club has no page of another.
    static bool IsOther(SimpleTeam? team) => team is not null && !GameContext.Instance.IsMyTeam(team.teamId);

    void OnClickChampTeam() => TournamentApplyLayer.Visit(m_tmWinnerSlotInfo.firstTeam!.teamId);
    void OnClickSecondTeam() => TournamentApplyLayer.Visit(m_tmWinnerSlotInfo.secondTeam!.teamId);
}
