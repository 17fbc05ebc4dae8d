namespace Game;

/// <summary>The team pick for several games at once: each one more is worth far more, but all must be right.</summary>
public sealed class DailyPickWTeamChoiceLayerMultiple : DailyPickCommonTeamChoiceLayer
{
    [Node] Label lbPicks = null!;
    [Node] KivExtNumberLabel lbMultiply = null!, lbTotal = null!;
    [Node] ClipPlayer picks = null!;
    [Node] KivSwitch switchPredict = null!;
    [Node] KivButton btnPredict = null!;
    [Node] DailyPickUserChoiceInfo userChoiceInfo = null!;
    [Node] Node btnOneGame = null!;
    /// <summary>Clubs by the numbers of their games.</summary>
    readonly Dictionary<int, string> selectTeams = [];
    int shownPicks = -1;

    public override void SetInfo(JsonNode data)
    {
        base.SetInfo(data);
        SetInfo(new DailyPickWTeamSelectInfo(data));
        if (info.existResult) Settle();
    }

    void Settle() => KivNetAPI.GetDailyPickMPResult(this, Tell, OnRefused);

    void Tell(JsonNode _) => DailyPickTeamChoicePredictPopup.create(info, selectTeams, () => UILobby.Instance.gotoBack());

    void SetInfo(DailyPickWTeamSelectInfo info)
    {
        selectTeams.Clear();
        foreach (var game in info.schedules.Where(s => info.existResult ? s.IsBettedResultAfter : s.IsBetted)) selectTeams[game.no] = game.BettedTeamCode;
        Show(info);
        switchPredict.SetCase(info.IsContainsBettingTeam ? "PREDICTED" : "PREDICT");
        btnOneGame.Active = IsAnyOpen;
        ShowPicks();
    }

    protected override IEnumerable<string> Picked => selectTeams.Values;

    protected override void Restore(string[] clubs)
    {
        base.Restore(clubs);
        foreach (var club in clubs[1..]) if (info.schedules.Find(s => s.IsReady && s.Has(club)) is { } game) selectTeams[game.no] = club;
    }

    protected override bool IsPicked(DailyPickSchedule game) => selectTeams.ContainsKey(game.no);
    protected override ulong CountsDownTo => Game.endDate;           // each game has its own beginning
    protected override string Chosen => selectTeams.GetValueOrDefault(Game.no, "");

    protected override void ShowGame()
    {
        base.ShowGame();
        userChoiceInfo.SetInfo(Game.awayBet, Game.homeBet);
    }

    protected override bool IsUnsaved => HasPicks;

    // The same club again takes the pick back.
    protected override void OnTeamChosen()
    {
        var team = teamSelect.Current!.teamCode;
        if (selectTeams.GetValueOrDefault(Game.no) == team) selectTeams.Remove(Game.no);
        else selectTeams[Game.no] = team;
        teamSelect.Choose(Chosen, IsPicked(Game), IsOpen);
        gameSelect.ShowStates(IsPicked);
        ShowPicks();
    }

    void ShowPicks()
    {
        btnPredict.SetEnable(selectTeams.Count > 0, () => ToastPopupManager.Instance.create(Texts.Of(info.schedules.Exists(s => s.IsReady) ? "Pick_StatusReady" : "Pick_StatusClosed")));
        if (selectTeams.Count == shownPicks) return;
        if (selectTeams.Count > Math.Max(0, shownPicks)) picks.Play("picked");
        shownPicks = selectTeams.Count;
        lbPicks.Text = $"{shownPicks}";
        lbMultiply.SetNewNumber(info.MultiplierOf(shownPicks));
        lbTotal.SetNewNumber(info.PointsOf(shownPicks));
    }

    // Nothing is changed behind the question whether to send them.
    protected override void OnGameBegun()
    {
        base.OnGameBegun();
        btnOneGame.Active = IsAnyOpen;
        if (!info.IsContainsBettingTeam && !Popup.Instance.Contains("DailyPickTeamChoicePredictPopup")) DropBegun();
    }

    void OnClickPredict()
    {
        DropBegun();
        if (selectTeams.Count > 0) DailyPickTeamChoicePredictPopup.create(info, selectTeams, Send);
    }

    // With one game that has begun meanwhile, all picks would be refused.
    void DropBegun()
    {
        int before = selectTeams.Count;
        foreach (var game in info.schedules.Where(s => !s.IsReady)) selectTeams.Remove(game.no);
        if (selectTeams.Count == before) return;
        ShowGame();
        gameSelect.ShowStates(IsPicked);
        ShowPicks();
    }

    void Send() => KivNetAPI.DailyPickPredicts(this, string.Join(',', selectTeams.Select(p => $"{p.Key}:{p.Value}")), data =>
    {
        SetInfo(info.After(data, selectTeams));
        KivUtils.CreateCommonOkPopup(LOCALIZINGID.DailyPickPPlayerChoiceLayer_popup_004, null, false);
    }, OnRefused);

    // What was sent may have arrived without an answer; if not, it can be sent again. So may the question for the result.
    internal override void OnRefused()
    {
        if (info.existResult) WhenFree(() => KivNetAPI.GetDailyPickLobby(this, data =>
        {
            if (new DailyPickLobbyInfo(data).wtpStatus.IsResult) Settle(); else Tell(data);
        }));
        else if (!IsUnsaved) base.OnRefused();
        else WhenFree(() => KivNetAPI.GetDailyPickWMain(this, data =>
        {
            if (new DailyPickWTeamSelectInfo(data).IsContainsBettingTeam) SetInfo(data);
        }));
    }

    void OnClickOneGame()
    {
        HandOver();
        UILobby.Instance.OpenOnOtherWay(LayerBackHelper.Instance.RemoveHelpers<DailyPickWTeamChoiceLayerChangeHelper>, UILobby.Instance.GetDailyPickWMain);
    }

    // The picks of games that are still open stay.
    protected override void AskAgain()
    {
        HandOver();
        LayerChangeHelper.Create<DailyPickWTeamChoiceLayerChangeHelper>().ChangeLayer(null);
    }
}
