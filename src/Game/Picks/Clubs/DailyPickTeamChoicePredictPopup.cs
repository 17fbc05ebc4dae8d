namespace Game;

/// <summary>All picks of the evening: before they are sent with what they can win, afterwards game by game with how they ended.</summary>
public sealed class DailyPickTeamChoicePredictPopup : UIPopup
{
    const float Before = .5f, Between = .45f, Praise = 1;

    [Node] KivLabelChangerParser lbTitle = null!;
    [Node] DailyPickMatchSlot goMatchSlot = null!;
    [Node] Label lbDefaultDp = null!, lbNotAll = null!, lbStreak = null!, lbFinal = null!;
    [Node] KivExtNumberLabel lbMultiply = null!, lbTotalDp = null!;
    [Node] KivSwitch switchButton = null!, switchPredictResult = null!;
    [Node] Node goDpObject = null!, goStreak = null!;
    [Node] ScrollView scrollView = null!;
    readonly List<DailyPickMatchSlot> slots = [];
    Action done = () => { };

    /// <summary>What follows is the sending before the games, and the end of the visit after them.</summary>
    public static void create(DailyPickWTeamSelectInfo info, Dictionary<int, string> picks, Action done) => Open<DailyPickTeamChoicePredictPopup>("DailyPickTeamChoicePredictPopup", false).SetInfo(info, picks, done);

    void SetInfo(DailyPickWTeamSelectInfo info, Dictionary<int, string> picks, Action done)
    {
        this.done = done;
        lbTitle.SetLabel(info.existResult ? 1 : 0);
        lbFinal.Node.Active = !info.existResult;
        Rows.Fill(slots, goMatchSlot, info.schedules, (slot, game) => slot.SetInfo(game, picks.GetValueOrDefault(game.no, ""), info.schedules.IndexOf(game) + 1, info.existResult));
        lbDefaultDp.Text = KivUtils.ConvertComma(info.WithEvent(picks.Count == 1 ? info.pointInfo.PredictDp : info.DefaultLp));
        lbMultiply.value = info.MultiplierOf(picks.Count);
        lbTotalDp.value = info.PointsOf(picks.Count);
        lbNotAll.Text = Texts.Of(info.schedules.Exists(s => s.IsPredictSuccess) ? "Pick_NotAll" : "Pick_NotRight");
        if (info.failureLp > 0) lbNotAll.Text += "\n" + Texts.Of("Pick_TryingYours", info.failureLp);         // not every server tells it
        lbStreak.Fill(info.pointInfo.point, info.pointInfo.newPoint);
        goStreak.Active = false;
        switchPredictResult.SetCase(null);
        switchButton.SetCase(info.existResult ? null : "PREDICT");
        if (info.existResult) Present(info).Forget(this);
    }

    async Task Present(DailyPickWTeamSelectInfo info)
    {
        goDpObject.Active = false;
        await Seconds(Before);
        foreach (var (i, slot) in slots.Index().Where(s => s.Item.IsPicked))
        {
            scrollView.SetDragAmount(0, (float)i / Math.Max(1, slots.Count - 1), false);          // an evening may have more games than there is room for
            slot.ShowResult();
            await Seconds(Between);
        }
        switchPredictResult.SetCase(info.IsPredictSuccess ? "success" : "fail");
        goStreak.Active = info.pointInfo.newPoint != info.pointInfo.point;
        SoundPlayer.Instance.Play(info.IsPredictSuccess ? SoundPlayer.SOUND_WIN : SoundPlayer.SOUND_LOSS);
        if (info.IsPredictSuccess)
        {
            await Seconds(Praise);
            switchPredictResult.SetCase(null);
            goDpObject.Active = true;
            lbMultiply.CountUp(lbMultiply.value);
            lbTotalDp.CountUp(lbTotalDp.value);
        }
        switchButton.SetCase("PREDICTED");
    }

    void OnClickPredict()
    {
        Hide();
        done();
    }

    void OnClickConfirm() => OnClickPredict();

    // A result that has been seen is over.
    public override void onBackBtnClick()
    {
        if (switchButton.Case == "PREDICTED") OnClickConfirm();
        else if (switchButton.Case == "PREDICT") base.onBackBtnClick();
    }

    /// <summary>For previews: an evening with its picks.</summary>
    public void ShowSample(JsonNode data)
    {
        var info = new DailyPickWTeamSelectInfo(data);
        SetInfo(info, info.schedules.Where(s => s.IsBetted).DistinctBy(s => s.no).ToDictionary(s => s.no, s => s.BettedTeamCode), () => { });
    }
}

/// <summary>A picked game: the club that should win is lit.</summary>
public sealed class DailyPickMatchSlot : Component
{
    const float Unpicked = .45f;

    [Node] KivLogoChanger logoAway = null!, logoHome = null!;
    [Node] Node goAwayPick = null!, goHomePick = null!;
    [Node] Label lbNo = null!, lbScore = null!;
    [Node] KivSwitch switchResult = null!;
    DailyPickSchedule game = null!;

    public bool IsPicked { get; private set; }

    /// <summary>Games without a pick stay in the background. Only after the games there is room for how they ended.</summary>
    public void SetInfo(DailyPickSchedule game, string teamCode, int no, bool isOver)
    {
        (this.game, IsPicked) = (game, teamCode != "");
        Node.Get<Widget>()!.Alpha = IsPicked ? 1 : Unpicked;
        lbNo.Text = $"{no}";
        logoAway.SetInfo(game.away.teamCode);
        logoHome.SetInfo(game.home.teamCode);
        (goAwayPick.Active, goHomePick.Active) = (game.away.teamCode == teamCode, game.home.teamCode == teamCode);
        lbScore.Node.Active = switchResult.Node.Active = isOver;
        lbScore.Text = "";
        switchResult.SetCase(null);
    }

    public void ShowResult()
    {
        lbScore.Text = $"{game.awayScore} : {game.homeScore}";
        switchResult.SetCase(game.IsPredictSuccess ? "right" : game.WinTeamCode == "" ? "draw" : "wrong");
    }
}
