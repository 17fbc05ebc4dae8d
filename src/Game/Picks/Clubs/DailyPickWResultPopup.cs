namespace Game;

/// <summary>How the picked game ended: the score, the stamp, the streak and the points.</summary>
public sealed class DailyPickWResultPopup : DailyPickResultPopup
{
    const float Before = .5f, Between = .5f, Counting = .6f, Faded = .25f;

    [Node] KivLogoChanger logoAway = null!, logoHome = null!;
    [Node] Label lbAwayName = null!, lbHomeName = null!, lbAwayScore = null!, lbHomeScore = null!, lbSuccessCombo = null!, lbFailCombo = null!, lbDp = null!, lbWon = null!;
    [Node] Node goAwayPick = null!, goHomePick = null!, goScore = null!, goFacts = null!, goSuccess = null!, goFail = null!;
    [Node] KivSwitch switchAway = null!, switchHome = null!, switchResult = null!;
    [Node] KivExtNumberLabel lbCurrentCombo = null!;

    public static void create(DailyPickWPointInfo points, DailyPickSchedule game, int dp, int won, Action? callback) => Open<DailyPickWResultPopup>("DailyPickWResultPopup", false).SetInfo(points, game, dp, won, callback);

    void SetInfo(DailyPickWPointInfo points, DailyPickSchedule game, int dp, int won, Action? callback)
    {
        this.callback = callback;
        logoAway.SetInfo(game.away.teamCode);
        logoHome.SetInfo(game.home.teamCode);
        (lbAwayName.Text, lbHomeName.Text, lbAwayScore.Text, lbHomeScore.Text) = (game.away.teamName, game.home.teamName, $"{game.awayScore:00}", $"{game.homeScore:00}");
        (goAwayPick.Active, goHomePick.Active) = (game.away.bet, game.home.bet);
        lbSuccessCombo.Fill(points.successPoint);
        lbFailCombo.Fill(points.failurePoint);
        var amount = KivUtils.ConvertComma(won);
        (lbDp.Text, lbWon.Text) = (KivUtils.ConvertComma(dp), won == 0 ? "" : ResultOf(game, game.BettedTeamCode) == "win" ? $"+{amount}" : Texts.Of("Pick_ForTrying", amount));
        Present(points, game).Forget(this);
    }

    static string ResultOf(DailyPickSchedule game, string teamCode) => game.WinTeamCode == "" ? "draw" : game.WinTeamCode == teamCode ? "win" : "lose";

    async Task Present(DailyPickWPointInfo points, DailyPickSchedule game)
    {
        var result = ResultOf(game, game.BettedTeamCode);
        foreach (var told in new[] { switchAway, switchHome, switchResult }) told.SetCase(null);
        goScore.Active = goFacts.Active = btnOk.Active = false;
        lbCurrentCombo.value = points.point;
        await Seconds(Before);
        goScore.Active = true;
        switchAway.SetCase(ResultOf(game, game.away.teamCode));
        switchHome.SetCase(ResultOf(game, game.home.teamCode));
        await Seconds(Between);
        switchResult.SetCase(result);
        SoundPlayer.Instance.Play(result == "win" ? Won : Lost);
        await Seconds(Between);
        goFacts.Active = true;
        lbCurrentCombo.SetNewNumber(points.newPoint);
        // Beside the new streak only what led to it is lit.
        if (points.newPoint != points.successPoint) Tween.Begin<AlphaTween>(goSuccess, Counting).To = Faded;
        if (points.newPoint != points.failurePoint) Tween.Begin<AlphaTween>(goFail, Counting).To = Faded;
        await Seconds(Counting);
        btnOk.Active = true;
    }

    /// <summary>For previews: an evening with a result.</summary>
    public void ShowSample(JsonNode data)
    {
        var info = new DailyPickWTeamSelectInfo(data);
        SetInfo(info.pointInfo, info.schedules.Find(s => s.IsBetted) ?? new(null), 1240, 50, null);
    }
}
