namespace Game;

/// <summary>What the bracket and the final share: ways along the bracket, and what the own club has to do with it.</summary>
public abstract class TournamentBracketLayer : CommonLayer
{
    const int RoundsShown = 3;
    protected const string Final = "@final";
    const string SideA = "@sidea", SideB = "@sideb";
    internal const string Shown = "shown";

    [Node] TournamentNotify m_tmNotify = null!;
    [Node] Node m_btnLeft = null!, m_btnRight = null!, m_goBtnResult = null!, m_goMenuIOS = null!, m_goMenuAOS = null!;

    /// <summary>Whether the player has chosen what he looks at since he came.</summary>
    internal sealed class Way
    {
        public bool HasMoved;
    }

    protected TmRoundInfo Info { get; private set; } = null!;

    public override void SetInfo(JsonNode data)
    {
        Info = new(JsonUtils.GetNode(data, "info"));
        m_tmNotify.IsVoteOpen = Info.IsFinalRound() && Info.isPollEnabled;
        m_tmNotify.SetInfo(Info.tm, false, false);
        m_goMenuIOS.Active = m_goMenuAOS.Active = Info.mySide != -1;
        m_goBtnResult.Active = Info.isResultCheckEnabled;
        (m_btnLeft.Active, m_btnRight.Active) = (Outwards(0) is not null, Outwards(1) is not null);
        Show();
        GetPreObj(Shown, true);
        var shown = Info.IsFinalRound() ? Final : Info.mySide == Info.side ? $"{Info.startRoundNo}" : Info.side == 0 ? SideA : SideB;
        SetObjForParam(Shown, shown);
        m_tmNotify.ShownRound = Stage.Current.One<Way>().HasMoved ? shown : null;
        SetUpdateJob();
    }

    protected abstract void Show();

    // ---- along the bracket

    // The left arrow leads towards the outside of side A, the right one towards that of side B; from the other side both lead inwards.
    string? Outwards(int side)
    {
        bool isOwn = Info.mySide == side;
        int last = Info.tm.maxRoundNo, start = Info.startRoundNo;
        if (Info.IsFinalRound()) return isOwn ? $"{last - RoundsShown}" : side == 0 ? SideA : SideB;
        if (Info.side == side) return !isOwn || Info.IsFirstRound() ? null : $"{Math.Max(start - RoundsShown, 1)}";
        return Info.mySide == Info.side ? $"{Math.Min(start + RoundsShown, last)}" : Final;
    }

    void OnClickLeft() => Move(0);
    void OnClickRight() => Move(1);

    void Move(int side)
    {
        if (Outwards(side) is { } round) KivNetAPI.GetTournamentRound(this, round, data =>
        {
            Stage.Current.One<Way>().HasMoved = true;
            UILobby.Instance.ChangeTournamentView(data);
        });
    }

    // ---- games, news, line-up

    void OnClickResult() => KivNetAPI.GetTournamentResult(this, UILobby.Instance.ShowTournamentGame);

    void OnClickFeed() => Leave(() => KivNetAPI.GetTournamentFeeds(this, UILobby.Instance.OpenTournamentNews));

    void OnClickRoster()
    {
        GameData.Instance.CurrentMatchType = GameData.MATCH_TYPE.TOURNAMENT;
        Leave(() => KivNetAPI.GetTournamentRoster(this, UILobby.Instance.MoveOtherRoster));
    }

    /// <summary>Opens a club's page; the own one and nobody's do nothing.</summary>
    internal static void Visit(Component from, int team)
    {
        if (team != 0 && !GameContext.Instance.IsMyTeam(team)) LeaveFrom(from, () => UILobby.Instance.VisitClub(team, LAYER_TYPE.OTHER_TEAMINFO_TOURNAMENT));
    }

    // Whatever way the player took through the bracket, back is the entrance.
    public override void OnClickBack()
    {
        if (!IsAvailableBack()) return;
        var back = LayerBackHelper.Instance;
        back.Clear();
        back.Add(LAYER_TYPE.MAIN);
        back.Add(LAYER_TYPE.TOURNAMENT_APPLY);
        back.Add(GetCurrLayerType());
        base.OnClickBack();
    }
}
